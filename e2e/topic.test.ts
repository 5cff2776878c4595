/*
 * Plays a reader's visits to topics inside the phone: votes, bookmarks, a linked comment, a
 * sticker and an embedded web page. Each test opens its own page, so what one test changes on the
 * phone's screen is not what the next one starts from.
 */
import { expect, test } from 'vitest';
import { openStandIn } from './journey.ts';

test('a topic is read, upvoted and bookmarked', async () => {
  const { phone } = await openStandIn({ url: '/community/topic/5003' });
  await phone.getByText('Noor, Elin and I compared our bags.').waitFor();
  // The exact name keeps this from matching "Upvoted", the name that the button is awaited under
  // afterwards.
  await phone.getByRole('button', { name: 'Upvote', exact: true }).click();
  await phone.getByText('Thank you for upvoting!').waitFor();
  await phone.getByText('No, thanks').click();
  await phone.getByRole('button', { name: 'Upvoted' }).waitFor();
  await phone.getByRole('button', { name: 'Bookmark', exact: true }).click();
  await phone.getByText('Bookmarked!').waitFor();
});

test('a link to a comment leads to it, below a long topic', async () => {
  const { phone } = await openStandIn({ url: '/community/topic/5003?reply_id=50030160', phone: 'android' });
  const order = phone.getByRole('button', { name: 'New', exact: true });
  await order.waitFor();
  // The page scrolls to the comment some time after the button exists, so its height on the page
  // is polled until it is less than 250.
  await expect.poll(async () => (await order.boundingBox())?.y, { timeout: 20_000 }).toBeLessThan(250);
});

test('a member comments by sticker, and finds the comment on top', async () => {
  const { phone } = await openStandIn({ url: '/community/topic/5009', app: 'tarvo' });
  await phone.getByText('Be the first to comment!').waitFor();
  await phone.getByLabel('Send a sticker').click();
  // A label matches by substring, so "Sticker 2" would also fit a longer number such as 20; the
  // first match is taken.
  await phone.getByLabel('Sticker 2').first().click();
  await phone.getByText('Post', { exact: true }).click();
  await phone.getByText('just now').waitFor();
  expect(await phone.getByText('Be the first to comment!').count()).toBe(0);
});

test('a guest follows a link topic, and comes back to its comments', async () => {
  const { phone } = await openStandIn({ url: '/community/topic/5023', app: 'pelk', account: 'guest' });
  // The article is a frame within the phone's frame, so its text can't be found through the
  // phone's own locators.
  const article = phone.frameLocator('iframe[title="Web page"]');
  await article.getByText('What to take along').click();
  await article.getByRole('heading', { name: 'What to take along' }).waitFor();
  await phone.getByLabel('Back').click();
  await phone.getByLabel('Comments', { exact: true }).click();
  await phone.getByText('Write something…').click();
  await phone.locator('.container').nth(1).waitFor();
});
