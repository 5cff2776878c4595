import { Linking, Platform } from 'react-native';
import type { GroupRecord, Id, TopicRecord } from '../api/records';
import { appLinkHostnames, webSiteBase } from '../app/settings';
import { genRequestId } from '../utils/ids';
import { isPhotoTopic, isPollTopic, isProductLikeTopic, isVideoTopic } from '../utils/TopicUtils';
import { appendRouteUrlParams, isOwnUrl, queryStringFromParams, urlComponentsFromUrl } from '../utils/url';
import { ForumBridge } from './ForumBridge';
import type { LaunchProps } from './host';
import { NativeNavigator } from './NativeNavigator';
import { communityPages } from './page-nav/communityPages';
import { notificationPages } from './page-nav/notificationPages';
import { offerPages } from './page-nav/offerPages';
import { pageUrl } from './page-nav/pageUrl';
import { type OnImagePicked, pickPhoto } from './page-nav/pickPhoto';
import { registryPages } from './page-nav/registryPages';
import { VideoPicker } from './VideoPicker';

type TopicProps = LaunchProps & { topic?: TopicRecord | null };

function composerOf(topic: TopicRecord): string {
  if (isPhotoTopic(topic) || isVideoTopic(topic)) return '/community/topic/create_photo';
  return isPollTopic(topic) ? '/community/topic/create_poll' : '/community/topic/create';
}

/** Opens every page of the system, each the way its kind is shown. */
export const PageNav = {
  ...communityPages,
  ...registryPages,
  ...offerPages,
  ...notificationPages,

  openTopic(topic: TopicRecord | null | undefined, pageSource?: string, replyId?: Id | null): void {
    if (!topic) return;
    if (isVideoTopic(topic) && ForumBridge.getVideoVersion() > 0) {
      PageNav.openVideoTopic(topic.id, topic.contest?.tag, pageSource, Boolean(replyId), replyId);
      return;
    }
    NativeNavigator.showURL(
      appendRouteUrlParams(pageUrl`/community/topic/${topic.id}`, { reply_id: replyId || undefined }),
      { topic, logCtx: { groupId: topic.group_id, categoryId: topic.category_id, pageSource } },
    );
  },
  /** Hosts that show video topics themselves know them by their address on the web site. */
  openVideoTopic(
    topicId: Id | null | undefined,
    tag?: string | null,
    pageSource = '',
    showComments = false,
    replyId?: Id | null,
  ): void {
    if (!topicId) return;
    if (ForumBridge.getVideoVersion() > 0) {
      const query = queryStringFromParams({
        page_source: pageSource,
        ...(tag && { tag }),
        ...(replyId && { reply_id: replyId }),
        ...(showComments && { show_comments: 1 }),
      });
      NativeNavigator.openURL(`${webSiteBase}/community/video/topic/${topicId}?${query}`);
    } else {
      NativeNavigator.safePresentURL(pageUrl`/community/topic/${topicId}`);
    }
  },

  /** Returns an id by which a page can tell its requests apart. iOS takes one picture, whatever is asked for. */
  openImagePicker(selectSingleItem = true, options: LaunchProps = {}, callback?: OnImagePicked): string {
    const requestId = genRequestId();
    if (Platform.OS === 'android') {
      const request = { requestId, selectSingleItem, ...options, ...(callback && { callback }) };
      NativeNavigator.safePresentURL('/community/image_picker', request);
    } else {
      pickPhoto(callback);
    }
    return requestId;
  },
  openGifPicker(props: LaunchProps = {}, callback: ((gif: never) => void) | null = null): string {
    const requestId = genRequestId();
    NativeNavigator.safePresentURL('/community/search_gif', { requestId, ...props, callback });
    return requestId;
  },

  createVideoTopic(group?: Partial<GroupRecord>, pageSource?: string): void {
    VideoPicker.selectVideoAndTags(
      {},
      (video) => {
        if (!video) return;
        PageNav.createVideoTopicComposer(group, video.tags, video.videoUrl, video.coverImageUrl, pageSource);
      },
      () => {},
    );
  },
  editTopic(props: TopicProps): void {
    const { topic } = props;
    if (topic?.id) NativeNavigator.safePresentURL(composerOf(topic), props);
  },
  createReply(props: TopicProps): void {
    const { topic } = props;
    if (!topic?.id) return;
    const url = isProductLikeTopic(topic)
      ? pageUrl`/daily_essential/create_recommendation?&topic_id=${topic.id}`
      : '/community/reply/create';
    NativeNavigator.safePresentURL(url, props);
  },

  /** Follows a link of a page: ours stay inside the app, others go to the system. */
  openUrl(url: string): void {
    if (urlComponentsFromUrl(url).hostname && isOwnUrl(url, appLinkHostnames)) NativeNavigator.showURL(url);
    else Linking.openURL(url).catch(() => {});
  },
};
