/*
 * Lays out a bar in three equal columns: the back button, the title with its extras, and the
 * actions. The props go whole to the back button, while the frame receives just its two display
 * flags. Actions pass through `inOrder` with `renderAction`, which draws one action at a time. The
 * bar keeps no state, so what it shows follows from the props alone.
 */
import { StyleSheet, View } from 'react-native';
import {
  LegacyBackButton,
  type LegacyBarAction,
  LegacyBarFrame,
  type LegacyBarProps,
} from '#community/components/bars/legacyBar.tsx';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';

interface Props extends LegacyBarProps {
  /** The text of the pill under the title. */
  subActionTitle?: string;
  /**
   * Has no effect without a non-empty `subActionTitle`, because the pill is not drawn then.
   */
  onSubActionPress?: () => void;
  actions?: LegacyBarAction[];
}

/**
 * An action's own `render` wins, and the button is the fallback when it is absent or returns null
 * or undefined. An icon replaces the title: an action with both shows just the icon.
 */
const renderAction = ({ render, title, icon, onPress }: LegacyBarAction) =>
  render?.() ?? (
    <ButtonV2
      text={icon ? undefined : title}
      startIcon={icon}
      upperCase={false}
      color={J6Colors.nivoPurple}
      style={styles.action}
      textStyle={styles.actionText}
      onPress={onPress}
    />
  );

/** The post composer's title bar. Unlike the library's `NavigationBar`, it has one layout for both phones. */
export function NavigationBar(props: Props) {
  // The default for `actions` leaves the right column empty but still in place, which keeps the
  // title centred.
  const { title, subtitle, subActionTitle, onSubActionPress, actions = [], iosTitleFontSize = 16 } = props;
  return (
    <LegacyBarFrame transparentBg={props.transparentBg} hideBottomLine={props.hideBottomLine}>
      <View style={styles.row}>
        <View style={styles.side}>
          <LegacyBackButton {...props} />
        </View>
        <View style={styles.middle}>
          <View style={[styles.titles, subtitle ? styles.wide : null]}>
            <SemiboldText accessibilityRole="header" numberOfLines={1} style={{ fontSize: iosTitleFontSize }}>
              {title}
            </SemiboldText>
            {subtitle ? (
              <Text numberOfLines={1} style={styles.subtitle}>
                {subtitle}
              </Text>
            ) : null}
          </View>
          {subActionTitle ? (
            <ButtonV2
              text={subActionTitle}
              endIcon="chevron-down"
              upperCase={false}
              color={J6Colors.grayButton}
              style={styles.pill}
              textStyle={styles.pillText}
              iconStyle={styles.pillIcon}
              onPress={onSubActionPress}
            />
          ) : null}
        </View>
        <View style={[styles.side, styles.right]}>{inOrder(actions, renderAction)}</View>
      </View>
    </LegacyBarFrame>
  );
}

/**
 * `side` and `middle` share `flex: 1`, so the number of actions does not shift the title. In a row
 * 360 wide each column gets 120, and `wide` then stretches the title line to 204, which is 42
 * beyond the middle column on either side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 56 },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end', gap: 8 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  titles: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center' },
  // A third of the bar is too narrow for a subtitle, so the line extends into the empty space beside the buttons.
  wide: { width: '170%' },
  subtitle: { flexShrink: 1, marginLeft: 6, fontSize: 12, color: J6Colors.lightText },
  pill: { height: 22, paddingLeft: 12, paddingRight: 8 },
  pillText: { fontSize: 12, letterSpacing: 0, color: J6Colors.darkText },
  pillIcon: { width: 14, height: 14 },
  action: { height: 32, marginRight: 12, paddingHorizontal: 14 },
  actionText: { letterSpacing: 0 },
});
