/*
 * Draws the small pressable label that marks an ad and opens the host's menu. Both exported
 * variants share one component and differ in text, colours and position. A press hands the label's
 * own view to the parent, which passes it on to the ad request.
 */
import { useRef } from 'react';
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { Triangle } from '#img/triangle.tsx';

interface Props {
  text: string;
  size: number;
  color: string;
  style: StyleProp<ViewStyle>;
  onPressMenu: (tag: View | null) => void;
}

/** Labels an ad, and opens its menu. */
function MenuTag({ text, size, color, style, onPressMenu }: Props) {
  // The menu callback receives this view because the host can need the pressed button, not only
  // the ad. The type allows null, since the ref is empty while the label is not mounted.
  const tag = useRef<View>(null);
  return (
    <Touchable
      ref={tag}
      accessibilityRole="button"
      hitSlop={touchArea(28, 15)}
      style={[styles.row, style]}
      onPress={() => onPressMenu(tag.current)}
    >
      <Text style={{ fontSize: size, lineHeight: 13, color }}>{text}</Text>
      <Triangle width={5} height={6} color={color} style={styles.arrow} />
    </Touchable>
  );
}

/**
 * The distance from the top comes from the caller, because it depends on the layout of the ad row;
 * the right edge is fixed.
 */
export const AdTag = ({ top, onPressMenu }: Pick<Props, 'onPressMenu'> & { top: number }) => (
  <MenuTag text="Ad" size={11} color={J6Colors.lightText} style={[styles.ad, { top }]} onPressMenu={onPressMenu} />
);

export const SponsoredTag = ({ onPressMenu }: Pick<Props, 'onPressMenu'>) => (
  <MenuTag text="SPONSORED" size={10} color="#fafafa" style={styles.sponsored} onPressMenu={onPressMenu} />
);

/**
 * The row is positioned absolutely, so the label takes no space and lies over the ad, relative to
 * the parent in which it is rendered.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', flexDirection: 'row', alignItems: 'center', minHeight: 15, paddingHorizontal: 4 },
  arrow: { marginLeft: 3, transform: [{ rotate: '90deg' }] },
  ad: {
    right: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.grey,
    borderRadius: 3,
    backgroundColor: 'white',
  },
  sponsored: { top: 16, left: 16, backgroundColor: 'black' },
});
