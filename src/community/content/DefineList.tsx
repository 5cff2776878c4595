/*
 * Shows a list of terms whose explanations open and close on a tap. Each item holds its own open
 * state, so several can be open at once and the list needs to know nothing about them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

interface Item {
  title: string;
  description: string;
}

/** A term; a tap opens and closes its explanation. */
export function DefineListItem({ title, description }: Item) {
  const [expand, setExpand] = useState(false);
  // The title and the icon share this colour, so both show whether the item is open.
  const color = expand ? J6Colors.nivoPurple : J6Colors.darkText;
  return (
    <View style={styles.item}>
      <Touchable
        accessibilityRole="button"
        aria-expanded={expand}
        activeOpacity={0.7}
        hitSlop={touchArea(80, 24)}
        style={styles.head}
        onPress={() => setExpand(!expand)}
      >
        <SemiboldText style={[styles.title, { color }]}>{title}</SemiboldText>
        <Icon name="add-circle" size={18} color={color} style={expand && styles.turned} />
      </Touchable>
      {expand && <Text style={styles.description}>{description}</Text>}
    </View>
  );
}

/**
 * Needs nothing from a render, so a single function serves all lists.
 */
const renderItem = (item: Item) => <DefineListItem {...item} />;

export function DefineList({ items }: { items: Item[] }) {
  return <View style={styles.list}>{inOrder(items, renderItem)}</View>;
}

/**
 * Sets only the colour; each style adds the width for its own side.
 */
const divider = { borderColor: J6Colors.border };

/**
 * Items draw the line above them and the list draws the last one, so 3 items have 4 lines and none
 * is doubled. Turning the plus icon by 45 degrees makes it a cross.
 */
const styles = StyleSheet.create({
  list: { ...divider, borderBottomWidth: StyleSheet.hairlineWidth },
  item: { ...divider, borderTopWidth: StyleSheet.hairlineWidth, paddingVertical: 16 },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, marginRight: 12, fontSize: 18, lineHeight: 24 },
  turned: { transform: [{ rotate: '45deg' }] },
  description: { marginTop: 16, fontSize: 16, lineHeight: 22 },
});
