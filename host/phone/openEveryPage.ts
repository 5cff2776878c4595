/*
 * Registers tests that open the sample routes and walk through a few flows: stacked modals, a vote
 * and a missing page. The tests share the variable `phone`, which is replaced before each test and
 * switched off after it. They act through `open` and `press`, then check the rendered texts and
 * the errors that the phone has gathered.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { PhoneSystem } from '../modules/StandInHost.ts';
import { allSamples } from '../sampleRoutes.ts';
import { type Phone, startPhone } from './Phone.ts';

/** The heading of every full-page error view. */
const ERROR = 'Error';

/** Each page gets a phone of its own: as the first one that the app opens, it can lean on no other. */
export function openEveryPage(system: PhoneSystem): void {
  // Set in `beforeEach`, so it is still undefined while the tests are being registered.
  let phone: Phone;
  beforeEach(async () => {
    phone = await startPhone({ phone: system });
  });
  afterEach(() => phone.switchOff());

  test.each(allSamples)('opens $name', async ({ url, props }) => {
    await phone.open(url, props);
    expect(phone.errors).toEqual([]);
    // A blank page may raise no error, so some text is required as well.
    expect(phone.texts()).not.toEqual([]);
    expect(phone.texts()).not.toContain(ERROR);
  });

  test('stacks modals over a page', async () => {
    await phone.open('/debug/modal-demo');
    await phone.waitFor('Gift status: Order Placed');
    await phone.press('Close');
    await phone.press('SHOW-MODAL-BY-REGISTER');
    await phone.waitFor('Gift status: Order Placed');
    // The filter keeps the order of the texts, so the comparison also checks the order of the
    // stack.
    const titles = phone
      .texts()
      .filter((text) => ['test-modal', 'full-page-modal', 'Gift status history'].includes(text));
    expect(titles).toEqual(['test-modal', 'full-page-modal', 'Gift status history']);
    expect(phone.errors).toEqual([]);
  });

  test('reads a topic with its comments, and votes', async () => {
    const { community } = phone.backend;
    const topic = community.topicNamed('Day 12 and the test');
    // Without a reply the content lands in a throwaway object, and the check for "Good luck!"
    // fails.
    Object.assign(community.repliesTo(topic.id)[0] ?? {}, { content: '<p>Good luck!</p>' });
    await phone.open(`/community/topic/${topic.id}`);
    expect(phone.texts()).toEqual(expect.arrayContaining([topic.title, 'Good luck!']));
    await phone.press('Upvote');
    await phone.waitFor('Upvoted');
    expect(phone.errors).toEqual([]);
  });

  test('says that a page is missing, and goes back', async () => {
    await phone.open('/community');
    await phone.open('/no/such/page');
    // An exact match: no text of the page opened before may show through.
    expect(phone.texts()).toEqual([ERROR, 'Page not found', 'Go Back']);
    await phone.press('Go Back');
    expect(phone.host.containers).toHaveLength(1);
    expect(phone.errors).toEqual([]);
  });
}
