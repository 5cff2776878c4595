/*
 * Shows a count between a minus and a plus button and keeps that count itself. Each press moves it
 * by one and reports the result, and a button is disabled once the count reaches its limit. The
 * parent learns the count through `onCountChanged`, starting at mount, or asks for it through the
 * ref.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { CircleView } from '#nivo-ui/layout/CircleView.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Props {
  minCount?: number;
  maxCount?: number;
  defaultCount?: number;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  /** Also called on mount, with the starting count. */
  onCountChanged?: (count: number) => void;
  ref?: Ref<{ getCount(): number }>;
}

export function InputNumberView(props: Props) {
  // At the default size, two 32-point circles leave 48 of the 112 points for the number.
  const { minCount = 1, maxCount = Number.MAX_VALUE, defaultCount = 1, width = 112, height = 32 } = props;
  // Taken as given: `defaultCount` is not moved into the range, and later changes to it have no
  // effect.
  const [count, setCount] = useState(defaultCount);
  // Rebuilt on each render, so `getCount` returns the count of the latest one.
  useImperativeHandle(props.ref, () => ({ getCount: () => count }));
  useOnMount(() => {
    props.onCountChanged?.(count);
  });

  const button = (step: -1 | 1, isAtLimit: boolean) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={step < 0 ? 'Decrease' : 'Increase'}
      hitSlop={touchArea(height)}
      disabled={isAtLimit}
      onPress={() => {
        setCount(count + step);
        // Reports `count + step` because `count` still holds the old number until the next render:
        // a plus at 4 reports 5.
        props.onCountChanged?.(count + step);
      }}
    >
      <CircleView
        size={height}
        color={isAtLimit ? Color.LightGray0 : Color.White}
        borderWidth={1}
        borderColor={Color.Border}
      >
        <Icon name={step < 0 ? 'minus' : 'plus'} size={height / 2} color={isAtLimit ? Color.White : Color.Black} />
      </CircleView>
    </Touchable>
  );
  return (
    <View style={[styles.row, { width, height }, props.style]}>
      {button(-1, count <= minCount)}
      <Text style={styles.count}>{count}</Text>
      {button(1, count >= maxCount)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  count: { flex: 1, alignSelf: 'center', fontSize: 16, textAlign: 'center' },
});
