import { type ReactNode, useContext } from 'react';
import { Keyboard, Platform, Pressable } from 'react-native';
import { PageRouteContext } from '#app/contexts.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { navStyles } from './theme.ts';

export interface NavBackBtnProps {
  /** Anything else chooses by how the page was opened. */
  backBtnMode?: 'back' | 'close' | (string & {});
  tintColor?: string;
  /** In place of closing the page. */
  onPressClose?: () => void;
  afterPressClose?: () => void;
}

/** Leaves the page: an arrow, or a cross on a page that was presented. */
export function NavBackBtn({ backBtnMode, tintColor, onPressClose, afterPressClose }: NavBackBtnProps): ReactNode {
  const { isPresented } = useContext(PageRouteContext);
  const closes = backBtnMode === 'close' || (backBtnMode !== 'back' && Platform.OS === 'ios' && isPresented);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={closes ? 'Close' : 'Back'}
      hitSlop={touchArea(24)}
      onPress={() => {
        Keyboard.dismiss();
        (onPressClose ?? NativeNavigator.popOrDismiss)();
        afterPressClose?.();
      }}
    >
      <PictureView source={closes ? 'close' : 'arrow-left'} style={[navStyles.iconStyle, tintColor && { tintColor }]} />
    </Pressable>
  );
}
