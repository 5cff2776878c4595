/*
 * Plays the onboarding through on a simulated Android phone and checks what reaches the backend,
 * the log and the host. Each test begins with start(), which opens the page, waits for the first
 * step and adds helpers for the saved interests and the end. A fault set on a route makes it fail
 * until it is cleared with null, which is how the tests go from a failure to a retry.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { AccountName } from '../../../host/modules/accounts.ts';
import { startWriting } from '../../../host/testing/composing.ts';
import { bodiesTo, eventsMatching, requestsTo } from '../../../host/testing.tsx';

const SAVE = 'POST /forum/prod_recomm/user_update_interest_tags';
const QUESTION = 'GET /forum/prod_recomm/onboarding_question';
const SKIP_QUESTION = 'POST /forum/prod_recomm/save_onboarding_question';
const PRODUCT = 'GET /forum/goods/get_goods_by_uuid_v2';
const REPLY = 'POST /forum/topic/:topic_id/create_reply';
const REVIEW = 'Write a review (Your review will help people make better choices)';
const DONE = 'event_prodrecomm_onboarding_interests_done';
/**
 * What the backend proposes to the account 'other'. The order counts, since the saved lists are
 * compared exactly.
 */
const DEFAULTS = ['nursery', 'feeding'];

async function start(account: AccountName = 'other') {
  const phone = await startWriting({ account, phone: 'android' });
  await phone.present('/daily_essential/onboarding');
  // The button appears only after both loads of the first step, so the tests can tap right away.
  await phone.top().findByText('Next');
  return {
    ...phone,
    // One list per request in order, failed requests included.
    saved: () => bodiesTo(phone, SAVE).map(({ tag_uuids }) => tag_uuids),
    gone: (text: string) => waitFor(() => expect(phone.top().queryByText(text)).toBeNull()),
    // The exact comparison also proves that the page is closed and the event was published just
    // once.
    ended: () => waitFor(() => expect([phone.openUrls(), phone.published()]).toEqual([[], [DONE]])),
  };
}

test('a member picks interests and answers their question with a product', async () => {
  const phone = await start();
  // Nursery is preselected, so its tap removes it while Bath is added: nursery, feeding becomes
  // feeding, bath. The last tap opens the form along with the product search.
  for (const text of ['Bath', 'Nursery', 'Next', 'Find a product']) await phone.press(text);
  phone.backend.fault(PRODUCT, 'offline');
  await phone.chooseProduct('Ripple bottle set');
  const question = JSON.parse(requestsTo(phone, QUESTION)[0]?.received ?? '').data.result;
  // The intro stays mounted under the form, so the title is there twice. For the same reason the
  // form's submit button is the second with its label, index 1.
  expect(phone.top().getAllByText(question.title)).toHaveLength(2);
  phone.type(REVIEW, 'He took it');
  const submit = () => phone.pressLabel('Add Recommendation', 1);
  await submit();
  // The product's details could not load, so the form has no product and the button does nothing
  // despite the text.
  expect(requestsTo(phone, REPLY)).toEqual([]);
  phone.backend.fault(PRODUCT, null);
  await phone.press('Add a product to recommend');
  await phone.chooseProduct('Ripple bottle set');
  await phone.top().findByText('Tarn');

  phone.backend.fault(REPLY, 'offline');
  await submit();
  await phone.told('Failed to post recommendation.');
  phone.backend.fault(REPLY, null);
  await submit();
  await phone.ended();
  await phone.told('Post recommendation successful.');
  expect(phone.saved()).toEqual([['feeding', 'bath']]);
  const answer = phone.backend.community.replies.all().at(-1);
  expect(answer).toMatchObject({
    content: '<div><goods-card goods-uuid="goods-ripple-bottle-set" /></div><p>He took it</p>',
    goods: { title: 'Ripple bottle set' },
    topic_id: question.id,
  });
  // Two submits reached the sending, the failed one and the successful one. The earlier tap
  // without a product logged nothing.
  expect(eventsMatching(phone, /product_interest|first_recom/)).toEqual([
    ['button_click_onboarding_product_interest', { hash_tag: 'Feeding,Bath', number_value: 2, type: 'next' }],
    ['page_impression_product_first_recom', {}],
    ...Array(2).fill(['button_click_product_first_recom', { type: 'add_recom', tgt_uuid: 'goods-ripple-bottle-set' }]),
  ]);
});

