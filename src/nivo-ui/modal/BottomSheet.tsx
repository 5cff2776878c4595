/*
 * Draws a bottom panel that its parent opens and closes through `show`, while its own state keeps
 * it mounted until the slide out has ended. Turning `show` on sets that state during render;
 * turning it off only marks the overlay as leaving, and the overlay's `onLeft` then clears it.
 * While the sheet leaves, it ignores touches and hands over no back handler.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { easeToRest } from '#utils/easeToRest.ts';
import { MASK_COLOR } from './Modal.tsx';

interface Props {
  show?: boolean;
  /** Called for a tap on the mask and for the back key; the parent then sets `show` to false. */
  onDismiss: () => void;
  children?: ReactNode;
}

/** Slides up over its parent. Once it has slid down it renders nothing. */
export function BottomSheet({ show = false, onDismiss, children }: Props) {
  const [isInSight, setIsInSight] = useState(show);
  // Set during render rather than in an effect, so React renders again at once and no empty frame
  // comes before the slide in.
  if (show && !isInSight) setIsInSight(true);
  const isLeaving = isInSight && !show;
  useEffect(() => {
    // Runs once for each departure, not on every render while the sheet slides down.
    if (isLeaving) Keyboard.dismiss();
  }, [isLeaving]);

  if (!isInSight) return null;
  return (
    <View pointerEvents={show ? 'auto' : 'none'} style={StyleSheet.absoluteFill}>
      <Overlay
        motion="slide"
        duration={600}
        easing={easeToRest}
        maskColor={MASK_COLOR}
        leaving={isLeaving}
        onLeft={() => setIsInSight(false)}
        onPressMask={onDismiss}
        onBack={show ? onDismiss : undefined}
      >
        <StatusBar statusBarStyle="dark-content" />
        <KeyboardAvoidingView
          behavior={Platform.OS === 'ios' ? 'padding' : undefined}
          pointerEvents="box-none"
          style={styles.column}
        >
          <View style={styles.body}>{children}</View>
        </KeyboardAvoidingView>
      </Overlay>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'flex-end' },
  body: { borderTopLeftRadius: 14, borderTopRightRadius: 14, backgroundColor: Color.White },
});
