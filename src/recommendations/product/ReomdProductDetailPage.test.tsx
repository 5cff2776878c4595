/*
 * Exercises the product detail page from the outside, against a simulated backend and host. Each
 * test calls `openSeat`, which rewrites the car seat's data, lets the test alter it or arrange
 * failures, and only then opens the page. Tests then press what a user would press and compare the
 * recorded requests, log events and opened pages with the expected ones. Several hold a response
 * back and release it later, to fix the order of events that would otherwise depend on timing.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { GoodsRecord, ReplyRecord } from '#api/records.ts';
import type { LaunchProps } from '#native-modules/host.ts';
import type { Backend } from '../../../backend/index.ts';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import { startWriting } from '../../../host/testing/composing.ts';
import {
  bodiesTo,
  eventsMatching,
  queriesTo,
  recordNavigation,
  requestsTo,
  responded,
} from '../../../host/testing.tsx';

const SEAT = 'goods-harbour-infant-car-seat';
/**
 * Review ids are this number times 10,000 plus a place: place 0 gives 800070000 and place 10 gives
 * 800070010.
 */
const REVIEW_TOPIC = 80007;
const PRODUCT = 'GET /forum/goods/get_goods_by_uuid_v2';
const REVIEWS = 'GET /forum/goods/review_replies';
/**
 * The three requests that fill the page besides the product itself. The retry test makes all of
 * them fail together.
 */
const MENTIONS = [
  REVIEWS,
  'GET /forum/goods/get_goods_related_question_topics',
  'GET /forum/goods/get_goods_related_poll_topics',
];
const LIKE = 'POST /forum/goods/set_liked';
const TOKEN = 'GET /goods/affilicate_token';
const page_source = 'product detail page';

interface Choices extends Partial<HostSettings> {
  query?: string;
  props?: LaunchProps;
  prepare?: (seat: GoodsRecord, backend: Backend) => unknown;
}

/** The car seat has three reviews. Its answers are replaced by two to one question, and one poll names it. */
async function openSeat({ query = '', props, prepare, ...settings }: Choices = {}) {
  const phone = await startWriting(settings);
  const { community } = phone.backend;
  // This is the backend's own record and not a copy, so what a test assigns to it is what the page
  // later receives.
  const seat = community.goods.find(({ goods_uuid }) => goods_uuid === SEAT) as GoodsRecord;
  // Existing answers go first; otherwise they would add to the counts that the tests state
  // exactly.
  for (const { id } of community.repliesAbout(SEAT)) community.replies.delete(String(id));
  // `more` is spread last, so a call can override any default. Both answers share topic 5019 and
  // therefore form a single question.
  const answer = (id: number, more: Partial<ReplyRecord>) =>
    community.replies.add({ id, topic_id: 5019, reply_to: 0, user_id: 112, goods: seat, ...more });
  // 7300 seconds are two hours plus 100 seconds, so the page says "2 hours ago" even if the test
  // runs slowly. The second answer is given no time, and its line shows none.
  answer(1, {
    content: 'First answer',
    time_created: Date.now() / 1000 - 7300,
    review_images: ['https://p.example/1'],
  });
  answer(2, { content: 'Second answer', count_likes: 40 });
  const poll = community.topicNamed('Light or sturdy');
  // Options are cleared on every topic before one is set, so exactly one poll names the seat.
  for (const topic of community.topics.all()) topic.rich_options = undefined;
  poll.rich_options = [{ option_index: 1, votes: 0, goods: seat }];
  // Runs after the fixtures, so it can override them, and before the page opens, so that faults
  // and holds already apply to the first requests.
  prepare?.(seat, phone.backend);
  const calls = recordNavigation(phone.host);
  await phone.open(`/daily_essential/products/${SEAT}${query}`, props);
  return {
    ...phone,
    poll,
    // A page opened without parameters is reported as a plain URL, otherwise as a pair of URL and
    // parameters, which keeps the expected lists short.
    opened: () => calls.map(([, url, given]) => (given && Object.keys(given).length ? [url, given] : url)),
    // `br_uuid` is overwritten with undefined, which `toEqual` treats as absent, so expectations
    // need not mention it.
    events: (names: RegExp) =>
      eventsMatching(phone, names).map(([, params]) => ({ ...(params as object), br_uuid: undefined })),
    // Returns the sentence up to its first full stop. `getByText` throws while the sentence is
    // missing, and inside `waitFor` that simply leads to another attempt.
    summary: () =>
      phone
        .top()
        .getByText(/^This product was mentioned/)
        .parentElement?.textContent?.split('.')[0],
  };
}

const IMPRESSION = /page_impression_product_recom_product_detail/;

