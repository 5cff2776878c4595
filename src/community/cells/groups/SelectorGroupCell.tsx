/*
 * Draws a group as a row that can be picked, announced as a radio button and marked with a check
 * when selected. The row holds no selection: a press hands the group and its category to the
 * callback, and the mark follows the selected prop.
 */
import { memo } from 'react';
import type { GroupRecord } from '#api/records.ts';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { GroupTexts } from './groupParts.tsx';

interface Props<Category> {
  group: GroupRecord;
  /** Passed back with the group. */
  category?: Category;
  selected?: boolean;
  /**
   * Without this callback a press does nothing.
   */
  onGroupSelected?: (group: GroupRecord, category: Category | undefined) => void;
}

/**
 * The type parameter ties the category prop to the callback's second argument. memo would lose it,
 * so the export casts the memoised component back to this function's type.
 */
function Cell<Category>({ group, category, selected = false, onGroupSelected }: Props<Category>) {
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      activeOpacity={0.7}
      style={rowStyles.row}
      onPress={() => onGroupSelected?.(group, category)}
    >
      <GroupPicture image={group.image} name={group.name} color={group.color} size={40} />
      <GroupTexts group={group} />
      {selected && <Icon name="check" size={22} color={J6Colors.nivoPurple} />}
    </Touchable>
  );
}

/** A row of the composers' group picker. */
export const SelectorGroupCell = memo(Cell) as typeof Cell;
