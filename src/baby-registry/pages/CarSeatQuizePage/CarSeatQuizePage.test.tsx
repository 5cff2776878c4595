/*
 * Tests the quiz mostly from the outside: a simulated phone opens the page, presses texts and
 * labels, and the tests then read the requests, analytics events and navigation it recorded.
 * Faults set on single endpoints bring about failed or empty responses. Accounts decide the
 * starting point, since a user with saved answers lands on the result while the others begin at
 * the intro. A few tests call the helpers, the options or the leave dialog directly.
 */
import { act, fireEvent, render, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { carSeatDiscussionTopicId } from '#app/settings.ts';
import {
  bodiesTo,
  openEmptyPage,
  pageClosed,
  paramsOf,
  pushPage,
  recordNavigation,
  responded,
  runOnPhone,
  typeInto,
} from '../../../../host/testing.tsx';
import { answersOf, picksOf, stepsOf } from './quiz.ts';

const QUIZ = '/baby-registry/car-seat-quize?page_source=home';
const SAVE = 'POST /baby_registry/batch_save_car_seat_answers';
const MATCHES = 'GET /baby_registry/matched_car_seat_products';
/**
 * Parameters shared by this page's events; individual assertions spread them and add their own.
 */
const PAGE = { page_source: 'home', page_type: 'br-car-seat-quiz-page', open_source: '' };

// A group's desc becomes a step of its own with a generated id, while the group without one adds
// just its question. The second half relies on JavaScript's key order: whole-number keys come
// first in ascending order, then other strings, so 'old', 10, 2 comes out as '2', '10', 'old'. The
// ids also turn into strings on the way.
test('headings are steps, and answers go out with whole-number ids first', () => {
  const steps = stepsOf([{ desc: 'Hello', questions: [{ question_id: 7 }] }, { questions: [{ question_id: 2 }] }]);
  expect(steps.map(({ question_id }) => question_id)).toEqual(['question_group_0', 7, 2]);
  const saved = ['old', 10, 2].map((question_id) => ({ question_id, answer: 1 }));
  expect(answersOf(picksOf(saved)).map(({ question_id }) => question_id)).toEqual(['2', '10', 'old']);
});

test('leads through the questions to the result; a failed save is sent again, and an edit follows', async () => {
  const phone = await pushPage(QUIZ);
  // Makes the first save fail, so the flow has to pass through the error view before it reaches
  // the result.
  phone.backend.fault(SAVE, { status: 500 });
  for (const text of ['Start Selecting', 'Continue', 'Under a year']) await phone.press(text);
  // Picking 'Under a year' has already moved on to step 3, so Back returns to step 2, where the
  // earlier pick must still be checked.
  await phone.pressLabel('Back');
  phone.top().getByRole('radio', { name: 'Under a year', checked: true });
  for (const text of ['One to four', 'Never', 'Price']) await phone.press(text);
  await phone.top().findByText('Reload');
  // The fault has to be lifted before the press, or the second save would fail as well.
  phone.backend.fault(SAVE, null);
  await phone.press('Reload');
  // Five seats match: three are shown and two are hidden. After this press none are left, so the
  // button must be gone.
  await phone.press('See 2 More Options');
  await phone.top().findByText('Wren travel car seat');
  expect(phone.top().queryByText(/More Options/)).toBeNull();

  // Editing replaces the result page, so on return the batch starts again at three and the same
  // two seats are hidden once more.
  for (const text of ['Edit Answers', 'Safety', 'Save &']) await phone.press(text);
  await phone.top().findByText('See 2 More Options');
  const answers = (...values: number[]) => ({
    answers: values.map((answer, at) => ({ question_id: String(at + 1), answer })),
  });
  // The retry sends the same list as the failed save. The edit changes just the third answer, from
  // 3 (Price) to 1 (Safety).
  expect(bodiesTo(phone, SAVE)).toEqual([answers(3, 1, 3), answers(3, 1, 3), answers(3, 1, 1)]);
  // The congratulations screen appears for the failed save, for the retry and for the edit, hence
  // three impressions.
  expect(paramsOf(phone, 'page_impression_car_seat_congrats')).toEqual(
    ['quiz', 'quiz', 'edit'].map((type) => ({ ...PAGE, type })),
  );
  // Checks just the first three clicks: Continue on the step without options, the pick that is
  // later replaced, and the way back from step 3.
  expect(paramsOf(phone, 'button_click_car_seat_quiz').slice(0, 3)).toMatchObject([
    { ...PAGE, step: 1, step_name: 1, title: 'You and your car', btn_text: 'continue' },
    { step: 2, btn_text: 'option_2' },
    { step: 3, btn_text: 'prev' },
  ]);
});

test('a guest who signs up keeps her result, and can add a seat to her registry', async () => {
  const phone = await pushPage(QUIZ, { account: 'guest' });
  for (const text of ['Start Selecting', 'Continue', 'One to four', 'Never', 'Price']) await phone.press(text);
  await phone.top().findByText('See 2 More Options');
  // Signing in while the result is open must leave it in place; no quiz step is repeated before
  // the registry button is looked for.
  await act(async () => phone.host.signIn('newcomer'));
  await phone.top().findAllByText('Add to Registry');
});

test('asks why the user leaves only after ten seconds, and only until she has answered', async () => {
  const phone = await pushPage(QUIZ, { phone: 'android' });
  // Moves the clock forward by a fixed amount for two back presses, then restores it. The second
  // press comes while the dialog is up, and the impression count below shows that it does not open
  // another.
  async function leaveAfter(ms: number) {
    await phone.top().findByText('Start Selecting');
    const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);
    await phone.pressBack();
    await phone.pressBack();
    now.mockRestore();
  }
  // First visit: leaving at once closes the page without a question.
  await phone.top().findByText('Start Selecting');
  await phone.pressLabel('Back');
  await pageClosed(phone);

  // Second visit: at exactly ten seconds the dialog appears. 'Other' asks for a text, which is
  // logged without its surrounding spaces.
  await phone.open(QUIZ);
  await leaveAfter(10_000);
  await phone.press('Other');
  typeInto(await phone.top().findByPlaceholderText('(Required)'), ' Too long ');
  await phone.press('Submit');
  await pageClosed(phone);
  expect(paramsOf(phone, 'page_impression_car_seat_leave_resaon_popup')).toHaveLength(1);
  expect(paramsOf(phone, 'button_click_car_seat_leave_resaon')).toMatchObject([
    { btn_text: 'Submit', reason: 'Too long', order_id: 0, page: 'intro' },
  ]);

  // Third visit: the ten seconds have passed again, but the question was already answered, so the
  // page closes directly.
  await phone.open(QUIZ);
  await phone.top().findByText('Start Selecting');
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000);
  await phone.pressLabel('Back');
  await pageClosed(phone);
});

