/*
 * Draws an interest as a tile with its name over a dimmed picture, either as a plain button or as
 * a checkbox. The caller owns the selection: a press only reports the interest, and the mark
 * changes when new props arrive.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InterestRecord } from '#api/groups.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props {
  interest: InterestRecord;
  selectable?: boolean;
  selected?: boolean;
  /**
   * Gets the cell's view too, which may be null. A handler that is new on each render defeats the
   * memo.
   */
  onPress?: (cell: View | null, interest: InterestRecord) => void;
}

/** Takes half of its row, the gap around the tile included. */
export const InterestCell = memo(function InterestCell({ interest, selectable, selected, onPress }: Props) {
  const cell = useRef<View>(null);
  // Selected counts only together with selectable, so a plain button never shows the mark.
  const checked = Boolean(selectable && selected);
  return (
    <Touchable
      ref={cell}
      accessibilityRole={selectable ? 'checkbox' : 'button'}
      aria-checked={selectable ? checked : undefined}
      activeOpacity={0.8}
      style={styles.half}
      onPress={() => onPress?.(cell.current, interest)}
    >
      <View style={styles.tile}>
        {interest.image ? <ResizeImage source={{ uri: interest.image }} style={StyleSheet.absoluteFill} /> : null}
        <View style={[styles.veil, checked && styles.checked]}>
          <SemiboldText numberOfLines={2} style={styles.name}>
            {interest.name}
          </SemiboldText>
          {checked && <Icon name="check-circle" size={20} color="white" style={styles.mark} />}
        </View>
      </View>
    </Touchable>
  );
});

/**
 * The veil darkens the picture behind the white name; checked comes later in the style list and
 * replaces its colour. Two paddings of 4 leave 8 between neighbouring tiles.
 */
const styles = StyleSheet.create({
  half: { width: '50%', padding: 4 },
  tile: { height: 80, borderRadius: 4, overflow: 'hidden' },
  veil: { flex: 1, justifyContent: 'center', paddingHorizontal: 12, backgroundColor: '#0005' },
  checked: { backgroundColor: '#5967E0B2' },
  name: { textAlign: 'center', fontSize: 16, color: 'white' },
  mark: { position: 'absolute', top: 6, right: 6 },
});
