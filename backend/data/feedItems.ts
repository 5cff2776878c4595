/*
 * Assembles feed items for one reader from the community's topics, replies, goods and gifts.
 * feedItems first collects the product questions and polls that the reader's feed contains, and
 * the replies to them that carry a product; the three functions it returns share these lists.
 * daily and ideas build a fixed sequence for a batch number, whereas latest merges several lists
 * of records by type and recency. Records pass through the community's see methods with the reader
 * as argument on their way into an item.
 */
import type { DailyFeedGroup, RecommendFeedItem } from '#api/recommendations.ts';
import type { Id, ReplyRecord, TopicRecord, UserRecord } from '#api/records.ts';
import { stripHtmlTags } from '#utils/html.ts';
import { Flag } from '#utils/recordValues.ts';
import { type Community, newestFirst } from '../community.ts';
import { brands, categories, type Goods } from './goods.ts';
import { registryOf } from './people.ts';
import { picture } from './pictures.ts';
import { inTurn } from './tools.ts';

/**
 * In milliseconds, to match Date.parse, unlike the record times, which are in seconds.
 */
const DAY = 86_400_000;
const DAY_TITLES = ['Picked for today', 'Yesterday’s picks', 'From earlier this week'];
const HEADERS = [
  { bg_color_v2: '#ffeee5', color: '#c4552d' },
  { bg_color_v2: '#e5f6f0', color: '#24806a' },
  { bg_color_v2: '#eceeff', color: '#5b62d2' },
];
const HEADINGS = { title_color: '#5b62d2', bg_color: '#e0709b' };

/**
 * Valid batches for daily are 0 up to this number minus one; beyond that the header has no title.
 */
export const DAILY_BATCHES = DAY_TITLES.length;

