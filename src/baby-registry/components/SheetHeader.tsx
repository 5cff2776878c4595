/*
 * Lays out a sheet's title in a bar of fixed height with the close button over one edge. The
 * button is positioned absolutely and takes no space in the layout, so the title stays centred
 * whichever side is chosen. A press calls onClose; hiding the sheet is up to the caller.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { ICXmark } from '#components/j6/ICXmark.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props {
  title: string;
  onClose: () => void;
  /**
   * Doubles as the name of the style property that is set to 0: 'left' yields { left: 0 }.
   */
  closeSide?: 'left' | 'right';
  /** Replaces the small dark cross. */
  closeIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** The centred title of a sheet, with its close button. The sheet provides the side margins. */
export function SheetHeader({ title, onClose, closeSide = 'right', closeIcon, style, titleStyle }: Props) {
  return (
    <View style={[styles.header, style]}>
      <SemiboldText accessibilityRole="header" numberOfLines={1} style={[styles.title, titleStyle]}>
        {title}
      </SemiboldText>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={touchArea(32)}
        style={[styles.close, { [closeSide]: 0 }]}
        onPress={() => onClose()}
      >
        {closeIcon ?? <ICXmark size={16} tintColor={J6Colors.darkText} />}
      </Touchable>
    </View>
  );
}

/**
 * The title's margin keeps long titles clear of the button: the default cross takes 16 plus 8 of
 * padding on both sides, 32 of the 40. A closeIcon wider than 24 would reach into the title.
 */
const styles = StyleSheet.create({
  header: { height: 56, alignItems: 'center', justifyContent: 'center' },
  title: { marginHorizontal: 40, fontSize: 16, color: J6Colors.darkText },
  close: { position: 'absolute', padding: 8 },
});
