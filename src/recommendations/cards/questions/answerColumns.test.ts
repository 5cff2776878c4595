/*
 * Checks how answers are grouped into columns, writing each answer as one letter so that a whole
 * layout reads as a short string.
 */
import { expect, test } from 'vitest';
import { answerColumns } from './answerColumns.ts';

// Capitals are popular answers.
test.each([
  ['aBcde', 'B ac de'],
  ['aBc', 'B ac'],
  ['aBcDe', 'B D ac e'],
  ['abc', 'a b c'],
  ['aB', 'a B'],
  ['', ''],
])('the answers %j make the columns %j', (letters, expected) => {
  // Capitals come before "a" in character order, so "B" < "a" holds and "b" < "a" does not.
  const answers = [...letters].map((id) => ({ id, is_popular_answer: id < 'a' }));
  const columns = answerColumns(answers).map((column) => column.map(({ id }) => id).join(''));
  expect(columns.join(' ')).toBe(expected);
});
