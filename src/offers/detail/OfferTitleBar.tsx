/*
 * Lays a bar over the page that fades from a lone white back button to a white title bar. Two
 * stacked layers, each with its own back button, get opposite opacities from `scrollY`. `isWhite`
 * switches what cannot fade: the status bar style, touch handling and which layer is hidden from
 * screen readers.
 */
import { useMemo } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { PageBackButton } from '#offers/components/PageBackButton.tsx';
import { iosStatusBarHeight } from '#utils/screen.ts';

interface Props {
  title?: string;
  /** Without it the bar is white from the start. */
  scrollY?: Animated.Value;
  isWhite: boolean;
}

/**
 * Also the height of the spacer in CouponOfferDetail, so the two cannot drift apart.
 */
export const titleBarHeight = (): number => iosStatusBarHeight() + NAV_THEME.height;

/** A white back button over a banner, which turns into a white title bar as the content scrolls. */
export function OfferTitleBar({ title, scrollY, isWhite }: Props) {
  // At an offset of 28 both layers are half visible; from 56 on only the white one is. Clamping
  // covers the negative offsets of an overscroll. Without `scrollY` each opacity takes its end
  // value, 1 and 0.
  const [fadeIn, fadeOut] = useMemo(() => {
    const fade = (from: number, to: number) => ({
      opacity: scrollY?.interpolate({ inputRange: [0, 56], outputRange: [from, to], extrapolate: 'clamp' }) ?? to,
    });
    return [fade(0, 1), fade(1, 0)];
  }, [scrollY]);
  // With `box-none`, touches beside the buttons reach the content below. Once the bar is white,
  // its own layer takes them instead.
  return (
    <View pointerEvents="box-none" style={[styles.bar, { height: titleBarHeight() }]}>
      <StatusBar statusBarStyle={isWhite ? 'dark-content' : 'light-content'} />
      <Animated.View
        aria-hidden={!isWhite}
        pointerEvents={isWhite ? 'auto' : 'box-none'}
        style={[styles.white, { paddingTop: iosStatusBarHeight() }, fadeIn]}
      >
        <View pointerEvents="none">
          <SemiboldText numberOfLines={1} style={[styles.title, Platform.OS === 'ios' && styles.centred]}>
            {title}
          </SemiboldText>
        </View>
        <PageBackButton tintColor={J6Colors.nivoPurple} />
      </Animated.View>
      <Animated.View aria-hidden={isWhite} pointerEvents="box-none" style={[StyleSheet.absoluteFill, fadeOut]}>
        <PageBackButton tintColor="white" />
      </Animated.View>
    </View>
  );
}

/**
 * Equal margins keep a long title clear of the back button and a centred one in the middle.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  white: {
    flex: 1,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  title: { marginHorizontal: 70, fontSize: 17, color: J6Colors.darkText },
  centred: { textAlign: 'center' },
});
