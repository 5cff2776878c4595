/*
 * Draws a centred alert over its parent, which opens and closes it through a ref, not through a
 * visibility prop. One phase value drives it: show() makes it shown, hide() makes it leaving, and
 * the end of the overlay's slide makes it hidden, when nothing is rendered. The content stays
 * mounted while it leaves, so that the slide out can be seen.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { Overlay } from '#components/overlay/Overlay.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { easeToRest } from '#utils/easeToRest.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

/**
 * show() during the slide out sets the phase back to shown; hide() has no effect unless the popup
 * is shown.
 */
export interface SlideUpAlertPopupHandle {
  show(): void;
  hide(): void;
}

interface Props {
  ref: Ref<SlideUpAlertPopupHandle>;
  title?: string;
  message?: string;
  /** An empty label leaves the button out. */
  button?: string;
  /** Whether the back key, and a touch anywhere but on the button, hide the popup. */
  cancelable?: boolean;
  onButtonClick?(): void;
  /** Called when the popup has slid out. */
  onDismiss?(): void;
}

/** An alert that slides up over its parent. */
export function SlideUpAlertPopup(props: Props) {
  const { ref, title, message, button = 'OK', cancelable = true } = props;
  const [phase, setPhase] = useState<'hidden' | 'shown' | 'leaving'>('hidden');
  // Without the check, hide() on a hidden popup would mount the overlay just to let it leave. The
  // updater form reads the latest phase, even if the last render is behind it.
  const hide = () => setPhase((old) => (old === 'shown' ? 'leaving' : old));
  useImperativeHandle(ref, () => ({ show: () => setPhase('shown'), hide }));
  if (phase === 'hidden') return null;

  const cancel = () => cancelable && hide();
  const onLeft = () => {
    setPhase('hidden');
    props.onDismiss?.();
  };
  // The button closes the popup even when cancelable is false. onButtonClick runs at once, while
  // onDismiss waits for the slide to end.
  const onPressButton = () => {
    hide();
    props.onButtonClick?.();
  };
  // The box is a Pressable too, so a touch beside the button cancels as the mask does. It is not
  // accessible as a whole, which leaves the title, message and button separate for screen readers.
  return (
    <Overlay
      motion="slide"
      duration={600}
      easing={easeToRest}
      maskColor="#00000055"
      leaving={phase === 'leaving'}
      style={[styles.sheet, { paddingTop: iosStatusBarHeight() }]}
      onLeft={onLeft}
      onPressMask={cancel}
      onBack={phase === 'shown' ? cancel : undefined}
    >
      <StatusBar statusBarStyle="dark-content" />
      <Pressable accessible={false} style={styles.box} onPress={cancel}>
        {title ? <SemiboldText style={styles.title}>{title}</SemiboldText> : null}
        {message ? <Text style={styles.message}>{message}</Text> : null}
        {button ? (
          <J6Button text={button} style={styles.button} textStyle={styles.buttonText} onPress={onPressButton} />
        ) : null}
      </Pressable>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 291, paddingTop: 20, borderRadius: 12, backgroundColor: 'white' },
  title: { marginHorizontal: 20, marginBottom: 12, fontSize: 18, textAlign: 'center' },
  message: { marginHorizontal: 20, marginBottom: 20, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  button: { height: 48, borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  buttonText: { fontSize: 17 },
});
