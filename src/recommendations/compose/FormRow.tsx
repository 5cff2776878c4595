/*
 * Lays out the rows of a composer form, each led by a grey icon. A field starts as a prompt that
 * is pressed as a whole, and the caller swaps it for the filled row once there is content, such as
 * tag chips or a photo grid. Both use one row style, so padding and borders stay the same across
 * the swap.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

const GREY = '#757575';

interface PromptProps {
  icon: IconName;
  text: string;
  textStyle?: StyleProp<TextStyle>;
  hasArrow?: boolean;
  /**
   * Without a handler the row is disabled.
   */
  onPress?: () => void;
}

/** A row of a composer that is one button. */
export function PromptRow({ icon, text, textStyle, hasArrow = true, onPress }: PromptProps) {
  return (
    <Touchable accessibilityRole="button" disabled={!onPress} style={[styles.row, styles.centred]} onPress={onPress}>
      <Icon name={icon} size={20} color={GREY} />
      <Text numberOfLines={2} style={[styles.text, textStyle]}>
        {text}
      </Text>
      {hasArrow && <Icon name="chevron-right" size={20} color={GREY} />}
    </Touchable>
  );
}

/** The same row once it has a value. */
export function FilledRow({ icon, children }: { icon: IconName; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <Icon name={icon} size={20} color={GREY} style={styles.topIcon} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/**
 * The negative top margin lays a row's top border over the bottom border of the row above, so
 * neighbours show one hairline instead of two.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderTopWidth: StyleSheet.hairlineWidth,
    marginTop: -StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  centred: { alignItems: 'center' },
  text: { flex: 1, fontSize: 16, color: GREY },
  topIcon: { marginTop: 5 },
  content: { flex: 1 },
});
