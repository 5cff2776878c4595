import { type Ref, useContext, useEffect, useRef, useState } from 'react';
import { type FlatList, Platform, StyleSheet, View } from 'react-native';
import { userAddTagsToTopic } from '#api/posting.ts';
import type { Id, TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { LifecycleContext, PageContext } from '#app/contexts.ts';
import { useAppDispatch } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from '#baby-registry/data/partnerStoreStatus.ts';
import type { AdRowHandle } from '#community/ads/AdCallToAction.tsx';
import { AddTagsDialog, splitTags } from '#community/components/AddTagsDialog.tsx';
import { askToReport } from '#community/components/moderation.ts';
import { StickerKeyboard, type StickerKeyboardHandle } from '#community/components/stickers/StickerKeyboard.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Share } from '#components/j6/J6Share.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { GIFT_FORWARD_RECEIVE_DIALOG } from '#components/modal/ModalRegister.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { ShareIcon } from '#components/NavigationBars/ShareIcon.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { CommentSortBy } from '#utils/recordValues.ts';
import { isGiftForward, isNoComment, isProductQuestionTopic, isPromotionTopic, isURLTopic } from '#utils/TopicUtils.ts';
import { CommentButtons } from './CommentButtons.tsx';
import { CommentList } from './CommentList.tsx';
import { TopicDetailHeader } from './header/TopicDetailHeader.tsx';
import { SharePrompt } from './SharePrompt.tsx';
import { SortBar } from './SortBar.tsx';
import { TopicFooter } from './TopicFooter.tsx';
import { TopicPromptRow } from './TopicPromptRow.tsx';
import { bookmarkTopic, downvoteTopic, upvoteTopic } from './topicActions.ts';
import type { TopicRow } from './topicRows.ts';
import { CommentBox } from './url/CommentBox.tsx';
import { UrlTopicView } from './url/UrlTopicView.tsx';
import { useGiftExchange } from './useGiftExchange.ts';
import { useProductActions } from './useProductActions.tsx';
import { useTopicAnalytics } from './useTopicAnalytics.ts';
import { useTopicPage } from './useTopicPage.ts';

export interface TopicDetailProps {
  topicId?: Id;
  /** The comment to show first. */
  replyId?: Id;
  /** The context of the page that opened the topic. */
  logCtx?: LogCtx;
  commentsOnly?: boolean;
  showHeader?: boolean;
  showActionButtons?: boolean;
  /** Keeps the sort bar over the list. */
  stickSortBar?: boolean;
  /** Whether the topic is embedded in another page. */
  embedded?: boolean;
  showPollResult?: boolean;
  /** On Android, hides the title bar because the host shows its own. */
  hide_toolbar?: boolean;
  pageName?: string;
}

const NOWHERE: LogCtx = { pageSource: '', groupId: 0, categoryId: 0 };

/** The share prompt shows once per app run, across all pages. */
let sharePromptShown = false;

/** The page of one topic, with its comments. */
export function TopicDetail(props: TopicDetailProps) {
  const { topicId = '', logCtx = NOWHERE, showHeader = true, showActionButtons = true, embedded = false } = props;
  const page = useTopicPage(topicId, String(props.replyId ?? ''));
  const { topic, sortBy } = page;
  const gifts = useGiftExchange(topicId);
  const { sheets, ...productActions } = useProductActions();
  useTopicAnalytics(topicId, { topic, logCtx, hasResponse: Boolean(page.page) });

  const pageContext = useContext(PageContext);
  const isCovered = useContext(LifecycleContext)?.active === false;
  const component = useAnalyticsComponent();
  const dispatch = useAppDispatch();
  const list = useRef<FlatList<TopicRow>>(null);
  const stickers = useRef<StickerKeyboardHandle>(null);
  /** Undefined until the prompt first shows, so that it is not mounted for most readers. */
  const [sharePromptVisible, setSharePromptVisible] = useState<boolean>();
  const [pickingTags, setPickingTags] = useState(false);

  useEffect(() => {
    dispatch(fetchUserCreatedBabyRegistryStatusIfNeed()).catch(() => {});
  }, [dispatch]);

  const share = () => {
    if (!topic) return;
    J6Share.shareTopic(topic);
    LoggingEvent.BTN_CLK_FORUM_TOPIC_SHARE({ topic_id: topicId, group_id: logCtx.groupId });
  };
  useBusEvent(J6PubSubEvents.CLICK_TOPIC_DETAIL_SHARE, () => {
    if (Platform.OS === 'android' && !isCovered) share();
  });
  useBusEvent(J6PubSubEvents.REGISTRY_REPLY_CREATED, () => {
    if (!isGiftForward(topic)) return;
    Modal.showModal(pageContext, GIFT_FORWARD_RECEIVE_DIALOG, { pageSource: props.pageName, topicId });
  });

  const openComposer = () =>
    PageNav.createReply({
      topic,
      shareRegistry: gifts.isGiftExchangeTopic,
      pageSource: AppInfo.currentPageName(component),
    });
  const comment = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_ADD_COMMENT({
      topic_id: topicId,
      group_id: logCtx.groupId,
      type: isProductQuestionTopic(topic) ? 'product recommendation' : undefined,
    });
    openComposer();
  };
  const openStickers = () => {
    stickers.current?.show();
    LoggingEvent.BTN_CLK_STICKER_DIRECT_COMMENT({ topic_id: topicId });
  };
  const addTags = async (text: string) => {
    setPickingTags(false);
    const request = userAddTagsToTopic(topicId, splitTags(text));
    if (!(await succeeded(request, 'Failed to add the tags, please try again later.'))) return;
    Toast.showSuccessMessage('Your tags are successfully added!', 3000);
    page.refresh();
  };

  const isLink = isURLTopic(topic);
  const sortBarSticks = isLink || Boolean(props.stickSortBar);
  const sort = (order: number) => {
    if (sortBarSticks) list.current?.scrollToOffset({ offset: 0, animated: false });
    const button_text = order === CommentSortBy.UPVOTES ? 'top' : 'new';
    LoggingEvent.BTN_CLK_FORUM_TOPIC_COMMENT_SORTBY({ button_text });
    page.sort(order);
  };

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
          if (liked && !sharePromptShown) {
            sharePromptShown = true;
            setSharePromptVisible(true);
          }
          if (liked !== Boolean(shown.liked)) upvoteTopic(shown);
        }}
        onDislike={(disliked) => {
          if (disliked !== Boolean(shown.disliked)) downvoteTopic(shown);
        }}
        onBookmark={(bookmarked) => {
          if (bookmarked !== Boolean(shown.bookmarked)) bookmarkTopic(shown);
        }}
        onReportTopic={() => askToReport(pageContext, { topic: shown })}
        onAddTags={() => {
          LoggingEvent.BTN_CLCK_PRODUCT_RECOM_TAG_ADD({ page_source: 'question page' });
          setPickingTags(true);
        }}
      />
      <View style={styles.divider} />
    </>
  );
  const sortBar = topic && sortBy !== undefined && <SortBar topic={topic} sortBy={sortBy} onSort={sort} />;
  const renderRow = (row: Exclude<TopicRow, { type: 'reply' }>, ad: Ref<AdRowHandle>) => {
    if (row.type === 'topic') return showHeader && !isLink && renderHeader(row.topic, ad);
    if (row.type === 'sortBar') return !sortBarSticks && sortBar;
    return (
      !props.commentsOnly && (
        <TopicPromptRow prompt={row.prompt} topicId={topicId} onComment={openComposer} onSeen={page.markPromptShown} />
      )
    );
  };
  const tags = pickingTags && <AddTagsDialog onPressClose={() => setPickingTags(false)} onAddTag={addTags} />;
  const hasButtons = showActionButtons && topic && !isNoComment(topic);
  const comments = (
    <View style={styles.comments}>
      {sortBarSticks && sortBar}
      <CommentList
        ref={list}
        page={page}
        topicId={topicId}
        groupId={logCtx.groupId}
        renderRow={renderRow}
        extraData={{ ...gifts, sortBarSticks, commentsOnly: props.commentsOnly }}
        footer={
          <TopicFooter
            topic={topic}
            loadingState={page.loadingState}
            hasComments={page.hasComments}
            hasSpacer={!embedded || showActionButtons}
            onRetry={page.retry}
          />
        }
      />
      {hasButtons && isLink && <CommentBox onPress={comment} />}
      {hasButtons && !isLink && <CommentButtons topic={topic} onComment={comment} onSticker={openStickers} />}
      <StickerKeyboard ref={stickers} canPost topicId={topicId} />
      {Platform.OS === 'android' && tags}
    </View>
  );
  return (
    <PageErrorBoundary facts={{ topic, rows: page.rows }}>
      <View style={styles.page}>
        {topic && isLink ? (
          <UrlTopicView
            topic={topic}
            onReport={() => askToReport(pageContext, { topic })}
            actions={{ upvote: () => upvoteTopic(topic), bookmark: () => bookmarkTopic(topic), share }}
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
                onPressRightBtn={share}
              />
            )}
            {comments}
          </>
        )}
        {sharePromptVisible !== undefined && (
          <SharePrompt visible={sharePromptVisible} onHide={() => setSharePromptVisible(false)} onShare={share} />
        )}
        {Platform.OS === 'ios' && tags}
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