test('a retry loads everything again; the impression follows, under the opener’s parameters', async () => {
  // A placeholder until `prepare` assigns the real release function, which has happened by the
  // time `openSeat` resolves.
  let failReviews = () => {};
  const phone = await openSeat({
    query: '?page_source=link&channel_type=3',
    props: { logInfo: { page_source: 'card', card_type: 'TOP' } },
    prepare(_, backend) {
      backend.fault(PRODUCT, 'empty');
      for (const endpoint of MENTIONS) backend.fault(endpoint, 'offline');
      failReviews = backend.hold(REVIEWS, { once: true });
    },
  });
  await phone.top().findByText('Reload');
  // The failed load must have logged and published nothing, so that what appears later can only
  // come from the retry.
  expect([phone.events(IMPRESSION), phone.published()]).toEqual([[], []]);
  for (const endpoint of [PRODUCT, ...MENTIONS]) phone.backend.fault(endpoint, null);
  await phone.press('Reload');
  // The reviews request of the first load is released only after the reload was pressed, so its
  // late answer must not disturb the newer load.
  failReviews();
  await waitFor(() => expect(phone.published()).toEqual(['BROWSE_GOODS']));
  await waitFor(() => expect(phone.summary()).toMatch(/3 recommendations, 1 question, 1 poll$/));
  expect(bodiesTo(phone, 'POST /goods/browse_history')).toMatchObject([{ guid: SEAT }]);
  // The opener's `logInfo` wins over the query: `page_source` is "card" and not "link", and
  // `channel_type` does not appear at all.
  expect(phone.events(IMPRESSION)).toEqual([
    { tgt_uuid: SEAT, page_source: 'card', card_type: 'TOP', entity_uuid: 'offer-harbour-infant-car-seat-3' },
  ]);
});

test('a page that closed before its product arrived logs no impression', async () => {
  let release = () => {};
  const phone = await openSeat({
    prepare: (_, backend) => {
      release = backend.hold(PRODUCT);
    },
  });
  // Without this wait the page could close before it has asked for the product, and the case would
  // not be tested.
  await waitFor(() => expect(requestsTo(phone, PRODUCT)).toHaveLength(1));
  phone.screen.unmount();
  release();
  // The response has to arrive before the check; otherwise the absence of an event would prove
  // nothing.
  await responded(phone);
  expect(phone.events(IMPRESSION)).toEqual([]);
});

test('a damaged part of the product costs only its section', async () => {
  // Errors caught while rendering are written to the console; they are expected here and would
  // only clutter the output.
  const quiet = vi.spyOn(console, 'error').mockImplementation(() => {});
  const phone = await openSeat({
    prepare: (seat) => Object.assign(seat, { description: 5, tmp_car_seat_amazon_rating: { avg: {} } }),
  });
  // The answer appearing shows that the rest of the page survived a numeric description and a
  // rating whose average is an object.
  await phone.top().findByText('First answer');
  expect(phone.top().queryByText('Review via Amazon')).toBeNull();
  quiet.mockRestore();
});

test('the upvote shows once the service has accepted it, one press at a time', async () => {
  const phone = await openSeat({ prepare: (seat) => Object.assign(seat, { count_likes: 100 }) });
  await phone.top().findByText('100');
  // This refusal travels in the body of a response with status 200, so the HTTP status alone does
  // not mean the upvote was accepted.
  phone.backend.fault(LIKE, { innerRc: 1, message: 'No' });
  await phone.pressLabel('Upvote');
  // The refused request must be complete before the fault is lifted, or the second attempt could
  // overlap with it.
  await waitFor(() => expect(requestsTo(phone, LIKE)[0]?.status).toBe(200));
  phone.backend.fault(LIKE, null);
  // While the answer is held, two presses must send one request and leave the count at 100.
  // Together with the refused attempt that makes the two requests expected below, and the count
  // rises only after the release.
  const release = phone.backend.hold(LIKE);
  await phone.pressLabel('Upvote');
  await phone.pressLabel('Upvote');
  phone.top().getByText('100');
  release();
  await phone.top().findByText('101');
  expect(bodiesTo(phone, LIKE)).toMatchObject(Array(2).fill({ goods_uuid: SEAT, liked: true, page_source }));
  expect(phone.host.messages).toEqual([]);
});

