/*
 * Wraps a topic's content in a pressable block and renders the author bar, group line, badges and
 * time above it, in that order. The flags in the props decide which of these appear, and the
 * caller's children follow. A press on the block goes to `viewTopic` with the same props, so the
 * log context and the reply given to the row reach the log and the navigation.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import { UserInfoBar } from '#community/components/people/UserInfoBar.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { getDateString, isAnonymous, isPinned } from '#utils/TopicUtils.ts';
import { GroupHeaderView } from './GroupHeaderView.tsx';
import { authorBarProps, type TopicCellProps } from './topicCellProps.ts';
import { topicCellStyles } from './topicCellStyles.ts';
import { viewTopic } from './viewTopic.ts';

/** The pressable block of a topic in a list, with everything that is rendered above its title. */
export function TopicRow({ children, ...props }: TopicCellProps & { children: ReactNode }) {
  // The group line, the badge and the author meta are on unless switched off; the author bar, the
  // time line and the anonymous badge must be asked for. With `showAnonymousBadge` the author bar
  // is no longer told that the topic is anonymous, because the badge says so instead.
  const { topic, group, showGroup = true, showBadge = true, showAuthorMeta = true, showAnonymousBadge } = props;
  // Has two possible places, decided by `showAuthorMeta`: the author bar when it is false, a line
  // of its own when it is not, so the time is not shown twice. With a group named Naps it reads
  // "just now · Posted in Naps".
  const timeText = getDateString(topic) + (group?.name ? ` · Posted in ${group.name}` : '');
  return (
    <NativeLinkHighlight
      // As one element, the row would hide its buttons from screen readers.
      accessible={false}
      underlayColor={J6Colors.lightGray}
      style={topicCellStyles.cell}
      onPress={() => viewTopic(props)}
    >
      {props.showAuthor && topic.user_id ? (
        <UserInfoBar
          {...authorBarProps(props)}
          userID={topic.user_id}
          anonymous={isAnonymous(topic) && !showAnonymousBadge}
          alternativeMetaData={showAuthorMeta ? undefined : timeText}
        />
      ) : null}
      {showGroup && (
        <GroupHeaderView
          topic={topic}
          group={group}
          logCtx={props.logCtx}
          keepsMenu={props.keepsMenu}
          onRecommendGroupDismissed={props.onRecommendGroupDismissed}
        />
      )}
      {showBadge && isPinned(topic) && <Badge icon="pin" text="Pinned" color={J6Colors.nivoPurple} />}
      {props.showTopicTime && showAuthorMeta && <Text style={topicCellStyles.note}>{timeText}</Text>}
      {showAnonymousBadge && isAnonymous(topic) && <Badge icon="anonymous" text="Anonymous" color={J6Colors.grey} />}
      {children}
    </NativeLinkHighlight>
  );
}

function Badge({ icon, text, color }: { icon: IconName; text: string; color: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Icon name={icon} size={12} color="white" />
      <SemiboldText style={styles.badgeText}>{text}</SemiboldText>
    </View>
  );
}

/**
 * `alignSelf` keeps a badge as wide as its text; as a child of a column it would otherwise stretch
 * across the row.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 4,
  },
  badgeText: { fontSize: 12, color: 'white' },
});