// Each row holds the title, the account, how an earlier Next went, if there was one, and the lists
// that must have been sent by the end.
test.each<[string, AccountName, 'saved' | 'failed' | undefined, string[][]]>([
  ['saves the defaults for a member without interests', 'other', undefined, [DEFAULTS]],
  ['keeps the interests that she has', 'member', undefined, []],
  ['keeps what Next has saved', 'other', 'saved', [[...DEFAULTS, 'play']]],
  ['saves the defaults when Next could not save', 'other', 'failed', [[...DEFAULTS, 'play'], DEFAULTS]],
])('skipping the interests %s', async (_, account, next, saved) => {
  const phone = await start(account);
  // Changes the selection, but Skip must never send it: only Next saves a choice.
  await phone.press('Play');
  if (next) {
    if (next === 'failed') phone.backend.fault(SAVE, 'offline');
    await phone.press('Next');
    await phone.top().findByText('Find a product');
    expect(phone.host.messages).toEqual(next === 'failed' ? ['Failed to save interest categories.'] : []);
    phone.backend.fault(SAVE, null);
    await phone.pressBack();
    // A second press may not do more than the first: just the question step goes, and the
    // onboarding goes on.
    await phone.pressBack();
    await phone.gone('Find a product');
    expect(phone.published()).toEqual([]);
  }
  await phone.pressBack();
  await phone.press('Yes');
  await phone.ended();
  expect(phone.saved()).toEqual(saved);
});

test('a question that fails to load can be retried, or skipped without saving', async () => {
  const phone = await start();
  phone.backend.fault(QUESTION, 'empty');
  await phone.press('Next');
  await phone.top().findByText('Reload');
  await phone.press('Skip');
  await phone.ended();
  // The intro's Skip only logs, as there is no question to save.
  expect(requestsTo(phone, SKIP_QUESTION)).toEqual([]);
  expect(eventsMatching(phone, /click_product_first/)).toEqual([
    ['button_click_product_first_recom', { type: 'skip' }],
  ]);
});

test('a double tap opens one form, with the picker; its Skip ends only once the question is saved', async () => {
  const phone = await start();
  await phone.press('Next');
  await phone.top().findByText('Find a product');
  // Both clicks come without a wait between them, so the second hits the intro while the form is
  // already opening. Only the first may count: the photo picker opens and the product search
  // doesn't.
  for (const text of ['Add photos (optional)', 'Find a product']) fireEvent.click(phone.top().getByText(text));
  await waitFor(() => expect(phone.openUrls()).toHaveLength(2));
  await phone.pressLabel('Photo');
  await phone.top().findByLabelText('Photo 1');
  expect(phone.top().queryByLabelText('Product name')).toBeNull();
  // Index 1 is the form's Skip; the intro's lies beneath it.
  const skip = () => phone.top().getAllByText('Skip')[1]?.click();

  phone.backend.fault(SKIP_QUESTION, 'offline');
  skip();
  await waitFor(() => expect(requestsTo(phone, SKIP_QUESTION)[0]?.status).toBe('no response'));
  // The first skip must be completely over before the next, or the second tap could fall into its
  // run.
  await waitFor(() => expect(phone.top().queryByLabelText('Loading')).toBeNull());
  // A failed skip neither ends the onboarding nor shows a message.
  expect([phone.published().includes(DONE), phone.host.messages]).toEqual([false, []]);
  phone.backend.fault(SKIP_QUESTION, null);
  skip();
  await waitFor(() => expect(phone.openUrls()).toEqual([]));
  expect(phone.published().filter((name) => name === DONE)).toHaveLength(1);
  expect(bodiesTo(phone, SKIP_QUESTION).at(-1)).toEqual({ topic_id: expect.any(Number) });
});

test('the onboarding ends when the host closes it, but not with an account switch', async () => {
  const phone = await start();
  const first = phone.top().getByText('Next');
  // The switch mounts the page anew, so the old button leaves the document. That unmount must not
  // be reported as the end, whereas the host's close further down must be.
  act(() => phone.host.signIn('member'));
  await waitFor(() => expect(first.isConnected).toBe(false));
  await phone.top().findByText('Next');
  expect(phone.published()).toEqual([]);
  act(() => phone.host.close());
  await phone.ended();
});
