/*
 * Offers two ways to comment on a topic and logs each of them. The composer is a separate page
 * reached through `PageNav`, while the sticker keyboard is an element that must be rendered by the
 * page, because `onSticker` reaches it through a ref.
 */
import { useRef } from 'react';
import type { Id, TopicRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { StickerKeyboard, type StickerKeyboardHandle } from '#community/components/stickers/StickerKeyboard.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { isProductQuestionTopic } from '#utils/TopicUtils.ts';

/** Starts a comment on a topic, in the composer or as a sticker. The page renders `stickerKeyboard`. */
export function useCommenting(
  topic: TopicRecord | undefined,
  eventParams: { topic_id: Id; group_id?: Id },
  shareRegistry: boolean,
) {
  const { topic_id } = eventParams;
  const component = useAnalyticsComponent();
  const stickers = useRef<StickerKeyboardHandle>(null);

  // Opens the composer without logging a press; `onComment` adds the log. The page name is read at
  // the moment of opening.
  const openComposer = () =>
    PageNav.createReply({ topic, shareRegistry, pageSource: AppInfo.currentPageName(component) });

  return {
    openComposer,
    onComment() {
      const type = isProductQuestionTopic(topic) ? 'product recommendation' : undefined;
      LoggingEvent.BTN_CLK_FORUM_TOPIC_ADD_COMMENT({ ...eventParams, type });
      openComposer();
    },
    // Does nothing visible until `stickerKeyboard` is mounted, though the press is still logged.
    onSticker() {
      stickers.current?.show();
      LoggingEvent.BTN_CLK_STICKER_DIRECT_COMMENT({ topic_id });
    },
    stickerKeyboard: <StickerKeyboard ref={stickers} canPost topicId={topic_id} />,
  };
}
