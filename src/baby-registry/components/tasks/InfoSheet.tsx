/*
 * Renders an explanation from a plain template, so the opener supplies only text. The number of
 * lines picks the form: two or more become rows with a `StepMark` each, and a single one goes
 * through markdown. The handle on top can be tapped only if `onTap` is given.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { StepMark, TASK_GREEN } from './StepMark.tsx';

interface Props {
  template: { title?: string; lines?: string[]; footer?: string };
  /** Called for a tap on the handle. */
  onTap?: () => void;
}

/** A short explanation: numbered lines, or one line in which "**" marks highlights. */
export function InfoSheet({ template: { title, lines = [], footer }, onTap }: Props) {
  // "**" has meaning in the single form alone: `['Tap **Share**']` highlights "Share", while in
  // numbered rows the asterisks would show as typed. Steps count from 1, so index 0 gets the
  // number 1.
  return (
    <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding() + 16 }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Sheet handle"
        disabled={!onTap}
        hitSlop={touchArea(44, 17)}
        style={styles.strip}
        onPress={() => onTap?.()}
      >
        <View style={styles.handle} />
      </Pressable>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        {title}
      </SemiboldText>
      {lines.length > 1 ? (
        inOrder(lines, (line, index) => (
          <View style={styles.row}>
            <StepMark step={index + 1} />
            <Text style={[styles.line, styles.fill]}>{line}</Text>
          </View>
        ))
      ) : (
        <MarkdownText markdown={lines[0]} textStyle={styles.line} boldTextStyle={styles.highlight} />
      )}
      {footer ? <Text style={styles.footer}>{footer}</Text> : null}
    </View>
  );
}

/**
 * The footer's margin of 30 is the step disc's 20 plus the row's gap of 10, which lines it up with
 * the text of the numbered rows.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16, rowGap: 16 },
  strip: { height: 17, alignItems: 'center', justifyContent: 'center' },
  handle: { width: 37, height: 5, borderRadius: 3, backgroundColor: J6Colors.border },
  title: { fontSize: 20 },
  row: { flexDirection: 'row', columnGap: 10 },
  fill: { flex: 1 },
  line: { fontSize: 18, lineHeight: 22 },
  highlight: { color: TASK_GREEN },
  footer: { marginLeft: 30, fontSize: 16, color: J6Colors.lightText },
});
