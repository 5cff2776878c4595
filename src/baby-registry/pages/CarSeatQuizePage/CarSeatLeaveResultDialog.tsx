/*
 * Shows a dialog with two ways out, closing or adding, and reports which one was taken. Both
 * buttons get their handler from `choose`, which closes the dialog, logs the press and then calls
 * the matching callback. The dialog saves nothing to the registry itself; that is left to the
 * caller's `onConfirmAdd`.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { imageHost } from '#app/settings.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { ICXmark } from '#components/j6/ICXmark.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { QUIZ_PURPLE, useScreenLog } from './quiz.ts';

/**
 * Used both as the button's label and as the logged `btn_text`, so the two stay equal.
 */
const ADD = 'Add to your Baby Registry now!';

/**
 * Both callbacks are optional; without one, the press still closes the dialog and is logged.
 */
interface Props extends ModalProps {
  onConfirmClose?: () => void;
  onConfirmAdd?: () => void;
}

/** Invites a user who leaves the result to keep it in her registry. */
export function CarSeatLeaveResultDialog(props: Props) {
  const log = useScreenLog(LoggingData.PAGE_IMG_CARSEAT_DLG_LEAVE_RESULT);
  // Called while rendering, it only builds the handler; the work happens on the press.
  const choose = (params: EventParams, callback?: () => void) => () => {
    // A falsy result from `Modal.close` ends the press here, so it is neither logged nor passed on
    // to the caller.
    if (!Modal.close(props)) return;
    log(LoggingData.BTN_CLK_CARSEAT_DLG_LEAVE_RESULT, params);
    // Runs last, after the close has been requested and the press logged, so the caller can move
    // on from there.
    callback?.();
  };
  return (
    <View style={styles.box}>
      <View style={styles.header}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          Need more time to do more research? It’s totally fine!
        </SemiboldText>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close"
          hitSlop={touchArea(16)}
          onPress={choose({ button_type: 'close' }, props.onConfirmClose)}
        >
          <ICXmark size={16} tintColor="#999" />
        </Touchable>
      </View>
      <ScrollView alwaysBounceVertical={false} style={styles.scroller}>
        <Text style={styles.text}>
          {
            'Most Nivo mamas would make their final decision of a car seat until around week 28 of their pregnancy. But do save the results to your baby registry so you won’t forget about them. We will get back to you soon!'
          }
        </Text>
      </ScrollView>
      <Image
        source={{ uri: `${imageHost}/assets/rn/carseat/carseat_promo_onleave.png` }}
        resizeMode="contain"
        style={styles.image}
      />
      <VariantButton
        text={ADD}
        color={QUIZ_PURPLE}
        fontStyle="semibold"
        fontSize={18}
        style={styles.button}
        onPress={choose({ btn_text: ADD, button_type: 'add' }, props.onConfirmAdd)}
      />
    </View>
  );
}

/**
 * `overflow: 'hidden'` trims the square-cornered button to the box's radius of 24. With
 * `flexShrink` the box can become lower than its content, and the scroller then takes up what the
 * image cannot give.
 */
const styles = StyleSheet.create({
  box: { flexShrink: 1, borderRadius: 24, overflow: 'hidden', backgroundColor: 'white' },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, marginTop: 28, marginHorizontal: 28 },
  title: { flex: 1, fontSize: 20, lineHeight: 26 },
  scroller: { marginTop: 12 },
  text: { marginHorizontal: 28, fontSize: 16, lineHeight: 22 },
  // The image gives way before the text has to scroll.
  image: { flexShrink: 100, width: '100%', height: 256 },
  button: { paddingVertical: 16, borderRadius: 0 },
});
