/*
 * Tests the event bus that connects pages with each other and with the host. The platforms differ
 * in timing: on Android `publish` runs the subscribers itself, while on iOS they run when the host
 * sends the event back, which the fake timers hold off until a test releases them. The bus is
 * connected once and outlives each test, so tests that subscribe a page directly also unsubscribe
 * it at the end. The last tests cover the hook and listeners that throw.
 */
import { act, render } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { crashReporter } from '#app/crashReporter.ts';
import type { PhoneSystem } from '../../host/modules/StandInHost.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { J6PubSub, useBusEvent } from './J6PubSub.ts';
import { J6PubSubEvents } from './J6PubSubEvents.ts';

const { GROUP_INFO_UPDATED, SYNC_FINISHED, TOPIC_INFO_UPDATED } = J6PubSubEvents;
const joined = { id: 7, subscribed: true };

// Once for all tests, although each makes its own host. Connecting again per test could deliver an
// event twice and spoil the exact counts.
beforeAll(() => J6PubSub.connect());
beforeEach(() => void vi.useFakeTimers());

test.each<[PhoneSystem, string, number]>([
  ['android', 'before `publish` returns', 1],
  ['ios', 'when the host sends the event back', 0],
])('on %s subscribers run once, %s', (phone, _, callsInside) => {
  const host = runOnPhone({ phone });
  const page = {};
  const callback = vi.fn();
  J6PubSub.subscribe(page, GROUP_INFO_UPDATED, callback);

  J6PubSub.publish(GROUP_INFO_UPDATED, joined);
  // Checked before the timers run, which is what separates the platforms: 1 on Android, 0 on iOS.
  // After the timers both have exactly one call, so Android does not run its subscribers a second
  // time.
  expect(callback).toHaveBeenCalledTimes(callsInside);
  // The host gets the event on both phones, so native screens can follow it too.
  expect(host.published).toEqual([{ name: 'GROUP_INFO_UPDATED', data: joined }]);
  vi.runAllTimers();
  expect(callback.mock.calls).toEqual([[joined]]);

  J6PubSub.unsubscribe(page);
  J6PubSub.publish(GROUP_INFO_UPDATED, joined);
  vi.runAllTimers();
  // Still the one call from before, since the page has left and the second event finds no
  // subscriber.
  expect(callback).toHaveBeenCalledTimes(1);
});

test.each<PhoneSystem>(['android', 'ios'])('on %s a cleared field arrives as a key without a value', (phone) => {
  runOnPhone({ phone });
  const page = {};
  const callback = vi.fn();
  J6PubSub.subscribe(page, TOPIC_INFO_UPDATED, callback);
  // `thumbnail` is present but undefined, which tells a subscriber to clear it; a missing key
  // would mean that it did not change.
  const event = { id: 7, update: { title: 'Naps', thumbnail: undefined } };
  J6PubSub.publish(TOPIC_INFO_UPDATED, event);
  vi.runAllTimers();
  // Only the strict comparison tells an undefined key from a missing one. `toEqual` would pass
  // even if the key were lost on the way through the host.
  expect(callback.mock.calls).toStrictEqual([[event]]);
  J6PubSub.unsubscribe(page);
});

test('a page that leaves takes only its own subscriptions, and the iOS host is notified of each', () => {
  const host = runOnPhone();
  const subscribeEvent = vi.spyOn(host.modules.PubSubEmitter, 'subscribeEvent');
  const unsubscribeEvent = vi.spyOn(host.modules.PubSubEmitter, 'unsubscribeEvent');
  const [leaving, staying] = [{}, {}];
  const [first, second, other] = [vi.fn(), vi.fn(), vi.fn()];
  // One page holds two subscriptions to the same event and one to another, so removal by name and
  // removal of everything give different results.
  J6PubSub.subscribe(leaving, SYNC_FINISHED, first);
  J6PubSub.subscribe(leaving, SYNC_FINISHED, second);
  J6PubSub.subscribe(leaving, GROUP_INFO_UPDATED, first);
  J6PubSub.subscribe(staying, SYNC_FINISHED, other);

  // With a name, only that event's subscription goes. `first` stays subscribed to the other event
  // and still gets the next one.
  J6PubSub.unsubscribe(leaving, GROUP_INFO_UPDATED);
  host.publish(SYNC_FINISHED);
  J6PubSub.unsubscribe(leaving);
  host.publish(SYNC_FINISHED);

  // The first event reaches all three callbacks and the second only the page that stayed, hence 1,
  // 1 and 2.
  expect([first, second, other].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 2]);
  expect(subscribeEvent).toHaveBeenCalledTimes(4);
  // The host is told once per subscription and not once per name, so its count stays in step with
  // the four subscriptions. The last page leaves after this check because it would add another
  // entry.
  expect(unsubscribeEvent.mock.calls).toEqual([[GROUP_INFO_UPDATED], [SYNC_FINISHED], [SYNC_FINISHED]]);
  J6PubSub.unsubscribe(staying);
});

test('nothing is subscribed without a context or a name', () => {
  const host = runOnPhone();
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const callback = vi.fn();
  J6PubSub.subscribe(null, SYNC_FINISHED, callback);
  // An empty name is refused like a missing context. Both names are then published to show that
  // neither callback was stored.
  J6PubSub.subscribe({}, '', callback);
  host.publish(SYNC_FINISHED);
  host.publish('');
  expect(callback).not.toHaveBeenCalled();
  expect(warn.mock.calls).toEqual(Array(2).fill(['key or name is empty when subscribing events']));
});

test('a component is subscribed while it is mounted, with its latest callback', () => {
  const host = runOnPhone();
  const seen: string[] = [];
  function Page({ tab }: { tab: string }) {
    // The callback is a new function on each render and closes over that render's `tab`, so a hook
    // that kept the first one would record "hot".
    useBusEvent(SYNC_FINISHED, () => seen.push(tab));
    return <Text>{tab}</Text>;
  }
  const page = render(<Page tab="hot" />);
  page.rerender(<Page tab="new" />);
  act(() => host.publish(SYNC_FINISHED));
  page.unmount();
  // Published after the page is gone, so a subscription left behind would add a second entry to
  // `seen`.
  host.publish(SYNC_FINISHED);
  expect(seen).toEqual(['new']);
});

test('a listener that throws is reported, and the others still run', () => {
  // On Android the listeners run inside `publish`, so an error that was not caught would surface
  // in this test and stop the second listener.
  runOnPhone({ phone: 'android' });
  const report = vi.spyOn(crashReporter, 'captureException').mockImplementation(() => {});
  const [page, error, next] = [{}, new Error('Broken'), vi.fn()];
  // The failing listener is subscribed first, so that the other one has to run after the error.
  J6PubSub.subscribe(page, GROUP_INFO_UPDATED, () => {
    throw error;
  });
  J6PubSub.subscribe(page, GROUP_INFO_UPDATED, next);
  J6PubSub.publish(GROUP_INFO_UPDATED, joined);
  expect(next.mock.calls).toEqual([[joined]]);
  expect(report.mock.calls.map(([reported]) => reported)).toEqual([error]);
  J6PubSub.unsubscribe(page);
});
