/*
 * Chooses the card for a feed item from a table keyed by item type and then by list.
 * renderFeedCard looks up the entry and calls it with the page's context, the item and the list's
 * page source. Small adapters fit these common props to what the card components take, and some
 * return null when the item lacks the data they need.
 */
import type { ReactElement } from 'react';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { TopicRecord } from '#api/records.ts';
import { CARD_PAGE_SOURCE, type FeedCardProps } from './feedCard.ts';
import { CardContainer } from './parts/CardContainer.tsx';
import { ProductPollItem } from './polls/ProductPollItem.tsx';
import { OldPollCard, PollCard } from './polls/pollCards.tsx';
import { ProductListCard } from './products/ProductListCard.tsx';
import { SampleRegistryCard } from './products/SampleRegistryCard.tsx';
import { TopGroupCard } from './products/TopGroupCard.tsx';
import { TopProductCard } from './products/TopProductCard.tsx';
import { DailyHeaderCard, DailyQuestionCard } from './questions/dailyCards.tsx';
import { QuestionCard, QuestionGroupCard } from './questions/questionCards.tsx';
import { QuestionItem } from './questions/questionItems.tsx';
import { BrItemsChecklistInfoCard } from './registry/BrItemsChecklistInfoCard.tsx';
import { GiftExchangeEntryCard } from './registry/GiftExchangeEntryCard.tsx';
import { ReplyCardContent, ReplyGroupCard } from './reviews/replyCards.tsx';
import { GiftExchangeCard, GiftExchangeCell } from './stories/giftCards.tsx';
import { StoryCard, StoryCommentCard } from './stories/storyCards.tsx';

/** TOP RECOMMENDATIONS, NEW, and the registry's Ideas tab. */
export type CardList = 'top' | 'new' | 'ideas';

/**
 * The top and ideas lists share one page source, so it does not tell them apart.
 */
export const LIST_PAGE_SOURCES: Record<CardList, string> = {
  top: 'recom_homepage_ideas',
  new: 'recom_homepage_new',
  ideas: 'recom_homepage_ideas',
};

/**
 * The item and the page source are left out because renderFeedCard supplies them itself.
 */
export interface CardContext extends Omit<FeedCardProps, 'feed' | 'pageSource'> {
  /** The hosting page's actions, for the registry's info card. */
  onPressShare?: () => void;
  onWantToSelectTab?: (index: number) => void;
}

/**
 * Entries are called as plain functions, not mounted as components. They must not use hooks, which
 * would then belong to the caller and change with the item's type; hooks go into the components
 * they return.
 */
type Card = (props: CardContext & FeedCardProps & { index: number }) => ReactElement | null;

/**
 * A missing poll or one without options compares undefined with 2 and gives false.
 */
const isPair = (poll?: TopicRecord) => poll?.rich_options?.length === 2;

const registryInfo: Card = ({ onPressShare, onWantToSelectTab }) => (
  <BrItemsChecklistInfoCard onPressShare={onPressShare} onWantToSelectTab={onWantToSelectTab} />
);
const product: Card = (props) => <TopProductCard {...props} />;
const productList: Card = (props) => <ProductListCard {...props} />;
/**
 * The template's data is the feed item itself, handed over under a second name.
 */
const sampleRegistry: Card = (props) => <SampleRegistryCard {...props} registryTemplate={props.feed} />;
const group: Card = (props) => <TopGroupCard {...props} />;
const replyGroup: Card = (props) => <ReplyGroupCard {...props} />;
const question: Card = (props) => <QuestionCard {...props} />;
const story: Card = ({ feed }) => <StoryCard feed={feed} showStoryType />;

/**
 * Reads just the topic and the page source, so a click on this question is not reported through
 * onLogCardClick.
 */
const plainQuestion: Card = ({ feed, pageSource }) =>
  feed.topic ? (
    <QuestionItem question={feed.topic} logCtx={{ pageSource }} brPageSource="registry_home_new_questions" />
  ) : null;

/**
 * Reads the poll from feed.topic and does not check that it is there. Callers whose poll lies
 * elsewhere have to put it there first.
 */
const poll: Card = ({ feed, pageSource }) => (
  <PollCard topic={feed.topic} title={feed.title} feedStyle={feed.styles} pageSource={pageSource} />
);
/**
 * The poll of the day lies in the item's topics list, and only the first one counts. With two
 * options it is copied into a new feed object as topic, where poll looks for it. With three, or
 * with no poll, OldPollCard gets the item unchanged.
 */
