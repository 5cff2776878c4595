/*
 * Builds a sizing function and a set of wrapped elements for one reference screen. Each wrapper
 * flattens its style on render, multiplies the numeric lengths by the width ratio and passes all
 * other props through. Heights use the width ratio too, which keeps proportions; `scaleH` is only
 * handed out to callers.
 */
import type { ComponentPropsWithRef, ComponentType } from 'react';
import { Dimensions, Image, type StyleProp, StyleSheet, View } from 'react-native';
import { BoldText, LightText, SemiboldText, Text } from '#components/j6/Text.tsx';

/**
 * Matches `marginTop`, `borderWidth` and `maxHeight`, but not `flex`, `opacity` or `fontWeight`,
 * whose numbers are no lengths.
 */
const LENGTH =
  /^(?:margin|padding|top|right|bottom|left|fontSize|lineHeight|letterSpacing|gap)|(?:^w|W)idth$|(?:^h|H)eight$|Radius$|Gap$/;

/** Sizes and elements whose lengths are design points of a reference screen. The screen is measured once. */
export function scaledKit(referenceWidth: number, referenceHeight: number) {
  const screen = Dimensions.get('screen');
  const scaleW = screen.width / referenceWidth;
  const scaleH = screen.height / referenceHeight;
  const MSize = (length = 0) => length * scaleW;

  const rescale = (style: StyleProp<object>) =>
    Object.fromEntries(
      Object.entries(StyleSheet.flatten(style) ?? {}).map(([name, value]) => [
        name,
        typeof value === 'number' && LENGTH.test(name) ? MSize(value) : value,
      ]),
    );
  // Each call makes a new component type, so a kit built during a render would remount its
  // elements every time.
  const scaled = <Props extends { style?: unknown }>(Element: ComponentType<Props>): ComponentType<Props> =>
    function Scaled(props) {
      return <Element {...props} style={rescale(props.style as StyleProp<object>)} />;
    };

  return {
    scaleW,
    scaleH,
    MSize,
    MView: scaled(View as ComponentType<ComponentPropsWithRef<typeof View>>),
    MImage: scaled(Image as ComponentType<ComponentPropsWithRef<typeof Image>>),
    MText: scaled(Text),
    MLightText: scaled(LightText),
    MSemiBoldText: scaled(SemiboldText),
    MBoldText: scaled(BoldText),
  };
}
