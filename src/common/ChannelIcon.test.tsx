/*
 * Checks the letter, colour and size of a store's icon for several links.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { ChannelIcon } from './ChannelIcon.tsx';

// A filled `origin_link` wins over `link`, and an empty one falls back to it. Without links the
// circle is blank. The size of 0 passed below gives 32px.
test.each([
  [{ link: 'https://www.amazon.example/x' }, 'A', 'rgb(115, 110, 255)'],
  [{ origin_link: 'https://target.example', link: 'https://other.example' }, 'T', 'rgb(236, 108, 91)'],
  [{ origin_link: '', link: 'https://www.walmart.example' }, 'W', 'rgb(141, 197, 145)'],
  [{}, '', ''],
])('the icon of a store at %j is %s', (goodsItem, letter, color) => {
  runOnPhone();
  const { container } = render(<ChannelIcon goodsItem={goodsItem} iconSize={0} />);
  const circle = container.firstElementChild as HTMLElement;
  expect([circle.textContent, circle.style.backgroundColor, circle.style.width]).toEqual([letter, color, '32px']);
});
