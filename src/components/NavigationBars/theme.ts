import { Platform, type TextStyle } from 'react-native';
import { AppInfo } from '../../native-modules/AppInfo';
import { navBarTintColor } from '../../utils/colors';

const isAndroid = () => Platform.OS === 'android';

/** Read while drawing: it depends on the phone and the app. */
export const NAV_THEME = {
  /** Of title, icons and the right button's text. */
  get fgColor(): string {
    return isAndroid() && !AppInfo.isPelk ? 'white' : '#333333';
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
