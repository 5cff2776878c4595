/*
 * Gathers the openers of all page groups in one object and adds those that must decide something
 * first: which composer fits a topic, whether the host plays the video, or which picker the
 * platform has. The decision ends in a URL with props for `NativeNavigator`, in a native picker,
 * or in a link for the system. Members written out here come after the spread groups, so they
 * would replace a group's member of the same name.
 */
import { Linking, Platform } from 'react-native';
import type { GifItem } from '#api/GiphyAPI.ts';
import type { GroupRecord, Id, TopicRecord } from '#api/records.ts';
import { appLinkHostnames } from '#app/settings.ts';
import type { CreateReplyNewPageClass } from '#community/compose/CreateReplyNewPageClass.tsx';
import type { CreateTopicNewPageClass } from '#community/compose/CreateTopicNewPageClass.tsx';
import type { PhotoPicker } from '#community/pickers/PhotoPicker.tsx';
import type { SearchGif } from '#community/pickers/SearchGif.tsx';
import { genRequestId } from '#utils/ids.ts';
import { isPhotoTopic, isPollTopic, isProductLikeTopic, isVideoTopic } from '#utils/TopicUtils.ts';
import { appendRouteUrlParams, isOwnUrl, urlComponentsFromUrl } from '#utils/url.ts';
import { ForumBridge } from './ForumBridge.ts';
import { NativeNavigator } from './NativeNavigator.ts';
import { communityPages } from './page-nav/communityPages.ts';
import { notificationPages } from './page-nav/notificationPages.ts';
import { offerPages } from './page-nav/offerPages.ts';
import type { PropsOf } from './page-nav/PropsOf.ts';
import { pageUrl } from './page-nav/pageUrl.ts';
import { type OnImagePicked, pickPhoto } from './page-nav/pickPhoto.ts';
import { registryPages } from './page-nav/registryPages.ts';
import { openVideoTopic } from './page-nav/videoTopics.ts';
import { VideoPicker } from './VideoPicker.ts';

/**
 * The order of the checks matters because a topic can carry several flags: one with a photo and a
 * poll is edited in the photo composer. Videos share that composer, and whatever matches no check
 * gets the general one.
 */
function composerOf(topic: TopicRecord): string {
  if (isPhotoTopic(topic) || isVideoTopic(topic)) return '/community/topic/create_photo';
  return isPollTopic(topic) ? '/community/topic/create_poll' : '/community/topic/create';
}

/** A function for every page that opens it, either pushed or presented. */
export const PageNav = {
  ...communityPages,
  ...registryPages,
  ...offerPages,
  ...notificationPages,

  openTopic(topic: TopicRecord | null | undefined, pageSource?: string, replyId?: Id | null): void {
    if (!topic) return;
    // A host whose video version is not above zero has no video page to show, so the topic falls
    // through to the ordinary one.
    if (isVideoTopic(topic) && ForumBridge.getVideoVersion() > 0) {
      PageNav.openVideoTopic(topic.id, topic.contest?.tag, pageSource, Boolean(replyId), replyId);
      return;
    }
    // A missing or zero `replyId` becomes undefined, which leaves it out of the query: topic 5
    // gives `/community/topic/5`, and with reply 77 `/community/topic/5?reply_id=77`.
    NativeNavigator.showURL(
      appendRouteUrlParams(pageUrl`/community/topic/${topic.id}`, { reply_id: replyId || undefined }),
      { topic, logCtx: { groupId: topic.group_id, categoryId: topic.category_id, pageSource } },
    );
  },
  openVideoTopic,

  /** Returns an id by which a page can distinguish its requests. iOS always picks a single image. */
  openImagePicker(
    selectSingleItem = true,
    options: PropsOf<typeof PhotoPicker> = {},
    callback?: OnImagePicked,
  ): string {
    const requestId = genRequestId();
    if (Platform.OS === 'android') {
      // The `callback` key is added only when there is a function. Options are spread after
      // `selectSingleItem`, so a value for it in `options` wins over the argument.
      const request = { requestId, selectSingleItem, ...options, ...(callback && { callback }) };
      NativeNavigator.safePresentURL('/community/image_picker', request);
    } else {
      // The native picker receives neither the options nor the id, so the callback is the only way
      // to the photo here.
      pickPhoto(callback);
    }
    return requestId;
  },
  openGifPicker(props: PropsOf<typeof SearchGif> = {}, callback: ((gif: GifItem) => void) | null = null): string {
    const requestId = genRequestId();
    NativeNavigator.safePresentURL('/community/search_gif', { requestId, ...props, callback });
    return requestId;
  },

  // Requires the host's video picker, since `VideoPicker` reads its module without a check.
  // Callers must test `supportVideoPicker` first. An error from the picker opens nothing.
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
  editTopic(props: PropsOf<typeof CreateTopicNewPageClass>): void {
    const { topic } = props;
    // The props go on unchanged, and a topic without an id, such as an unsaved one, opens nothing.
    if (topic?.id) NativeNavigator.safePresentURL(composerOf(topic), props);
  },
  createReply(props: PropsOf<typeof CreateReplyNewPageClass>): void {
    const { topic } = props;
    if (!topic?.id) return;
    const url = isProductLikeTopic(topic)
      ? pageUrl`/daily_essential/create_recommendation?&topic_id=${topic.id}`
      : '/community/reply/create';
    NativeNavigator.safePresentURL(url, props);
  },

  /** Opens a link. Our own links stay inside the app, and others go to the system. */
  openUrl(url: string): void {
    // The host name is checked first, so a bare path goes to the system even if it looks like a
    // page of the app. The catch keeps a link that the system cannot open from becoming an
    // unhandled rejection.
    if (urlComponentsFromUrl(url).hostname && isOwnUrl(url, appLinkHostnames)) NativeNavigator.showURL(url);
    else Linking.openURL(url).catch(() => {});
  },
};
