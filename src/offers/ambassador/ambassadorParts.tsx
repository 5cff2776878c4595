/*
 * Provides stateless, styled pieces for ambassador screens: a pink section heading, a stretched
 * pill button and a bar with a hairline on top.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText } from '#components/j6/Text.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { AMBASSADOR_PINK } from './ambassadorPink.ts';

export function Heading({ text }: { text: string }) {
  return (
    <BoldText accessibilityRole="header" style={styles.heading}>
      {text}
    </BoldText>
  );
}

/**
 * highlighted and textStyle follow the spread, so a caller cannot change them, while the caller's
 * style comes last and wins over the height and radius here.
 */
export function WideButton({ style, ...props }: ComponentProps<typeof PillButton>) {
  return <PillButton {...props} highlighted style={[styles.button, style]} textStyle={styles.buttonText} />;
}

/**
 * The safe area is added to the padding: an inset of 34 gives 46, and none gives 12.
 */
export function BottomBar({ children }: { children: ReactNode }) {
  return <View style={[styles.bar, { paddingBottom: 12 + iosSafeBottomPadding() }]}>{children}</View>;
}

const styles = StyleSheet.create({
  heading: { marginTop: 12, fontSize: 20, color: AMBASSADOR_PINK },
  button: { alignSelf: 'stretch', height: 44, borderRadius: 22 },
  buttonText: { fontSize: 17 },
  bar: {
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 24,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
});
