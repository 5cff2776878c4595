/*
 * Checks a composer's texts before they are sent. A check returns the message for the user, or
 * undefined when the text passes. Poll options go through `keptAnswers` first, and
 * `answersProblem` judges what is left.
 */
import { ComposerConstants } from '#utils/ElementUtils.ts';

const { TITLE_MIN_LENGTH, TITLE_MAX_LENGTH, CONTENT_MIN_LENGTH, CONTENT_MAX_LENGTH } = ComposerConstants;
const { POLL_OPTION_MAX_LENGTH, MIN_NUM_OF_OPTIONS } = ComposerConstants;

/**
 * Both bounds are inclusive, and spaces count.
 */
function lengthProblem(name: string, { length }: string, min: number, max: number): string | undefined {
  if (length < min) return `Sorry, the ${name} is too short.`;
  return length > max ? `Sorry, the ${name} is too long.` : undefined;
}

export const titleProblem = (name: 'title' | 'caption', text: string) =>
  lengthProblem(name, text, TITLE_MIN_LENGTH, TITLE_MAX_LENGTH);

/** The limits count the markup too. */
export const contentProblem = (name: 'content' | 'comment', html: string) =>
  lengthProblem(name, html, CONTENT_MIN_LENGTH, CONTENT_MAX_LENGTH);

/**
 * Drops rows that are missing or blank, so `['A', undefined, ' ']` becomes `['A']`.
 */
export const keptAnswers = (options: (string | undefined)[]): string[] =>
  options.map((option) => option?.trim() ?? '').filter(Boolean);

/**
 * Expects trimmed answers without blanks, since a blank one would count towards the minimum.
 */
export function answersProblem(answers: string[]): string | undefined {
  if (answers.some(({ length }) => length > POLL_OPTION_MAX_LENGTH)) {
    return `Sorry, the answer cannot be longer than ${POLL_OPTION_MAX_LENGTH}.`;
  }
  return answers.length < MIN_NUM_OF_OPTIONS ? `Sorry, you need at least ${MIN_NUM_OF_OPTIONS} answers.` : undefined;
}
