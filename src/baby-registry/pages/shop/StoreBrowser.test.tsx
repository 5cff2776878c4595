/*
 * Runs one guest's story from two starting points, the store page and the search page. Her first
 * attempt to add a product opens the sign-up and leaves the web page in place; after signing in, a
 * second attempt reaches the add page.
 */
import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { stores } from '../../../../backend/data/goods.ts';
import { bodiesTo, openPage, type Phone, recordNavigation, responded, submitText } from '../../../../host/testing.tsx';

const STORE = { store: stores.find(({ name }) => name === 'Target') };

test.each([
  { url: '/baby-registry/store', props: STORE, openBrowser: (phone: Phone) => submitText(phone, 'sun hat') },
  { url: '/baby-registry/search?keyword=sledge', openBrowser: (phone: Phone) => phone.pressLabel('Target') },
])('a guest who is asked to sign up over $url still has her product', async ({ url, props, openBrowser }) => {
  const phone = await openPage(url, { account: 'guest', props });
  await openBrowser(phone);
  await phone.pressOnWebPage('Meadow sun hat');
  await phone.findOnWebPage('More from this store');
  await phone.press(/^Add to my/);
  await waitFor(() => expect(phone.host.opened).toEqual(['Sign up']));
  await phone.findOnWebPage('More from this store');

  // `act` lets React finish the updates that signing in causes before the checks go on.
  await act(async () => phone.host.signIn('member'));
  await responded(phone);
  // Signing in must not add the product by itself.
  expect(bodiesTo(phone, 'POST /baby_registry/goods')).toEqual([]);
  // Recording starts after the sign-up, so the add page is the one navigation expected.
  const opened = recordNavigation(phone.host);
  await phone.findOnWebPage('More from this store');
  await phone.press(/^Add to my/);
  await waitFor(() => expect(opened).toHaveLength(1));
  expect(opened[0]?.[1]).toMatch(/add-registry-item\?.*goods_uuid=goods-meadow-sun-hat/);
  // A member's pick closes the browser.
  expect(phone.top().queryByTitle('Web page')).toBeNull();
});
