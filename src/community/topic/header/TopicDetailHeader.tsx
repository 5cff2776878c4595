/*
 * Puts together what stands above a topic's comments, choosing the blocks by the kind of topic and
 * by the data that is there. One set of props enters at `TopicDetailHeader` and is spread onto the
 * blocks, which pick what they need; callbacks travel the same way. Product-like topics differ
 * most: they get tags and their own statistics, and lose the group, the ad and the action bar.
 * `PollArea` and the carousel divide the polls between them through `isChoiceOfTwo`. With
 * `hidesContent`, only the title and the tools remain.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { AdConfig, GiftRankItem, GroupRecord, TopicRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import type { AdRowHandle } from '#community/ads/AdCallToAction.tsx';
import { TopicDetailAd } from '#community/ads/AdRow.tsx';
import { TopicGroupCell } from '#community/cells/groups/TopicGroupCell.tsx';
import { UserGiftBar } from '#community/components/people/UserGiftBar.tsx';
import { J6RichView } from '#community/content/J6RichView.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Poll } from '#components/j6/J6Poll.tsx';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { Sections } from '#components/list/Sections.tsx';
import {
  isAnonymous,
  isArticleTopic,
  isPollTopic,
  isProductLikeTopic,
  isProductPollTopic,
  isPromotionTopic,
} from '#utils/TopicUtils.ts';
import { ArticleChapterCard } from './ArticleChapterCard.tsx';
import { GiftRankCards } from './GiftRankCards.tsx';
import { ProductPollSection } from './ProductPollSection.tsx';
import { type ProductActions, ProductsCarousel } from './ProductsCarousel.tsx';
import { TopicActionBar } from './TopicActionBar.tsx';
import { TopicBanner } from './TopicBanner.tsx';
import { TopicOffers } from './TopicOffers.tsx';
import { ProductTopicStatistics, TopicStatistics, TopicTools } from './TopicStatistics.tsx';
import { TopicTags } from './TopicTags.tsx';
import { TopicVideo } from './TopicVideo.tsx';

export interface TopicDetailHeaderProps extends ProductActions {
  topic: TopicRecord;
  /**
   * Without a group, or without its id, the group cell is left out.
   */
  group?: GroupRecord;
  /** Shows a poll's results even before the viewer has voted. */
  showPollResult?: boolean;
  /** Reduces the header to one line with the title. */
  hidesContent?: boolean;
  /**
   * Used for the poll's logging, where a missing tab name becomes an empty string.
   */
  logCtx?: Pick<LogCtx, 'tabName'>;
  adConfig?: AdConfig;
  /**
   * Handed to the ad alone, so it stays unset while no ad is rendered.
   */
  adRef?: Ref<AdRowHandle>;
  isGiftExchangeTopic?: boolean;
  /**
   * Best giver first, because `GiftRankCards` takes the rank from the position. An empty list
   * shows the store offers instead.
   */
  giftRankItems?: GiftRankItem[];
  giftTimeModified?: number;
  /** These callbacks get the new state. */
  onUpvote?: (liked: boolean) => void;
  onDislike?: (disliked: boolean) => void;
  onBookmark?: (bookmarked: boolean) => void;
  onAddTags?: () => void;
  onReportTopic?: () => void;
  style?: StyleProp<ViewStyle>;
}

function Title({ topic }: { topic: TopicRecord }) {
  const { hideTitle, hideAuthor } = topic.banner_config ?? {};
  const isArticle = isArticleTopic(topic);
  // Without this return, an empty block would still take up its margins. An article goes on,
  // because its chapter card shows even when title and author are hidden.
  if (hideTitle && hideAuthor && !isArticle) return null;
  // The chapter card and the author exclude each other: an article shows the card and not its
  // author.
  return (
    <View style={styles.titleBlock}>
      {!hideTitle && (
        <BoldText accessibilityRole="header" style={styles.title}>
          {topic.title}
        </BoldText>
      )}
      {isArticle && <ArticleChapterCard topicId={topic.id} />}
      {!isArticle && !hideAuthor && (
        <UserGiftBar topicId={topic.id} userID={topic.user_id} anonymous={isAnonymous(topic)} autoHideIfAnonymous />
      )}
    </View>
  );
}

function PollArea({
  topic,
  showPollResult,
  logCtx,
}: Pick<TopicDetailHeaderProps, 'topic' | 'showPollResult' | 'logCtx'>) {
  // Covers both missing and empty options, so a topic flagged as a poll shows nothing here until
  // it has some.
  if (!topic.options?.length) return null;
  // Comes before the check for an ordinary poll, so a topic that is both kinds and has two options
  // gets this section. With three options it goes on to `J6Poll`, and the carousel shows its
  // products further down.
  if (isChoiceOfTwo(topic)) return <ProductPollSection topic={topic} />;
  if (!isPollTopic(topic)) return null;
  return (
    <J6Poll
      topic={topic}
      showPollResult={showPollResult}
      logCtx={{ tabName: logCtx?.tabName ?? '', pos: 'topic_view' }}
      style={[styles.block, styles.poll]}
    />
  );
}

