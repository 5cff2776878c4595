import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { easeToRest } from '#utils/easeToRest.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { Overlay } from './Overlay.tsx';

const DIM = '#00000055';

/** The distance of a sheet from the top of its page, which a `KeyboardAvoidingView` inside it must be told. */
export const sheetTop = (): number => iosStatusBarHeight() + 10;

/** Sends the sheet away, and calls this, or else `onClosed`, once it is gone. False when it was on its way already. */
export type CloseSheet = (then?: () => void) => boolean;

interface Props {
  /** Milliseconds, each way. */
  duration: number;
  /** The dark behind the sheet comes up with it; otherwise it fades in. */
  movesWithDim?: boolean;
  closesOnMask?: boolean;
  /** Stops drawing the sheet. */
  onClosed: () => void;
  /** Places the content, below the status bar. */
  style?: StyleProp<ViewStyle>;
  children: (close: CloseSheet) => ReactNode;
}

/** Comes up over the whole page, and takes Android's back key. */
export function SlideUpSheet({ duration, movesWithDim, closesOnMask, onClosed, style, children }: Props) {
  const [afterwards, setAfterwards] = useState<{ then: () => void }>();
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
    setAfterwards({ then });
    return true;
  };
  return (
    <Overlay
      motion="slide"
      duration={duration}
      easing={easeToRest}
      maskColor={movesWithDim ? 'transparent' : DIM}
      leaving={Boolean(afterwards)}
      onLeft={afterwards?.then}
      onPressMask={closesOnMask ? () => close() : undefined}
      onBack={() => close()}
      style={[{ paddingTop: sheetTop() }, movesWithDim && styles.dim, style]}
    >
      <StatusBar statusBarStyle="dark-content" />
      {children(close)}
    </Overlay>
  );
}

const styles = StyleSheet.create({ dim: { backgroundColor: DIM } });
