/*
 * Checks what the store saves, restores and forgets as the app restarts and users come and go.
 * Each `startRun` stands for one start of the app: modules are fresh, while `localStorage` and a
 * passed `preferences` object carry over like a disk. Restoring and saving are asynchronous, so a
 * test that dispatches straight after `startRun` acts before the saved copy is in, and `pause(0)`
 * lets it arrive. `signIn` changes the host's answer and then announces a sync, which makes the
 * store ask for the user again.
 */
import { expect, test, vi } from 'vitest';
import type { UserRecord } from '#api/records.ts';
import { pause } from '../../../host/testing.tsx';

/**
 * The ids differ in type on purpose, a number here and text for the next user, since the store has
 * to treat `5` and `'5'` as one person.
 */
const ada: UserRecord = { id: 5, first_name: 'Ada', email: 'ada@mail.example' };
const bea: UserRecord = { id: '7', first_name: 'Bea' };
const guest: UserRecord = { id: 900, is_guest: true };

interface PhoneState {
  user?: UserRecord | null;
  phone?: 'ios' | 'android';
  preferences?: Record<string, string>;
}

/** Starts the store in a script context of its own; what earlier runs stored is still there. */
async function startRun({ user = ada, phone = 'ios', preferences = {} }: PhoneState = {}) {
  // Makes the imports below load new module instances, so no store state survives from an earlier
  // run in memory. The imports must therefore stay inside this function, after the reset.
  vi.resetModules();
  const { DeviceEventEmitter, playPhone } = await import('../../../host/platform/react-native.ts');
  DeviceEventEmitter.removeAllListeners('newEvent');
  const host = playPhone({ phone, app: 'osma', account: 'member', appearance: 'light', build: 'development' });
  host.preferences = preferences;
  // A holder rather than a plain value: `getCurrentUser` reads it at each call, so `signIn` can
  // change the answer later.
  const signedIn = { user };
  host.modules.AppInfo.getCurrentUser = async () => signedIn.user as UserRecord;

  const { J6PubSub } = await import('#native-modules/J6PubSub.ts');
  const configured = await import('./ConfigureStore.ts');
  const store = await import('#app/store.ts');
  const { ReducerRegistry } = await import('#app/ReducerRegistry.ts');
  const actions = await import('#app/communityActions.ts');
  J6PubSub.connect();
  configured.buildStore();
  return {
    host,
    actions,
    ReducerRegistry,
    store: store.reduxStore,
    state: () => store.reduxStore.getState(),
    async signIn(next: UserRecord | null) {
      signedIn.user = next;
      host.publish('event_sync_finished');
      // Gives the store time to receive the host's asynchronous answer before the test goes on.
      await pause(0);
    },
  };
}

test('after a restart the same user gets the saved slices, with her changes since the start', async () => {
  const first = await startRun();
  await pause(0);
  first.store.dispatch(first.actions.hideTopic(1));
  for (const keyword of ['crib', 'stroller']) first.store.dispatch(first.actions.addSearchHistory(keyword));
  first.store.dispatch(first.actions.updateNextSpinTime(1000));
  first.store.dispatch(first.actions.updateRemainingChances(2));
  first.store.dispatch(first.actions.joinGroupSuccess([{ id: 3 }]));
  await pause(0);
  const saved = JSON.parse(localStorage.getItem('primary') ?? '');
  // Leaves a field out of the saved slice, as if it had been saved without it. The restored
  // `coupons` must then take `hasRegistry` from the initial state, `{}`.
  delete saved.coupons.hasRegistry;
  localStorage.setItem('primary', JSON.stringify(saved));

  const { store, actions, state } = await startRun();
  // These changes come before the saved copy has been read. Until then the state holds only them,
  // and the disk must stay as it was, or the saved data would be lost.
  store.dispatch(actions.hideTopic(2));
  store.dispatch(actions.addSearchHistory('crib'));
  store.dispatch(actions.updateRemainingChances(0));
  expect(state().hiddenTopics).toEqual([2]);
  expect(JSON.parse(localStorage.getItem('primary') ?? '')).toEqual(saved);
  await pause(0);
  // Saved data and early changes are combined: topic 1 from disk and 2 from this run, `crib` once
  // although both runs added it, and 0 chances instead of the saved 2. The joined group is gone,
  // as it is not among the restored slices.
  expect(state()).toMatchObject({
    hiddenTopics: [1, 2],
    search: { history: ['crib', 'stroller'] },
    coupons: { nextSpinTime: 1000, remainingChances: 0, hasRegistry: {} },
    subscribedGroups: [],
  });
});

