/*
 * Drives useAddOutsideProduct from a page that renders nothing, and checks the request it sends
 * and the page it opens, before and after switching to a guest.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openCell, recordNavigation, requestsTo } from '../../../../host/testing.tsx';
import type { useAddOutsideProduct } from './useCreateGoods.ts';

const PICKED = {
  title: 'Quilt',
  link: 'https://shop.example/quilt',
  main_image: { url: 'https://shop.example/q.png' },
};

test('a picked product loads the registry, is created once, and goes on to the add page', async () => {
  const onCreated = vi.fn();
  let flow!: ReturnType<typeof useAddOutsideProduct>;
  const phone = await openCell(async () => {
    const hooks = await import('./useCreateGoods.ts');
    const Page = () => {
      // Assigned on each render, so the test calls the functions of the latest one.
      flow = hooks.useAddOutsideProduct('search', onCreated);
      return null;
    };
    return <Page />;
  });
  const calls = recordNavigation(phone.host);
  // The second call starts before the first has finished and has to be dropped, hence one request
  // below.
  await act(() => Promise.all([flow.addPicked(PICKED), flow.addPicked(PICKED)]));
  const sent = requestsTo(phone, 'POST /baby_registry/goods');
  // The picked image is an object, but the service gets its bare address as a string.
  expect(sent.map((request) => JSON.parse(request.sent))).toEqual([
    { goods_origin: { ...PICKED, main_image: PICKED.main_image.url } },
  ]);
  expect(calls.map((call) => call.slice(0, 3))).toMatchObject([
    [
      'showURL',
      expect.stringContaining('add-registry-item?page_source=search&goods_uuid=goods-quilt'),
      { source: 'create' },
    ],
  ]);

  await act(async () => phone.host.signIn('guest'));
  await act(() => flow.addPicked(PICKED));
  // The guest is led to sign up; both counts of 1 are left over from the first part.
  expect([phone.host.opened, onCreated.mock.calls.length, calls.length]).toEqual([['Sign up'], 1, 1]);
});
