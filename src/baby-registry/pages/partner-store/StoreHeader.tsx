/*
 * Draws the top of the partner store screen: a banner, a hint and a row of store tabs inside a
 * collapsing header. `collapse` carries the scroll offset and the distance, which drive both the
 * header and the fade of the title bar laid over it. As that bar fades in, the close icon changes
 * from white to purple in step, because both use the same opacity. The selected tab belongs to the
 * caller: a press only reports an index, and the highlight follows `tabIndex`.
 */
import { Animated, Image, Platform, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TpbrMetadata } from '#api/partnerStoreRecords.ts';
import { appStyles } from '#components/base/appStyles.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { CollapsingHeader, type HeaderCollapse, useScrollFade } from '#components/collapsing/CollapsingHeader.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

/**
 * Used both for the tab bar's style and for `pinnedHeight`, so the pinned header and the space
 * reckoned for it stay equal.
 */
const TAB_BAR_HEIGHT = 40;
/**
 * The bar reaches up behind the status bar. With a status bar of 47 it is 44 + 47 = 91 high, and
 * the pinned header is 91 + 40 = 131.
 */
const navBarHeight = () => 44 + iosStatusBarHeight();

/** The height of the collapsed header. */
export const pinnedHeight = () => navBarHeight() + TAB_BAR_HEIGHT;

interface Props {
  metadata: TpbrMetadata;
  tabIndex: number;
  collapse: HeaderCollapse;
  /**
   * Gets the position in `metadata.tabs`, not the `channel_type`.
   */
  onSelectTab(index: number): void;
}

/** The banner and the tab bar. Scrolling moves them up until the tabs are pinned under a title bar that fades in. */
export function StoreHeader({ metadata, tabIndex, collapse, onSelectTab }: Props) {
  // The defaults let the header render without a banner or tabs.
  const { title, banner = {}, tabs = [] } = metadata;
  // The banner fills the window's width, and its height follows when that width changes. On a
  // window 390 wide, a record with width 200 and height 400 gives 390 * 200 / 400 = 195.
  const { width } = useWindowDimensions();
  // The service swaps the banner's width and height. Without a banner, the title bar still needs its space.
  const bannerHeight = Math.max(banner.height ? (width * (banner.width ?? 0)) / banner.height : 0, navBarHeight());
  const { scrollY, distance } = collapse;
  // The fade covers the last stretch of the collapse, as long as the title bar is high. With a
  // distance of 300 and a bar of 91 it runs from offset 209 to 300. At a distance of 0 or less,
  // neither the bar nor this close icon is rendered.
  const barOpacity = useScrollFade(scrollY, distance - navBarHeight(), distance);
  return (
    <>
      <CollapsingHeader collapse={collapse}>
        <View pointerEvents="none">
          <Image source={{ uri: banner.url }} style={[styles.banner, { width, height: bannerHeight }]} />
          <Text style={styles.hint}>Swipe to see the different stores below:</Text>
        </View>
        <View accessibilityRole="tablist" style={styles.tabBar}>
          {tabs.map(({ channel_type, channel_title, logo }, index) => (
            <Pressable
              key={channel_type}
              accessibilityRole="tab"
              accessibilityLabel={channel_title}
              aria-selected={index === tabIndex}
              style={styles.tab}
              onPress={() => onSelectTab(index)}
            >
              <Image
                source={{ uri: logo?.url }}
                resizeMode="contain"
                tintColor={index === tabIndex ? undefined : '#A5A5A5'}
                style={{ width: logo?.width, height: logo?.height }}
              />
              {index === tabIndex && <View style={styles.highlight} />}
            </Pressable>
          ))}
        </View>
      </CollapsingHeader>
      {distance > 0 && (
        <>
          <Animated.View pointerEvents="none" style={[barStyles().bar, { opacity: barOpacity }]}>
            <BoldText accessibilityRole="header" numberOfLines={1} style={barStyles().title}>
              {title}
            </BoldText>
          </Animated.View>
          <CloseIcon accent={barOpacity} />
        </>
      )}
    </>
  );
}

/** White at an `accent` of 0, the accent colour at 1. Two icons cross-fade, which the native driver can animate. */
export function CloseIcon({ accent = 1 }: { accent?: number | Animated.AnimatedInterpolation<number> }) {
  // The white icon keeps its full opacity underneath, and the purple one on top covers it as
  // `accent` rises. A caller that gives no `accent` gets the purple icon.
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Close"
      style={[styles.close, { top: iosStatusBarHeight() }]}
      onPress={NativeNavigator.popOrDismiss}
    >
      <Icon name="close" color="white" />
      <Animated.View style={[styles.accentIcon, { opacity: accent }]}>
        <Icon name="close" color={J6Colors.nivoPurple} />
      </Animated.View>
    </Touchable>
  );
}

/**
 * The top padding centres the title in the 44 below the status bar, and the side padding of 50
 * keeps a long title away from the close icon.
 */
const barStyles = appStyles(() => ({
  bar: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: navBarHeight(),
    justifyContent: 'center',
    paddingTop: iosStatusBarHeight(),
    paddingHorizontal: 50,
    backgroundColor: 'white',
  },
  title: { fontSize: 18, textAlign: Platform.OS === 'ios' ? 'center' : 'left' },
}));

/**
 * `accentIcon` sits at 10 and 10 to match the padding of `close`, so the two icons coincide.
 * Change them together, or the cross-fade shows a double image.
 */
const styles = StyleSheet.create({
  banner: { backgroundColor: J6Colors.nivoPurple40 },
  hint: { fontSize: 15, lineHeight: 47, textAlign: 'center', color: J6Colors.lightText, backgroundColor: 'white' },
  tabBar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    height: TAB_BAR_HEIGHT,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
    backgroundColor: 'white',
  },
  tab: { width: 100, alignItems: 'center', justifyContent: 'center' },
  highlight: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3, backgroundColor: J6Colors.nivoPurple },
  close: { position: 'absolute', left: 2, padding: 10 },
  accentIcon: { position: 'absolute', top: 10, left: 10 },
});
