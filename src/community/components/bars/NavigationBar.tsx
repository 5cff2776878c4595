/*
 * Renders a title bar with a back button, a title, an optional subtitle and a list of actions, in
 * a separate layout for Android and for the other platforms. Both layouts take the same props and
 * ignore those that do not concern them. Going back runs through `pressBack` in either case, so
 * the keyboard is dismissed and the page's callbacks run in the same order. The iOS layout shows
 * its actions side by side, while the Android one divides them between the bar and an overflow
 * menu.
 */
import { type ReactNode, useRef } from 'react';
import { Platform, Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import {
  LegacyBackButton,
  type LegacyBarAction,
  LegacyBarFrame,
  type LegacyBarProps,
  pressBack,
} from './legacyBar.tsx';

/**
 * An action needs a `title` even when it has an icon: the title labels the button for screen
 * readers, and it is the only thing the Android menu shows.
 */
export interface NavBarAction extends LegacyBarAction {
  /** iOS only, as are `btnStyle` and `render`. */
  textStyle?: StyleProp<TextStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  /** Android puts an action into the overflow menu unless this is "always" or "ifRoom". */
  show?: 'always' | 'ifRoom' | 'never';
}

interface Props extends LegacyBarProps {
  actions?: NavBarAction[];
  /** iOS: rendered after the title and subtitle. */
  children?: ReactNode;
  /** iOS: the title's share of the width, against 1 for each side. */
  titleViewFlex?: number;
  /** Android: no shadow. */
  disableElevation?: boolean;
  /**
   * Applied last in both layouts, so it overrides the bar's own styles.
   */
  style?: StyleProp<ViewStyle>;
}

/** The community library's older title bar. Newer pages use `NavigationBarVSimple`. */
export function NavigationBar(props: Props) {
  return Platform.OS === 'android' ? <AndroidToolbar {...props} /> : <IosBar {...props} />;
}

function IosBar(props: Props) {
  const { title, subtitle, actions = [], tintColor = J6Colors.nivoPurple, backButtonTitle = '' } = props;
  // The title's font size counts only without a subtitle; with one, the title is always 17.
  const { iosTitleFontSize = 17, titleViewFlex = 2, transparentBg, hideBottomLine } = props;
  // An action whose `render` returns null or undefined still gets the standard button. When
  // `textStyle` is set, the tint is left out and the colour is up to that style.
  const renderAction = ({ render, title, icon, textStyle, btnStyle, onPress }: NavBarAction) =>
    render?.() ?? (
      <J6Button
        text={icon ? undefined : title}
        image={icon}
        accessibilityLabel={title}
        tintColor={textStyle ? undefined : tintColor}
        textStyle={[ios.actionText, textStyle]}
        style={[ios.action, btnStyle]}
        onPress={onPress}
      />
    );
  // Both sides have the same flex, which keeps the title in the middle even when only one side
  // holds buttons. `backButtonTitle` comes after the spread props, so that its empty default also
  // reaches the back button.
  return (
    <LegacyBarFrame
      transparentBg={transparentBg}
      hideBottomLine={hideBottomLine}
      style={[transparentBg && ios.floating, props.style]}
    >
      <View style={ios.row}>
        <View style={ios.side}>
          <LegacyBackButton {...props} backButtonTitle={backButtonTitle} />
        </View>
        <View style={[ios.middle, { flex: titleViewFlex }]}>
          {title ? (
            <SemiboldText
              accessibilityRole="header"
              numberOfLines={1}
              style={[ios.title, { fontSize: subtitle ? 17 : iosTitleFontSize }]}
            >
              {title}
            </SemiboldText>
          ) : null}
          {subtitle ? (
            <Text numberOfLines={1} style={ios.subtitle}>
              {subtitle}
            </Text>
          ) : null}
          {props.children}
        </View>
        <View style={[ios.side, ios.right]}>{inOrder(actions, renderAction)}</View>
      </View>
    </LegacyBarFrame>
  );
}

/**
 * Draws its own back button instead of `LegacyBackButton`, so `backButtonType` and `tintColor`
 * have no effect here.
 */
function AndroidToolbar(props: Props) {
  const { title, subtitle, actions = [], noBackButton, disableElevation } = props;
  // The menu is anchored to this button. The ref is read at the press, when the button is mounted.
  const menuButton = useRef<View>(null);
  // An action without `show` counts as "never" and goes to the menu. "ifRoom" is treated like
  // "always": nothing measures the space that is left.
  const inBar = actions.filter(({ show = 'never' }) => show !== 'never');
  // Takes whatever is not in the bar, so an action cannot get lost or appear in both places. For
  // example, "always", "ifRoom" and no `show` give two actions in the bar and one in the menu.
  const inMenu = actions.filter((action) => !inBar.includes(action));
  // The wrapper lets an entry without `onPress` be chosen with no effect. A missing title becomes
  // an empty string.
  const openMenu = () =>
    NativeNavigator.popDialog(
      inMenu.map(({ title = '', onPress }) => ({ title, action: () => onPress?.() })),
      menuButton.current,
    );
  const button = { accessibilityRole: 'button', android_ripple: { borderless: true }, style: android.button } as const;
  return (
    <View style={[android.bar, !disableElevation && android.raised, props.style]}>
      {!noBackButton && (
        <Pressable {...button} accessibilityLabel="Back" onPress={() => pressBack(props)}>
          <Icon name="back-android" />
        </Pressable>
      )}
      <View style={android.titles}>
        <SemiboldText accessibilityRole="header" numberOfLines={1} style={android.title}>
          {title}
        </SemiboldText>
        {subtitle ? (
          <Text numberOfLines={1} style={android.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {inOrder(inBar, ({ title, icon, onPress }) => (
        <Pressable {...button} accessibilityLabel={title} onPress={() => onPress?.()}>
          {icon ? <PictureView source={icon} /> : <SemiboldText style={android.actionText}>{title}</SemiboldText>}
        </Pressable>
      ))}
      {inMenu.length > 0 && (
        <Pressable {...button} ref={menuButton} accessibilityLabel="More" onPress={openMenu}>
          <Icon name="more" />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `floating` only adds a minimum height for a transparent bar; its absolute position comes from
 * `LegacyBarFrame`.
 */
const ios = StyleSheet.create({
  floating: { minHeight: 50 },
  row: { flexDirection: 'row', minHeight: 44 },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  right: { justifyContent: 'flex-end' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: '100%', color: J6Colors.darkText, textAlign: 'center' },
  subtitle: { maxWidth: '100%', fontSize: 13, color: J6Colors.lightText, textAlign: 'center' },
  action: { minWidth: 32, height: 44, paddingHorizontal: 5 },
  actionText: { fontSize: 17 },
});

/**
 * `titles` takes the free width, which pushes the actions and the menu button to the right edge.
 */
const android = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 4, backgroundColor: 'white' },
  raised: { elevation: 4 },
  button: { alignItems: 'center', justifyContent: 'center', minWidth: 48, height: 48, paddingHorizontal: 12 },
  titles: { flex: 1, paddingHorizontal: 12 },
  title: { fontSize: 20, color: J6Colors.darkText },
  subtitle: { fontSize: 14, color: J6Colors.lightText },
  actionText: { fontSize: 14, color: J6Colors.darkText, textTransform: 'uppercase' },
});
