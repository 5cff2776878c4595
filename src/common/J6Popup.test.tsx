/*
 * Runs J6Popup together with the DropInPopup beneath it on a simulated phone, and checks when a
 * popup appears, what closes it and what its body holds. Each test mounts the popup through
 * mountPopup, shows data through the ref as a page would, and then looks at the rendered output.
 * The runOnPhone call before each test comes first, since the popup asks the host for the current
 * user.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { type ComponentProps, createRef } from 'react';
import { Text } from 'react-native';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { GlobalPopup } from '#app/contexts.ts';
import type { StandInHost } from '../../host/modules/StandInHost.ts';
import { pressBackKey } from '../../host/platform/react-native.ts';
import { recordNavigation, runOnPhone } from '../../host/testing.tsx';
import { J6Popup, type J6PopupData } from './J6Popup.tsx';

const news: J6PopupData = { id: 'news', title: 'News', closeButton: true, ctaButton: true, ctaTitle: 'Read' };

let host: StandInHost;
beforeEach(() => {
  host = runOnPhone();
});

/**
 * Showing is asynchronous, because the user and the stored mark are read first; the awaited act
 * lets that finish before a test looks at the screen. A closed popup renders null, so an empty
 * container means that nothing is shown.
 */
function mountPopup(props?: ComponentProps<typeof J6Popup>) {
  const popup = createRef<GlobalPopup>();
  const screen = render(<J6Popup ref={popup} {...props} />);
  const show = (data: J6PopupData) => act(async () => popup.current?.show(data));
  // Taken before anything is shown, so that closing through it proves that an old handle still
  // finds the current data.
  const handle = popup.current;
  return { ...screen, popup, handle, show, isShown: () => screen.container.childElementCount > 0 };
}

describe('a popup is shown to a user once', () => {
  test.each<[string, (screen: ReturnType<typeof mountPopup>) => void]>([
    ['the close button', ({ getByLabelText }) => fireEvent.click(getByLabelText('Close'))],
    ['the call to action', ({ getByText }) => fireEvent.click(getByText('Read'))],
    ['the back key', () => act(pressBackKey)],
    ['its page', ({ handle }) => act(() => handle?.hide())],
  ])('closed by %s', async (_, close) => {
    // The second show succeeds because the mark is written on closing, not on showing.
    const screen = mountPopup();
    await screen.show(news);
    await screen.show(news);
    expect(screen.isShown()).toBe(true);
    await act(async () => close(screen));
    expect(screen.isShown()).toBe(false);

    // The mark now exists, so the same id is refused until alwaysShow skips the lookup.
    await screen.show(news);
    expect(screen.isShown()).toBe(false);
    await screen.show({ ...news, alwaysShow: true });
    expect(screen.isShown()).toBe(true);
    host.settings.account = 'other';
    await screen.show(news);
    expect(screen.isShown()).toBe(true);
  });

  test('one that is replaced before it is closed comes again', async () => {
    const screen = mountPopup();
    await screen.show(news);
    await screen.show({ ...news, id: 'sale', title: 'Sale' });
    // Hiding marks only the data on screen, here "sale". "news" was replaced without being closed,
    // so it has no mark and may return.
    await act(async () => screen.popup.current?.hide());
    await screen.show(news);
    screen.getByText('News');
  });

  test('when `onDidShow` throws, the popup stays as it was', async () => {
    const screen = mountPopup();
    await screen.show(news);
    const onDidShow = () => {
      throw new Error('broken');
    };
    // The callback runs before the new data is set, and show swallows the error, so "News" stays
    // on screen.
    await screen.show({ id: 'sale', title: 'Sale', onDidShow });
    screen.getByText('News');
  });

  test('when the user is not known, nothing shows', async () => {
    // The storage key needs the user's id, so this rejection ends show before it reaches
    // onDidShow.
    host.modules.AppInfo.getCurrentUser = () => Promise.reject(new Error('offline'));
    const onDidShow = vi.fn();
    const screen = mountPopup();
    await screen.show({ ...news, onDidShow });
    expect(screen.isShown()).toBe(false);
    expect(onDidShow).not.toHaveBeenCalled();
  });
});

test('the call to action notifies its page, closes and opens the link', async () => {
  const calls = recordNavigation(host);
  // Recording isShown inside the callback pins the order: the page is notified while the popup is
  // still up, and the link is followed last.
  const screen = mountPopup({ onClickCTA: () => calls.push(['onClickCTA', screen.isShown()]) });
  await screen.show({ ...news, ctaLink: '/offers/1' });
  fireEvent.click(screen.getByText('Read'));
  expect(calls).toEqual([
    ['onClickCTA', true],
    ['presentURL', '/offers/1', {}, {}],
  ]);
  expect(screen.isShown()).toBe(false);
});

test.each([true, false])(
  'with a close button: %s, Android’s backdrop closes it or does nothing',
  async (closeButton) => {
    host = runOnPhone({ phone: 'android' });
    const onClickClose = vi.fn();
    const screen = mountPopup({ onClickClose });
    await screen.show({ ...news, closeButton });
    expect(screen.queryByLabelText('Close')).toBeNull();
    // The layer's first child is the backdrop. It has a press handler only when closeButton is
    // set, although Android draws no button.
    fireEvent.click(screen.container.firstElementChild?.firstElementChild as Element);
    expect(screen.isShown()).toBe(!closeButton);
    expect(onClickClose).toHaveBeenCalledTimes(closeButton ? 1 : 0);
  },
);

test('the back key never reaches the page below', async () => {
  const below = host.open('/community', {}, 'pushed');
  const onAndroidBackPressed = vi.fn();
  const screen = mountPopup({ androidBackClosable: false, onAndroidBackPressed });
  await screen.show(news);
  // The popup handles the key even when it may not close, so the page opened underneath must still
  // be there afterwards.
  act(pressBackKey);
  expect(onAndroidBackPressed).toHaveBeenCalledTimes(1);
  expect(screen.isShown()).toBe(true);
  expect(host.containers).toEqual([below]);
});

test('the body: paragraphs with marked runs, or the caller’s own', async () => {
  const screen = mountPopup();
  // This data has no id, so closing it would leave no mark. Each line is trimmed and becomes a
  // paragraph of its own.
  await screen.show({ content: 'First line\n Second **bold** line ' });
  const bold = screen.getByText('bold');
  expect(getComputedStyle(bold).fontFamily).toBe('ProximaNova-Semibold');
  expect(bold.parentElement?.textContent).toBe('Second bold line');
  await screen.show({ ...news, render: () => <Text>Own body</Text> });
  expect(screen.container.textContent).toBe('Own body');
});
