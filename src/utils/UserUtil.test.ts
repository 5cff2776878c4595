/*
 * Checks which badge, label and frame a user gets from type and roles, and how missing fields
 * count.
 */
import { expect, test } from 'vitest';
import { userBadges } from '#img/userBadges.tsx';
import { getBadge, getBadgeFrame, getBadgeLabel, isGuest, isNormalUser, UserStatus, UserTypes } from './UserUtil.ts';

const { admin, ambassador, expert, gifter } = userBadges;

// The badge follows the type alone, so gifters and ambassadors have null there but still get a
// label. An admin type wins over gifter, and gifter over ambassador.
test.each([
  ['an expert', { type: UserTypes.Expert }, expert.badge, expert.label],
  ['a forum admin who is a gifter', { type: UserTypes.ForumAdmin, is_gifter: 1 }, admin.badge, admin.label],
  ['a gifter and ambassador', { type: UserTypes.Normal, is_gifter: 1, is_ambassador: 1 }, null, gifter.label],
  ['an ambassador', { is_ambassador: true }, null, ambassador.label],
  ['a user without a type', {}, null, null],
  ['a user of an unknown type', { type: 99 }, null, null],
] as const)('shows what %s is', (_, fields, badge, label) => {
  const user = { id: 1, ...fields };
  expect(getBadge(user)).toBe(badge);
  expect(getBadgeLabel(user)).toBe(label);
  expect(getBadgeFrame(user) === null).toBe(label === null);
});

test('knows guests and normal users', () => {
  expect(isGuest({ id: 1, status: UserStatus.Temporary })).toBe(true);
  expect(isGuest({ id: 1 })).toBe(false);
  // A user without a type counts as normal.
  expect([isNormalUser({ id: 1 }), isNormalUser({ id: 1, type: UserTypes.Admin })]).toEqual([true, false]);
});