test('the best deal opens the offer that it shows, and only a matched seat sets the mark', async () => {
  const phone = await pushPage(QUIZ, { account: 'other' }, async ({ backend }) => {
    await backend.fetch('https://osma.nivo.example/api/baby_registry/matched_car_seat_products', {
      headers: { Authorization: 'token-of-102' },
    });
    // Gives the Haven seat a second offer, copied from its first but with its own id and price.
    // The id tells the assertions which offer was opened, and the price is the one shown with
    // '.50'.
    const offers = backend.community.goods.find(({ title }) => title.startsWith('Haven'))?.goods_items ?? [];
    offers.push({ ...(offers[0] as (typeof offers)[number]), goods_item_uuid: 'cheaper', price: 99_500_000 });
  });
  // The stored key begins with the user's id, 102, so the mark belongs to one account.
  const mark = () => localStorage.getItem('102__CAR_SEAT_GET_OR_ADDTOBR_TAKEN');
  const price = await phone.top().findByText('.50');
  // A stroller is not among the matched seats, so this event must leave the mark unset.
  act(() => phone.host.publish('BR_ITEM_ADDED_IN_RN', { goodsUuid: 'goods-trail-stroller' }));
  expect(mark()).toBeNull();
  fireEvent.click(price);
  await expect.poll(() => phone.host.opened).toEqual([expect.stringContaining('goods_item_uuid=cheaper')]);
  await expect.poll(mark).toBe('1');
  // Compared with toEqual, so a missing or additional parameter fails the test. The entity is the
  // offer and the target is the product. The logged strings are matched letter for letter,
  // including 'reocmmend_item'.
  expect(paramsOf(phone, 'button_click_product_recom_add_to_cart')).toEqual([
    {
      page_source: 'br-car-seat-quiz-page__car_seat_add_to_cart',
      page_type: PAGE.page_type,
      open_source: '',
      btn_text: 'reocmmend_item__Best deal__0',
      type: 2,
      entity_uuid: 'cheaper',
      tgt_uuid: 'goods-haven-convertible-car-seat',
    },
  ]);
});

test('a card leads to its brand and its product, "Get It" to the store, and the concierge to the discussion', async () => {
  const phone = await pushPage(QUIZ, { account: 'other' });
  const title = await phone.top().findByText('Juniper all-in-one car seat');
  await responded(phone);
  const opened = recordNavigation(phone.host);
  // Index 1 picks the second card, which is why the page sources below end in __1.
  fireEvent.click(phone.top().getAllByText('Wayfern')[1] as Element);
  fireEvent.click(title);
  await phone.press('Join discussion');
  const source = (control: string) => ({ pageSource: `${PAGE.page_type}__reocmmend_item__${control}__1` });
  // Drops the first argument of each recorded call and compares the route and its parameters.
  expect(opened.map((call) => call.slice(1, 3))).toMatchObject([
    ['/baby-registry/brand/wayfern', source('brand')],
    ['/daily_essential/products/goods-juniper-all-in-one-car-seat', source('')],
    [`/community/topic/${carSeatDiscussionTopicId}`, expect.anything()],
  ]);
  expect(paramsOf(phone, 'button_click_car_seat_result')).toMatchObject([{ ...PAGE, btn_text: 'Join discussion' }]);

  // The store link shows up in the host's opened list, not among the recorded navigations, whose
  // count therefore stays at three.
  fireEvent.click(phone.top().getAllByText('Get It')[1] as Element);
  await expect.poll(() => phone.host.opened).toEqual([expect.stringContaining('juniper-all-in-one-car-seat-2')]);
  expect(opened).toHaveLength(3);
  // Opens the discussion itself, to prove that the configured topic id leads to an existing topic.
  await phone.open(`/community/topic/${carSeatDiscussionTopicId}`);
  await phone.top().findAllByText(/^Which car seat/);
});

