/*
 * Renders cards through renderFeedCard inside a Redux provider and checks what a tap opens,
 * whether the click is reported, and which items render nothing. The host and the store are set up
 * once for all tests, so the recorded navigation and the click mock are emptied before each one.
 * The fixtures build an item with many kinds of content, and a test overrides just the part it is
 * about.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { bodiesTo, type Phone, recordNavigation, startPhone } from '../../../host/testing.tsx';
import type { CardList } from './cardTable.tsx';

let phone: Phone;
let opened: unknown[][];
let show: (list: CardList, item: RecommendFeedItem, userHasRegistry?: boolean) => HTMLElement;
const onLogCardClick = vi.fn();

beforeAll(async () => {
  phone = await startPhone();
  opened = recordNavigation(phone.host);
  // Loaded dynamically, once startPhone has finished; a static import would evaluate these modules
  // before it is called.
  const { renderFeedCard } = await import('./cardTable.tsx');
  const { reduxStore } = await import('#app/store.ts');
  show = (list, item, userHasRegistry = true) => {
    // Cards in the new list get no context at all, so they have to work without a page id or a
    // click callback. That is why their rows below expect no reported click.
    const context = list === 'new' ? undefined : { pageId: '4', userHasRegistry, onLogCardClick };
    return render(<Provider store={reduxStore}>{renderFeedCard(list, item, 1, context)}</Provider>).container;
  };
});
beforeEach(() => {
  // Emptied in place, because a new array would no longer be the one that recordNavigation
  // returned.
  opened.length = 0;
  onLogCardClick.mockClear();
});

const goods = { goods_uuid: 'goods-pip-the-bear', title: '<i>Bear</i>', count_likes: 8, count_replies: 4 };
const author = { id: 5, first_name: 'Ann', bio: 'Mum' };
const reply = {
  id: 70,
  topic_id: 7,
  author,
  goods,
  content: '<p>So <b>soft</b></p>',
  desc: 'Our list',
  count_likes: 1,
};
/**
 * The counts differ so that a test can tell them apart: the plain question shows 7 - 2 = 5
 * comments, while the framed one shows the 3 replies of its first reply.
 */
const topic = {
  id: 7,
  title: 'Which?',
  count_replies: 7,
  count_subreplies: 2,
  replies: [{ ...reply, count_replies: 3 }],
};
/**
 * The number of options matters: two options select PollCard for the poll of the day, other counts
 * OldPollCard.
 */
const pollOf = (count: number) => ({
  ...topic,
  rich_options: Array.from({ length: count }, (_, option_index) => ({ option_index, votes: 0, goods })),
});
const category = { uuid: 'toys', name: 'Toys', goods_count: 1 };

/**
 * The item's id is 71 and its reply's is 70, so an expected replyId shows which of the two a card
 * used. The undefined entry in goods_list checks that a gap does not stop the list from showing
 * the product after it. As more is spread last, an explicit undefined in it removes a default.
 */
const item = (type: string, more?: Partial<RecommendFeedItem>): RecommendFeedItem => ({
  type,
  id: 71,
  date: 'Mon',
  title: 'Title',
  tag_uuid: 'toys',
  link: '/community/topic/9',
  goods,
  goods_list: [undefined, goods],
  reply,
  topic,
  topics: { topics: [pollOf(3)] },
  brand: { uuid: 'tarn', name: 'Tarn' },
  category,
  ...more,
});

const PRODUCT = '/daily_essential/products/goods-pip-the-bear';
const TOPIC = '/community/topic/7';
/**
 * Entries in more replace the common ones, as the sample registry's page_source does.
 */
const card = (card_type: string, more?: object) => ({ logInfo: { page_source: 'top_recom_card', card_type, ...more } });
const dated = { date: 'Mon' };
const atReply = { highlightedReplyId: 70 };

