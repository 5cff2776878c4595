/*
 * Slides its children in from the bottom of an overlay and out again. Setting `show` to false does
 * not remove anything by itself: it starts the leaving motion, detaches the back key handler and
 * hides the keyboard.
 */
import { type ReactNode, useContext, useEffect } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { ContainerTopContext } from '#app/contexts.ts';
import { AndroidSoftInputMode } from '#components/j6/AndroidSoftInputMode.ts';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { easeToRest } from '#utils/easeToRest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Props {
  show: boolean;
  /** Called on a tap outside the sheet, and on Android's back key. */
  onDismiss: () => void;
  children?: ReactNode;
}

/** A sheet that keeps clear of the keyboard. It covers its parent even when hidden: mount it only while it is wanted. */
export function BottomSheet({ show, onDismiss, children }: Props) {
  // On Android the window itself shrinks for the keyboard, so the avoiding view below gets a
  // `behavior` on iOS alone.
  useOnMount(() => AppInfo.setAndroidInputSoftMode(AndroidSoftInputMode.SOFT_INPUT_ADJUST_RESIZE));
  // The cleanup runs when `show` turns false and when a shown sheet is unmounted, so the keyboard
  // goes in both cases.
  useEffect(() => (show ? () => Keyboard.dismiss() : undefined), [show]);
  const isIos = Platform.OS === 'ios';
  const containerTop = useContext(ContainerTopContext);

  return (
    <Overlay
      motion="slide"
      duration={600}
      easing={easeToRest}
      maskColor="#00000055"
      leaving={!show}
      onPressMask={() => onDismiss()}
      onBack={show ? onDismiss : undefined}
    >
      {isIos && <StatusBar statusBarStyle="dark-content" />}
      <KeyboardAvoidingView
        behavior={isIos ? 'padding' : undefined}
        keyboardVerticalOffset={containerTop}
        style={styles.area}
      >
        <View style={styles.body}>{children}</View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

/**
 * `box-none` lets taps above the body through to the mask; otherwise this full-height area would
 * swallow them.
 */
const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  body: { borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: 'white', overflow: 'hidden' },
});
