/*
 * Runs the reducer on small feed maps and compares the resulting categories and item order. Every
 * case starts from category a with items x and y, and category b with item z, then applies one
 * action.
 */
import { expect, test } from 'vitest';
import * as actions from './babyRegistrySlice.ts';

/**
 * Only `br_item` matters to the reducer's feed logic; the other fields just satisfy the type.
 */
const entry = (br_item: string) => ({
  br_item,
  goods_detail: { goods: '', goods_items: [] },
  purchase_with_goods_list: [],
});
const { babyRegistryReducer: reducer, changeItemCategory: move, transferItemsToGeneralCategory: transfer } = actions;

// Expected feeds are written as item ids separated by spaces, newest first. Cases that expect the
// starting feeds show actions that must change nothing.
test.each([
  [
    'a new category',
    actions.addItemToFeedMap({ br_category: 'new', item: entry('c') }),
    { a: 'x y', b: 'z', new: 'c' },
  ],
  ['no category', actions.addItemToFeedMap({ br_category: '', item: entry('c') }), { a: 'x y', b: 'z' }],
  [
    'an add that a fetch overtook',
    actions.addItemToFeedMap({ br_category: 'a', item: entry('y') }),
    { a: 'x y', b: 'z' },
  ],
  ['a removed item', actions.deleteItemFromFeedMap({ br_category: 'a', br_item: 'x' }), { a: 'y', b: 'z' }],
  ['a moved item', move({ from_category: 'a', to_category: 'b', br_item: 'y' }), { a: 'x', b: 'y z' }],
  [
    'an item moved to its own place',
    move({ from_category: 'a', to_category: 'a', br_item: 'y' }),
    { a: 'x y', b: 'z' },
  ],
  ['an unknown item', move({ from_category: 'b', to_category: 'a', br_item: 'y' }), { a: 'x y', b: 'z' }],
  ['a deleted category', transfer({ from_category: 'a', to_category: 'b' }), { b: 'x y z' }],
  ['a deleted category without a general one', transfer({ from_category: 'a' }), { a: 'x y', b: 'z' }],
])('the feeds after %s', (_name, action, expected) => {
  const before = reducer(undefined, actions.refreshFeedMap({ a: [entry('x'), entry('y')], b: [entry('z')] }));
  const { registry_feed_map } = reducer(before, action);
  const shown = Object.entries(registry_feed_map).map(([name, feed]) => [name, feed.map(({ br_item }) => br_item)]);
  // Comparing lists of entries, not objects, makes the order of the categories count too.
  expect(shown).toEqual(Object.entries(expected).map(([name, items]) => [name, items.split(' ')]));
});
