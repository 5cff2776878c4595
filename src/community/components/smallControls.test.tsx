/*
 * Exercises three small controls on a simulated phone: a text input that grows, links that open
 * pages, and a photo in a picker grid. Each test renders its control directly and checks the
 * arguments or calls it passes on.
 */
import { fireEvent, render } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { recordNavigation, runOnPhone, typeInto } from '../../../host/testing.tsx';
import { J6TextView } from './J6TextView.tsx';
import { NativeLinkHighlight, NativeLinkOpacity } from './NativeLinks.tsx';
import { PhotoPickerImageItem } from './PhotoPickerImageItem.tsx';

test('a growing input keeps what is typed until its text prop changes, and reports its height', () => {
  runOnPhone();
  const onHeightChange = vi.fn();
  const ui = (text?: string) => <J6TextView text={text} onHeightChange={onHeightChange} />;
  const { getByRole, rerender } = render(ui('Dear'));
  const field = getByRole('textbox') as HTMLTextAreaElement;
  // jsdom does no layout, so the content height is set by hand. The fraction shows the rounding:
  // 63.2 is reported as 64.
  Object.defineProperty(field, 'scrollHeight', { value: 63.2 });
  typeInto(field, 'Dear all');
  // The same prop again must not overwrite typed text; a changed one, as below, must.
  rerender(ui('Dear'));
  expect(field.value).toBe('Dear all');
  rerender(ui('Hello'));
  expect(field.value).toBe('Hello');
  expect(onHeightChange.mock.calls.at(-1)).toEqual([20, 64]);
});

test('a link opens its page after its own press', () => {
  const calls = recordNavigation(runOnPhone());
  // Pushes into the array that records navigation, so that the order of press and page opening can
  // be compared.
  const onPress = () => calls.push(['pressed']);
  const { getByText } = render([
    <NativeLinkHighlight key={1} href="/community/group/3" initialProps={{ group: 3 }} onPress={onPress}>
      <Text>group</Text>
    </NativeLinkHighlight>,
    <NativeLinkOpacity key={2} href="/community/topic/4">
      <Text>topic</Text>
    </NativeLinkOpacity>,
    <NativeLinkOpacity key={3} onPress={onPress}>
      <Text>nothing</Text>
    </NativeLinkOpacity>,
  ]);
  for (const text of ['group', 'topic', 'nothing']) fireEvent.click(getByText(text));
  // The highlight link presents its page with the initial props, and the opacity link shows its
  // page with empty ones. The third has no `href`, so just its press is recorded.
  expect(calls).toEqual([
    ['pressed'],
    ['presentURL', '/community/group/3', { group: 3 }, { preferredStatusBarStyle: 1 }],
    ['showURL', '/community/topic/4', {}, {}],
    ['pressed'],
  ]);
});

test('photos fill the rows of the grid and keep their size', () => {
  runOnPhone();
  const image = { uri: 'a', width: 4 };
  const onClick = vi.fn();
  const ui = (imagesPerRow: number) => (
    <PhotoPickerImageItem item={{ image }} imagesPerRow={imagesPerRow} onClick={onClick} />
  );
  const { getByRole, rerender } = render(ui(4));
  // The photo was first laid out for four per row and must keep that width of 97.25 when the prop
  // drops to two.
  rerender(ui(2));
  const photo = getByRole('button').firstElementChild as HTMLElement;
  expect(photo.style.width).toBe('97.25px');
  fireEvent.click(photo);
  // The callback gets the image itself, not the item around it.
  expect(onClick).toHaveBeenCalledWith(image);
});
