import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { easeToRest } from '#utils/easeToRest.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { Overlay } from './Overlay.tsx';

/**
 * The distance of a sheet from the top of its page. A `KeyboardAvoidingView` inside the sheet adds it to its offset.
 */
export const sheetTop = (): number => iosStatusBarHeight() + 10;

/** Closes the sheet and then calls `then`, which defaults to `onClosed`. Returns false if it was already closing. */
export type CloseSheet = (then?: () => void) => boolean;

interface Props {
  /** The duration of each animation, in milliseconds. */
  duration: number;
  /** Whether the dimmed backdrop slides up with the sheet; otherwise it fades in. */
  movesWithDim?: boolean;
  dimColor?: string;
  statusBarStyle?: 'dark-content' | 'light-content';
  closesOnMask?: boolean;
  /** When false, the back key does nothing while the sheet is open. */
  closesOnBack?: boolean;
  /** Called when the sheet has closed, so that the parent can unmount it. */
  onClosed: () => void;
  /** The style that positions the content below the status bar. */
  style?: StyleProp<ViewStyle>;
  children: (close: CloseSheet) => ReactNode;
}

/** A sheet that slides up over the whole page, and handles Android's back key. */
export function SlideUpSheet(props: Props) {
  const {
    duration,
    dimColor = '#00000055',
    statusBarStyle = 'dark-content',
    movesWithDim,
    closesOnMask,
    closesOnBack = true,
    onClosed,
    style,
    children,
  } = props;
  const [closing, setClosing] = useState<{ then: () => void }>();
  const isClosing = useRef(false);
  useEffect(() => {
    isClosing.current = false;
    return () => {
      isClosing.current = true;
    };
  }, []);
  const close: CloseSheet = (then = onClosed) => {
    if (isClosing.current) return false;
    isClosing.current = true;
    Keyboard.dismiss();
    setClosing({ then });
    return true;
  };
  return (
    <Overlay
      motion="slide"
      duration={duration}
      easing={easeToRest}
      maskColor={movesWithDim ? 'transparent' : dimColor}
      leaving={Boolean(closing)}
      onLeft={closing?.then}
      onPressMask={closesOnMask ? () => close() : undefined}
      onBack={() => closesOnBack && close()}
      style={[{ paddingTop: sheetTop() }, movesWithDim && { backgroundColor: dimColor }, style]}
    >
      <StatusBar statusBarStyle={statusBarStyle} />
      {children(close)}
    </Overlay>
  );
}
