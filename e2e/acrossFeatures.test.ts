/*
 * Plays journeys that cross several features, acting both as the user inside the app and as the
 * host around it. `start` opens the app with the given choices and returns helpers that work on
 * the page on top. What one step creates, such as a membership, a post or a registry, is what
 * later steps look for, so the steps of a test depend on their order. Most helpers wait for
 * something to appear or vanish, which keeps the steps in pace with the app.
 */
import { expect, test } from 'vitest';
import type { Choices } from '../host/browser/choices.ts';
import { openStandIn } from './journey.ts';

/** The stand-in, with a user's steps in the container on top and the host's steps on the desk. */
async function start(choices: Partial<Choices>) {
  const { page, phone } = await openStandIn(choices);
  const containers = phone.locator('.container');
  // A locator is resolved anew at each use, so `top` means whichever container is last at that
  // moment, even after pages have opened or closed.
  const top = containers.last();
  // The name has to match exactly, and of several such buttons the last one is pressed.
  const press = (name: string) => top.getByRole('button', { name, exact: true }).last().click();
  return {
    page,
    phone,
    containers,
    top,
    press,
    // Unlike `press`, this and `see` match any part of a text, regardless of case, and take the
    // first hit.
    tap: (text: string) => top.getByText(text).first().click(),
    see: (text: string) => top.getByText(text).first().waitFor(),
    write: (placeholder: string, text: string) => top.getByPlaceholder(placeholder).fill(text),
    /** Waits until a page with this path is on top. */
    reach: (path: string) => top.and(phone.locator(`[aria-label^="${path}"]`)).waitFor(),
    /** Presses a button that closes the page on top. */
    async leaveBy(name: string) {
      // Pins the closing page by its number before the press. `top` would move on to the page
      // beneath, and the wait for it to vanish would not end. With three containers open this
      // waits for `nth(2)`.
      const closing = containers.nth((await containers.count()) - 1);
      await press(name);
      await closing.waitFor({ state: 'detached' });
    },
    async search(keyword: string) {
      await press('Search');
      await top.getByRole('textbox', { name: 'Search' }).fill(keyword);
      // The key goes to the focused element, which is the search box, because `fill` focuses it.
      await page.keyboard.press('Enter');
    },
    /** Opens one of the host's own tabs. */
    async openTab(url: string) {
      await page.getByLabel('Address').fill(url);
      await page.getByRole('button', { name: 'Open', exact: true }).click();
      // Waits for the container labelled with this very address, so the next step does not act on
      // the page that was there before.
      await containers.and(phone.getByLabel(url, { exact: true })).waitFor();
    },
    // `check` does nothing if the account is already chosen.
    signIn: (account: string) => page.getByLabel(account, { exact: true }).check(),
  };
}

// The newcomer has no groups at first, so joining one comes before the post, and the post before
// the search and the profile that should show it.
test('a newcomer is onboarded, joins a group, posts a photo there, and finds it by search and on her profile', async () => {
  const { top, press, tap, see, write, reach, leaveBy, search } = await start({
    url: '/community',
    account: 'newcomer',
  });
  await see('Life with a baby');
  await press('Next');
  await see('Crackers, naps and secrets');
  await press('Next');
  await tap('+ Follow all');
  await leaveBy('Done');
  await top.getByRole('tab', { name: 'FIRST TRIMESTER' }).waitFor();

  await press('Browse groups');
  await reach('/community/popular_groups');
  await tap('Feeding Friends');
  await see('Cluster feeding');
  await press('Join');
  // The button vanishes once she has joined. Waiting for that keeps the post from being started
  // too early.
  await top.getByRole('button', { name: 'Join', exact: true }).waitFor({ state: 'detached' });

  // A button of the same name opens the composer here and sends the post further down. `press`
  // looks at the page on top both times.
  await press('Post');
  await write('Topic title', 'Quince jam at week twenty');
  await write('Write something...', 'It is all that I want to eat.');
  await press('Add photo');
  await see('Blur picture as TMI');
  await press('Post');
  await see('Be the first to comment!');
  // The pages are closed one by one. Two of the buttons share the name 'Back', so each page has to
  // be gone before the next press.
  await leaveBy('Back');
  await leaveBy('Back');
  await leaveBy('Close');
  // The group joined above now has a tab of its own.
  await top.getByRole('tab', { name: 'FEEDING FRIENDS' }).waitFor();

  // Matches the address of an uploaded picture. Being resolved at each use, the same locator
  // serves the topic's page and later the profile.
  const photo = top.locator('img[src*="/pictures/uploads/"]').first();
  await search('quince');
  await tap('jam at week twenty');
  await reach('/community/topic/');
  // Being in the document is enough. The default would also ask for a visible size, which an image
  // that has not loaded may lack.
  await photo.waitFor({ state: 'attached' });
  await top.getByRole('link', { name: 'Nell' }).first().click();
  await see('Posted in Feeding Friends');
  await see('Quince jam at week twenty');
  await photo.waitFor({ state: 'attached' });
});

