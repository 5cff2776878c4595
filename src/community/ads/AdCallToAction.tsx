import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { appStyles } from '#components/base/appStyles.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { Triangle } from '#img/triangle.tsx';
import { navBarTintColor, opacityColor } from '#utils/colors.ts';
import type { useTaggedView } from './useTaggedView.ts';

const FILL_DELAY = 1000;
const FILL_DURATION = 500;

export interface AdRowHandle {
  /** Fills the button from empty, to this width or its own. */
  playCTAAnimation(width?: number): void;
}

interface Props {
  ref?: Ref<AdRowHandle>;
  text?: string;
  /** As wide as its label. */
  compact?: boolean;
  taggedView: ReturnType<typeof useTaggedView>['view'];
  style?: StyleProp<ViewStyle>;
}

/** The button of a native ad. It only looks like one: touches go through it to the ad, which the host opens. */
export function AdCallToAction({ ref, text, compact, taggedView, style }: Props) {
  const [fill] = useState(() => new Animated.Value(0));
  const [ownWidth, setOwnWidth] = useState(0);
  const play = (width?: number) => {
    fill.setValue(0);
    const toValue = width || ownWidth;
    if (toValue <= 0) return;
    // Only the layout can clip, which no native animation reaches.
    const timing = { toValue, delay: FILL_DELAY, duration: FILL_DURATION, useNativeDriver: false };
    Animated.timing(fill, { ...timing, isInteraction: false }).start();
  };
  useImperativeHandle(ref, () => ({ playCTAAnimation: play }));
  useEffect(() => () => fill.stopAnimation(), [fill]);

  const looks = adCallToActionStyles();
  const pill = [looks.pill, compact && styles.compact];
  const label = (color?: string) => (
    <>
      <SemiboldText numberOfLines={1} style={[looks.label, compact && styles.compactLabel, color && { color }]}>
        {text || 'Learn More'}
      </SemiboldText>
      <Triangle color={color ?? navBarTintColor()} />
    </>
  );
  return (
    <View
      pointerEvents="none"
      style={[compact && styles.compactPlace, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        setOwnWidth(layout.width);
        play(layout.width);
      }}
    >
      <View aria-hidden style={pill}>
        {label()}
      </View>
      <Animated.View aria-hidden style={[styles.fill, { width: fill }]}>
        <View style={[pill, looks.solid, { width: ownWidth }]}>{label('white')}</View>
      </Animated.View>
      <View {...taggedView} style={StyleSheet.absoluteFill}>
        <SemiboldText numberOfLines={1} style={styles.transparent}>
          {text || 'Learn More'}
        </SemiboldText>
      </View>
    </View>
  );
}

export const adCallToActionStyles = appStyles(() => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 32,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: opacityColor(navBarTintColor(), 0.5),
  },
  label: { marginRight: 13, fontSize: 14, color: navBarTintColor(), textTransform: 'uppercase', flexShrink: 1 },
  /** Its width comes from the layout, rounded: less space at the sides keeps the label whole. */
  solid: { paddingHorizontal: 15, backgroundColor: navBarTintColor() },
}));

const styles = StyleSheet.create({
  compactPlace: { alignSelf: 'flex-start' },
  compact: { height: 24, borderRadius: 12 },
  compactLabel: { fontSize: 12 },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  transparent: { color: 'transparent', textAlign: 'center' },
});
