/*
 * Gives ButtonBase the kit's shape, font and default colour, leaving behaviour to the base.
 */
import { StyleSheet } from 'react-native';
import { ButtonBase, type ButtonBaseProps } from '#components/base/ButtonBase.tsx';
import { Color } from './Color.ts';
import { FontStyles } from './FontStyles.ts';

/**
 * Everything is optional, and the two icon elements can't be passed.
 */
export type ButtonV2Props = Partial<Omit<ButtonBaseProps, 'startIconEl' | 'endIconEl'>>;

/** The kit's pill; its label is in capitals unless `upperCase` is false. */
export function ButtonV2({ color = Color.Purple, upperCase = true, ...props }: ButtonV2Props) {
  const label = [FontStyles.baseStyle, FontStyles.semiboldFont, styles.label];
  const appearance = { box: styles.box, label, outlinedLabel: Color.DarkText };
  return <ButtonBase {...props} color={color} upperCase={upperCase} appearance={appearance} />;
}

/**
 * The radius is half the height, 56 / 2 = 28, so the ends are fully round.
 */
const styles = StyleSheet.create({
  box: { height: 56, borderRadius: 28 },
  label: { fontSize: 14, letterSpacing: 1.61 },
});
