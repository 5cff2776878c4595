import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GroupRecord, Id } from '#api/records.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { includesId } from '#utils/ids.ts';

const ROWS_AT_A_TIME = 5;

interface RowProps {
  group: GroupRecord;
  selected: boolean;
  onSelect(groupId: Id): void;
}

function GroupRow({ group, selected, onSelect }: RowProps) {
  const { id, name, image, color, members_display = 0, category_name, description } = group;
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      activeOpacity={0.6}
      style={rowStyles.row}
      onPress={() => onSelect(id)}
    >
      <GroupPicture image={image} name={name} color={color} size={40} />
      <View style={rowStyles.texts}>
        <SemiboldText numberOfLines={1} style={rowStyles.name}>
          {name || 'Unknown Group'}
        </SemiboldText>
        <Text numberOfLines={1} style={rowStyles.count}>
          {`${members_display} members${category_name ? ` • ${category_name}` : ''}`}
        </Text>
        {description ? <Text style={styles.description}>{description}</Text> : null}
      </View>
      <Icon name={selected ? 'round-checkbox-checked' : 'round-checkbox'} size={28} />
    </Touchable>
  );
}

interface Props extends Pick<RowProps, 'onSelect'> {
  title: string;
  interestId: Id;
  groups?: GroupRecord[];
  moreGroups?: GroupRecord[];
  selectedIds: Id[];
}

/** The groups of one interest, to choose from. */
export function GroupsRow({ title, interestId, groups = [], moreGroups = [], selectedIds, onSelect }: Props) {
  const [displayCount, setDisplayCount] = useState(ROWS_AT_A_TIME);
  const candidates = [...groups, ...moreGroups];
  const seeMore = () => {
    setDisplayCount(displayCount + ROWS_AT_A_TIME);
    LoggingEvent.BTN_CLK_FORUM_ONBOARDING_GROUPS_SEE_MORE({ item_id: interestId });
  };
  return (
    <View>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        {title}
      </SemiboldText>
      {inOrder(candidates.slice(0, displayCount), (group) => (
        <GroupRow group={group} selected={includesId(selectedIds, group.id)} onSelect={onSelect} />
      ))}
      {displayCount < candidates.length && (
        <Touchable accessibilityRole="button" onPress={seeMore}>
          <SemiboldText style={styles.more}>See More</SemiboldText>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 20, marginBottom: 4, marginHorizontal: 16, fontSize: 17 },
  description: { fontSize: 13, lineHeight: 16, color: J6Colors.lightText },
  more: { padding: 14, fontSize: 15, textAlign: 'center', color: J6Colors.nivoPurple },
});
