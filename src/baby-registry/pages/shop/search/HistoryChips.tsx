/*
 * Shows past search keywords as a wrapping row of chips, with a button to delete them. It keeps no
 * state: the history, the folded state and the handlers all come from the caller. A chip press
 * hands its keyword to `onSearch`, while the delete button passes `onDelete` to a confirmation
 * helper instead of calling it directly.
 */
import { StyleSheet, View } from 'react-native';
import { askToDeleteSearchHistory } from '#common/askToDeleteSearchHistory.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { opacityColor } from '#utils/colors.ts';

/**
 * With 8 keywords all are shown and there is no toggle. With 9, the first 8 are shown, followed by
 * the toggle that reveals the last.
 */
const FOLDED_COUNT = 8;

interface Props {
  /**
   * Keywords must be distinct, since each is its chip's React key. They are shown in the order
   * given, so folding keeps the first ones.
   */
  history: string[];
  /**
   * Held by the page, so it survives when this component is unmounted while the user types.
   */
  expanded: boolean;
  onToggle: () => void;
  onSearch: (keyword: string) => void;
  onDelete: () => void;
}

export function HistoryChips({ history, expanded, onToggle, onSearch, onDelete }: Props) {
  // Nothing is rendered for an empty history, so neither the title nor the section's padding takes
  // up space.
  if (history.length === 0) return null;
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          History
        </SemiboldText>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Delete history"
          hitSlop={touchArea(20)}
          onPress={() => askToDeleteSearchHistory(onDelete)}
        >
          <Icon name="delete" size={20} color={J6Colors.grey} />
        </Touchable>
      </View>
      <View style={styles.chips}>
        {(expanded ? history : history.slice(0, FOLDED_COUNT)).map((keyword) => (
          <Touchable key={keyword} accessibilityRole="button" style={styles.chip} onPress={() => onSearch(keyword)}>
            <Text numberOfLines={1} style={styles.keyword}>
              {keyword}
            </Text>
          </Touchable>
        ))}
        {history.length > FOLDED_COUNT && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="More history"
            aria-expanded={expanded}
            style={styles.chip}
            onPress={onToggle}
          >
            <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={18} color={J6Colors.nivoPurple} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * `maxWidth` stops a long keyword at the width of the row, where `numberOfLines` cuts it to one
 * line. Shorter chips keep their natural width and wrap.
 */
const styles = StyleSheet.create({
  section: { gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 7,
    borderRadius: 16,
    backgroundColor: opacityColor(J6Colors.nivoPurple, 0.15),
  },
  keyword: { fontSize: 14, lineHeight: 18, color: J6Colors.nivoPurple },
});