/**
 * Used by `PollArea` and by the header, so that a product poll gets either the section for two or
 * the carousel, not both.
 */
const isChoiceOfTwo = (topic: TopicRecord) => isProductPollTopic(topic) && topic.options?.length === 2;

/** The topic above its comments. It is controlled: the page passes changes back through `topic`. */
export function TopicDetailHeader({ style, ...props }: TopicDetailHeaderProps) {
  // `style` is kept out of `props`, because `props` is spread onto the child components and the
  // style belongs to the outer view.
  const { topic, group, adConfig, giftRankItems = [], onReportTopic } = props;
  const isProductLike = isProductLikeTopic(topic);
  // Called before the compact return, since hooks must run on every render. It selects a boolean
  // and not the user, so a change in the user's details leaves the selected value the same.
  const hasViewer = useAppSelector(({ currentUser }) => Boolean(currentUser));
  if (props.hidesContent) {
    return (
      <View style={[styles.header, styles.compact, style]}>
        <Text numberOfLines={1} style={styles.compactTitle}>
          {topic.title}
        </Text>
        <TopicTools {...props} />
      </View>
    );
  }
  // The order here is the order on the page. `is_countable` and `content` are tested with
  // ternaries, because `&&` would put a 0 or an empty string straight into the view. The gift
  // ranking and the store offers share one place, and the ad needs a viewer as well as its
  // configuration. A vote by the viewer is enough to make the carousel show results.
  return (
    <View style={[styles.header, style]}>
      <Sections record={topic}>
        {topic.banner_config && <TopicBanner config={topic.banner_config} />}
        {topic.is_countable ? (
          <View style={styles.countBar}>
            <BoldText style={styles.count}>{topic.count}</BoldText>
            <MarkdownText markdown={topic.count_hint} style={styles.countHint} />
          </View>
        ) : null}
        {!isProductLike && !isPromotionTopic(topic) && !isArticleTopic(topic) && group?.id ? (
          <TopicGroupCell group={group} style={styles.group} />
        ) : null}
        <Title topic={topic} />
        <TopicVideo topic={topic} />
        <PollArea {...props} />
        {topic.content ? (
          <J6RichView topicId={topic.id} text={topic.content} style={[styles.block, styles.body]} />
        ) : null}
        {isProductPollTopic(topic) && !isChoiceOfTwo(topic) && (
          <ProductsCarousel {...props} showsResult={Boolean(props.showPollResult || topic.voted)} />
        )}
        {isProductLike && <TopicTags tags={topic.tags_v2} onAddTags={props.onAddTags} />}
        {props.isGiftExchangeTopic && giftRankItems.length > 0 ? (
          <GiftRankCards items={giftRankItems} giftTimeModified={props.giftTimeModified} />
        ) : (
          <TopicOffers topic={topic} />
        )}
        {!isProductLike && hasViewer && adConfig && (
          <TopicDetailAd
            ref={props.adRef}
            adConfig={adConfig}
            pageSource={`topic${topic.id}:post`}
            customTargeting={{ topic_id: topic.id }}
            hideTopSeparator
            hideBottomSeparator
          />
        )}
        {isProductLike ? (
          <ProductTopicStatistics topic={topic} onReportTopic={onReportTopic} />
        ) : (
          <TopicStatistics {...props} />
        )}
        {!isProductLike && <TopicActionBar {...props} />}
      </Sections>
    </View>
  );
}

/**
 * `count` is 40 high and at least 40 wide with a radius of 20, so a short number sits in a circle
 * and a long one in a pill. `poll` comes after `block` in the poll's style list and raises the
 * bottom margin from 6 to 12.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: 'white' },
  compact: { flexDirection: 'row', alignItems: 'center', height: 44, gap: 16, paddingHorizontal: 16 },
  compactTitle: { flex: 1, fontSize: 14, color: J6Colors.lightText },
  countBar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  count: {
    minWidth: 40,
    paddingHorizontal: 8,
    borderRadius: 20,
    fontSize: 14,
    lineHeight: 40,
    textAlign: 'center',
    color: 'white',
    backgroundColor: J6Colors.nivoPurple,
    overflow: 'hidden',
  },
  countHint: { flex: 1, fontSize: 16, lineHeight: 20 },
  group: { marginTop: 12, marginHorizontal: 16 },
  titleBlock: { gap: 12, marginVertical: 16, marginHorizontal: 16 },
  title: { fontSize: 24, lineHeight: 30 },
  block: { marginVertical: 6, marginHorizontal: 16 },
  poll: { marginBottom: 12 },
  body: { backgroundColor: 'white' },
});
