/*
 * Records which rows render again when a list gets new extra data. Each case derives that data
 * from the chosen row, which changes from "a" to "b" between two renders.
 */
import { render } from '@testing-library/react';
import { Fragment } from 'react';
import { expect, test } from 'vitest';
import { useRowRenderer } from './useRowRenderer.tsx';

const ROWS = ['a', 'b', 'c'];

// With a function of the row, "c" gets an equal value both times, so only "a" and "b" render
// again.
test.each([
  ['equal data', () => ({ width: 1 }), []],
  ['changed data', (chosen: string) => ({ chosen }), ROWS],
  ['a value for each row', (chosen: string) => (row: string) => row === chosen, ['a', 'b']],
  ['a record for each row', (chosen: string) => (row: string) => ({ isChosen: row === chosen }), ['a', 'b']],
])('the rows that render again with %s', (_what, extraDataOf, expected) => {
  const rendered: string[] = [];
  function List({ chosen }: { chosen: string }) {
    const renderItem = useRowRenderer<string>(({ item }) => {
      rendered.push(item);
      return null;
    }, extraDataOf(chosen));
    return ROWS.map((item, index) => <Fragment key={item}>{renderItem({ item, index })}</Fragment>);
  }
  const { rerender } = render(<List chosen="a" />);
  rerender(<List chosen="b" />);
  expect(rendered).toEqual([...ROWS, ...expected]);
});
