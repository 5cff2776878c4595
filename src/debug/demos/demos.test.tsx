/*
 * Drives the chat demo and the drag demo through a simulated phone. The chat tests replace methods
 * of the host's bridge before the page opens, publish relation events, and read the result back
 * from the rendered text. The drag test calls the page's own release handler and inspects the
 * target of the spring animation. Publishing, delivering and releasing are wrapped in act so that
 * React has applied the updates before the assertions run.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { ChatRelation, ChatRelationEvent } from '#native-modules/host.ts';
import { ChatRelationStatus } from '#utils/recordValues.ts';
import { type Phone, pushPage, startPhone } from '../../../host/testing.tsx';

const CHAT = '/debug/chat-v2';

/**
 * Builds a visible, normal relation with one unread message; more is spread last, so it can
 * override any default, even with undefined as for lastMessage below.
 */
const relation = (uid: string, timeModified: number, more?: Partial<ChatRelation>): ChatRelation => ({
  firebaseID: `u${uid}`,
  uid,
  status: ChatRelationStatus.NORMAL,
  unread: 1,
  timeModified,
  lastMessage: { body: `From ${uid}` },
  ...more,
});
const user = (rawUID: string, firstName: string) => ({ firebaseId: `u${rawUID}`, rawUID, firstName });

/**
 * The async act also flushes the promise callbacks that the event sets off.
 */
const send = ({ host }: Phone, relationEvent: ChatRelationEvent) =>
  act(async () => host.publish('event_chat_v2_relation_received_new_event', { relationEvent }));

/** The latest message and the unread total. */
const summary = ({ top }: Phone) => [
  JSON.parse(top().getByText(/^{/).textContent),
  Number(top().getByText(/^\d+$/).textContent),
];

test('the chat demo follows the events that come after its first load', async () => {
  // A placeholder until the page asks for relations; the mock then swaps in the promise's
  // resolver, which lets the test decide when the first load ends.
  let deliver = (_relations: ChatRelation[]) => {};
  const phone = await pushPage(CHAT, {}, ({ host }) => {
    host.modules.ForumBridge.getChatV2Users = async () => [user('1', 'Ada')];
    host.modules.ForumBridge.getChatV2Relations = () =>
      new Promise((resolve) => {
        deliver = resolve;
      });
  });
  // Sent while the load is still pending. Relation 9 would be the newest at 99, yet the summary
  // expected below comes from relation 1, so an early event must leave no trace.
  await send(phone, { added: relation('9', 99) });
  // The hidden relation 2 is newer than relation 1 but counts neither for the latest message nor
  // for the unread total.
  await act(async () => deliver([relation('1', 10), relation('2', 20, { hidden: true })]));
  const first = { text_preview: 'From 1', sender: 'Ada' };
  expect(summary(phone)).toEqual([first, 1]);

  // The steps build on each other, so their order matters. A change to the unknown relation 3 is
  // ignored, while a move inserts it and brings the total to 1 + 1 = 2. The user sent along with
  // the move gives no sender name; the separate user event does. Near the end relation 1 is newest
  // at 40 but has no message, so the text comes from relation 4 while the total is 5 + 0 = 5.
  const steps: [ChatRelationEvent, object, number][] = [
    [{ changed: relation('3', 30) }, first, 1],
    [{ added: relation('4', 10, { unread: 0 }) }, first, 1],
    [{ moved: relation('3', 30), user: user('3', 'Bea') }, { text_preview: 'From 3' }, 2],
    [{ user: user('3', 'Bea') }, { text_preview: 'From 3', sender: 'Bea' }, 2],
    [{ removed: relation('3', 30) }, first, 1],
    [{ changed: relation('1', 40, { lastMessage: undefined, unread: 5 }) }, { text_preview: 'From 4' }, 5],
    [{ removed: relation('4', 10) }, {}, 5],
  ];
  for (const [event, message, unread] of steps) {
    await send(phone, event);
    // The event is passed as the assertion message, so a failure tells which step broke.
    expect(summary(phone), JSON.stringify(event)).toEqual([message, unread]);
  }
});

test('a failed first load of the chat demo can be reloaded', async () => {
  const phone = await pushPage(CHAT, {}, ({ host }) => {
    // Only the first call rejects. Later calls reach the simulated host's own method, which is how
    // the reload can succeed.
    vi.spyOn(host.modules.ForumBridge, 'getChatV2Relations').mockRejectedValueOnce(new Error('offline'));
  });
  await phone.top().findByText('Network Error');
  await phone.press('Reload');
  await phone.top().findByText(/"sender": "Odile"/);
});

test('the dragged circle docks at the nearer edge, and from the very middle at the left one', async () => {
  const phone = await startPhone();
  const { Animated, Dimensions, PanResponder } = await import('react-native');
  // Both spies must be in place before the page opens, because the test later takes the handlers
  // from the page's call to create.
  const create = vi.spyOn(PanResponder, 'create');
  const spring = vi.spyOn(Animated, 'spring');
  await phone.open('/debug/debug-drag-and-drop');
  const { width } = Dimensions.get('window');
  // The release point is x0 + dx, so these three values land one unit left of the middle, exactly
  // on it, and one unit right of it.
  for (const dx of [-1, 0, 1]) {
    const gesture = { x0: width / 2, y0: 400, dx, dy: -150 };
    act(() => create.mock.lastCall?.[0].onPanResponderRelease?.({} as never, gesture as never));
  }
  // The expected y is 400 - 150 = 250 in all three cases. The middle itself counts as left, giving
  // -36 twice before width - 36.
  expect(spring.mock.calls.map(([, { toValue }]) => toValue)).toEqual(
    [-36, -36, width - 36].map((x) => ({ x, y: 250 })),
  );
});