// Two accounts take turns on the same data: the newcomer builds and shares the registry, the
// member buys from it, and the newcomer sends her thanks.
test('a new registry is filled and shared in a comment, another member buys a gift, and is thanked', async () => {
  const { phone, top, press, tap, see, write, reach, leaveBy, search, openTab, signIn } = await start({
    url: '/baby-registry',
    account: 'newcomer',
  });
  await press('Start Nivo Baby Registry Today');
  await top.getByRole('radio', { name: 'Yes' }).click();
  await top.getByRole('radio', { name: 'Enough' }).click();
  await top.getByRole('checkbox', { name: 'Bottle' }).click();
  await press('Next');
  // The order matters, with 'All' before the single products. The number in the next button
  // confirms that two products are selected after these clicks.
  for (const name of ['All', 'Moonrise night light', 'Cellular cotton blanket']) {
    await top.getByRole('checkbox', { name, exact: true }).click();
  }
  await press('Add 2 Products to My Registry');

  await press('Join the giveaway');
  await press('Add a comment');
  await see('2 Products Added');
  await write('Write something...', 'Our list for the spring');
  await leaveBy('Post');
  // Nothing is bought yet. The same counter reads 1/2 at the end, which shows that the purchase
  // reached the shared registry.
  await see('0/2 Gifted');
  await leaveBy('Back');

  await top.getByRole('tab', { name: 'MY REGISTRY' }).click();
  await press('1/6 CHECKLIST');
  await tap('Fill out my gift shipping address');
  const address = {
    'Full Name': 'Nell Ash',
    'Address Line 1': '7 Rowan Way',
    City: 'Homer',
    'ZIP Code': '99603',
    'Phone Number': '9075550142',
  };
  for (const [name, text] of Object.entries(address)) await top.getByRole('textbox', { name }).fill(text);
  await press('State');
  // The state is looked up in the whole phone and not just in the container on top.
  await phone.getByText('Alaska').click();
  await leaveBy('Save');
  // The checklist stood at 1 of 6 before, so saving the address is what completed the second step.
  await see("You've finished 2 of 6");

  // Changing the account keeps what has been done so far, so the member can find the newcomer's
  // comment.
  await signIn('Member');
  await openTab('/community');
  await see('Twelve groups are open today.');
  await press('Close');
  await search('gift exchange');
  await tap('bumps of spring');
  await reach('/community/topic/');
  await press('New');
  await tap('Nell’s Baby Registry');
  // The registry's shop runs in a frame, which the helpers on `top` do not look into, so its steps
  // go through `site`. The `see` after 'Done' reads the app's own page again.
  const site = top.frameLocator('iframe');
  await site.getByText('Moonrise night light').click();
  await site.getByLabel('Gift message').fill('For the night feeds');
  await site.getByText('Pay $24.50').click();
  await site.getByText('Done').click();
  await see('For the night feeds');

  // Back to the owner of the registry, who started the test as `newcomer`.
  await signIn('New member');
  await openTab('/notification');
  await tap('Your gift has arrived');
  await see('Moonrise night light');
  await write('Say something...', 'It glows like a little moon.');
  await press('Confirm & Send');
  await reach('/community/topic/');
  await see('It glows like a little moon.');
  await see('1/2 Gifted');
});

// Follows one review from the product's page, where it raises the count, to the feed of a second
// account, which leads back to the same product.
test('a product of the day gets a review, which another member finds in the feed', async () => {
  const { containers, top, press, tap, see, reach, openTab, signIn } = await start({
    url: '/offers',
    phone: 'android',
  });
  const review = 'So quiet that the baby sleeps on.';
  await tap('Quiet double pump');
  // Four before the review and five after it, so the counter shows that the review was stored.
  await see('Recommendations (4)');
  await press('Write a review');
  await top.getByRole('textbox').first().fill(review);
  await press('Post');
  // The composer opens the product's page once more, at the review.
  await containers.nth(2).getByText('Recommendations (5)').waitFor();
  await see(review);

  // A second account in a newly opened tab shows that the review is not merely kept on the
  // writer's page.
  await signIn('New member');
  await openTab('/offers');
  await top.getByRole('tab', { name: 'NEW' }).click();
  await tap(review);
  await reach('/daily_essential/products/goods-quiet-double-pump');
  await see(review);
});

// Ends outside the app: what counts is the code on the host's clipboard and the address that the
// host was asked to open.
test('an offer leads to the spin, whose coupon is copied for the partner’s site', async () => {
  const { page, top, press, see } = await start({ url: '/offers/1/detail' });
  await see('COSY30');
  await press('Spin for a treat');
  await see('Priya won free shipping');
  await press('Start');
  await top.getByRole('heading', { name: '10 % off strollers' }).waitFor();
  await press('Use this offer now');

  await see('My Offers');
  // Every div around the coupon contains both texts too. Parents come before their children in the
  // document, so `last` picks the innermost match.
  const coupon = top.locator('div', { hasText: /10 % off strollers.*Copy code/ }).last();
  await coupon.getByText('Tap to view coupon code').click();
  // The code shows only after the tap, so this wait comes before copying it.
  await coupon.getByText('HELLO30').waitFor();
  await coupon.getByText('Copy code & open site').click();
  // Passed as text because it runs in the browser, where the first frame holds the host's state.
  // It gives one flat list, with the clipboard first and the opened addresses after it.
  const handedOver = () => page.evaluate('[frames[0].standIn.host.clipboard, ...frames[0].standIn.host.opened]');
  // Copying and opening may finish some time after the click, hence the polling for up to 20
  // seconds. The exact comparison also demands that just one address was opened.
  await expect.poll(handedOver, { timeout: 20_000 }).toEqual(['HELLO30', 'https://partners.nivo.example/shop']);
});
