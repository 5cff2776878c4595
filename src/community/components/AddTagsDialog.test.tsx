/*
 * Checks how a picked tag joins the typed text, and what the dialog reports when it is saved or
 * closed. The tests share a stubbed `fetch` and two spies, which are reset before each test so
 * that call counts start at zero.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { pressBackKey } from '../../../host/platform/react-native.ts';
import { runOnPhone, typeInto } from '../../../host/testing.tsx';
import { AddTagsDialog, withTag } from './AddTagsDialog.tsx';

const tags = ['Bath', 'Play'].map((tag_name) => ({ uuid: tag_name, tag_name }));
const [onPressClose, onAddTag] = [vi.fn(), vi.fn()];

beforeEach(() => {
  // The third record has no `tag_name`; the dialog must leave it out.
  vi.stubGlobal('fetch', async () => Response.json({ rc: 0, data: [...tags, { uuid: 'nameless' }] }));
  onPressClose.mockReset();
  onAddTag.mockReset();
});

// Blank text gives the tag alone, a closing separator is kept, and a space inside a name does not
// count as one.
test.each([
  ['  ', 'Bath'],
  [' crib; ', 'crib; Bath'],
  ['crib,', 'crib, Bath'],
  ['night crib', 'night crib, Bath'],
])('picking a tag after "%s"', (text, expected) => expect(withTag(text, 'Bath')).toBe(expected));

test('"Save" hands on the text, and nothing but a text', async () => {
  const host = runOnPhone();
  buildStore();
  render(<AddTagsDialog onPressClose={onPressClose} onAddTag={onAddTag} />);
  const input = screen.getByRole('textbox');
  typeInto(input, '  ');
  fireEvent.click(screen.getByText('Save'));
  expect(host.messages).toEqual(['Sorry, the content is too short.']);
  expect(onAddTag).not.toHaveBeenCalled();

  // The tags load after the first render, so the button has to be awaited.
  fireEvent.click(await screen.findByText('Bath'));
  typeInto(input, `${(input as HTMLTextAreaElement).value}; `);
  fireEvent.click(screen.getByText('Save'));
  // The text arrives untrimmed, with its closing separator and space.
  expect(onAddTag.mock.calls).toEqual([['Bath; ']]);
  expect(onPressClose).not.toHaveBeenCalled();
});

test('a tag without a name is not offered', async () => {
  runOnPhone();
  buildStore();
  render(<AddTagsDialog onPressClose={onPressClose} onAddTag={onAddTag} />);
  // Without this wait the check below would pass on a list that is still empty.
  await screen.findByText('Bath');
  expect(screen.queryAllByRole('button', { name: '' })).toEqual([]);
});

test('the back key closes the sheet alone', () => {
  const host = runOnPhone({ phone: 'android' });
  const closePage = vi.spyOn(host, 'close');
  render(<AddTagsDialog onPressClose={onPressClose} onAddTag={onAddTag} />);
  act(pressBackKey);
  // A second press must neither report the closing again nor reach the page beneath.
  act(pressBackKey);
  expect([onPressClose, closePage].map((call) => call.mock.calls.length)).toEqual([1, 0]);
});
