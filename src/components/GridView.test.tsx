/*
 * Checks how `GridView` derives item widths: from the laid-out box when a row space is given, and
 * not at all without one. Each item prints its position in the row and the width it receives, so
 * one string comparison covers both slicing and sizing.
 */
import { render, within } from '@testing-library/react';
import { Text, type ViewStyle } from 'react-native';
import { expect, test } from 'vitest';
import { GridView } from './GridView.tsx';

const grid = (props: { rowSpace?: number; style?: ViewStyle | ViewStyle[] }) =>
  render(
    <GridView
      data={['a', 'b', 'c']}
      rowCount={2}
      renderItem={(item, index, width) => <Text>{`${item} ${index} ${width};`}</Text>}
      {...props}
    />,
  ).container;

// First case: 414 less one gap of 8 and two paddings of 18 is 370, halved 185. In the second, the
// right padding of 0 falls through to the margin of 10.
test.each<[ViewStyle | ViewStyle[], number]>([
  [{ margin: 10, padding: 18 }, 185],
  [{ marginHorizontal: 10, paddingLeft: 30, paddingRight: 0 }, 183],
  [[{ padding: 18 }], 203],
])('in a box 414 wide with style %j, items are %i wide once it is laid out', async (style, width) => {
  const container = grid({ rowSpace: 8, style });
  expect(container.textContent).toBe('');
  await within(container).findByText(/^a/);
  expect(container.textContent).toBe(`a 0 ${width};b 1 ${width};c 0 ${width};`);
});

test('without a row space, items render at once and keep their own size', () => {
  expect(grid({}).textContent).toBe('a 0 undefined;b 1 undefined;c 0 undefined;');
});