test('images, brand, description and rating open their pages', async () => {
  const phone = await openSeat({
    // The empty `images` forces the fallback to `main_image`. The description has 201 letters
    // inside a tag, one more than the collapsed text shows, so "Read More" appears and the markup
    // is seen not to count towards the 200.
    prepare: (seat) =>
      Object.assign(seat, {
        images: [],
        main_image: 'https://p.example/main',
        description: `<b>${'a'.repeat(201)}</b>`,
      }),
  });
  await phone.pressLabel('Banner');
  await phone.press('Wayfern');
  // Finds a rating bar through the inline width next to its label, as the bar has no text of its
  // own.
  const barOf = (label: Element) => label.parentElement?.querySelector<HTMLElement>('[style*="width"]');
  const bars = phone
    .top()
    .getAllByText(/ start$/)
    .map(barOf);
  expect(bars.map((bar) => bar?.style.width)).toEqual(['74%', '16%', '6%', '1%', '3%']);
  await phone.press('12,408 global ratings');
  phone.top().getByText(`${'a'.repeat(200)}...`);
  await phone.press('Read More');
  phone.top().getByText('a'.repeat(201));
  expect(phone.opened()).toEqual([
    [
      '/community/photo_viewer',
      { imgList: ['https://p.example/main'], index: 0, pageSource: 'reomd-product-detail-page' },
    ],
    ['/baby-registry/brand/wayfern', { pageSource: page_source }],
  ]);
  // The ratings link leaves the app through the host, so it is missing from the pages opened
  // above.
  expect(phone.host.opened).toEqual([
    'https://www.amazon.example/gp/aw/reviews/harbour-infant-car-seat/ref=cm_cr_dp_mb_top?ie=UTF8',
  ]);
  expect(phone.events(/car_seat_result/)).toMatchObject([{ btn_text: 'Review', tgt_uuid: SEAT }]);
});

test('the first of the cheapest offers is the best deal, and a deal opens once in the web view', async () => {
  const phone = await openSeat({
    prepare(seat) {
      const [base] = seat.goods_items ?? [];
      // Prices are stored in millionths, so 20 becomes 20,000,000. The index distinguishes the two
      // offers at 20: the best deal must be number 1, not 2. Number 3 costs nothing and must not
      // be listed, yet its original price of 5 is the one the bar shows.
      seat.goods_items = [30, 20, 20, 0].map((dollars, at) => ({
        ...(base as NonNullable<typeof base>),
        goods_item_uuid: `offer-${at}`,
        origin_link: `https://www.store${at}.example/seat`,
        price: dollars * 1_000_000,
        original_price: (dollars + 5) * 1_000_000,
        out_of_stock: true,
      }));
    },
  });
  await phone.top().findByText('Store1.example');
  phone.top().getByLabelText('$20+');
  for (const text of ['Out of Stock', 'Original price: $5+']) phone.top().getByText(text);
  await phone.press('See 2 more deals from $20+');
  // Holding the token keeps the first press pending while "Best deal" is pressed. Only offer 0 may
  // then open, and the second press must leave no event either.
  const release = phone.backend.hold(TOKEN);
  await phone.press('Store0.example');
  await phone.press('Best deal');
  release();
  const targetUrl = expect.stringContaining('page_source=reomd-product-detail-page__buy-btn&goods_item_uuid=offer-0');
  await waitFor(() =>
    expect(phone.opened()).toEqual([
      ['/baby-registry/web-view', { targetUrl, pageSource: 'reomd-product-detail-page' }],
    ]),
  );
  await phone.press('Get It');
  // A pressed deal logs its offer as `entity_uuid`; "Get It", with several offers to choose from,
  // logs the product alone.
  expect(phone.events(/buy_link_select|add_to_cart/)).toEqual([
    { page_source, type: 2, entity_uuid: 'offer-0', tgt_uuid: SEAT },
    { page_source, type: '', tgt_uuid: SEAT },
  ]);
});

test('without a registry the bar only sells, and a single offer leaves for its store', async () => {
  // Removing the last offer leaves one, and the guest account has no registry. The price appears
  // twice, in the best deal and in the bar, and without a plus sign because there is nothing to
  // compare it with.
  const phone = await openSeat({ account: 'guest', prepare: (seat) => seat.goods_items?.pop() });
  await phone.press('GET IT');
  await waitFor(() => expect(phone.host.opened).toEqual([expect.stringContaining('detail-page__Get%20it')]));
  expect(phone.top().getAllByLabelText('$229')).toHaveLength(2);
  expect(phone.top().queryByText(/In Stock|more deal|^Add to/)).toBeNull();
  expect(phone.events(/add_to_cart/)).toEqual([
    { page_source, type: 2, entity_uuid: 'offer-harbour-infant-car-seat-2', tgt_uuid: SEAT },
  ]);
});

