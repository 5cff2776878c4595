/*
 * Draws the row of segments and reports a choice to its parent, which owns the selection. One
 * table supplies the labels, the logged events and the `Segment` type, so the three cannot drift
 * apart.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';

/**
 * `as const` keeps the labels as literal types, from which `Segment` is derived, and lets `event`
 * index LoggingEvent by name. The second entry is drawn with the dividers, so the layout expects
 * three.
 */
const SEGMENTS = [
  { label: 'Topic', event: 'BTN_CLK_FORUM_SEARCH_TOPIC' },
  { label: 'Reply', event: 'BTN_CLK_FORUM_SEARCH_REPLY' },
  { label: 'Group', event: 'BTN_CLK_FORUM_SEARCH_GROUP' },
] as const;

export type Segment = (typeof SEGMENTS)[number]['label'];

interface Props {
  selected: Segment;
  onChange(segment: Segment): void;
}

/** Every press is logged, also one on the selected segment. */
export function SegmentSwitch({ selected, onChange }: Props) {
  return (
    <View accessibilityRole="tablist" style={[styles.frame, Platform.OS === 'ios' && styles.rounded]}>
      {SEGMENTS.map(({ label, event }, index) => {
        const isSelected = label === selected;
        return (
          <Touchable
            key={label}
            accessibilityRole="tab"
            aria-selected={isSelected}
            style={[styles.segment, index === 1 && styles.middle, isSelected && styles.selected]}
            onPress={() => {
              // Logged before the comparison, because a press on the selected segment ends there.
              LoggingEvent[event]();
              // The parent searches again at each change, so passing on the selected segment would
              // repeat its request.
              if (!isSelected) onChange(label);
            }}
          >
            <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The clipping in `frame` keeps the filled background of an outer segment inside the rounded
 * corners on iOS.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    height: 30,
    margin: 8,
    borderWidth: 1,
    borderColor: J6Colors.nivoPurple,
    overflow: 'hidden',
  },
  rounded: { borderRadius: 5 },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  middle: {
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.nivoPurple,
  },
  selected: { backgroundColor: '#5A62D2' },
  label: { fontSize: 14, color: J6Colors.nivoPurple },
  selectedLabel: { color: 'white' },
});
