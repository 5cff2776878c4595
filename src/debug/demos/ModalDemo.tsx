/*
 * Offers one button for each way to open a modal: a dialog, a bottom sheet, a full page and a
 * modal registered by key. The page from `PageContext` is passed to `Modal` as the owner of what
 * is opened. The registered modal is this same component, so `isDialog` tells it whether it is the
 * page or the modal and thus how it has to close.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { DEMO_MODAL, GIFT_FORWARD_TIMELINE_SHEET } from '#components/modal/ModalRegister.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

const sampleGift = { flowUuid: 'flow-1', highlightNodeUuid: 'flow-1-step-2' };

/** Shows each kind of modal, including this page as a modal. */
export function ModalDemo({ inputText, isDialog }: { inputText?: string; isDialog?: boolean }) {
  const page = useContext(PageContext);
  const timers = useTimers();

  const showTimeline = (params: object) => {
    Modal.showModal(page, GIFT_FORWARD_TIMELINE_SHEET, params, { enableBottomSheetDrag: false });
  };
  // The sheet also opens by itself two seconds after mounting, and again in the copy that is shown
  // as a modal, since that mounts too.
  useOnMount(() => timers.after(2000, () => showTimeline(sampleGift)));

  // Each key is both the button's label and its React key, so the names must differ.
  const buttons: Record<string, () => void> = {
    dialog: () =>
      Modal.showDialog(page, {
        modalName: 'dialog',
        containerStyle: { width: 200 },
        render: () => (
          <View style={styles.dialog}>
            <Text>AAAAA</Text>
          </View>
        ),
      }),
    'bottom-sheet': () => showTimeline({ ...sampleGift, brPurchaseUuid: 'sample-purchase' }),
    'full-page': () =>
      Modal.showFullPage(page, {
        modalName: 'full-page-modal',
        // `modalProps` identifies this modal, so its close button closes it and not the page
        // beneath.
        render: (modalProps) => (
          <>
            <NavigationBarVSimple title="full-page-modal" onPressClose={() => Modal.close(modalProps)} />
            <Text>ccccccc</Text>
          </>
        ),
      }),
    'show-modal-by-register': () =>
      Modal.showModal(page, DEMO_MODAL, { inputText: 'input text: AAAAA', isDialog: true }),
  };

  // Only the registered button passes `isDialog`. That copy is removed with `Modal.popup`, while
  // the page itself leaves through the native navigator.
  return (
    <View style={styles.page}>
      <NavigationBarVSimple
        title={isDialog ? 'full-page-modal' : 'test-modal'}
        onPressClose={() => (isDialog ? Modal.popup(page) : NativeNavigator.popOrDismiss())}
      />
      <View style={styles.content}>
        <Text>{inputText}</Text>
        {Object.entries(buttons).map(([text, onPress]) => (
          <ButtonV2 key={text} text={text} style={styles.button} onPress={onPress} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: { height: 40, marginTop: 24, paddingHorizontal: 20 },
  dialog: { height: 200, alignItems: 'center', justifyContent: 'center' },
});
