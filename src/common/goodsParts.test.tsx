/*
 * Renders GoodsPriceMinPlus and GoodsImage on a phone host that is set up afresh before each test.
 * The checks read the resulting DOM: the price text, the image source and the number of svg
 * elements.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { GoodsImage } from './GoodsImage.tsx';
import { GoodsPriceMinPlus } from './GoodsPriceMinPlus.tsx';

beforeEach(() => void runOnPhone());

// Offer prices count in millionths, so 9_990_000 reads $9.99, while the item price is in whole
// units, so 12 reads $12. An offer of 0 falls back to the item price, and a price of 0 or "free"
// gives no text.
test.each([
  [[{ price: 9_990_000 }, { price: 12_000_000 }], 5, '$9.99+'],
  [[{ price: 0 }], 12, '$12'],
  [undefined, '12.5', '$12.50'],
  [undefined, 0, ''],
  [[], 'free', ''],
])('the offers %j and the item price %j read "%s"', (goodsItems, init_price, text) => {
  const { container } = render(<GoodsPriceMinPlus goodsItems={goodsItems} brItem={{ init_price }} />);
  expect(container.textContent).toBe(text);
});

test.each([
  ['/own.png', '/item.png', '/own.png'],
  ['', '/item.png', '/item.png'],
  [undefined, '', '/goods.png'],
])('of the images %j and %j and that of the product, %s is shown', (uri, goods_image, shown) => {
  const { container } = render(<GoodsImage uri={uri} brItem={{ goods_image }} goods={{ main_image: '/goods.png' }} />);
  expect(container.querySelector('img')?.getAttribute('src')).toBe(shown);
});

test('the sponsored tag can be forbidden', () => {
  const goods = { showSponsoredTag: true };
  const countImages = (allowed?: boolean) =>
    render(<GoodsImage goods={goods} allowShowSponsoredTag={allowed} />).container.querySelectorAll('svg').length;
  // Leaving the prop out counts as allowed. One svg remains when it is false.
  expect([countImages(), countImages(false)]).toEqual([2, 1]);
});
