/*
 * Fills the row of `NavigationBarContainer` with a back button, a title and an optional right
 * button, all in one tint. The props of the back button pass through to `NavBackBtn`, which
 * decides on the icon and on how to close. The title stretches between the two sides, so the right
 * slot renders a placeholder when there is no button.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { SemiboldText } from '#nivo-ui/Text.tsx';
import { NavBackBtn, type NavBackBtnProps } from './NavBackBtn.tsx';
import { NavigationBarContainer } from './NavigationBarContainer.tsx';
import { NAV_THEME, navStyles } from './theme.ts';

interface Props extends Pick<NavBackBtnProps, 'backBtnMode' | 'tintColor' | 'onPressClose' | 'afterPressClose'> {
  title?: string;
  bgColor?: string;
  hideBottomBorder?: boolean;
  /** A string is rendered as text. */
  rightBtnIconOrText?: string | Exclude<PictureSource, string>;
  /** The accessibility label of a button without text. */
  rightBtnLabel?: string;
  /**
   * Has no effect without `rightBtnIconOrText`, because then no button is rendered.
   */
  onPressRightBtn?: () => void;
}

/** Back button, one-line title and, if there is one, a button on the right. */
export function NavigationBarVSimple(props: Props): ReactNode {
  // The slot below tests `right` for truthiness, so an empty string counts as no button.
  const { title, bgColor, hideBottomBorder, rightBtnIconOrText: right, onPressRightBtn } = props;
  // The default is read in each render, since the theme's colour is a getter that depends on the
  // platform and the app.
  const { backBtnMode, tintColor = NAV_THEME.fgColor, onPressClose, afterPressClose } = props;
  return (
    <NavigationBarContainer bgColor={bgColor} hideBottomBorder={hideBottomBorder}>
      <NavBackBtn
        backBtnMode={backBtnMode}
        tintColor={tintColor}
        onPressClose={onPressClose}
        afterPressClose={afterPressClose}
      />
      <RowBoundary record={title}>
        <SemiboldText accessibilityRole="header" style={[navStyles.title, { color: tintColor }]} numberOfLines={1}>
          {title}
        </SemiboldText>
      </RowBoundary>
      {right ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={props.rightBtnLabel}
          hitSlop={touchArea(24, 19)}
          onPress={onPressRightBtn}
        >
          {typeof right === 'string' ? (
            <SemiboldText style={[styles.rightText, { color: tintColor }]}>{right}</SemiboldText>
          ) : (
            <PictureView source={right} style={[navStyles.iconStyle, { tintColor }]} />
          )}
        </Pressable>
      ) : (
        <View style={styles.noButton} />
      )}
    </NavigationBarContainer>
  );
}

/**
 * The placeholder has the size of the back icon. Without it, the title's box would grow by 24 on
 * the right and a centred title would move 12 to the right.
 */
const styles = StyleSheet.create({
  rightText: { paddingRight: 12, fontSize: 16, lineHeight: 19 },
  /** Keeps a centred title in the middle. */
  noButton: { width: 24, height: 24 },
});
