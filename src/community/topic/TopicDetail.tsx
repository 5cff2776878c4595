/*
 * Puts together the page of one topic from hooks that each own one concern. useTopicPage supplies
 * the topic, the rows, the sort order and the loading state; the other hooks add gifts, products,
 * sharing, commenting and tags. CommentList receives the page and calls back to renderRow for the
 * rows that are not replies, while TopicFooter shows the loading state and starts a retry. The
 * same block of comments goes either into UrlTopicView, for a topic that is a link, or under the
 * page's own navigation bar.
 */
import { type Ref, useContext, useRef } from 'react';
import { type FlatList, Platform, StyleSheet, View } from 'react-native';
import type { Id, TopicRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import type { AdRowHandle } from '#community/ads/AdCallToAction.tsx';
import { askToReport } from '#community/components/moderation.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { GIFT_FORWARD_RECEIVE_DIALOG } from '#components/modal/ModalRegister.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { ShareIcon } from '#components/NavigationBars/ShareIcon.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { CommentSortBy } from '#utils/recordValues.ts';
import { isGiftForward, isNoComment, isPromotionTopic, isURLTopic } from '#utils/TopicUtils.ts';
import { CommentButtons } from './CommentButtons.tsx';
import { CommentList } from './CommentList.tsx';
import { TopicDetailHeader } from './header/TopicDetailHeader.tsx';
import { SortBar } from './SortBar.tsx';
import { TopicFooter } from './TopicFooter.tsx';
import { TopicPromptRow } from './TopicPromptRow.tsx';
import { bookmarkTopic, downvoteTopic, upvoteTopic } from './topicActions.ts';
import type { TopicRow } from './topicRows.ts';
import { CommentBox } from './url/CommentBox.tsx';
import { UrlTopicView } from './url/UrlTopicView.tsx';
import { useAddTags } from './useAddTags.tsx';
import { useCommenting } from './useCommenting.tsx';
import { useGiftExchange } from './useGiftExchange.ts';
import { useProductActions } from './useProductActions.tsx';
import { useSharing } from './useSharing.tsx';
import { useTopicAnalytics } from './useTopicAnalytics.ts';
import { useTopicPage } from './useTopicPage.ts';

/**
 * What the host can switch on or off. Hiding the header leaves the topic's row blank, while
 * commentsOnly keeps the header but asks it to hide the content and also drops the prompts.
 */
interface Props {
  topicId?: Id;
  /** The comment to show first. */
  replyId?: Id;
  /** The context of the page that opened the topic. */
  logCtx?: LogCtx;
  commentsOnly?: boolean;
  showHeader?: boolean;
  showActionButtons?: boolean;
  /** Pins the sort bar above the list. */
  stickSortBar?: boolean;
  /** Whether the topic is embedded in another page. */
  embedded?: boolean;
  showPollResult?: boolean;
  /** On Android, hides the title bar because the host shows its own. */
  hide_toolbar?: boolean;
  pageName?: string;
}

/**
 * Kept outside the component so that a page opened without a context gets the same object on every
 * render.
 */
const DEFAULT_LOG_CTX: LogCtx = { pageSource: '', groupId: 0, categoryId: 0 };

/** The page of one topic, with its comments. */
export function TopicDetail(props: Props) {
  const {
    topicId = '',
    logCtx = DEFAULT_LOG_CTX,
    showHeader = true,
    showActionButtons = true,
    embedded = false,
  } = props;
  // The comment id is made a string first, so 7 and "7" give the hook the same value.
  const page = useTopicPage(topicId, String(props.replyId ?? ''));
  const { topic, sortBy } = page;
  // The refresh function is taken out because the rest is spread into the header's props and into
  // the list's extraData, where only the gift state is wanted.
  const { refresh: refreshGifts, ...gifts } = useGiftExchange(topicId);
  const { sheets, ...productActions } = useProductActions();
  useTopicAnalytics(topicId, { topic, logCtx, hasResponse: Boolean(page.page) });

  const eventParams = { topic_id: topicId, group_id: logCtx.groupId };
  const sharing = useSharing(topic, eventParams);
  const commenting = useCommenting(topic, eventParams, gifts.isGiftExchangeTopic);
  const tags = useAddTags(topicId, page.refresh);
  const pageContext = useContext(PageContext);
  const list = useRef<FlatList<TopicRow>>(null);

  // The event's data is not read; the topic on this page decides whether the dialog is shown. An
  // event without data therefore works as well.
  useBusEvent(J6PubSubEvents.REGISTRY_REPLY_CREATED, () => {
    if (!isGiftForward(topic)) return;
    Modal.showModal(pageContext, GIFT_FORWARD_RECEIVE_DIALOG, { pageSource: props.pageName, topicId });
  });

  const isLink = isURLTopic(topic);
  // A link topic has no header row in the list, so its sort bar is pinned whatever the host asks
  // for.
  const sortBarSticks = isLink || Boolean(props.stickSortBar);
  // Handles a press in the sort bar, wherever the bar is placed.
  const sort = (order: number) => {
    // A pinned bar can be pressed while the list is scrolled far down. Going back to offset 0
    // first, without animation, lets the new order start from its first row.
    if (sortBarSticks) list.current?.scrollToOffset({ offset: 0, animated: false });
    const button_text = order === CommentSortBy.UPVOTES ? 'top' : 'new';
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_SORTBY({ button_text });
    page.sort(order);
  };

  // Draws the topic's row. The actions use the topic passed in with the row, so they act on the
  // record that is displayed.
  const renderHeader = (shown: TopicRecord, ad: Ref<AdRowHandle>) => (
    <>
      <TopicDetailHeader
        {...gifts}
        {...productActions}
        topic={shown}
        group={page.page?.group}
        showPollResult={props.showPollResult}
        hidesContent={props.commentsOnly}
        logCtx={{ tabName: logCtx.pageSource }}
        adConfig={page.page?.post_ad_config}
        adRef={ad}
        onUpvote={(liked) => {
          // The share prompt belongs to a vote that was given, so it is skipped when liked is
          // false. The vote itself is passed on in both cases.
          if (liked) sharing.showPromptOnce();
          upvoteTopic(shown);
        }}
        onDislike={() => downvoteTopic(shown)}
        onBookmark={() => bookmarkTopic(shown)}
        onReportTopic={() => askToReport(pageContext, { topic: shown })}
        onAddTags={tags.open}
      />
      <View style={styles.divider} />
    </>
  );
  // One element with two possible places, above the list or in the sortBar row. sortBarSticks
  // picks exactly one of them, so the bar cannot appear twice. It is missing until there is a
  // topic, and for topics that take no comments.
  const sortBar = topic && !isNoComment(topic) && <SortBar topic={topic} sortBy={sortBy} onSort={sort} />;
  // CommentList draws the replies itself, so their type is excluded here. A hidden part gives
  // false or undefined, which React renders as nothing, while its row stays in the list.
  const renderRow = (row: Exclude<TopicRow, { type: 'reply' }>, ad: Ref<AdRowHandle>) => {
    if (row.type === 'topic') return showHeader && !isLink && renderHeader(row.topic, ad);
    if (row.type === 'sortBar') return !sortBarSticks && sortBar;
    return (
      !props.commentsOnly && (
        <TopicPromptRow
          prompt={row.prompt}
          topicId={topicId}
          onComment={commenting.openComposer}
          onSeen={page.markPromptShown}
        />
      )
    );
  };

  const hasButtons = showActionButtons && topic && !isNoComment(topic);
  // Built once and placed in one of two layouts below. The values that renderRow depends on, such
  // as the sort order, are passed as extraData, because a FlatList does not render its rows again
  // for changes it cannot see in its own props.
  const comments = (
    <View style={styles.comments}>
      {sortBarSticks && sortBar}
      <CommentList
        ref={list}
        page={page}
        topicId={topicId}
        groupId={logCtx.groupId}
        renderRow={renderRow}
        extraData={{ ...gifts, sortBy, sortBarSticks, commentsOnly: props.commentsOnly }}
        footer={
          <TopicFooter
            topic={topic}
            loadingState={page.loadingState}
            hasComments={page.hasComments}
            hasSpacer={!embedded || showActionButtons}
            onRetry={() => {
              // The ranking has its own request and may have failed along with the comments, so
              // one press on the retry button starts both.
              refreshGifts();
              page.retry();
            }}
          />
        }
      />
      {hasButtons && isLink && <CommentBox onPress={commenting.onComment} />}
      {hasButtons && !isLink && (
        <CommentButtons
          topic={topic}
          besideCreateButton={embedded}
          onComment={commenting.onComment}
          onSticker={commenting.onSticker}
        />
      )}
      {commenting.stickerKeyboard}
      {Platform.OS === 'android' && tags.sheet}
    </View>
  );
  // The boundary is outermost so that an error anywhere in the page is caught, and it gets the
  // topic and rows for its report. The sheet for adding tags has two places: inside the comments
  // on Android, and at page level on iOS.
  return (
    <PageErrorBoundary facts={{ topic, rows: page.rows }}>
      <View style={styles.page}>
        {topic && isLink ? (
          <UrlTopicView
            topic={topic}
            onReport={() => askToReport(pageContext, { topic })}
            actions={{ upvote: () => upvoteTopic(topic), bookmark: () => bookmarkTopic(topic), share: sharing.share }}
          >
            {comments}
          </UrlTopicView>
        ) : (
          <>
            {!embedded && !(Platform.OS === 'android' && props.hide_toolbar) && (
              <NavigationBarVSimple
                title={topic?.title}
                rightBtnIconOrText={topic && !isPromotionTopic(topic) ? ShareIcon : undefined}
                rightBtnLabel="Share"
                onPressRightBtn={sharing.share}
              />
            )}
            {comments}
          </>
        )}
        {sharing.prompt}
        {Platform.OS === 'ios' && tags.sheet}
        {sheets}
      </View>
    </PageErrorBoundary>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  comments: { flex: 1 },
  divider: { height: 1, backgroundColor: J6Colors.border },
});
