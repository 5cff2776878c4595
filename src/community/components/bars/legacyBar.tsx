import { type ReactNode, useContext } from 'react';
import { Keyboard, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PageRouteContext } from '#app/contexts.ts';
import type { PictureSource } from '#components/base/PictureView.tsx';
import { BackButton, CloseButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

/** The props that the two older title bars, the library's and the composer's, share. */
export interface LegacyBarProps {
  title?: string;
  subtitle?: string;
  iosTitleFontSize?: number;
  tintColor?: string;
  /** With "auto", the first page of a container gets the close button. Android always gets the back button. */
  backButtonType?: 'auto' | 'back' | 'close';
  backButtonTitle?: string;
  noBackButton?: boolean;
  /** Replaces closing the page. */
  onBackPressed?: () => void;
  afterBackPressed?: () => void;
  hideBottomLine?: boolean;
  /** The bar floats over the page, without background or bottom line. */
  transparentBg?: boolean;
  /** Launch props that replace the route context for "auto". */
  sceneProps?: { _isRootViewController?: boolean };
}

export interface LegacyBarAction {
  title?: string;
  /** Replaces the title, which then only labels the button. */
  icon?: PictureSource;
  /** Replaces the button. */
  render?: () => ReactNode;
  onPress?: () => void;
}

export function pressBack({ onBackPressed = NativeNavigator.popOrDismiss, afterBackPressed }: LegacyBarProps): void {
  Keyboard.dismiss();
  onBackPressed();
  afterBackPressed?.();
}

export function LegacyBackButton(props: LegacyBarProps) {
  const { backButtonType = 'auto', backButtonTitle, tintColor = J6Colors.nivoPurple, sceneProps } = props;
  const { isRootViewController } = useContext(PageRouteContext);
  if (props.noBackButton) return null;
  const isRoot = sceneProps ? sceneProps._isRootViewController : isRootViewController;
  const closes = Platform.OS === 'ios' && (backButtonType === 'auto' ? isRoot : backButtonType === 'close');
  const button = { tintColor, style: styles.button, onPress: () => pressBack(props) };
  return closes ? <CloseButton {...button} /> : <BackButton {...button} text={backButtonTitle} />;
}

interface FrameProps extends Pick<LegacyBarProps, 'hideBottomLine' | 'transparentBg'> {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function LegacyBarFrame({ hideBottomLine, transparentBg, style, children }: FrameProps) {
  return (
    <View style={[transparentBg ? styles.floating : [styles.solid, !hideBottomLine && styles.line], style]}>
      {Platform.OS === 'ios' && <SafeAreaView edges={['top']} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 40, height: 44 },
  solid: { backgroundColor: 'white' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: J6Colors.border },
  floating: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