test('another person finds nothing of the former one after a restart, on disk neither', async () => {
  const preferences = { baby_registry_search_history_v2: '["crib"]' };
  const first = await startRun({ preferences });
  await pause(0);
  first.store.dispatch(first.actions.hideTopic(1));
  // Signing out alone does not clear the slices: the run without a user below still finds topic 1.
  await first.signIn(null);
  first.store.dispatch(first.actions.addSearchHistory('crib'));
  await pause(0);
  localStorage.setItem('global-search-history', '["crib"]');

  const signedOut = await startRun({ user: null, preferences });
  await pause(0);
  expect(signedOut.state().hiddenTopics).toEqual([1]);

  const second = await startRun({ user: bea, preferences });
  // Waits by microtasks only, so that the next dispatch comes right after the user is known and
  // not a timer turn later.
  while (!second.state().currentUser) await Promise.resolve();
  second.store.dispatch(second.actions.hideTopic(2));
  await pause(0);
  // Topic 1 belonged to the former user, so the result is `[2]` and not `[1, 2]`.
  expect(second.state()).toMatchObject({ currentUser: bea, hiddenTopics: [2], search: { history: [] } });
  expect(preferences.baby_registry_search_history_v2).toBe('[]');
  expect(localStorage.getItem('global-search-history')).toBeNull();
  expect(localStorage.getItem('primary')).not.toContain('crib');

  // The first user's data was not set aside for her: once someone else has used the phone, she
  // starts afresh too.
  const back = await startRun({ user: ada, preferences });
  await pause(0);
  expect(back.state().hiddenTopics).toEqual([]);
});

// The second value lists the users reported between the two people; null stands for nobody signed
// in.
test.each([
  ['at once', []],
  ['after a signed-out spell', [null]],
])('another user who signs in %s gets fresh state, except for the cached users', async (_when, between) => {
  const { host, store, actions, state, signIn } = await startRun();
  await pause(0);
  const initial = state();
  store.dispatch(actions.mergeUsers([{ ...ada, is_following: true }]));
  store.dispatch(actions.joinGroupSuccess([{ id: 3 }]));
  store.dispatch(actions.hideTopic(1));
  store.dispatch(actions.editNewTopic({ title: 'Mine' }));
  host.unreadMessages = 8;
  for (const user of between) await signIn(user);
  // Still there after the signed-out spell, because only the arrival of a different person resets
  // the state.
  expect(state().hiddenTopics).toEqual([1]);
  await signIn(bea);
  // Everything returns to its initial value but the parts named here. The cached user stays
  // without `is_following`, which was merged in for the former user, and the message count is read
  // anew from the host, 8.
  expect(state()).toEqual({
    ...initial,
    currentUser: bea,
    lastUserId: '7',
    entities: { users: { 5: ada } },
    globalState: { unreadMessagesCount: 8, unreadNotificationsCount: 3 },
  });
  expect(JSON.parse(localStorage.getItem('primary') ?? '')).toMatchObject({ lastUserId: '7', hiddenTopics: [] });
});

test('a guest without an id stays the same person while the saved copy of a member is read, and gets nothing of it', async () => {
  localStorage.setItem('primary', JSON.stringify({ lastUserId: '5', hiddenTopics: [1] }));
  // The promise's executor runs synchronously and replaces this placeholder, so `answer` is the
  // real resolver before anyone calls it.
  let answer = (_user: UserRecord) => {};
  const asked = new Promise<UserRecord>((resolve) => {
    answer = resolve;
  });
  // The host's answer stays pending until `answer` is called, which lets the test choose the
  // moment when the guest becomes known.
  const { state, signIn } = await startRun({ user: asked as never });
  const { watchAccount } = await import('#app/watchAccount.ts');
  answer({ ...guest, id: 0 });
  while (!state().currentUser) await Promise.resolve();
  // Taken after the guest is known but before the pause. Finishing the restore must not count as
  // an account change, although the saved `lastUserId` is 5 and the guest's id is 0.
  const isSameAccount = watchAccount();
  await pause(0);
  expect([state().hiddenTopics, isSameAccount()]).toEqual([[], true]);
  await signIn(ada);
  expect(isSameAccount()).toBe(false);
});

test('the same person with her id as text is no other person', async () => {
  const { store, actions, state, signIn } = await startRun();
  await pause(0);
  store.dispatch(actions.hideTopic(1));
  // The host's record has no name or email here, yet both are expected afterwards: for the same
  // person the new record is merged into the old one.
  await signIn({ id: '5', bio: 'new' });
  expect(state()).toMatchObject({ currentUser: { ...ada, id: '5', bio: 'new' }, hiddenTopics: [1] });
});