/** The items of the three recommendation feeds, made of the community's records as this reader sees them. */
export function feedItems(community: Community, me: UserRecord) {
  // Read once per call of feedItems, as are the lists derived from it below. Topics added later
  // show up after another call, not in functions already returned.
  const topics = community.feed(me);
  const flagged = (flag: number) => topics.filter(({ flags = 0 }) => flags & flag);
  const [questions, polls] = [flagged(Flag.ProductQuestion), flagged(Flag.ProductPoll)];
  const withGoods = (about: TopicRecord[]) => about.flatMap(({ id }) => community.repliesTo(id).filter(hasGoods));
  const [answers, reviews] = [withGoods(questions), withGoods(polls)];
  const see = (goods: Goods[]) => goods.map((entry) => community.seeGoods(entry, me));
  const inCategory = (name: string) => community.goods.filter(({ category }) => category === name);
  // Looks the product up again by its id, so the item shows it as this reader sees it rather than
  // as stored in the reply. A reply without a product, or with an unknown one, gets goods
  // undefined.
  const review = (reply: ReplyRecord) => ({
    id: reply.id,
    reply: community.seeReply(reply, me),
    goods: see(community.goods.filter(({ goods_uuid }) => goods_uuid === reply.goods?.goods_uuid))[0],
  });
  // Replies to a product's own review topic are given that product here, because review() finds
  // the goods through the reply. The copy leaves the stored reply unchanged.
  const ownReviews = (goods: Goods) =>
    community.topics
      .of([goods.review_topic_id])
      .flatMap(({ id }) => community.repliesTo(id).map((reply) => ({ ...reply, goods })));
  // Returns a list of one or none, so that callers can spread or map it without checking whether
  // the topic has comments.
  const firstComment = (title: string) => {
    const reply = community.repliesTo(community.topicNamed(title)?.id)[0];
    return reply ? [community.seeReply(reply, me)] : [];
  };

  // Takes every second answer: batches 0, 1 and 2 ask for answers 0, 2 and 4.
  const product = (at: number) => ({ ...review(inTurn(answers, at * 2)), styles: inTurn(HEADERS, at) });
  // The five pictures replace any that the reply has, because review_images comes after the
  // spread.
  const bestReview = (at: number) => {
    const item = review(inTurn(reviews, at));
    const review_images = ['kitchen', 'park', 'nursery', 'sea', 'desk'].map((scene) => picture(scene, at));
    return {
      ...item,
      reply: { ...item.reply, review_images },
      subtitle: 'Best new',
      title: 'REVIEW',
      styles: HEADINGS,
    };
  };
  const sampleRegistry = {
    type: 'SAMPLE_REGISTRY_TEMPLATE',
    title: 'A small flat, a big list',
    goods_list: see(inCategory('Play').slice(0, 2)),
    link: '/baby-registry/discover',
    styles: { v3: { emoji_url: picture('sticker', 'home') } },
  };

  function daily(batch: number, today: string): DailyFeedGroup {
    const category = inTurn(categories, batch);
    const question = inTurn(questions, batch);
    // Counting from the end gives batch 0 the last poll, while ideas shows the first one.
    const poll = inTurn(polls.toReversed(), batch);
    // The category list skips its first product and takes the next three. The shop list looks at
    // the first offer only: a product with the stores 15 qualifies, one with 51 does not, although
    // both are sold there.
    const items: RecommendFeedItem[] = [
      { type: 'DAILY_HEADER', title: DAY_TITLES[batch] },
      { type: 'PRODUCT_OF_THE_DAY', ...product(batch) },
      { type: 'DAILY_QUESTION', title: 'Question of the day', topic: community.seeTopic(question, me) },
      {
        type: 'TOP_PRODUCTS_IN_CATEGORY',
        subtitle: 'Top products in',
        title: category.name,
        tag_uuid: category.uuid,
        goods_list: see(inCategory(category.name).slice(1, 4)),
        styles: HEADINGS,
      },
      {
        type: 'TOP_POLL_OF_THE_DAY',
        title: 'POLL OF THE DAY',
        topic_id: poll.id,
        topics: { topics: [community.seeTopic(poll, me)], map: community.pollMap([poll], me) },
        styles: HEADINGS,
      },
      { type: 'BEST_NEW_REOMMS', ...bestReview(batch) },
      {
        type: 'TOP_QUESTIONS_IN_CATEGORY',
        subtitle: 'Top question in',
        title: question.tags_v2?.[0]?.tag_name,
        tag_uuid: question.tags_v2?.[0]?.uuid,
        topics: { topics: [community.seeQuestion(question, me)] },
        styles: HEADINGS,
      },
      {
        type: 'TOP_PRODUCTS_IN_SHOP',
        subtitle: 'Top products at',
        title: 'Little Acorn',
        goods_list: see(community.goods.filter(({ goods_items }) => goods_items[0]?.channel_type === 1).slice(0, 2)),
        styles: { ...HEADINGS, icon_url_v2: picture('logo', 'Little Acorn') },
      },
      sampleRegistry,
    ];
    // Batch 2 is dated two days before today. A date without a time is parsed as UTC and
    // toISOString writes UTC, so the server's time zone can't shift the day; an unparsable today
    // makes toISOString throw. The items drop the ids that came along with their reviews.
    return {
      date: new Date(Date.parse(today) - batch * DAY).toISOString().slice(0, 10),
      feed_items: items.map(({ id: _id, ...item }) => item),
    };
  }

  // Each giver is the person numbered after the receiver: 102 gives to 101, 103 to 102 and 104 to
  // 103. A topic titled Gift exchange must exist, since its id becomes the item's.
  const giftExchangeEntry = (): RecommendFeedItem => ({
    type: 'GIFT_EXCHANGE_ENTRY_CARD',
    id: community.topicNamed('Gift exchange').id,
    styles: {
      background_color: '#8c99ff',
      background_img: picture('sticker', 'gift'),
      background_img_width: 240,
      background_img_height: 240,
    },
    gift_exchanges: [101, 102, 103].map((id) => ({
      giver: community.seePerson(id + 1, me),
      receiver: community.seePerson(id, me),
    })),
  });

  function ideas(batch: number): RecommendFeedItem[] {
    const [brand, category] = [inTurn(brands, batch), inTurn(categories, batch)];
    // The pictures come in the order of community.goods, not of the ids passed in, and an id
    // without a product is skipped.
    const images = (uuids: string[]) =>
      community.goods.filter(({ goods_uuid }) => uuids.includes(goods_uuid)).map(({ main_image }) => main_image);
    const poll = community.seeTopic(inTurn(polls, 0), me);
    const { goods } = community.pollMap([poll], me);
    // Swaps each option's product for the entry in the poll map, which was made for this reader.
    // An option without a product is looked up under an empty key.
    const rich_options = poll.rich_options?.map((option) => ({
      ...option,
      goods: goods?.[option.goods?.goods_uuid ?? ''],
    }));
    const items: RecommendFeedItem[] = [
      { type: 'PRODUCT', ...product(batch) },
      {
        type: 'TOP_CATEGORY',
        category,
        description: 'What other parents chose first.',
        summary_goods_images: images(category.summary_goods_uuids),
        styles: inTurn(HEADERS, batch + 1),
      },
      { type: 'PRODUCT_POLL', title: 'WHICH ONE?', topic: { ...poll, rich_options } },
      { type: 'PRODUCT_QUESTION', topic: community.seeQuestion(inTurn(questions, batch), me) },
      { type: 'PRODUCT_REPLY', ...bestReview(batch) },
      {
        type: 'TOP_BRAND',
        brand,
        summary_goods_images: images(brand.summary_goods_uuids),
        styles: inTurn(HEADERS, batch + 2),
      },
      sampleRegistry,
    ];
    // Numbering replaces the ids that came from replies: batch 0 has 1 to 7, batch 1 has 101 to
    // 107. The gift exchange card goes into second position afterwards, so it keeps its topic's
    // id, the same in every batch. Each item is copied, which leaves the shared sampleRegistry
    // without an id.
    return items
      .map<RecommendFeedItem>((item, at) => ({ ...item, id: batch * 100 + at + 1 }))
      .toSpliced(1, 0, giftExchangeEntry());
  }

  /** New records come first. Then the item types alternate, so that the first page has one of each. */
  function latest(): RecommendFeedItem[] {
    const storyHeading = { title: 'REGISTRY STORY', styles: HEADINGS };
    const sharedRegistries = community.replies
      .all()
      .filter(({ br_uuid }) => br_uuid)
      .map((reply) => community.seeReply(reply, me));
    const gift = (reply: ReplyRecord, receiverId: Id): RecommendFeedItem => ({
      type: 'BR_GIFTING',
      id: reply.id,
      reply,
      gifting_receiver: community.seePerson(receiverId, me),
    });
    // One list per item type, each in its own order. Answers and reviews are sorted before the
    // cut, so the four newest remain, and review() runs just for those. A gift without a replyId
    // looks up 0 and adds nothing unless a reply has that id.
    const kinds: RecommendFeedItem[][] = [
      [...questions, ...polls].toSorted(newestFirst).map((topic) => ({
        type: 'QUESTION_OR_POLL',
        id: topic.id,
        title: 'NEW POLL',
        topic: community.seeQuestion(topic, me),
      })),
      answers
        .toSorted(newestFirst)
        .slice(0, 4)
        .map((reply) => ({ type: 'ANSWER_REPLY', ...review(reply) })),
      topics
        .filter(({ show_as_br_story }) => show_as_br_story)
        .map((topic) => ({ type: 'BR_STORY', id: topic.id, topic: community.seeTopic(topic, me), ...storyHeading })),
      [...reviews, ...community.goods.flatMap(ownReviews)]
        .toSorted(newestFirst)
        .slice(0, 4)
        .map((reply) => ({ type: 'REVIEW_REPLY', ...review(reply) })),
      [...sharedRegistries, ...firstComment('Gift exchange: bumps')].map((reply) => ({
        type: 'BR_COMMENT_STORY',
        id: reply.id,
        reply: { ...reply, desc: stripHtmlTags(reply.content), br_uuid: reply.br_uuid ?? registryOf(102) },
        ...storyHeading,
      })),
      [
        ...community.gifts.flatMap(({ replyId = 0, receiverId }) =>
          community.replies.of([replyId]).map((reply) => gift(community.seeReply(reply, me), receiverId)),
        ),
        ...firstComment('Got one, give one').map((reply) => gift(reply, 102)),
      ],
    ];
    const rounds = Math.max(...kinds.map(({ length }) => length));
    // Old records all count as 0, so they compare as equal and the stable sort leaves their
    // alternation alone. New ones compare by id, the highest first, which needs ids that convert
    // to numbers.
    const recency = ({ id }: RecommendFeedItem) => (community.isNew(id) ? Number(id) : 0);
    // Round at takes the item at that position from every list. With lists of three and one, the
    // result is A1, B1, A2, A3: an exhausted list yields an empty array, which flatMap removes.
    // Sorting has to come last, or the rounds would scatter the new records again.
    return Array.from({ length: rounds }, (_, at) => kinds.flatMap((items) => items[at] ?? []))
      .flat()
      .sort((a, b) => recency(b) - recency(a));
  }

  return { daily, ideas, latest };
}

/**
 * Being a const below its user, this exists only once the module has loaded, so feedItems can't be
 * called while modules are still being evaluated.
 */
const hasGoods = ({ goods }: ReplyRecord) => Boolean(goods);
