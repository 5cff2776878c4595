/*
 * Tests the composer checks at the edges of their limits, with the exact messages that the user
 * reads.
 */
import { expect, test } from 'vitest';
import { answersProblem, contentProblem, keptAnswers, titleProblem } from './checks.ts';

// Each limit is met by the last length that passes and the first that fails, such as 255 and 256
// for a title.
test.each([
  [4, 'Sorry, the title is too short.', 'Sorry, the comment is too short.'],
  [5, undefined, undefined],
  [255, undefined, undefined],
  [256, 'Sorry, the title is too long.', undefined],
  [10_000, 'Sorry, the title is too long.', undefined],
  [10_001, 'Sorry, the title is too long.', 'Sorry, the comment is too long.'],
])('%i characters', (length, asTitle, asComment) => {
  const text = 'x'.repeat(length);
  expect([titleProblem('title', text), contentProblem('comment', text)]).toEqual([asTitle, asComment]);
});

// The 25 letters pass because their spaces are trimmed first. The last case is both too long and
// too few, which fixes the order of the checks.
test.each([
  [['A', undefined, ' ', ` ${'b'.repeat(25)} `], undefined],
  [['A', ' '], 'Sorry, you need at least 2 answers.'],
  [['a'.repeat(26)], 'Sorry, the answer cannot be longer than 25.'],
])('the answers %j', (options, problem) => {
  expect(answersProblem(keptAnswers(options))).toBe(problem);
});