test.each([
  ['with an id', guest],
  ['without an id', { ...guest, id: 0 }],
])('a guest %s keeps her draft when she signs up; the draft of the person before her goes', async (_who, visitor) => {
  const { store, actions, state, signIn } = await startRun();
  await pause(0);
  // A member's draft, which must vanish when the guest arrives. The guest then edits only `step`,
  // so a leftover title would still be visible at the end.
  store.dispatch(actions.editPhotoTopic({ title: 'Mine' }));
  await signIn(visitor);
  store.dispatch(actions.editPhotoTopic({ step: 1 }));
  store.dispatch(actions.editNewTopic({ title: 'To be posted' }));
  store.dispatch(actions.hideTopic(1));
  // A guest who becomes a member takes along what she was writing, but not her other slices:
  // `hiddenTopics` is empty again.
  await signIn(bea);
  expect(state()).toMatchObject({ newTopic: { title: 'To be posted' }, photoTopic: { title: '' }, hiddenTopics: [] });
  // From one member to another the draft is dropped, unlike from guest to member.
  await signIn(ada);
  expect(state().newTopic.title).toBe('');
});

test('the tutorials are shown again when the account switches, and only then', async () => {
  const preferences = { baby_registry_tutorial_share: '1' };
  const { signIn } = await startRun({ preferences });
  await pause(0);
  // Reports the same user again, which is no switch, so the preference must keep its `1`.
  await signIn(ada);
  expect(preferences.baby_registry_tutorial_share).toBe('1');
  await signIn(bea);
  expect(preferences.baby_registry_tutorial_share).toBe('0');
});

test('a late slice keeps the state of all others, and nothing is restored again', async () => {
  localStorage.setItem(
    'primary',
    JSON.stringify({ lastUserId: '5', hiddenTopics: [1], search: { history: ['crib'] } }),
  );
  const { store, actions, state, ReducerRegistry } = await startRun();
  await pause(0);
  // Now the state has no hidden topic while the saved copy started with topic 1. If registering a
  // slice triggered a second restore, topic 1 would come back.
  store.dispatch(actions.unhideTopic(1));
  store.dispatch(actions.joinGroupSuccess([{ id: 3 }]));
  const before = state();
  // The default parameter supplies the initial state of the new slice, which the store must add
  // without resetting the others.
  ReducerRegistry.register('late', (info = { name: 'ada' }) => info);
  await pause(0);
  expect(state()).toEqual({ ...before, late: { name: 'ada' } });
  // Shows that saving still works after the late registration.
  store.dispatch(actions.hideTopic(2));
  await pause(0);
  expect(JSON.parse(localStorage.getItem('primary') ?? '').hiddenTopics).toEqual([2]);
});

test('a host that fails changes nothing, and is queried again after its sync', async () => {
  const { host, state, signIn } = await startRun();
  const { AppInfo, ForumBridge } = host.modules;
  await pause(0);
  // Keeps the working function, so that the host can recover further down.
  const { getCurrentUser } = AppInfo;
  const fail = () => Promise.reject(new Error('not now'));
  AppInfo.getCurrentUser = fail;
  ForumBridge.getUnreadMessagesCount = fail;
  host.publish('event_chat_requests_pulled');
  // The host fails here, so the former user and the count of 2 must remain instead of being
  // cleared.
  await signIn(bea);
  expect(state()).toMatchObject({ currentUser: ada, globalState: { unreadMessagesCount: 2 } });
  AppInfo.getCurrentUser = getCurrentUser;
  await signIn(bea);
  expect(state().currentUser).toEqual(bea);
});

test("Android's chat menu sets the count of unread messages", async () => {
  const { host, state } = await startRun({ phone: 'android' });
  await pause(0);
  // The event carries only a flag, which is turned into a count: true gives 1 and false gives 0.
  // The notifications keep their 3.
  host.publish('event_chat_menu_updated', true);
  expect(state().globalState).toEqual({ unreadMessagesCount: 1, unreadNotificationsCount: 3 });
  host.publish('event_chat_menu_updated', false);
  expect(state().globalState.unreadMessagesCount).toBe(0);
});

test('a saved slice of the wrong shape counts as not saved', async () => {
  const fresh = (await startRun()).state();
  // Lets the first run settle before its saved copy is overwritten below.
  await pause(0);
  const { default: storage } = await import('@react-native-async-storage/async-storage');
  // Each value has a shape that its slice cannot use, such as an object in place of a list, or a
  // list that holds null.
  const wrong = { hiddenTopics: { 0: 1 }, recentlyVisitedGroups: [null], coupons: [], simplePersist: 'text' };
  // Here the slice itself is an object with the right field names, but each field is null.
  const search = Object.fromEntries(Object.keys(fresh.search).map((field) => [field, null]));
  await storage.setItem('primary', JSON.stringify({ lastUserId: '5', hiddenReplies: [4], search, ...wrong }));
  const run = await startRun();
  // `hiddenReplies` is the one valid slice. Its arrival proves that the saved copy has been read,
  // so the comparisons below cannot pass merely by running too early.
  await vi.waitFor(() => expect(run.state().hiddenReplies).toEqual([4]));
  for (const name of ['search', ...Object.keys(wrong)] as (keyof typeof fresh)[]) {
    expect(run.state()[name]).toEqual(fresh[name]);
  }
});
