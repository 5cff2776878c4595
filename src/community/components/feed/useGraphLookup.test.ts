/*
 * Runs the lookup hook against a real store and feeds it two pages and two bus events. It checks
 * that updates reach records of an earlier page and leave unrelated records untouched.
 */
import { act, renderHook } from '@testing-library/react';
import { createElement, type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { reduxStore } from '#app/store.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { Flag } from '#utils/recordValues.ts';
import { runOnPhone } from '../../../../host/testing.tsx';
import { useGraphLookup } from './useGraphLookup.ts';

test('a product poll gets its products and its votes; other records stay the same objects', () => {
  runOnPhone({ phone: 'android' });
  buildStore();
  const wrapper = ({ children }: PropsWithChildren) => createElement(Provider, { store: reduxStore, children });
  const { result } = renderHook(useGraphLookup, { wrapper });
  const poll = { id: 1, flags: Flag.ProductPoll, rich_options: [{ id: 7, option_index: 1, votes: 2 }] };
  const plain = { id: 2 };
  const pram = { goods_uuid: 'g' };
  // The poll table leads from topic 1 through option 7 to product 'g', which is how the option
  // gets `pram`.
  act(() => result.current.merge({ topics: { 1: poll }, goods: { g: pram }, product_poll: { 1: { 7: 'g' } } }));
  act(() => result.current.merge({ topics: { 2: plain }, replies: { 5: { id: 5 } } }));
  act(() => {
    // The topic id is a string here and a number in the record, and must still match. vote_index 1
    // selects the option with option_index 1, whose votes go from 2 to 3.
    J6PubSub.publish('event_user_vote_product_poll', { topicId: '1', vote_index: 1, time_modified: 9 });
    J6PubSub.publish('REPLY_INFO_UPDATED', { id: 5, update: { liked: true } });
  });
  const { topics, replies } = result.current.lookup;
  expect(topics[1]).toMatchObject({ voted: true, rich_options: [{ votes: 3, goods: pram }] });
  // Checks identity and not just equality: a copied record would fail.
  expect(topics[2]).toBe(plain);
  expect(replies[5]).toEqual({ id: 5, liked: true });
});
