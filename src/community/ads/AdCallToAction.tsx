import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { appStyles } from '#components/base/appStyles.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { Triangle } from '#img/triangle.tsx';
import { navBarTintColor, opacityColor } from '#utils/colors.ts';
import type { TaggedView } from './useTaggedView.ts';

const FILL_DELAY = 1000;
const FILL_DURATION = 500;

export interface AdRowHandle {
  /** Animates the button's fill from empty to this width, or to its own. */
  playCTAAnimation(width?: number): void;
}

interface Props {
  ref?: Ref<AdRowHandle>;
  text?: string;
  /** Makes the button only as wide as its label. */
  compact?: boolean;
  taggedView: TaggedView;
  style?: StyleProp<ViewStyle>;
}

/** The button of a native ad. It is not pressable: touches pass through to the ad, which the host opens. */
export function AdCallToAction({ ref, text, compact, taggedView, style }: Props) {
  const [fill] = useState(() => new Animated.Value(0));
  const [ownWidth, setOwnWidth] = useState(0);
  const play = (width?: number) => {
    fill.setValue(0);
    const toValue = width || ownWidth;
    if (toValue <= 0) return;
    // The fill animates a width, which the native driver cannot do.
    const timing = { toValue, delay: FILL_DELAY, duration: FILL_DURATION, useNativeDriver: false };
    Animated.timing(fill, { ...timing, isInteraction: false }).start();
  };
  useImperativeHandle(ref, () => ({ playCTAAnimation: play }));
  useEffect(() => () => fill.stopAnimation(), [fill]);

  const themed = adCallToActionStyles();
  const pill = [themed.pill, compact && styles.compact];
  const label = (color?: string) => (
    <>
      <SemiboldText numberOfLines={1} style={[themed.label, compact && styles.compactLabel, color && { color }]}>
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
        <View style={[pill, themed.solid, { width: ownWidth }]}>{label('white')}</View>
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
  /** The measured width is rounded, so less padding keeps the label from being cut off. */
  solid: { paddingHorizontal: 15, backgroundColor: navBarTintColor() },
}));

const styles = StyleSheet.create({
  compactPlace: { alignSelf: 'flex-start' },
  compact: { height: 24, borderRadius: 12 },
  compactLabel: { fontSize: 12 },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  transparent: { color: 'transparent', textAlign: 'center' },
});
