/*
 * Draws one poll option in two looks, plain or with a product picture, and in two states: a button
 * to vote with, or a result with percentage and bar. Nothing here counts votes or keeps the
 * viewer's choice: the caller passes in `share`, `chosen` and `onPress`. The plain bar is sized in
 * percent of its own area, while the product bar gets a width in pixels so that it can slide in by
 * exactly that distance.
 */
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { PollOption, ProductPollOption } from '#api/records.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { usePollProgress } from '#utils/hooks/usePollProgress.ts';
import { formatNumber } from '#utils/numbers.ts';
import { J6Colors } from './J6Colors.ts';
import { ResizeImage } from './J6Image.tsx';
import { BoldText, SemiboldText, Text } from './Text.tsx';

interface ChoiceProps<Option> {
  option: Option;
  onPress: () => void;
}

interface ResultProps<Option> {
  option: Option;
  /** The option's share of all votes, from 0 to 1. */
  share: number;
  /** Whether the viewer voted for this option. */
  chosen: boolean;
}

/**
 * Expects a fraction: 0.25 reaches the formatter as 25.
 */
const percent = (share: number) => `${formatNumber(share * 100, 1, Math.round)}%`;

export function PlainChoice({ option, onPress }: ChoiceProps<PollOption>) {
  return (
    <Touchable accessibilityRole="button" hitSlop={touchArea(80, 30)} onPress={onPress} style={styles.plainChoice}>
      <SemiboldText numberOfLines={1} style={styles.purple}>
        {option.option_text}
      </SemiboldText>
    </Touchable>
  );
}

/**
 * The bar takes `share` as a percentage of the area right of the number, so 0.25 fills a quarter
 * of it. The label is positioned absolutely over the bar, so a narrow bar does not cut it short.
 */
export function PlainResult({ option, share, chosen }: ResultProps<PollOption>) {
  return (
    <View style={styles.plainResult}>
      <SemiboldText style={styles.plainPercent}>{percent(share)}</SemiboldText>
      <View style={styles.plainArea}>
        <View style={[styles.plainBar, { width: `${share * 100}%` }, chosen && styles.plainBarChosen]} />
        <Text numberOfLines={1} style={styles.plainText}>
          {option.option_text}
        </Text>
      </View>
    </View>
  );
}

/**
 * An option without `goods` passes an undefined `uri` rather than throwing.
 */
const ProductPicture = ({ option }: { option: ProductPollOption }) => (
  <ResizeImage source={{ uri: option.goods?.main_image }} resizeMode="contain" style={styles.picture} />
);

export function ProductChoice({ option, onPress }: ChoiceProps<ProductPollOption>) {
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.productChoice}>
      <ProductPicture option={option} />
      <View style={styles.divider} />
      <SemiboldText numberOfLines={1} style={styles.productChoiceText}>
        {option.option_text}
      </SemiboldText>
    </Touchable>
  );
}

/** A product option's result, whose bar slides in on mount. */
export function ProductResult({ option, share, chosen }: ResultProps<ProductPollOption>) {
  // In pixels, since the slide below needs a number: in a window 430 wide, a share of 0.5 gives
  // 0.5 * (430 - 130) = 150. The hook renders again when the window's size changes, so the bar
  // follows a rotation.
  const width = share * (useWindowDimensions().width - 130);
  const progress = usePollProgress();
  // At progress 0 a bar of 150 sits 150 to the left, wholly outside `productArea`, whose hidden
  // overflow clips it; at 1 it is in place.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <View style={styles.productResult}>
      <BoldText numberOfLines={1} style={styles.productPercent}>
        {percent(share)}
      </BoldText>
      <View style={styles.frame}>
        <ProductPicture option={option} />
      </View>
      <View style={styles.productArea}>
        <Animated.View
          style={[styles.productBar, { width, transform: [{ translateX }] }, chosen && styles.productBarChosen]}
        />
      </View>
      <SemiboldText numberOfLines={1} style={styles.productText}>
        {option.option_text}
      </SemiboldText>
    </View>
  );
}

/**
 * Several sizes depend on each other. The frame's 48 less its two borders of 2 leaves 44 for the
 * picture, and the product label starts at 114: 50 for the percentage, 48 for the frame and a gap
 * of 16. The chosen colours win only because they come after the base bar style in the style
 * arrays.
 */
const styles = StyleSheet.create({
  purple: { color: J6Colors.nivoPurple },
  plainChoice: {
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: '#5967d04d',
    borderRadius: 4,
  },
  plainResult: { flexDirection: 'row', alignItems: 'center' },
  plainPercent: { width: 50, marginRight: 16, textAlign: 'right' },
  plainArea: { flex: 1, height: 30, justifyContent: 'center' },
  plainBar: { height: 30, borderRadius: 4, backgroundColor: '#eeeeee' },
  plainBarChosen: { backgroundColor: '#8f9aff' },
  plainText: { position: 'absolute', left: 10, right: 10 },
  picture: { width: 44, height: 44, borderRadius: 4, backgroundColor: 'white' },
  productChoice: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    borderWidth: 1.5,
    borderColor: J6Colors.nivoPurple2,
    borderRadius: 4,
    overflow: 'hidden',
  },
  divider: { width: 1.5, height: '100%', backgroundColor: J6Colors.nivoPurple2 },
  productChoiceText: { flex: 1, marginHorizontal: 16, fontSize: 16, color: J6Colors.nivoPurple },
  productResult: { flexDirection: 'row', alignItems: 'center', height: 48 },
  productPercent: { width: 50, fontSize: 16, color: J6Colors.nivoPurple },
  frame: {
    width: 48,
    height: 48,
    borderWidth: 2,
    borderColor: J6Colors.nivoPurple2,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
  },
  productArea: { flex: 1, overflow: 'hidden' },
  productBar: {
    height: 48,
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: J6Colors.nivoPurple2,
  },
  productBarChosen: { backgroundColor: '#8c99ff' },
  productText: { position: 'absolute', left: 114, right: 16, fontSize: 16 },
});