// list, type, pressed text, URL, launch props, whether the card click is reported
test.each<[CardList, string, string, string, object, boolean]>([
  ['top', 'PRODUCT_OF_THE_DAY', 'See 3 more recommendations', PRODUCT, card('PRODUCT_OF_THE_DAY'), true],
  ['ideas', 'PRODUCT', '“So soft”', PRODUCT, card('PRODUCT'), true],
  ['top', 'TOP_PRODUCTS_IN_SHOP', 'Bear', PRODUCT, card('TOP_PRODUCTS_IN_SHOP', dated), true],
  [
    'top',
    'TOP_PRODUCTS_IN_CATEGORY',
    'See all products',
    '/daily_essential/tags/toys',
    { ...card('TOP_PRODUCTS_IN_CATEGORY', dated), pageSource: 'recom_homepage_ideas' },
    true,
  ],
  [
    'top',
    'SAMPLE_REGISTRY_TEMPLATE',
    'Bear',
    PRODUCT,
    card('SAMPLE_REGISTRY_TEMPLATE', { ...dated, page_source: 'sample_registry' }),
    true,
  ],
  ['ideas', 'TOP_BRAND', 'VIEW MORE', '/baby-registry/brand/tarn', { pageSource: 'recom_homepage_ideas' }, true],
  [
    'ideas',
    'TOP_CATEGORY',
    '1 Products',
    '/baby-registry/category',
    { category, pageSource: 'recom_homepage_ideas' },
    true,
  ],
  ['top', 'BEST_NEW_REOMMS', 'Title', PRODUCT, { ...card('BEST_NEW_REOMMS'), ...atReply }, true],
  ['top', 'BEST_NEW_REOMMS', 'Bear', PRODUCT, { ...card('BEST_NEW_REOMMS'), ...atReply }, true],
  ['ideas', 'PRODUCT_REPLY', 'See all reviews', PRODUCT, card('PRODUCT_REPLY'), true],
  ['top', 'ANSWER_REPLY', 'So soft', PRODUCT, { ...card('ANSWER_REPLY', { date: '' }), ...atReply }, true],
  [
    'new',
    'REVIEW_REPLY',
    'Mum',
    PRODUCT,
    { ...card('REVIEW_REPLY', { date: '', page_source: 'recom_homepage_new' }), ...atReply },
    false,
  ],
  [
    'top',
    'NEW_RECOMMEND_QUESTION',
    '1 Upvote • 3 Replies',
    `${TOPIC}?reply_id=70`,
    { logCtx: { pageSource: 'top_recom_card' } },
    false,
  ],
  ['new', 'NEW_RECOMMEND_QUESTION', '5', TOPIC, { logCtx: { pageSource: 'recom_homepage_new' } }, false],
  [
    'top',
    'TOP_QUESTIONS_IN_CATEGORY',
    'Which?',
    TOPIC,
    { logCtx: { pageSource: 'top_recom_card', card_type: 'TOP_QUESTIONS_IN_CATEGORY', ...dated } },
    true,
  ],
  [
    'top',
    'TOP_QUESTIONS_IN_CATEGORY',
    'See all questions',
    '/daily_essential/tags/toys?tab=top-questions',
    { ...card('TOP_QUESTIONS_IN_CATEGORY', dated), pageSource: 'top_recom_card' },
    true,
  ],
  ['top', 'DAILY_QUESTION', 'Which?', TOPIC, { logCtx: { pageSource: 'recom_homepage_dailypick', ...dated } }, false],
  [
    'top',
    'DAILY_QUESTION',
    'Ask a question',
    '/daily_essential/ask_question?channel_id=4&page_source=recom_homepage_dailypick&date=Mon',
    {},
    false,
  ],
  [
    'top',
    'DAILY_QUESTION',
    'Recommend',
    '/daily_essential/create_recommendation?parent_page_id=4&topic_id=7&page_source=recom_homepage_dailypick&date=Mon',
    {},
    false,
  ],
  ['top', 'TOP_POLL_OF_THE_DAY', 'TOP POLL', TOPIC, {}, true],
  ['ideas', 'PRODUCT_POLL', 'VIEW DISCUSSION', TOPIC, {}, false],
  ['top', 'BR_STORY', 'Title', TOPIC, { topic, logCtx: { pageSource: 'BR_STORY' } }, false],
  ['ideas', 'BR_COMMENT_STORY', 'Our list', `${TOPIC}?page_source=`, { replyId: 71 }, false],
  ['ideas', 'BR_GIFTING', 'Ann', `${TOPIC}?page_source=gift_exchange_card`, { replyId: 70 }, true],
])('in %s, on %s, "%s" opens %s', (list, type, text, url, props, isReported) => {
  const feed = item(type);
  show(list, feed);
  // getByText throws unless exactly one element matches, so the pressed text has to be unique
  // within the rendered card.
  fireEvent.click(screen.getByText(text));
  // Comparing the whole list also proves that one tap opens one page. Absent launch props count as
  // an empty object, which is how the table writes them.
  expect(opened.map(([, address, launchProps]) => [address, launchProps ?? {}])).toEqual([[url, props]]);
  // The callback has to receive the feed item alone, and once. A second report, for instance from
  // a nested touchable, would fail here too.
  expect(onLogCardClick.mock.calls).toEqual(isReported ? [[feed]] : []);
});

