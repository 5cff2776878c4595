/*
 * Renders the chart to check its label positions, its treatment of absent numbers and its refusal
 * of bad datasets.
 */
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { RadarChart } from './RadarChart.tsx';

const set = (...values: (number | undefined)[]) => ({
  label: '',
  data: values.map((value, k) => ({ item: `axis ${k}`, value })),
});

test('places labels by their angle, and counts a missing value as 0', () => {
  runOnPhone();
  const { container, getAllByText } = render(
    <RadarChart
      width={364}
      height={264}
      axisRatio={0.8}
      maxVal={100}
      datasets={[set(undefined, 80, Number.NaN, 10)]}
    />,
  );
  const labels = getAllByText(/axis/).map((label) => label.closest('text') as Element);
  // The axis is 132 * 0.8 = 105.6 long and labels sit at 1.05 of it, so the side labels are 110.88
  // away from the center at 182.
  expect(
    labels.map((label) => [label.getAttribute('text-anchor'), Number(label.getAttribute('x')).toFixed(2)]),
  ).toEqual([
    ['middle', '182.00'],
    ['start', '292.88'],
    ['middle', '182.00'],
    ['end', '71.12'],
  ]);
  // The set has no color of its own, so the first palette color finds its polygon; 80 of 100 lands
  // at 182 + 84.48.
  expect(container.querySelector('path[stroke="#7165E3"]')?.getAttribute('d')).toMatch(
    /^M182 132L266\.48\d* 132L182 132L/,
  );
});

test.each([
  [[], 'Datasets can not be empty.'],
  [[set(1, 2), set(1)], 'Data items lenth should be the same'],
])('refuses %j', (datasets, message) => {
  // React logs errors thrown in render, which would clutter the output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<RadarChart width={100} height={100} maxVal={1} datasets={datasets} />)).toThrow(message);
});
