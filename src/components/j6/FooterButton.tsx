/*
 * Renders an action button inside a padded bar. Loading swaps the text for a spinner but leaves
 * the button pressable; only `disabled` blocks presses. Later entries in a style list win, so the
 * floating position and the safe-area padding override `wrapperStyle`, while `buttonStyle`
 * overrides the button's base look.
 */
import { memo } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { BoxNoneView } from './BoxNoneView.tsx';
import { J6Colors } from './J6Colors.ts';
import { SemiboldText } from './Text.tsx';

interface FooterButtonProps {
  text?: string;
  onPress?: () => void;
  /** Lays the bar over the bottom of the page. */
  floating?: boolean;
  /**
   * Adds the bottom inset to the bar's own 10 points; on unless set to false.
   */
  safeArea?: boolean;
  loading?: boolean;
  disabled?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * Applies only while disabled, and wins over `buttonStyle` because it comes later.
   */
  disabledStyle?: StyleProp<ViewStyle>;
}

export const FooterButton = memo(function FooterButton(props: FooterButtonProps) {
  const { text, onPress, floating = false, safeArea = true, loading = false, disabled = false } = props;
  return (
    <BoxNoneView
      style={[
        styles.bar,
        props.wrapperStyle,
        floating && styles.floating,
        safeArea && { paddingBottom: BAR_INSET + iosSafeBottomPadding() },
      ]}
    >
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={text}
        aria-busy={loading}
        disabled={disabled}
        onPress={onPress}
        style={[styles.button, props.buttonStyle, disabled && [styles.disabled, props.disabledStyle]]}
      >
        {loading ? <ActivityIndicator color="white" /> : <SemiboldText style={styles.text}>{text}</SemiboldText>}
      </Touchable>
    </BoxNoneView>
  );
});

/**
 * Shared by the bar's vertical padding and the safe-area sum, so that the two stay in step.
 */
const BAR_INSET = 10;

const styles = StyleSheet.create({
  bar: { backgroundColor: '#E4E5F6', paddingHorizontal: 16, paddingVertical: BAR_INSET },
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  button: {
    height: 48,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: J6Colors.nivoPurple,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { backgroundColor: '#bbbbbb' },
  text: { fontSize: 20, color: 'white' },
});
