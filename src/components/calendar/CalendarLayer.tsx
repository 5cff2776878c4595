import { Pressable, StyleSheet, View } from 'react-native';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { MonthCalendar, type MonthCalendarProps } from './MonthCalendar.tsx';

interface Props extends Omit<MonthCalendarProps, 'width'> {
  /** Called for a tap on the backdrop, and for the back key. */
  onClose: () => void;
  /** White space under the calendar, for a layer that reaches the screen's edge. */
  bottomInset?: number;
}

/** Covers its parent with a dimmed backdrop and shows the calendar at the bottom. Unmount it to hide it. */
export function CalendarLayer({ onClose, bottomInset, ...calendar }: Props) {
  const close = useLatest(onClose);
  useBackButton(() => {
    close.current();
    return true;
  });
  return (
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Close calendar"
        style={styles.backdrop}
        onPress={onClose}
      />
      <View style={[styles.foot, { paddingBottom: bottomInset }]}>
        <MonthCalendar {...calendar} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: '#00000050' },
  foot: { backgroundColor: 'white' },
});
