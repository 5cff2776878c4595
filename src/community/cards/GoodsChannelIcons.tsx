/*
 * Draws a product's offers as a row of overlapping store icons. The icons are positioned
 * absolutely and add nothing to the size of the row, so height and width are computed from the
 * icon size and the number shown. With a handler the row becomes a button, without one a plain
 * view.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsItemRecord } from '#api/records.ts';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

interface Props {
  goodsItems?: GoodsItemRecord[];
  iconSize?: number;
  maxIconCount?: number;
  /** Without a handler, taps reach the view behind the icons. */
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Share of an icon's width that the next one overlaps: at 32, Math.round(4.8) = 5, so the icons
 * start 27 apart.
 */
const OVERLAP = 0.15;

/** The stores that offer a product. */
export function GoodsChannelIcons({ goodsItems, iconSize = 32, maxIconCount = 4, onClick, style }: Props) {
  if (!goodsItems) return null;
  // A lone item of an unknown store gets the full icon width, 32 and not 27, plus a margin on its
  // right.
  const isUnknownStore = goodsItems.length === 1 && goodsItems[0]?.channel_type === GoodsChannelTypes.TYPE_UNKNOW;
  const shown = goodsItems.slice(0, maxIconCount);
  const step = iconSize - Math.round(iconSize * OVERLAP);
  const row = [
    styles.row,
    { height: iconSize, width: isUnknownStore ? iconSize : shown.length * step },
    isUnknownStore && styles.unknownStore,
    style,
  ];
  const icons = shown.map((goodsItem, index) => (
    <ChannelIcon
      key={goodsItem.goods_item_uuid}
      goodsItem={goodsItem}
      iconSize={iconSize}
      style={[styles.icon, { left: index * step }]}
    />
  ));
  return onClick ? (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Stores"
      hitSlop={touchArea(shown.length * step, iconSize)}
      style={row}
      onPress={onClick}
    >
      {icons}
    </Touchable>
  ) : (
    <View style={row}>{icons}</View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  unknownStore: { marginRight: 20 },
  icon: { position: 'absolute' },
});
