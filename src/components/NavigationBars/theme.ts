import { Platform, type TextStyle } from 'react-native';
import { BabyNavBar } from '#img/baby_nav_bar.tsx';
import type { Picture } from '#img/picture.tsx';
import { appHas } from '#utils/apps.ts';
import { navBarTintColor } from '#utils/colors.ts';

const isAndroid = () => Platform.OS === 'android';

/** The theme of the coloured bar on root pages, by app. */
export const ROOT_NAV_THEME = {
  get fgColor(): string {
    return appHas('illustratedNavBar') ? '#333333' : 'white';
  },
  get bgImage(): Picture | undefined {
    return appHas('illustratedNavBar') ? BabyNavBar : undefined;
  },
  get hasNtfSettings(): boolean {
    return !appHas('hiddenNotificationSettings');
  },
};

/** Read this during render, because it depends on the platform and the app. */
export const NAV_THEME = {
  /** The colour of the title, the icons and the right button's text. */
  get fgColor(): string {
    return isAndroid() ? ROOT_NAV_THEME.fgColor : '#333333';
  },
  get bgColor(): string {
    return isAndroid() ? navBarTintColor() : 'white';
  },
  get bottomBorderColor(): string {
    return isAndroid() ? navBarTintColor() : '#EEEEEE';
  },
  get height(): number {
    return isAndroid() ? 56 : 44;
  },
};

export const navStyles = {
  get iconStyle() {
    return { width: 24, height: 24, tintColor: NAV_THEME.fgColor };
  },
  get title(): TextStyle {
    return {
      flex: 1,
      paddingHorizontal: 8,
      fontSize: 20,
      lineHeight: 24,
      color: NAV_THEME.fgColor,
      textAlign: isAndroid() ? 'left' : 'center',
    };
  },
};
