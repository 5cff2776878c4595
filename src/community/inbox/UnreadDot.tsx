/*
 * Shows a small ringed dot in the colours of the appearance at render time.
 */
import { View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Colorz, ThemeStyleSheet } from './ThemeStyleSheet.ts';

/** The dot at the top right corner of its parent. */
export const UnreadDot = () => <View accessibilityLabel="Unread" style={ThemeStyleSheet.selectStyle(sheets).dot} />;

/**
 * The ring is a palette key, so it is #ffffff in light and #000000 in dark.
 */
const sheets = ThemeStyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: Colorz.white,
    backgroundColor: J6Colors.iloPink,
  },
});
