/*
 * Exercises the selection controls through what a user sees and presses. The lists of `Select` and
 * `DropDown` appear in a `ModalContainer`, so those tests render one too, while `MultiSelectMenu`
 * brings its own modal. Most checks compare the recorded callback calls as a whole, which also
 * catches a call made twice.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import type { ValidatedField } from '../fields/useInnerField.ts';
import { ModalContainer } from '../modal/ModalContainer.tsx';
import { CheckBox } from './CheckBox.tsx';
import { DropDown } from './DropDown.tsx';
import { MultiSelectMenu, type MultiSelectMenuHandle } from './MultiSelectMenu.tsx';
import { Radio } from './Radio.tsx';
import { Select } from './Select.tsx';
import { Select2 } from './Select2.tsx';

/**
 * The value 0 is included because a select treats it as no choice.
 */
const options = [
  { value: 0, label: 'None' },
  { value: 1, label: 'One' },
  { value: 2, label: 'Two' },
];
/**
 * Waits for the text to appear, since a list may open some time after the press that asked for it.
 */
const press = async (text: string) => fireEvent.click(await screen.findByText(text));
/**
 * A list counts as closed once its "Close" element has left the screen.
 */
const closed = () => waitFor(() => expect(screen.queryByLabelText('Close')).toBeNull());

// `void` drops the result, because Vitest would run a function returned from this hook as a
// cleanup.
beforeEach(() => void runOnPhone());

// Only the undefined row is uncontrolled and moves to "Two". The others keep what the parent
// passed, and the text '1' finds the option whose value is the number 1.
test.each([
  [undefined, 'Choose', 'Two'],
  [null, 'Choose', 'Choose'],
  [0, 'Choose', 'Choose'],
  ['1', 'One', 'One'],
])('a select with the value %o shows %s, and after a choice %s', async (value, before, after) => {
  const onChange = vi.fn();
  // Rendered apart from the select, so that `container.textContent` below holds the select's text
  // without the list's.
  render(<ModalContainer />);
  const { container } = render(<Select options={options} value={value} placeholder="Choose" onChange={onChange} />);
  const box = screen.getByText(before);
  fireEvent.click(box);
  // The second press must not open a second list: `findByText` would then fail on two matches for
  // "Two".
  fireEvent.click(box);
  await press('Two');
  await closed();
  expect(onChange.mock.calls).toEqual([[2]]);
  expect(container.textContent).toBe(after);
});

test('Select2 validates when asked and when its value changes, not on mount', () => {
  const ref = createRef<ValidatedField>();
  const select = (value?: number) => <Select2 ref={ref} options={options} value={value} onChange={() => {}} />;
  const { container, rerender } = render(select());
  expect(container.textContent).toBe('');
  act(() => expect(ref.current?.validateText(false)).toBe(false));
  expect(container.textContent).toBe('Required');
  rerender(select(2));
  expect(container.textContent).toBe('');
  // The label sits in an input's value, which `textContent` does not include.
  expect(screen.queryByDisplayValue('Two')).toBeTruthy();
});

test('a drop-down opens on mount, before a container that mounts with it, and shows the choice', async () => {
  const onItemSelected = vi.fn();
  const { container } = render(
    <>
      <DropDown expand selected={0} options={[{ left: 'Gifts' }, { left: 'Saved' }]} onItemSelected={onItemSelected} />
      <ModalContainer />
    </>,
  );
  await press('Saved');
  await closed();
  expect(onItemSelected.mock.calls).toEqual([[1]]);
  expect(container.textContent).toBe('Saved');
});

test("a multi-select menu flips its caller's records, stays open, and reports the list on closing", async () => {
  const ref = createRef<MultiSelectMenuHandle>();
  const topics = [{ name: 'Sleep', selected: true }, { name: 'Food' }];
  const [onChanged, onClosed] = [vi.fn(), vi.fn()];
  render(<MultiSelectMenu ref={ref} options={topics} onOptionSelectChanged={onChanged} onClosed={onClosed} />);
  act(() => ref.current?.show());
  await press('Food');
  await press('Sleep');
  // "Sleep" went from true to false and "Food" from missing to true, on the very objects the test
  // passed in.
  expect(topics.map(({ selected }) => selected)).toEqual([false, true]);
  expect(onChanged).toHaveBeenLastCalledWith(0, topics[0], topics);
  expect(onClosed).not.toHaveBeenCalled();
  act(() => ref.current?.hide());
  expect(onClosed.mock.calls).toEqual([[topics]]);
});

// The last column lists the expected calls: a checked box reports false, while a checked radio
// reports nothing.
test.each([
  ['a check box', CheckBox, { checked: true }, [[false]]],
  ['a check box whose text is not checkable', CheckBox, { textCheckable: false }, []],
  ['a radio', Radio, {}, [[true]]],
  ['a checked radio', Radio, { checked: true }, []],
])('a press on the text of %s', async (_name, Control, props, calls) => {
  const onCheckChanged = vi.fn();
  render(<Control {...props} text="Remind me" onCheckChanged={onCheckChanged} />);
  await press('Remind me');
  expect(onCheckChanged.mock.calls).toEqual(calls);
});
