/*
 * Shows the interest tags as a grid of picture tiles that act as checkboxes. It keeps no selection
 * of its own: a tap only reports the tile's uuid, and the veil and tick change once the caller
 * passes a new list.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TagRecord } from '#api/records.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { GridView } from '#components/GridView.tsx';
import { Icon } from '#components/Icon.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props {
  tags: TagRecord[];
  selected: string[];
  onToggle(uuid: string): void;
}

export function InterestGrid({ tags, selected, onToggle }: Props) {
  // The 32 is the grid's padding, 16 on either side. In a window 375 wide a tile gets (375 - 32 -
  // 7) / 2 = 168, and a height of 168 * 80 / 167, about 80, so its proportions hold on other
  // widths.
  const width = (useWindowDimensions().width - 32 - 7) / 2;
  const renderTag = ({ uuid, tag_name, background_url }: TagRecord) => {
    const isSelected = selected.includes(uuid);
    return (
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        activeOpacity={0.8}
        style={[styles.cell, { width, height: (width * 80) / 167 }]}
        onPress={() => onToggle(uuid)}
      >
        {background_url ? <Image source={{ uri: background_url }} style={StyleSheet.absoluteFill} /> : null}
        <View style={[StyleSheet.absoluteFill, isSelected ? styles.selectedVeil : styles.veil]} />
        <SemiboldText numberOfLines={2} style={styles.name}>
          {tag_name}
        </SemiboldText>
        {isSelected && <Icon name="check-circle" color="white" style={styles.tick} />}
      </Touchable>
    );
  };
  return <GridView data={tags} rowCount={2} columnSpace={11} renderItem={renderTag} style={styles.grid} />;
}

const styles = StyleSheet.create({
  grid: { padding: 16 },
  cell: { justifyContent: 'center', borderRadius: 4, overflow: 'hidden' },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  selectedVeil: { backgroundColor: 'rgba(89, 103, 208, 0.7)' },
  name: { marginHorizontal: 12, fontSize: 16, color: 'white', textAlign: 'center' },
  tick: { position: 'absolute', top: 3, right: 3 },
});