test('a seat in view is logged, and "TOP" shows beyond one window height', async () => {
  const phone = await pushPage(QUIZ, { account: 'other' });
  // Finds the scrolling element through the class name that react-native-web gives to vertical
  // overflow, because the scroll events must be fired on that element.
  const list = (await phone.top().findByText('Edit Answers')).closest('[class*="r-overflowY"]') as HTMLElement;
  await expect
    .poll(() => paramsOf(phone, 'page_impression_car_seat_result_product')[0])
    .toMatchObject({ ...PAGE, tgt_uuid: 'goods-haven-convertible-car-seat', order_id: 0 });

  // Tests both sides of the limit: one pixel beyond the window height shows the button, and
  // exactly the window height hides it.
  const { Dimensions } = await import('react-native');
  const { height } = Dimensions.get('window');
  fireEvent.scroll(list, { target: { scrollTop: height + 1 } });
  await phone.top().findByText('TOP');
  // Replaced by a mock so that the scroll request can be inspected. The list does not really move,
  // so the next scroll event is fired by hand.
  list.scroll = vi.fn();
  await phone.press('TOP');
  expect(list.scroll).toHaveBeenCalledWith(expect.objectContaining({ top: 0 }));
  fireEvent.scroll(list, { target: { scrollTop: height } });
  await waitFor(() => expect(phone.top().queryByText('TOP')).toBeNull());
});

// The first two endpoints fail the load of the whole page, while the third fails inside the cards.
// Recovery must work at both levels.
test.each(['GET /baby_registry/car_seat_questions', MATCHES, 'GET /forum/goods/get_goods_by_uuid_v2'])(
  'offers a retry when %s fails',
  async (endpoint) => {
    const phone = await pushPage(QUIZ, { account: 'other' }, ({ backend }) => backend.fault(endpoint, { status: 500 }));
    // More than one card can offer a reload, so the first is taken; it has to bring back the Haven
    // seat.
    const [reload] = await phone.top().findAllByText('Reload');
    phone.backend.fault(endpoint, null);
    fireEvent.click(reload as HTMLElement);
    await phone.top().findByText('Haven convertible car seat');
  },
);

// With no seats the header still offers Edit Answers and Back. Back in the editor returns to the
// result, and the choice made there is never sent.
test('a result without seats keeps its ways out, and leaving the editor saves nothing', async () => {
  const phone = await pushPage(QUIZ, { account: 'other' }, ({ backend }) => backend.fault(MATCHES, 'empty'));
  for (const text of ['Edit Answers', 'Every day']) await phone.press(text);
  await phone.pressLabel('Back');
  await phone.top().findByText('Edit Answers');
  expect(phone.top().queryByText(/More Options/)).toBeNull();
  await phone.pressLabel('Back');
  await pageClosed(phone);
  expect(bodiesTo(phone, SAVE)).toEqual([]);
});

test('an option without an id is picked and shown as chosen by its text', async () => {
  // Runs before the dynamic import below, so the phone setup is in place when the component's
  // modules load.
  runOnPhone();
  const { QuizOptions } = await import('./QuizOptions.tsx');
  const onPick = vi.fn();
  const question = { question_id: 1, options: [{ option: 'Yes' }, { option: 'No' }] };
  const view = render(<QuizOptions question={question} answer="Yes" onPick={onPick} />);
  expect(view.getByRole('radio', { checked: true }).textContent).toBe('Yes');
  fireEvent.click(view.getByText('No'));
  expect(onPick.mock.calls).toEqual([['No']]);
});

// Clicks the same button twice in a row. Both the callback and the logged event must occur once,
// as the array match also fixes the number of events.
test('the leave dialog reports its button once', async () => {
  const phone = await openEmptyPage();
  const { Modal } = await import('#components/modal/Modal.tsx');
  const onConfirmAdd = vi.fn();
  act(() => Modal.showModal(phone.page, 'car_seat_dialog_on_leave_result', { onConfirmAdd }));
  const button = await phone.top().findByText('Add to your Baby Registry now!');
  fireEvent.click(button);
  fireEvent.click(button);
  expect(onConfirmAdd).toHaveBeenCalledOnce();
  expect(paramsOf(phone, 'btn_clk_carseat_dlg_leave_result')).toMatchObject([
    { button_type: 'add', page_type: 'car_seat_dialog_on_leave_result' },
  ]);
});
