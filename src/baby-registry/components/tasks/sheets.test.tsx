import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openEmptyPage, typeInto } from '../../../../host/testing.tsx';

async function start() {
  const phone = await openEmptyPage();
  const { Modal } = await import('#components/modal/Modal.tsx');
  return { ...phone, show: (id: string, params: object) => act(() => Modal.showModal(phone.page, id, params)) };
}

// The expected text runs title, lines, footer. Two lines bring their numbers along ("1Open it2Copy
// it"); a single one has no number and loses its asterisks.
test.each([
  [['Open it', 'Copy it'], 'How1Open it2Copy itDone'],
  [['Tap **Share**'], 'HowTap ShareDone'],
])('the info sheet shows %j', async (lines, text) => {
  const phone = await start();
  phone.show('info_sheet', { template: { title: 'How', lines, footer: 'Done' } });
  expect((await phone.top().findByText('How')).parentElement?.textContent).toBe(text);
});

test('the task sheet transfers a trimmed link after the create step, which it remembers by user and task', async () => {
  const phone = await start();
  const { default: AsyncStorage } = await import('@react-native-async-storage/async-storage');
  // Another user's mark for the same task, which must not unlock the sheet for user 101.
  await AsyncStorage.setItem('7-102', '1');
  // An empty value still counts as a press, so task 8 is shown as created at the end.
  await AsyncStorage.setItem('8-101', '');
  const task = { task_id: 7, tpbr_type: 'buybuybaby' };
  const onPressCreate = vi.fn();
  // Refuses each link at once, to bring up the message.
  const onPressTransfer = vi.fn((_task, _link, refuse) => refuse());
  phone.show('tp_br_sheet', { task, onPressCreate, onPressTransfer });
  await phone.top().findByText('Create buybuyBABY baby registry');
  // Pressed before the create step, so nothing may reach the opener.
  await phone.press('Transfer');
  expect(onPressTransfer).not.toHaveBeenCalled();

  await phone.press('Create now');
  expect(onPressCreate.mock.calls).toEqual([[task]]);
  expect(await AsyncStorage.getItem('7-101')).toBe('1');
  const type = (value: string) => typeInto(phone.top().getByRole('textbox'), value);
  type(' https://store.example/mine ');
  await phone.press('Transfer');
  expect(onPressTransfer.mock.calls).toEqual([[task, 'https://store.example/mine', expect.any(Function)]]);
  phone.top().getByText(/invalid link/);
  type('other');
  expect(phone.top().queryByText(/invalid link/)).toBeNull();

  phone.show('tp_br_sheet', { task: { task_id: 8, tpbr_type: 'amazon' } });
  await phone.top().findByText('Create Amazon baby registry');
  await phone.top().findByText('Successfully Created');
});
