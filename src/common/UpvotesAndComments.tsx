/*
 * Shows a product's counts, worded by `appendGoodsCountInfo`, as a single line of light text that
 * is cut short when space runs out.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { appendGoodsCountInfo, type GoodsCounts } from '#utils/prices.ts';

interface Props {
  goods: GoodsCounts;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after the default style, so it can replace the size and colour.
   */
  textStyle?: StyleProp<TextStyle>;
}

/** "3 Upvotes • 1 Recommendation" */
export function UpvotesAndComments({ goods, containerStyle, textStyle }: Props) {
  return (
    <View style={containerStyle}>
      <Text numberOfLines={1} style={[styles.counts, textStyle]}>
        {appendGoodsCountInfo(goods)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  counts: { fontSize: 14, color: J6Colors.lightText },
});
