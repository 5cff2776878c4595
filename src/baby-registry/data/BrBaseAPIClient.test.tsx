/*
 * Tests how loads and changes of the registry overlap. The first test holds back a refresh, makes
 * a change meanwhile and checks that the screen keeps the change; the second leaves a change
 * unanswered and checks that a later load still finishes.
 */
import { act, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openRegistryHome } from '../../../host/testing/registryHome.ts';
import { pullToRefresh, requestsTo, responded, startPhone } from '../../../host/testing.tsx';
import type { BRItem } from './records.ts';

const REGISTRY = 'GET /baby_registry/my_registry';

type Thunks = typeof import('./itemThunks.ts') & typeof import('./registryThunks.ts');

// `before` tells whether the title is on the screen before the change; the last check expects the
// opposite.
test.each<[what: string, (thunks: Thunks, uuid: string) => unknown, title: RegExp, before: boolean]>([
  ['an added item', ({ createBrItem }) => createBrItem({ goods_title: 'Rocking moose' }), /Rocking moose/, false],
  ['an edited item', ({ updateBrItem }, uuid) => updateBrItem(uuid, { goods_title: 'Soft cot' }), /Soft cot/, false],
  ['a removed item', ({ removeBrItem }, uuid) => removeBrItem(uuid), /Wooden owl/, true],
])('%s outlasts a response from before it', async (_what, change, title, before) => {
  let uuid = '';
  const home = await openRegistryHome('/my-registry', {
    prepare(_, { br_items }) {
      const item = Object.values(br_items).find(({ goods_title }) => goods_title?.startsWith('Muslin'));
      uuid = item?.uuid ?? '';
      br_items[uuid] = { ...item, goods_title: 'Wooden owl' } as BRItem;
    },
  });
  await responded(home);
  const isShown = () => title.test(home.screen.container.textContent ?? '');
  expect(isShown()).toBe(before);
  const { reduxStore } = await import('#app/store.ts');
  const thunks = { ...(await import('./itemThunks.ts')), ...(await import('./registryThunks.ts')) };
  // The hold must precede the refresh, so that the refresh is still unanswered when the change is
  // dispatched.
  const release = home.backend.hold(REGISTRY);
  await pullToRefresh(home);
  await act(() => reduxStore.dispatch(change(thunks, uuid) as never));
  release();
  // The three requests are the first load, the held refresh, and the repeat that `get` sends
  // because a change was answered in between.
  await waitFor(() => expect(requestsTo(home, REGISTRY)).toHaveLength(3));
  await responded(home);
  expect(isShown()).toBe(!before);
});

test('a change without a response holds up only one load', async () => {
  const phone = await startPhone();
  const { change, get } = await import('./BrBaseAPIClient.ts');
  const load = () => get('/baby_registry/my_registry');
  // This promise never settles, so it stays in the set of changes until the first load gives up
  // waiting and clears the set.
  void change(new Promise(() => {}));
  await load();
  const loaded = vi.fn();
  load().then(loaded);
  await responded(phone);
  expect(loaded).toHaveBeenCalledOnce();
});