test('hidden replies leave with their photos and their share of the counts', async () => {
  const phone = await openSeat();
  await phone.top().findByText('Community Photos (3)');
  await phone.top().findByText('Mentioned in 1 poll:');
  phone.top().getByText('Recommendations (5)');
  expect(phone.summary()).toBe('This product was mentioned in 3 recommendations, 1 question, 1 poll');

  const { reduxStore } = await import('#app/store.ts');
  const { hideReply } = await import('#app/slices/hiddenReplies.ts');
  // `act` applies the renders before it returns, so the checks below can read the page at once.
  // `void` makes the callback return nothing, which keeps `act` synchronous.
  for (const id of [String(REVIEW_TOPIC * 10_000), 1, 2]) act(() => void reduxStore.dispatch(hideReply(id)));
  // One review and both answers are gone. The question loses its last answer and drops out of the
  // summary, while the title falls only from 5 to 4, since the answers are not part of its count.
  phone.top().getByText('Community Photo (1)');
  phone.top().getByText('Recommendations (4)');
  expect(phone.summary()).toBe('This product was mentioned in 2 recommendations, 1 poll');
});

test('a reply to a review shows beneath it, until it is deleted', async () => {
  const phone = await openSeat();
  // The reviews must be on the page before the event arrives, because the new reply belongs
  // beneath one of them.
  await phone.top().findByText('Community Photos (3)');
  const reply = { id: 7, reply_to: REVIEW_TOPIC * 10_000, content: 'Does it fit a small car?' };
  await phone.publish('SUBREPLY_ADDED', { reply });
  await phone.top().findByText(reply.content);
  await phone.publish('REPLY_DELETED', { reply });
  expect(phone.top().queryByText(reply.content)).toBeNull();
});

test('questions, answers, their photos, polls and "Write a review" open their pages', async () => {
  const phone = await openSeat();
  await phone.press(/^A bottle for a baby/);
  await phone.press('Second answer');
  await phone.pressLabel('Community photo', 2);
  await phone.press('VIEW POLL');
  await phone.press('Write a review');
  // In order of the presses: the title passes 0 because the question has two answers, the second
  // answer passes its own id, and the third photo belongs to the first answer.
  expect(phone.opened()).toEqual([
    '/community/topic/5019?reply_id=0',
    '/community/topic/5019?reply_id=2',
    '/community/topic/5019?reply_id=1',
    `/community/topic/${phone.poll.id}`,
    expect.stringMatching(/^\/daily_essential\/create_recommendation\?parent_page_id=\d+&goods_uuid=goods-harbour/),
  ]);
  // The photo press opens the same topic but logs no question event, so only the title and the
  // answer appear here.
  expect(phone.events(/other_question|view_poll|add_recommend/)).toEqual([
    { topic_id: 5019, reply_id: '0' },
    { topic_id: 5019, reply_id: 2 },
    { tgt_uuid: SEAT },
    { page_source },
  ]);
  expect(
    phone
      .top()
      .getAllByText(/Commented this topic/)
      .map(({ textContent }) => textContent),
  ).toEqual(['2 hours ago · Commented this topic', 'Commented this topic']);
  fireEvent.click(phone.top().getByText('40 Upvotes'));
  await phone.top().findByText('41 Upvotes');
});

test('a highlighted review comes first and once; a new review of this product takes its place', async () => {
  // The middle review is skipped because no step needs its id.
  const [newest, , oldest] = [0, 10, 20].map((place) => REVIEW_TOPIC * 10_000 + place);
  const phone = await openSeat({ query: `?highlightedReplyId=${oldest}` });
  // Reviews are recognised by their upvotes: 24 is the newest, 17 the middle one and 10 the
  // oldest.
  const order = () =>
    phone
      .top()
      .getAllByText(/^(24|17|10) Upvotes$/)
      .map(({ textContent }) => textContent?.slice(0, 2));
  await waitFor(() => expect(order()).toEqual(['10', '24', '17']));

  // An event about another product must not cause a request; the exact list of two review queries
  // below would expose a third.
  await phone.publish('RECOMMENDATION_CREATED', { goods_uuid: 'goods-trail-stroller', replyId: 5 });
  await phone.publish('RECOMMENDATION_CREATED', { goods_uuid: SEAT, replyId: newest });
  // The new review takes over the highlight and moves to the front, and the one highlighted before
  // returns to its normal place at the end.
  await waitFor(() => expect(order()).toEqual(['24', '17', '10']));
  expect(queriesTo(phone, REVIEWS)).toMatchObject(
    [oldest, newest].map((id) => ({ goods_uuid: SEAT, offset: '0', limit: '30', sortby: '1', reply_id: String(id) })),
  );
  await waitFor(() => expect(requestsTo(phone, 'POST /goods/browse_history')).toHaveLength(2));
  // The second load adds to the browsing history again, but the impression is logged once per
  // opened page.
  expect(phone.events(IMPRESSION)).toEqual([{ tgt_uuid: SEAT }]);
});
