/*
 * Builds the "More" button of a topic and decides which actions its menu offers. A press looks up
 * the current user and opens a native dialog with either the author's entries or the other
 * readers' entries. Deleting and hiding both pass through a confirmation and end by closing the
 * page. Reporting is left to the caller, and editing moves on to the edit page.
 */
import { deleteTopic } from '#api/posting.ts';
import type { TopicRecord } from '#api/records.ts';
import { hideTopic } from '#app/slices/hiddenTopics.ts';
import { useAppDispatch } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { MoreButton } from '#community/components/MoreButton.tsx';
import { askToDelete, askToHide, PostMenu } from '#community/components/moderation.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator, type PopDialogItem } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { isSameId } from '#utils/ids.ts';
import { isPollTopic, isProductLikeTopic } from '#utils/TopicUtils.ts';

interface Props {
  topic: TopicRecord;
  onReportTopic?: () => void;
}

/** A topic's menu, with different entries for its author and for others. */
export function TopicMenuButton({ topic, onReportTopic }: Props) {
  const component = useAnalyticsComponent();
  const dispatch = useAppDispatch();
  const closePage = useClosePage();
  const { id: topic_id, group_id } = topic;

  const edit = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_EDIT({ topic_id, group_id });
    PageNav.editTopic({ topic, pageSource: AppInfo.currentPageName(component) });
  };
  const hide = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_HIDE({ topic_id, group_id });
    askToHide('topic', () => {
      LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_HIDE_YES({ topic_id });
      dispatch(hideTopic(topic_id));
      closePage();
    });
  };
  const remove = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_DELETE({ topic_id, group_id });
    // The promise is returned so that askToDelete can tell a refusal from a success; the page
    // closes and TOPIC_DELETED goes out only after the delete has succeeded.
    const request = () => {
      LoggingEvent.BTN_CLK_FORUM_TOPIC_TOPIC_DELETE_OK({ topic_id });
      return deleteTopic(topic_id);
    };
    askToDelete('topic', request, () => {
      closePage();
      J6PubSub.publish(J6PubSubEvents.TOPIC_DELETED, topic);
    });
  };

  const isProductLike = isProductLikeTopic(topic);
  const own: PopDialogItem[] = [{ title: PostMenu.Delete, action: remove }];
  // Unshift puts the entry above Delete. A poll stays editable until the viewer has voted in it,
  // and a product-like topic is not editable here at all.
  if (!isProductLike && !(isPollTopic(topic) && topic.voted)) own.unshift({ title: 'Edit this post', action: edit });
  const others: PopDialogItem[] = [{ title: PostMenu.Report, action: onReportTopic }];
  if (!isProductLike) others.unshift({ title: PostMenu.Hide, action: hide });

  // The user is read at each press, so a change of account is noticed. A failed lookup counts as
  // no user, and then no menu opens.
  const open = async (anchor: unknown) => {
    const user = await AppInfo.getCurrentUser().catch(() => null);
    if (user) NativeNavigator.popDialog(isSameId(user.id, topic.user_id) ? own : others, anchor);
  };
  return <MoreButton onPress={open} />;
}
