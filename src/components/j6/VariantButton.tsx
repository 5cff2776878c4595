/*
 * Gives the shared `ButtonBase` this folder's colours and fonts, and passes its other props
 * through unchanged.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonBase, type ButtonBaseProps } from '#components/base/ButtonBase.tsx';
import { FontStyles } from './FontStyles.ts';
import { J6Colors } from './J6Colors.ts';

interface VariantButtonProps extends Partial<ButtonBaseProps> {
  fontSize?: number;
  fontStyle?: 'regular' | 'semibold' | 'bold';
}

export const VariantButton = memo(function VariantButton(props: VariantButtonProps) {
  const { color = J6Colors.nivoPurple, fontSize = 14, fontStyle = 'regular', ...rest } = props;
  // The font is looked up by name: `semibold` selects `FontStyles.semiboldFont`, so a new
  // `fontStyle` value needs an entry named that way.
  const label = [FontStyles.baseStyle, FontStyles[`${fontStyle}Font`], { fontSize }];
  // `appearance` comes after `rest`, so a caller can't replace it.
  return <ButtonBase {...rest} color={color} appearance={{ box: styles.box, label }} />;
});

const styles = StyleSheet.create({
  box: { paddingVertical: 12, borderRadius: 8 },
});