const pollOfTheDay: Card = (props) => {
  const topic = props.feed.topics?.topics?.[0];
  return isPair(topic) ? poll({ ...props, feed: { ...props.feed, topic } }) : <OldPollCard {...props} />;
};
const plainPoll: Card = ({ feed, pageSource }) =>
  feed.topic ? <ProductPollItem topic={feed.topic} logCtx={{ pageSource }} /> : null;

/**
 * Has no frame and no click callback, and passes on the list's own page source, unlike
 * framedReply.
 */
const plainReply: Card = ({ feed: { type, reply, goods }, pageSource }) => (
  <ReplyCardContent type={type} reply={reply} goods={goods} pageSource={pageSource} />
);
/**
 * Both the reply and the product are required. Checking them out here, and not inside the content,
 * keeps an empty frame with its shadow and margins from showing. Pages opened from the frame get
 * CARD_PAGE_SOURCE in place of the list's source.
 */
const framedReply: Card = ({ feed, onLogCardClick }) =>
  feed.reply && feed.goods ? (
    <CardContainer>
      <ReplyCardContent
        type={feed.type}
        reply={feed.reply}
        goods={feed.goods}
        pageSource={CARD_PAGE_SOURCE}
        onClickCard={() => onLogCardClick?.(feed)}
      />
    </CardContainer>
  ) : null;

/** The card of each item type in each list. */
const CARDS: Record<string, Partial<Record<CardList, Card>>> = {
  'br-info-card': { top: (props) => (props.userHasRegistry ? registryInfo(props) : null) },
  BR_INFO_CARD: { ideas: registryInfo },
  GIFT_EXCHANGE_ENTRY_CARD: { ideas: ({ feed }) => <GiftExchangeEntryCard feed={feed} /> },
  DAILY_HEADER: { top: (props) => <DailyHeaderCard {...props} /> },
  DAILY_QUESTION: { top: (props) => <DailyQuestionCard {...props} /> },
  PRODUCT_OF_THE_DAY: { top: product },
  PRODUCT: { ideas: product },
  TOP_PRODUCTS_IN_CATEGORY: { top: productList },
  TOP_PRODUCTS_IN_SHOP: { top: productList },
  SAMPLE_REGISTRY_TEMPLATE: { top: sampleRegistry, ideas: sampleRegistry },
  BEST_NEW_REOMMS: { top: replyGroup },
  PRODUCT_REPLY: { ideas: replyGroup },
  TOP_QUESTIONS_IN_CATEGORY: { top: (props) => <QuestionGroupCard {...props} /> },
  TOP_POLL_OF_THE_DAY: { top: pollOfTheDay },
  NEW_RECOMMEND_QUESTION: { top: question, new: plainQuestion, ideas: question },
  PRODUCT_QUESTION: { ideas: question },
  NEW_RECOMMEND_POLL: { top: (props) => (isPair(props.feed.topic) ? poll(props) : null), new: plainPoll, ideas: poll },
  PRODUCT_POLL: { ideas: poll },
  ANSWER_REPLY: { top: framedReply, new: plainReply, ideas: framedReply },
  REVIEW_REPLY: { top: framedReply, new: plainReply, ideas: framedReply },
  BR_STORY: { top: story, new: ({ feed }) => <StoryCard feed={feed} unravelCard />, ideas: story },
  BR_COMMENT_STORY: {
    new: ({ feed }) => <StoryCommentCard feed={feed} unravelCard />,
    ideas: ({ feed }) => <StoryCommentCard feed={feed} showStoryType />,
  },
  BR_GIFTING: {
    new: ({ feed }) => <GiftExchangeCell feed={feed} style={{ marginTop: 8 }} />,
    // Gets all the props, so unlike the cell of the new list it can report a click.
    ideas: (props) => <GiftExchangeCard {...props} />,
  },
  TOP_CATEGORY: { ideas: group },
  TOP_BRAND: { ideas: group },
};

/** Renders nothing for a type that has no card in this list. */
export function renderFeedCard(list: CardList, feed: RecommendFeedItem, index: number, context?: CardContext) {
  // An unknown type and a type without an entry for this list both end as null, so a new item type
  // from the service does not break the feed. The context is spread first so that it cannot
  // replace the item, index or page source.
  return CARDS[feed.type]?.[list]?.({ ...context, feed, index, pageSource: LIST_PAGE_SOURCES[list] }) ?? null;
}
