import { act, fireEvent, render } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { LifecycleContext } from '#app/contexts.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import type { PhoneSystem } from '../../../../host/modules/StandInHost.ts';
import { advanceInSteps, fakeTimers, runOnPhone } from '../../../../host/testing.tsx';
import { Video, type VideoProps } from './Video.tsx';

beforeAll(J6PubSub.connect);

/**
 * The name serves as React key, video address and prefix of the recorded callbacks.
 */
type Player = Partial<VideoProps> & { name: string };

/** Renders players on one page, and records their callbacks. */
async function showPlayers(phone: PhoneSystem, players: Player[]) {
  const host = runOnPhone({ phone });
  const told: string[] = [];
  // A player's own props are spread last, so they can replace the recording callbacks.
  const ui = (rendered: Player[], active = true) => (
    <LifecycleContext value={{ active }}>
      {rendered.map(({ name, ...props }) => (
        <Video
          key={name}
          source={{ uri: name }}
          onPlay={() => told.push(`${name} plays`)}
          onPause={() => told.push(`${name} stops`)}
          {...props}
        />
      ))}
    </LifecycleContext>
  );
  // Must come before the first render, as the players publish their start from an effect on mount.
  fakeTimers();
  const screen = render(ui(players));
  // A player's start and the host's echo of it each take a timer.
  const exchangeEvents = () => advanceInSteps(5, 1);
  await exchangeEvents();
  return {
    ...screen,
    host,
    /** The callbacks since the last call. */
    news: () => told.splice(0),
    // A name that is rendered again keeps its player and state, while a new name mounts a new
    // player. Without `active` the page counts as active.
    async renderAgain(rendered: Player[], active?: boolean) {
      screen.rerender(ui(rendered, active));
      await exchangeEvents();
    },
  };
}

test.each<PhoneSystem>(['ios', 'android'])('on %s one player plays at a time', async (phone) => {
  const { host, news, renderAgain } = await showPlayers(phone, [{ name: 'A' }, { name: 'B' }]);
  // Both start on mount. B ignores A's start because it still waits for its own echo; A has had
  // its echo by the time B's start arrives, and so it stops.
  expect(news()).toEqual(['A plays', 'B plays', 'A stops']);
  // The three events carry two ids, since A's start and stop share one. The set keeps them in
  // order of appearance.
  const ids = new Set(host.published.map(({ data }) => (data as { playerID: string }).playerID));
  expect(host.published.map(({ name }) => name)).toEqual([
    'VIDEO_DID_START_PLAY',
    'VIDEO_DID_START_PLAY',
    'VIDEO_DID_END_PLAY',
  ]);
  expect([...ids]).toEqual([expect.stringMatching(/^[0-9a-f]{16}$/), expect.any(String)]);

  // A is paused already, so turning its `autoplay` off changes nothing; only turning it on again
  // starts it.
  await renderAgain([{ name: 'A', autoplay: false }, { name: 'B' }]);
  expect(news()).toEqual([]);
  await renderAgain([{ name: 'A' }, { name: 'B' }]);
  expect(news()).toEqual(['A plays', 'B stops']);
  // A start without a player id matches no player here, so it counts as somebody else's.
  act(() => host.publish('VIDEO_DID_START_PLAY'));
  expect(news()).toEqual(['A stops']);
});

test('a video that is to start on a covered page announces it when the user is back', async () => {
  const { host, renderAgain } = await showPlayers('ios', [{ name: 'A', autoplay: false }]);
  await renderAgain([{ name: 'A' }], false);
  expect(host.published).toEqual([]);
  await renderAgain([{ name: 'A' }], true);
  expect(host.published.map(({ name }) => name)).toEqual(['VIDEO_DID_START_PLAY']);
});

test("a video pauses and resumes with its page and keeps its mute state, also after another page's video", async () => {
  const players = [{ name: 'A' }];
  const { host, container, news, renderAgain, getByLabelText, unmount } = await showPlayers('ios', players);
  const video = container.querySelector('video') as HTMLVideoElement;
  // Without an `onPress` a tap toggles the sound, so the button now offers to turn it off.
  fireEvent.click(video);
  getByLabelText('Turn sound off');
  await renderAgain(players, false);
  // The page is inactive at this moment, so its player ignores the start and can resume below.
  act(() => host.publish('VIDEO_DID_START_PLAY'));
  await renderAgain(players, true);
  expect(news()).toEqual(['A plays', 'A stops', 'A plays']);
  expect(video.muted).toBe(false);
  // Unmounting a playing video still gives the stop that pairs with its last start.
  unmount();
  expect(news()).toEqual(['A stops']);
});

test('says when a video cannot be loaded, and when the host has no player', async () => {
  const { host, container, getByText, renderAgain } = await showPlayers('ios', [{ name: 'A', labelText: '7 views' }]);
  getByText('7 views');
  fireEvent.error(container.querySelector('video') as HTMLVideoElement);
  getByText('Failed to load the video');
  // Support is looked up when `Video` renders, so the next render shows the notice.
  host.nativeViews = [];
  await renderAgain([{ name: 'B' }]);
  getByText(/^Your app does not support video topic/);
});

test('a press goes to the owner, if it wants it', async () => {
  const onPress = vi.fn();
  const players = [{ name: 'A', showMoreButton: true, onPress }];
  const { container, getByText, getByLabelText } = await showPlayers('ios', players);
  fireEvent.click(container.querySelector('video') as HTMLVideoElement);
  fireEvent.click(getByText('Tap to Watch More Videos'));
  // One call for the video and one for the button: a press on the button must not reach the
  // surrounding video as well, which would make three.
  expect(onPress).toHaveBeenCalledTimes(2);
  getByLabelText('Turn sound on');
});

test('nothing covers an ad, and presses do nothing', async () => {
  const onPress = vi.fn();
  const { container, queryByText } = await showPlayers('ios', [{ name: 'A', labelText: '7 views', onPress }]);
  const video = container.querySelector('video') as HTMLVideoElement;
  const ad = (detail: string) => fireEvent(video, new CustomEvent('ad', { detail }));
  ad('STARTED');
  // An event that is not in the table leaves the ad state as it was, so the controls stay hidden.
  ad('MIDPOINT');
  fireEvent.click(video);
  expect([queryByText('7 views'), onPress.mock.calls]).toEqual([null, []]);
  for (const end of ['SKIPPED', 'ERROR']) {
    ad('STARTED');
    ad(end);
    expect(queryByText('7 views')).not.toBeNull();
  }
  fireEvent.click(video);
  // A single call shows that the tap during the ad was dropped, not delayed.
  expect(onPress).toHaveBeenCalledOnce();
});
