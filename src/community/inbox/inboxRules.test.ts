/*
 * Pins down the inbox's rules that need no rendering: relation events, unread totals, link
 * targets, theme colours, categories and slugs. Inputs are small literals, and tables are used
 * where one rule has several cases. Only the link cases choose a phone first.
 */
import { expect, test } from 'vitest';
import type { ChatRelation, ChatRelationEvent } from '#native-modules/host.ts';
import { ChatRelationStatus } from '#utils/recordValues.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { categorySlug } from './categorySlug.ts';
import { getUnreadLatestMessage, unreadCount, withRelationEvent } from './chats.ts';
import { getNtfCategory } from './getNtfCategory.ts';
import { ThemeStyleSheet } from './ThemeStyleSheet.ts';
import { targetOf } from './targetOf.ts';

const { NORMAL, REQ_RCV, REQ_SENT } = ChatRelationStatus;
/**
 * `more` is spread last, so a case can replace the normal status.
 */
const chat = (firebaseID: string, unread: number, more?: Partial<ChatRelation>) => ({
  firebaseID,
  unread,
  status: NORMAL,
  ...more,
});

// Each expected string lists id and unread count in list order, starting from a1 b2. The cases
// cover a repeated add, a change to an unknown chat and an event that carries only a user.
test.each<[ChatRelationEvent, string]>([
  [{ added: chat('c', 5) }, 'a1 b2 c5'],
  [{ added: chat('a', 5) }, 'a5 b2'],
  [{ changed: chat('b', 5) }, 'a1 b5'],
  [{ changed: chat('c', 5) }, 'a1 b2'],
  [{ moved: chat('c', 5) }, 'a1 b2 c5'],
  [{ removed: chat('a', 0) }, 'b2'],
  [{ user: { firebaseId: 'a' } }, 'a1 b2'],
])('the relation event %j leaves %s', (event, expected) => {
  const { relations } = withRelationEvent({ relations: [chat('a', 1), chat('b', 2)], users: {} }, event);
  expect(relations.map(({ firebaseID, unread }) => firebaseID + unread).join(' ')).toBe(expected);
});

test('only open chats and received requests count as unread, and the first of the newest is shown', () => {
  const at = (timeModified: number, body: string) => ({ timeModified, lastMessage: { body } });
  // The counts are powers of two, so the sum tells which chats were counted: 15 is 1 + 2 + 4 + 8.
  // "silent" counts although it has no message, but for that reason it cannot be the preview
  // despite its newer time.
  const relations = [
    chat('old', 1, at(1, 'old')),
    chat('first', 2, { ...at(5, 'first'), status: REQ_RCV }),
    chat('tied', 4, at(5, 'tied')),
    chat('silent', 8, { timeModified: 9 }),
    chat('read', 0, at(9, 'read')),
    chat('sent', 16, { ...at(9, 'sent'), status: REQ_SENT }),
    chat('hidden', 32, { ...at(9, 'hidden'), hidden: true }),
  ];
  expect(unreadCount({ relations, users: {} })).toBe(15);
  expect(getUnreadLatestMessage({ relations, users: {} })?.preview).toBe('first');
});

// The empty link must win over `/both`, since only a missing link falls back. The other platform's
// own link is ignored.
test.each([
  ['android', { android_links: [{ url: '/first' }], url: '/both' }, '/first'],
  ['android', { android_links: [{ url: '' }], url: '/both' }, ''],
  ['android', { ios_link: '/own' }, '/android'],
  ['ios', { ios_link: '/own', url: '/both' }, '/own'],
  ['ios', { android_links: [{ url: '/first' }], url: '/both' }, '/both'],
  ['ios', undefined, '/ios'],
] as const)('on %s the context %j leads to "%s"', (phone, action_context, target) => {
  // The phone has to be set before `targetOf` reads the platform.
  runOnPhone({ phone });
  expect(targetOf({ url: '/ios', android_link: '/android', action_context } as never)).toBe(target);
});

test('palette keys are resolved in colour properties only', () => {
  // `flex` holds a palette key in a property that is no colour and must keep it. "#ffffff" is no
  // key, so it stays white in dark.
  const styles = {
    row: { backgroundColor: 'white', borderBottomColor: 'border', color: '#ffffff', flex: 'grey' },
    none: {},
  };
  expect(ThemeStyleSheet.fillColorValue(styles, 'dark')).toEqual({
    row: { backgroundColor: '#000000', borderBottomColor: '#3A3A3D', color: '#ffffff', flex: 'grey' },
    none: {},
  });
});

test('a category without an icon of its own is "unknown", and keeps its number', () => {
  // 3, 7 and 8 have entries that point to the unknown look, while -1 and 42 have no entry.
  for (const type of [-1, 3, 7, 8, 42])
    expect(getNtfCategory(type)).toMatchObject({ type, bgColor: '#FAFAFF', name: 'unknown' });
});

test('a slug has a dash for each inner blank', () => {
  // The outer blanks are trimmed before the replacement, and the two inner ones give two dashes.
  expect(categorySlug(' Cycle  Reminders ')).toBe('cycle--reminders');
});
