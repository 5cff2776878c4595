/*
 * Checks where a `SelectModal` puts its list for a given anchor in a window of 414 by 896, by
 * reading the inline styles of the box.
 */
import { render, screen } from '@testing-library/react';
import { Dimensions } from 'react-native';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import type { AnchorProps } from './AnchoredModal.tsx';
import { SelectModal } from './SelectModal.tsx';

// The first list fits: left is 20 + 2 and top is 100 + 56 + 12. The second would start at 302 and
// 868, so it is pulled back to end 15 before the window's edges, as 647 + 234 = 881. The third
// keeps its negative position, since nothing moves a box right or down.
test.each([
  [
    { x: 20, y: 100, count: 3 },
    { left: '22px', top: '168px', height: '108px' },
  ],
  [
    { x: 300, y: 800, count: 10 },
    { left: '199px', top: '647px', height: '234px' },
  ],
  [
    { x: -50, y: -100, count: 1 },
    { left: '-48px', top: '-32px', height: '36px' },
  ],
])('a list under %o moves only left and up', ({ x, y, count }, box) => {
  runOnPhone();
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width: 414, height: 896, scale: 1, fontScale: 1 });
  // Stands in for a mounted view and reports a frame 100 wide and 56 high at once.
  const anchor: AnchorProps['anchor'] = { current: { measureInWindow: (measured) => measured(x, y, 100, 56) } };
  const options = Array.from({ length: count }, (_, value) => ({ value, label: `Week ${value}` }));
  render(<SelectModal anchor={anchor} options={options} onSelected={() => {}} />);
  const { left, top, height } = (screen.getByText('Week 0').closest('[style*="left"]') as HTMLElement).style;
  expect({ left, top, height }).toEqual(box);
});
