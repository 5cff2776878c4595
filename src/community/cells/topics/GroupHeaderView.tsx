/*
 * Draws the line above a topic and runs the actions of its menu. What it shows depends on the
 * topic: a contest video names its contest, a topic with a named group links to that group, and
 * anything else shows at most the "Sponsored" label. Membership comes from useMembership and
 * decides on the join button, the menu and one of its entries. Changes are announced over J6PubSub
 * or put in the store, so other cells and pages can follow them.
 */
import { memo, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { dismissRecommendGroup, joinGroup } from '#api/groups.ts';
import { deleteTopic } from '#api/posting.ts';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { PageContext } from '#app/contexts.ts';
import { hideTopic } from '#app/slices/hiddenTopics.ts';
import { useAppDispatch } from '#app/store.ts';
import { useMembership } from '#community/cells/groups/useMembership.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { MoreButton } from '#community/components/MoreButton.tsx';
import { askToDelete, askToHide, askToReport, confirm, PostMenu } from '#community/components/moderation.ts';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import { useIsViewer } from '#community/components/people/UserBar.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator, type PopDialogItem } from '#native-modules/NativeNavigator.ts';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { isPromotionTopic, isVideoTopic } from '#utils/TopicUtils.ts';

interface Props {
  topic: TopicRecord;
  /**
   * Without a group there is no join button and no entry for hiding the group.
   */
  group?: GroupRecord | null;
  logCtx?: LogCtx;
  /** Keeps the menu on other people's topics in the groups that the viewer has joined. */
  keepsMenu?: boolean;
  /** Called when the viewer has dismissed the group. */
  onRecommendGroupDismissed?: (group: GroupRecord) => void;
}

/**
 * The first event is logged when the question is put, the second when the deletion is confirmed
 * and sent. The topic is published only after the deletion has succeeded, so a refused one leaves
 * other pages as they are.
 */
function deletePost(topic: TopicRecord): void {
  const topic_id = topic.id;
  LoggingEvent.BTN_CLK_FORUM_TOPIC_DELETE_ON_FEED({ topic_id });
  const request = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_DELETE_OK_ON_FEED({ topic_id });
    return deleteTopic(topic_id);
  };
  askToDelete('topic', request, () => J6PubSub.publish(J6PubSubEvents.TOPIC_DELETED, topic));
}

/** The line above a topic in a feed, with its group and its menu. */
export const GroupHeaderView = memo(function GroupHeaderView(props: Props): ReactNode {
  const { topic, group, logCtx, keepsMenu, onRecommendGroupDismissed } = props;
  const dispatch = useAppDispatch();
  const page = useContext(PageContext);
  // The id comes from the group prop and the starting value from the topic's record; after that,
  // published changes for this id take over.
  const joined = useMembership(group?.id, topic.group?.subscribed);
  const isAuthor = useIsViewer(topic.user_id);
  const topic_id = topic.id;

  const [join] = useAction(async ({ id }: GroupRecord) => {
    // A refused join ends here, so neither the event nor the toast claims a membership that does
    // not exist.
    if (!(await succeeded(joinGroup(id)))) return;
    // This event also updates this header: joined changes through the subscription in
    // useMembership, not through a local setter.
    J6PubSub.publish(J6PubSubEvents.GROUP_INFO_UPDATED, { id, subscribed: true });
    Toast.showSuccessMessage("You've joined the group!");
  });

  // Shared by the hide and report entries: a reported topic is hidden as well.
  const hide = () => dispatch(hideTopic(topic_id));
  const hidePost = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_HIDE_ON_FEED({ topic_id });
    askToHide('topic', () => {
      LoggingEvent.BTN_CLK_FORUM_TOPIC_HIDE_YES_ON_FEED({ topic_id });
      hide();
    });
  };
  // Nothing is announced until the server has accepted. The owner's callback gets the topic's own
  // group record and is skipped when there is none, while the event carries the id in either case.
  const hideGroup = ({ id }: GroupRecord) =>
    confirm({ title: 'Are you sure you want to hide topics from this group?' }, async () => {
      if (!(await succeeded(dismissRecommendGroup(id)))) return;
      if (topic.group) onRecommendGroupDismissed?.(topic.group);
      J6PubSub.publish(J6PubSubEvents.GROUP_DISMISSED, { id });
    });

  const openMenu = (anchor: unknown) => {
    const readerItems: PopDialogItem[] = [
      { title: PostMenu.Hide, action: hidePost },
      { title: PostMenu.Report, action: () => askToReport(page, { topic }, hide) },
    ];
    // A member is not offered to hide her own group's topics; she would have to leave it first.
    if (group && !joined) {
      readerItems.push({ title: "Don't show topics from this group", action: () => hideGroup(group) });
    }
    const authorItems = [{ title: PostMenu.Delete, action: () => deletePost(topic) }];
    // An author gets only "Delete", whether or not she is a member.
    NativeNavigator.popDialog(isAuthor ? authorItems : readerItems, anchor);
  };
  const menu = <MoreButton onPress={openMenu} style={styles.menu} />;
  // Either the label or false, which React draws as nothing.
  const sponsored = isPromotionTopic(topic) && <Text style={styles.sponsored}>Sponsored</Text>;

  const { contest } = topic;
  // Tested before the group, so a contest video shows its contest even if a group is given. Its
  // menu does not depend on membership.
  if (contest && isVideoTopic(topic)) {
    return (
      <View style={styles.line}>
        <Origin image={contest.logo} name={contest.name} />
        {menu}
      </View>
    );
  }
  if (group?.name) {
    const logVisit = () =>
      LoggingEvent.BTN_CLK_FORUM_VISIT_GROUP({ tab_name: logCtx?.tabName, topic_id, group_id: group.id });
    // The link covers the whole line but is not one accessible element, so the join button and the
    // menu inside it stay separate for screen readers. A member who is not the author sees the
    // menu only with keepsMenu.
    return (
      <NativeLinkHighlight
        accessible={false}
        href={pageUrl`/community/group/${group.id}`}
        onPress={logVisit}
        style={styles.line}
      >
        <Origin image={group.image} name={group.name} />
        {sponsored}
        {!joined && <J6Button text="Join" style={styles.join} onPress={() => join(group)} />}
        {(isAuthor || keepsMenu || !joined) && menu}
      </NativeLinkHighlight>
    );
  }
  // The label still gets a line of its own when there is no group name; for other topics the
  // result is false and nothing is drawn.
  return sponsored && <View style={styles.line}>{sponsored}</View>;
});

function Origin({ image, name }: { image?: string; name?: string }) {
  return (
    <>
      <GroupPicture image={image} name={name} size={20} fontSize={12} />
      <SemiboldText numberOfLines={1} style={styles.name}>
        {name}
      </SemiboldText>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 28 },
  name: { flex: 1, marginHorizontal: 8, fontSize: 14 },
  sponsored: { fontSize: 13, color: J6Colors.grey },
  join: { marginLeft: 12 },
  menu: { marginLeft: 12 },
});
