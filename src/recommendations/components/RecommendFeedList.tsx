/*
 * Renders the feeds of one tab as a single list: an info card, then the top feeds, then the new
 * feeds. `VARIANTS` holds the differences between the two tabs, and `renderFeedCard` draws the
 * rows with a shared context of actions. Rows that come into view are logged, and reaching the end
 * loads more. Loading belongs to the `feeds` passed in; this component only calls `reload` and
 * `loadMore`. Scroll positions go to the floating bar through a ref and to the parent through a
 * callback.
 */
import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { useAppSelector } from '#app/store.ts';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { useEndReached } from '#components/list/useEndReached.ts';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { type CardContext, LIST_PAGE_SOURCES, renderFeedCard } from '#recommendations/cards/cardTable.tsx';
import { CARD_PAGE_SOURCE } from '#recommendations/cards/feedCard.ts';
import {
  logCardClick,
  logCardImpression,
  logPollImpression,
  logStoryImpression,
} from '#recommendations/data/feedEvents.ts';
import { pollOf, rowKeys } from '#recommendations/data/rowKeys.ts';
import type { Feeds } from '#recommendations/data/useFeeds.ts';
import { hasRegistry } from '#utils/apps.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import type { FloatingBarHandle } from './FloatingBar.tsx';
import { scrollYProps, type TabPageProps, topInsetProps, useAppTabRetap } from './tabPage.tsx';
import { useGetButton } from './useGetButton.ts';

/** What differs between TOP RECOMMENDATIONS and the registry's Ideas tab. */
const VARIANTS = {
  top: {
    infoCard: { type: 'br-info-card' },
    getButton: { linkSource: CARD_PAGE_SOURCE, logsDate: true, logsUnsold: true },
    logsStories: true,
    retriesAtEnd: true,
  },
  ideas: {
    infoCard: { type: 'BR_INFO_CARD' },
    getButton: { linkSource: 'product_card', logsDate: false, logsUnsold: false },
    logsStories: false,
    retriesAtEnd: false,
  },
};

export interface FeedTabProps
  extends Omit<TabPageProps, 'flatListStyle'>,
    Pick<CardContext, 'onPressShare' | 'onWantToSelectTab'> {
  /** The first load runs without the pull-to-refresh indicator. */
  disableFirstLoadingState?: boolean;
}

interface Props extends FeedTabProps {
  variant: keyof typeof VARIANTS;
  feeds: Feeds;
  footer: ReactElement;
  /**
   * The bar hides on scroll only if the given ref is attached to it; returning null is fine, as
   * the list then skips the call.
   */
  renderFloatingBar: (ref: Ref<FloatingBarHandle>) => ReactNode;
}

/** The cards of a `useFeeds` under the registry's info card, with their impressions and a floating bar. */
export function RecommendFeedList({ ref, variant, feeds, pageId, contentInsetTop = 0, ...props }: Props) {
  const { infoCard, getButton, logsStories, retriesAtEnd } = VARIANTS[variant];
  const { topFeeds, newFeeds, reload } = feeds;
  const list = useRef<FlatList<RecommendFeedItem>>(null);
  const floatingBar = useRef<FloatingBarHandle>(null);
  // `infoCard` is a constant from `VARIANTS`, so its identity is stable and the rows are rebuilt
  // only when the feeds or the variant change.
  const rows = useMemo(() => [infoCard, ...topFeeds, ...newFeeds], [infoCard, topFeeds, newFeeds]);
  // Matched to the rows by position in `keyExtractor`, so they must be computed from the same
  // array.
  const keys = useMemo(() => rowKeys(rows), [rows]);

  // Serves the ref and a retap of the app's tab. Pulling down calls `reload` alone, because the
  // list is at the top already.
  const refresh = () => {
    list.current?.scrollToOffset({ offset: 0, animated: true });
    reload();
  };
  useImperativeHandle(ref, () => ({
    // Nothing to do, because the feeds load on mount.
    triggerFirstLoad() {},
    refresh,
    // The start of the content lies above offset 0 by the inset, so an inset of 40 scrolls to -40.
    scrollToTop: () => list.current?.scrollToOffset({ offset: -contentInsetTop, animated: true }),
  }));
  useAppTabRetap(refresh);
  // Finished onboarding interests reload the cards but leave the scroll position alone.
  useBusEvent(J6PubSubEvents.PRODRECOMM_ONBOARDING_INTERESTS_DONE, () => reload());

  const isFirstTime = useFirstTime();
  // The card impression is logged each time a row is reported as seen, whereas a poll or a story
  // is logged once per key. That key prefers the item's `id`, then its `topic_id`, then the
  // topic's own id: a story with id 3 gives `BR_STORY-3`, and a reloaded copy of it is not logged
  // again.
  const seenProps = useSeenRows<RecommendFeedItem>((item) => {
    logCardImpression(item);
    const poll = pollOf(item);
    const story = logsStories && item.type === 'BR_STORY' ? item.topic : undefined;
    const topic = poll ?? story;
    // `isFirstTime` is asked last, so an item without a poll or a loggable story never gets that
    // far.
    if (!topic || !isFirstTime(`${item.type}-${item.id ?? item.topic_id ?? topic.id}`)) return;
    (poll ? logPollImpression : logStoryImpression)(topic, LIST_PAGE_SOURCES[variant]);
  }, props.isOnScreen);

  const userHasRegistry = useAppSelector(hasRegistry);
  const handleClickGetButton = useGetButton(getButton);
  // Rows outlive a render, so they call the page's latest actions.
  const page = useLatest(props);
  const context: CardContext = {
    pageId,
    userHasRegistry,
    handleClickGetButton,
    onLogCardClick: logCardClick,
    // Reads `page.current` at the time of the tap, so a row drawn earlier still reaches the
    // parent's newest callback.
    onPressShare: () => page.current.onPressShare?.(),
    onWantToSelectTab: (index) => page.current.onWantToSelectTab?.(index),
  };
  // The info card gets index -1 and the first feed card gets 0, so positions within the feed don't
  // shift because of the extra row.
  const renderItem = useRowRenderer<RecommendFeedItem>(
    // The feed begins after the info card.
    ({ item, index }) => renderFeedCard(variant, item, index - 1, context),
    { pageId, userHasRegistry },
  );
  // After a failed load the ideas variant stops asking for more at the end of the list, while the
  // top variant tries again.
  const endProps = useEndReached(() => {
    if (retriesAtEnd || feeds.loadingState !== 'failed') feeds.loadMore();
  });

  // The pull-to-refresh indicator follows `feeds.refreshing`, except during a first load with
  // `disableFirstLoadingState`; later refreshes show it in either case.
  return (
    <View style={styles.tab}>
      <FlatList
        ref={list}
        data={rows}
        renderItem={renderItem}
        keyExtractor={(_, index) => keys[index] as string}
        {...EVERY_ROW}
        removeClippedSubviews
        onEndReachedThreshold={0.4}
        refreshing={feeds.refreshing && !(feeds.isFirstLoad && props.disableFirstLoadingState)}
        onRefresh={reload}
        ListFooterComponent={props.footer}
        {...endProps}
        {...seenProps}
        {...topInsetProps(contentInsetTop)}
        {...scrollYProps((y) => {
          floatingBar.current?.onScrollY(y);
          props.onScrollYUpdate?.(y);
        })}
      />
      {props.renderFloatingBar(floatingBar)}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, overflow: 'hidden', backgroundColor: 'white' },
});
