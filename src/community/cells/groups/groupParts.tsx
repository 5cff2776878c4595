/*
 * Supplies the pieces that group cells share: the member count line, the link to the group's page,
 * the block of texts and the join button. They hold no state; membership and press handlers come
 * in from the caller.
 */
import { StyleSheet, View } from 'react-native';
import type { GroupRecord } from '#api/records.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';

/**
 * The wording follows the raw count, not the displayed text: members 1200 with members_display
 * '1.2K' gives "1.2K members". With neither field the line reads "0 members".
 */
export const memberLine = ({ members, members_display }: GroupRecord): string =>
  `${members_display ?? members ?? 0} ${members === 1 ? 'member' : 'members'}`;

/** The props of a link that presents the group's page. */
export const groupLink = (group: GroupRecord, logCtx?: LogCtx) => ({
  href: pageUrl`/community/group/${group.id}`,
  initialProps: {
    group,
    logCtx: { pageSource: logCtx?.pageSource ?? '', groupId: group.id, categoryId: group.category_id },
  },
});

interface TextsProps {
  group: GroupRecord;
  showMembers?: boolean;
  showDescription?: boolean;
}

/**
 * Name, count and description are cut to one, one and two lines. An absent or empty description
 * takes no space even when showDescription is set.
 */
export const GroupTexts = ({ group, showMembers, showDescription }: TextsProps) => (
  <View style={rowStyles.texts}>
    <SemiboldText numberOfLines={1} style={rowStyles.name}>
      {group.name}
    </SemiboldText>
    {showMembers && (
      <Text numberOfLines={1} style={rowStyles.count}>
        {memberLine(group)}
      </Text>
    )}
    {showDescription && group.description ? (
      <Text numberOfLines={2} style={rowStyles.description}>
        {group.description}
      </Text>
    ) : null}
  </View>
);

/**
 * Highlighted while there is something to join; once joined it gets the outlined style.
 */
export const JoinPill = ({ joined, onPress }: { joined: boolean; onPress?: () => void }) => (
  <PillButton
    text={joined ? 'Joined' : 'Join'}
    highlighted={!joined}
    style={[rowStyles.pill, joined && styles.joined]}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  joined: { borderWidth: 1, borderColor: J6Colors.nivoPurple, backgroundColor: J6Colors.nivoPurple3 },
});
