import { Animated, Platform, StyleSheet, type View } from 'react-native';
import { MoreButton } from '#community/components/MoreButton.tsx';
import { useScrollFade } from '#components/collapsing/CollapsingHeader.tsx';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { BackButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';

interface Props {
  title?: string;
  scrollY: Animated.Value;
  /** The offset from which the title is fully visible. */
  opaqueAt: number;
  /** The height of the status bar, which the title's background covers too. */
  topInset: number;
  /** Keeps the title visible, for a page without a header that scrolls away. */
  isAlwaysOpaque?: boolean;
  /** The title's background. */
  color?: string;
  backColor?: string;
  onPressMore?: (anchor: View | null) => void;
}

/** The title bar over a collapsing header: its buttons are always there, and its title layer fades in. */
export function FadingTitleBar(props: Props) {
  const { title, scrollY, opaqueAt, topInset, color = J6Colors.darkText, backColor = 'white', onPressMore } = props;
  const fade = useScrollFade(scrollY, 0, opaqueAt);
  const opacity = props.isAlwaysOpaque ? 1 : fade;
  const isIos = Platform.OS === 'ios';
  const frame = { height: topInset + NAV_THEME.height, paddingTop: topInset };
  return (
    <BoxNoneView style={[styles.bar, frame]}>
      <StatusBar statusBarStyle="light-content" />
      <Animated.View style={[styles.titleLayer, frame, { opacity, backgroundColor: color }]}>
        <SemiboldText accessibilityRole="header" numberOfLines={1} style={[styles.title, isIos && styles.centred]}>
          {title}
        </SemiboldText>
      </Animated.View>
      <BackButton
        text={isIos ? 'Back' : ''}
        tintColor={backColor}
        style={isIos && styles.iosBack}
        onPress={() => NativeNavigator.popOrDismiss()}
      />
      {onPressMore && <MoreButton size={isIos ? 24 : 20} color="white" style={styles.more} onPress={onPressMore} />}
    </BoxNoneView>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
  },
  titleLayer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
  },
  title: { marginHorizontal: 70, fontSize: 16, color: 'white' },
  centred: { marginHorizontal: 80, textAlign: 'center' },
  iosBack: { height: 44, paddingHorizontal: 6 },
  // The disc keeps the white dots visible on a pale cover.
  more: { marginLeft: 'auto', marginRight: 12, padding: 4, borderRadius: 16, backgroundColor: '#33333366' },
});
