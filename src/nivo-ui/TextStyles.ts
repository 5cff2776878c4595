/*
 * Builds a table of shared text presets from small helpers that each fix a colour and take a size
 * and a line height. The presets are created once at load, while `noOutline` is a getter that
 * checks the platform at each access.
 */
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { Color } from './Color.ts';

const sized = (fontSize: number, lineHeight: number, color: string): TextStyle => ({ fontSize, lineHeight, color });
const black = (fontSize: number, lineHeight: number) => sized(fontSize, lineHeight, Color.DarkText);
const white = (fontSize: number, lineHeight: number) => sized(fontSize, lineHeight, Color.White);
const purple = (fontSize: number, lineHeight: number) => sized(fontSize, lineHeight, Color.Purple);
const center: TextStyle = { textAlign: 'center' };

/**
 * Entries that need more than size and colour spread a helper's result and add to it, as the
 * centred ones do.
 */
const presets = StyleSheet.create({
  plain: { fontSize: 16, color: Color.DarkText },
  rightAction: { flex: 1, textAlign: 'right', color: Color.Purple },
  white_18_24: white(18, 24),
  purple_16_24: purple(16, 24),
  purple_16_24_center: { ...purple(16, 24), ...center },
  purple_14_16: purple(14, 16),
  black_16_24: black(16, 24),
  black_16_20: black(16, 20),
  black_20_24: black(20, 24),
  black_14_16: black(14, 16),
  black_14_16_center: { ...black(14, 16), ...center },
  white_12_14: white(12, 14),
  white_14_16: white(14, 16),
  white_16_24: white(16, 24),
  black_12_14: black(12, 14),
  black_28_34: black(28, 34),
  black_32_38: black(32, 38),
  black_40_48: black(40, 48),
  black_24_29: black(24, 29),
  purple_12_14: purple(12, 14),
  textAction: { ...purple(14, 16), letterSpacing: 0.8 },
});

/** Ready-made sizes and colours: colour_size_lineHeight. The font comes from the text component. */
export const TextStyles = {
  ...presets,
  /** Removes the browser's focus outline from a field. */
  get noOutline(): TextStyle {
    // An empty object lets callers put this in a style list on a phone without a check of their
    // own.
    if (Platform.OS !== 'web') return {};
    // The cast only satisfies the style type; the value at run time is still `none`.
    return { outlineStyle: 'none' as 'solid', outlineWidth: 0, outlineColor: 'transparent' };
  },
};
