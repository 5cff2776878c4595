import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { inOrder } from './base/inOrder.ts';

interface Props<Item> {
  data: readonly Item[];
  /** The number of items in a row. */
  rowCount: number;
  /** The gap between the items of a row. Without it, items keep their own size and are spread over the row. */
  rowSpace?: number;
  /** The gap between rows. */
  columnSpace?: number;
  /** `index` is the item's position within its row. */
  renderItem: (item: Item, index: number, itemWidth?: number) => ReactNode;
  centerShortRow?: boolean;
  /** Margins and paddings are subtracted from the items' width only if the style is a plain object. */
  style?: StyleProp<ViewStyle>;
}

function horizontalInsets(style: StyleProp<ViewStyle>): number {
  const box = (Array.isArray(style) ? {} : style || {}) as ViewStyle;
  const inset = (side: 'Left' | 'Right') =>
    Number(
      box[`padding${side}`] ||
        box.paddingHorizontal ||
        box.padding ||
        box[`margin${side}`] ||
        box.marginHorizontal ||
        box.margin,
    ) || 0;
  return inset('Left') + inset('Right');
}

export function GridView<Item>(props: Props<Item>): ReactNode {
  const { data, rowCount, rowSpace, columnSpace, renderItem, centerShortRow, style } = props;
  const [width, setWidth] = useState<number>();
  const sharesWidth = rowSpace !== undefined;
  const itemWidth =
    sharesWidth && width ? (width - (rowCount - 1) * rowSpace - horizontalInsets(style)) / rowCount : undefined;

  const renderRow = (_: unknown, row: number) => {
    const items = sharesWidth && !width ? [] : data.slice(row * rowCount, (row + 1) * rowCount);
    const isCentered = centerShortRow && items.length < rowCount;
    return (
      <View key={row} style={[styles.row, isCentered && { justifyContent: 'center', columnGap: rowSpace }]}>
        {inOrder(items, (item, index) => (
          <View style={{ width: itemWidth }}>{renderItem(item, index, itemWidth)}</View>
        ))}
      </View>
    );
  };
  return (
    <View
      style={[{ rowGap: columnSpace }, style]}
      onLayout={sharesWidth ? ({ nativeEvent }) => setWidth(nativeEvent.layout.width) : undefined}
    >
      {Array.from({ length: Math.ceil(data.length / rowCount) }, renderRow)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