// These items lack the content their card needs, or have no card in the list: BR_GIFTING has none
// in top, and SOMETHING_NEW none anywhere. The poll with three options has a card in top only when
// there are two.
test.each<[CardList, string, Partial<RecommendFeedItem>]>([
  ['top', 'PRODUCT_OF_THE_DAY', { goods: undefined }],
  ['top', 'TOP_PRODUCTS_IN_SHOP', { goods_list: undefined }],
  ['top', 'BEST_NEW_REOMMS', { goods: undefined }],
  ['top', 'ANSWER_REPLY', { goods: undefined }],
  ['new', 'REVIEW_REPLY', { reply: undefined }],
  ['top', 'TOP_POLL_OF_THE_DAY', { topics: {} }],
  ['top', 'NEW_RECOMMEND_POLL', { topic: pollOf(3) }],
  ['top', 'BR_GIFTING', {}],
  ['ideas', 'TOP_BRAND', { brand: undefined }],
  ['ideas', 'SOMETHING_NEW', {}],
])('in %s, %s with %j takes no space', (list, type, more) => {
  // Empty markup means that not even a frame with its margins is left behind.
  expect(show(list, item(type, more)).innerHTML).toBe('');
});

test('a user without a registry gets no sample registry and no upvotes in product rows', () => {
  expect(show('top', item('SAMPLE_REGISTRY_TEMPLATE'), false).innerHTML).toBe('');
  show('top', item('TOP_PRODUCTS_IN_SHOP'), false);
  // queryByText gives null where getByText would throw, which lets absence be compared. The 8 is
  // the product's like count.
  expect([screen.queryByText('8'), screen.queryByText('See all products')]).toEqual([null, null]);
});

// The default item holds a poll with three options, so this one passes two. The pattern expects
// the item's title to be followed directly by the question, with nothing before it.
test('the poll of the day gets the card for two products only when it has two', () => {
  const { textContent } = show('top', item('TOP_POLL_OF_THE_DAY', { topics: { topics: [pollOf(2)] } }));
  expect(textContent).toMatch(/^TitleWhich\?/);
});

// Both controls sit inside a card that opens the product when tapped. The single address and the
// silent click mock show that neither tap reached the card.
test('the upvote and the avatar take their own taps', async () => {
  show('top', item('PRODUCT_OF_THE_DAY'));
  fireEvent.click(screen.getByText('8'));
  fireEvent.click(screen.getByLabelText('Profile of Ann'));
  expect(opened.map(([, url]) => url)).toEqual(['/community/user/5?page_source=br-ideas-user-info-card']);
  expect(onLogCardClick).not.toHaveBeenCalled();
  const upvotes = () => bodiesTo(phone, 'POST /forum/goods/set_liked');
  // The upvote's request is not sent within the click itself, so the test waits for it before
  // reading its body.
  await waitFor(() => expect(upvotes()).toHaveLength(1));
  expect(upvotes()[0]).toMatchObject({
    goods_uuid: goods.goods_uuid,
    page_source: 'top_recom_card',
    card_type: 'PRODUCT_OF_THE_DAY',
    date: 'Mon',
    _type: 'product recommendation',
  });
});

// Both cards are on the page when the checks run, so each check covers the two together: one add
// button in total, and no profile link in either.
test('an answer without goods has no add button, and a reply without an author no profile link', () => {
  show('new', item('NEW_RECOMMEND_QUESTION', { topic: { ...topic, replies: [reply, { id: 72 }] } }));
  show('new', item('ANSWER_REPLY', { reply: { id: 72 } }));
  expect(screen.getAllByLabelText('Add')).toHaveLength(1);
  expect(screen.queryByLabelText(/^Profile/)).toBeNull();
});

// Up to three images need no mask; with five, it counts the 5 - 3 = 2 beyond them.
test.each([
  [3, null],
  [5, '+2'],
])('a review with %i images shows the mask %j', (count, mask) => {
  show('new', item('REVIEW_REPLY', { reply: { ...reply, review_images: Array(count).fill('/a.png') } }));
  expect(screen.queryByText(/^\+\d/)?.textContent ?? null).toBe(mask);
});
