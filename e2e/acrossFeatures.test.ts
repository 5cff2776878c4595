import { test } from 'vitest';
import type { Choices } from '../host/browser/choices.ts';
import { openStandIn } from './journey.ts';

/** The stand-in with a user's moves on the container on top, and the host's moves on the desk. */
async function start(choices: Partial<Choices>) {
  const { page, phone } = await openStandIn(choices);
  const top = phone.locator('.container').last();
  return {
    page,
    phone,
    top,
    press: (name: string | RegExp) => top.getByRole('button', { name, exact: true }).last().click(),
    see: (text: string) => top.getByText(text).first().waitFor(),
    async push(url: string) {
      await page.getByLabel('Address').fill(url);
      await page.getByRole('button', { name: 'Push' }).click();
    },
  };
}

test('a newcomer joins groups, posts with a photo, and finds her post by search', async () => {
  const { top, press, see, push } = await start({ url: '/community', account: 'newcomer' });
  await see('Life with a baby');
  await press('Next');
  await see('First Trimester');
  await press('Next');
  await top.getByText('+ Follow all').click();
  await press('Done');
  await top.getByRole('tab', { name: 'HOT' }).waitFor();

  await push('/community/topic/create');
  await top.getByPlaceholder('Topic title').fill('Quince jam at week twenty');
  await top.getByPlaceholder('Write something...').fill('It is all that I want to eat.');
  await press('Add photo');
  await press('Next');
  await top.getByText('First Trimester').first().click();
  await press('Post');
  await see('Be the first to comment!');

  await push('/community/global-search');
  await top.getByRole('textbox').fill('quince');
  await top.getByRole('textbox').press('Enter');
  await see('jam at week twenty');
});

test('a member buys a gift on another’s registry, and the owner finds it', async () => {
  const { page, phone, top, see, push } = await start({ url: '/debug/navigation-bar', app: 'brinet' });
  await see('Customization');
  await push('/baby-registry/buy-gift?br_uuid=br-of-102');
  const site = top.frameLocator('iframe');
  await site.getByText('Tuck-in sleep sack').click();
  await site.getByText('Pay $28.00').click();
  await site.getByText('Done').click();
  await phone.locator('.container').nth(1).waitFor({ state: 'detached' });

  await page.getByLabel('Another member').check();
  await push('/baby-registry/gift-received');
  await see('Tuck-in sleep sack');
});

test('a review is written on a product’s page, and shows there', async () => {
  const { top, press, see } = await start({ url: '/daily_essential/products/goods-trail-stroller', phone: 'android' });
  await press('Write a review');
  await top.getByRole('textbox').first().fill('It folds while I hold the baby.');
  await press('Post');
  await top.getByRole('textbox').waitFor({ state: 'detached' });
  await see('It folds while I hold the baby.');
});

test('a spin wins a coupon, which waits among my offers', async () => {
  const { top, see, push } = await start({ url: '/offers/1/detail' });
  await see('COSY30');
  await push('/offers/lucky_spin');
  await see('Priya won free shipping');
  await top.getByLabel('Start').click();
  await top.getByText('Use this offer now').click();
  await see('My Offers');
});
