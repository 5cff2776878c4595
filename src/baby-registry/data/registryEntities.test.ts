/*
 * Checks the values that items and registries derive from their loaded relations. Two helpers put
 * plain fields straight onto bare instances, so no store or request takes part. The tests then
 * read the getters and compare them with literal results.
 */
import { expect, test } from 'vitest';
import { BabyRegistryEntity, BRItemEntity } from './registryEntities.ts';

/**
 * Later sources win in `Object.assign`, so `fields` replaces the defaults, even with an explicit
 * `undefined`.
 */
const item = (fields: object) => Object.assign(new BRItemEntity(), { quantity: 1, purchases: [] }, fields);
/**
 * `plainObs` is the very object passed in, which lets a test see whether a getter changed it.
 */
const registry = (...prefs: { question_id: string; answer: string }[]) =>
  Object.assign(new BabyRegistryEntity(), { uuid: 'br', prefs: prefs.map((pref) => ({ ...pref, plainObs: pref })) });

test('an item counts confirmed purchases only', () => {
  const purchases = [
    { confirm_status: 1, quantity: 2, br_guest_uuid: 'ann', store: '' },
    { confirm_status: 1, quantity: 2, br_guest_uuid: 'bea', store: 'Toys' },
    { confirm_status: 0, quantity: 1, br_guest_uuid: 'eve' },
    { confirm_status: 2, quantity: 1, br_guest_uuid: 'kim' },
  ];
  // Confirmed gifts are 2 + 2 = 4 against 3 wanted: the need stops at 0 and the purchased count at
  // 3.
  const bought = item({ quantity: 3, purchases });
  expect([bought.stillNeedQuantity, bought.purchasedQuantity, bought.interestedCount]).toEqual([0, 3, 1]);
  // A confirmed purchase without a quantity takes nothing off the need.
  expect(item({ quantity: 3, purchases: [{ confirm_status: 1 }] }).stillNeedQuantity).toBe(3);
  expect(['ann', 'bea', 'eve', ''].map((guest) => bought.getItemState(guest))).toEqual([2, 4, 5, 5]);
  expect(item({ purchases: purchases.slice(2) }).getItemState('eve')).toBe(0);
  expect(bought.getGuestPurchase('')).toBeNull();
  expect(() => item({ purchases: undefined }).getItemState('')).toThrow('purchases is required');
});

test("the partner store's offer comes first, the others by price", () => {
  const offers = (...types: number[]) => {
    const prices = [5_000_000, 3_000_000, 4_000_000];
    // Prices go by position, so the argument order decides which channel type gets which price.
    const goodsItems = types.map((channel_type, at) => ({ channel_type, price: prices[at] }));
    return item({ goodsItems }).sortedGoodsItems.map(({ price }) => price / 1_000_000);
  };
  // Type 2 costs 4 here and still precedes the offer at 3.
  expect(offers(3, 5, 2)).toEqual([4, 3, 5]);
  expect(offers(3, 2, 5)).toEqual([3, 4, 5]);
});

test('settings that were never made have their defaults', () => {
  const empty = registry();
  const { ownerDisplayName, title, passcodeV2, searchable, dueDateTs, hasValidDueDate, safeSearchablePref } = empty;
  expect([ownerDisplayName, title, passcodeV2, searchable, dueDateTs, hasValidDueDate]).toEqual([
    ' ',
    null,
    '',
    false,
    null,
    false,
  ]);
  const form = { br_uuid: 'br', type: 'single_input', question_id: 'br_searchable', answer: 'no' };
  expect(safeSearchablePref).toEqual(form);
  expect(empty.safeGetPrefFormByQuestionId('br_title', 'text')).toEqual({
    ...form,
    type: 'text',
    question_id: 'br_title',
    answer: '',
  });
  // Without `prefs` the getter throws, while an empty list gives defaults.
  expect(() => new BabyRegistryEntity().title).toThrow('questionIdToPref require "prefs" column');
});

test('of two answers to one question the later counts, and forms are copies', () => {
  const stored = { question_id: 'show_shipping_info', answer: '' };
  const answered = registry(
    { question_id: 'br_title', answer: 'Old' },
    { question_id: 'br_title', answer: 'New' },
    { question_id: 'due_date_ts', answer: 'soon' },
    stored,
  );
  expect([answered.title, answered.hasValidDueDate]).toEqual(['New', false]);
  expect(answered.safeGetYesOrNoPref('show_shipping_info').answer).toBe('no');
  expect(stored.answer).toBe('');
});
