import type { ReplyRecord } from '#api/records.ts';

/** Popular answers come first, one to a column; beside their tall tiles the others are stacked in pairs. */
export function answerColumns(answers: readonly ReplyRecord[]): ReplyRecord[][] {
  if (answers.length === 2) return answers.map((answer) => [answer]);
  const columns = answers.filter((answer) => answer.is_popular_answer).map((answer) => [answer]);
  const others = answers.filter((answer) => !answer.is_popular_answer);
  const height = columns.length ? 2 : 1;
  for (let start = 0; start < others.length; start += height) columns.push(others.slice(start, start + height));
  return columns;
}
