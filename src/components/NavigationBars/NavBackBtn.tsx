import { type ReactNode, useContext } from 'react';
import { Keyboard, Platform, Pressable } from 'react-native';
import { PageRouteContext } from '#app/contexts.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { navStyles } from './theme.ts';

export interface NavBackBtnProps {
  /** Any other value chooses the icon by how the page was opened. */
  backBtnMode?: 'back' | 'close' | (string & {});
  tintColor?: string;
  /** Replaces closing the page. */
  onPressClose?: () => void;
  afterPressClose?: () => void;
}

/** The back button: an arrow, or a cross on a presented page. */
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
