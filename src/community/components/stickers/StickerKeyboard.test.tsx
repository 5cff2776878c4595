/*
 * Runs the sticker keyboard against a simulated phone and backend, whose requests can be held back
 * or made to fail. The tests cover loading and retrying, packs kept from an earlier run, reopening
 * where it was left, and posting a sticker as a comment. `placeKeyboard` starts the phone and
 * mounts the keyboard hidden, so each test has to call `show` first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { startPhone } from '../../../../host/testing.tsx';
import type { StickerKeyboardHandle, StickerKeyboardProps } from './StickerKeyboard.tsx';

const PACKS = 'GET /forum/sticker/packs/updates';
/**
 * The topic id is part of the key, so it must match the `topicId` given to the keyboard.
 */
const COMMENT = 'POST /forum/topic/5001/create_reply';

/**
 * The phone is started before the component and the bus are loaded, which is why they are imported
 * dynamically and the static import above brings in types alone.
 */
async function placeKeyboard(props: StickerKeyboardProps = {}) {
  const phone = await startPhone();
  const { StickerKeyboard } = await import('./StickerKeyboard.tsx');
  const { J6PubSub } = await import('#native-modules/J6PubSub.ts');
  const created = vi.fn();
  J6PubSub.subscribe({}, 'REPLY_CREATED', created);
  const keyboard = createRef<StickerKeyboardHandle>();
  const { unmount } = render(<StickerKeyboard ref={keyboard} {...props} />);
  return {
    ...phone,
    unmount,
    created,
    show: () => act(async () => keyboard.current?.show()),
    // Counts attempts, including those that the backend refused.
    commentsSent: () => phone.backend.requests.filter(({ path }) => path.endsWith('create_reply')),
  };
}
const press = async (text: string) => fireEvent.click(await screen.findByText(text));
/**
 * Takes the first match, since the pages next to the current one are mounted too and can hold the
 * same label.
 */
const pressSticker = async (name: string) => fireEvent.click((await screen.findAllByLabelText(name))[0] as Element);
const currentPack = () => screen.getByRole('tab', { selected: true }).getAttribute('aria-label');
/** jsdom plays no animations, so this fires the end event under the name that React listens for there. */
const endFade = () => {
  // The event has to bubble, because React listens at its root and not on the element itself.
  const ended = new Event('webkitAnimationEnd', { bubbles: true });
  fireEvent(document.body.lastElementChild?.firstElementChild as Element, ended);
};

test('without packs it requests them until there are some', async () => {
  const { backend, show } = await placeKeyboard();
  // Holding the request keeps the loading text on screen long enough to be checked; the fault
  // takes effect on release.
  const release = backend.hold(PACKS);
  backend.fault(PACKS, 'offline');
  await show();
  screen.getByText('Loading Stickers...');
  release();
  await screen.findByText('Unable to load stickers :(');
  // An answer with inner `rc` 0 but no packs to show must still lead to the retry page.
  backend.fault(PACKS, { innerRc: 0 });
  await press('Try Again');
  await screen.findByText('Unable to load stickers :(');
  // `null` lifts the fault, so the next try succeeds.
  backend.fault(PACKS, null);
  await press('Try Again');
  await screen.findByText('Hello you');
  expect(currentPack()).toBe('Hello you');
  expect(screen.queryByText('Post')).toBeNull();
});

test('the packs of an earlier run are there without a connection', async () => {
  const first = await placeKeyboard();
  await first.show();
  await screen.findByText('Hello you');
  first.unmount();

  // A second phone start with the backend offline. The packs must come from what the first run
  // stored, and the empty list below proves that none were requested.
  const { backend, show } = await placeKeyboard();
  backend.fault(PACKS, 'offline');
  await show();
  await screen.findByText('Hello you');
  expect(backend.requests.filter(({ path }) => path.includes('packs'))).toEqual([]);
});

test('it opens where it was left, and the back key closes it', async () => {
  const onSelectedSticker = vi.fn();
  const { show, pressBack, host } = await placeKeyboard({ onSelectedSticker });
  await show();
  fireEvent.click(await screen.findByRole('tab', { name: 'Tiny wins' }));
  await pressSticker('Sticker 2');
  expect(onSelectedSticker.mock.calls).toEqual([[expect.objectContaining({ sticker_id: 'sticker-2-2' })]]);
  // The back key must close the keyboard without also closing the page beneath it.
  const closePage = vi.spyOn(host, 'close');
  await pressBack();
  // The modal keeps its content until the fade has ended, so the tabs would still be found without
  // this.
  endFade();
  expect(screen.queryByText('Tiny wins')).toBeNull();
  expect(closePage).not.toHaveBeenCalled();
  await show();
  expect(currentPack()).toBe('Tiny wins');
  const pager = screen.getByText('Tiny wins').closest('[class*="r-overflowX"]');
  // The pack is at index 3 and a page is 414 wide, so the pager must be scrolled there and not
  // merely have the tab marked.
  await vi.waitFor(() => expect(pager?.scrollLeft).toBe(3 * 414));
});

test('a sticker is posted once, and stays on the keyboard when the service refuses it', async () => {
  const { backend, host, show, created, commentsSent } = await placeKeyboard({ canPost: true, topicId: 5001 });
  await show();
  await screen.findByText('Hello you');
  // Nothing is selected yet, so this tap must not send anything.
  await press('Post');
  await pressSticker('Sticker 1');
  backend.fault(COMMENT, { innerRc: 3, message: 'No' });
  await press('Post');
  await vi.waitFor(() => expect(host.messages).toEqual(['Failed to post reply.']));
  expect(created).not.toHaveBeenCalled();
  // The button is still there, so the keyboard stayed open for another try.
  screen.getByText('Post');

  backend.fault(COMMENT, null);
  const release = backend.hold(COMMENT);
  await press('Post');
  await screen.findByText('Posting...');
  // A second tap while the first request is held. Together with the refused one, exactly two
  // requests may exist.
  await press('Post');
  release();
  await vi.waitFor(() => expect(created).toHaveBeenCalled());
  expect(commentsSent()).toHaveLength(2);
  const [[{ reply }]] = created.mock.calls as [[{ reply: Record<string, unknown> }]];
  expect(reply.content).toMatch(/^<sticker src="[^"<>]+" \/>$/);
  // The published reply carries its id and times a second time under the host's field names.
  expect(reply).toMatchObject({
    identifier: reply.id,
    topicId: 5001,
    timeCreated: reply.time_created,
    timeModified: reply.time_modified,
  });
});
