/*
 * Shows the messages that appear over a page: toasts and two kinds of popup. Toasts are raised
 * through static calls and need a mounted ToastContainer to draw them, while each popup is mounted
 * here and shown through its ref. Both popups start from the same sample content, and the fixed
 * heights leave them room to appear.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import type { GlobalPopup } from '#app/contexts.ts';
import type { PopupHandle } from '#common/DropInPopup.tsx';
import { J6Popup, type J6PopupData } from '#common/J6Popup.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { NivoToast as Toast } from '#components/toast/NivoToast.ts';
import { ToastContainer } from '#components/toast/ToastContainer.tsx';
import { OncePerUserPopup, type OncePerUserPopupData } from '#debug/menu/OncePerUserPopup.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Messages';

/**
 * The literal \n separates two paragraphs, and the double asterisks mark emphasised words, so one
 * record exercises both kinds of formatting.
 */
const news: J6PopupData = {
  alwaysShow: true,
  closeButton: true,
  titleImage: '/pictures/sea/1.svg',
  title: 'A **gift** for you',
  content: 'The first paragraph.\nThe second, with **marked** words.',
  ctaButton: true,
  ctaTitle: 'Read more',
};

export function Section() {
  const popup = useRef<GlobalPopup>(null);
  const once = useRef<PopupHandle<OncePerUserPopupData>>(null);
  const hide = () => once.current?.hide();
  // Copies the shared content and adds a second button. Both buttons get the same handler, which
  // hides the popup through its ref, so either answer closes it and the shared record stays
  // unchanged.
  const showOnce = () =>
    once.current?.show({ ...news, ctaButtonNeg: true, handlePositiveCta: hide, handleNegativeCta: hide });
  return (
    <>
      <Specimen name="Toast" wide>
        <View style={{ height: 160, justifyContent: 'flex-end' }}>
          <J6Button text="normal" onPress={() => Toast.normal('1 item added', { actionText: 'View my list >' })} />
          <J6Button text="success" onPress={() => Toast.success('Saved!')} />
          <J6Button text="error" onPress={() => Toast.error('Please wait a few moments and try again.')} />
          <ToastContainer />
        </View>
      </Specimen>
      <Specimen name="J6Popup, OncePerUserPopup" wide>
        <View style={{ height: 520, overflow: 'hidden' }}>
          <J6Button text="J6 popup" onPress={() => popup.current?.show(news)} />
          <J6Button text="once per user" onPress={showOnce} />
          <OncePerUserPopup ref={once} />
          <J6Popup ref={popup} />
        </View>
      </Specimen>
    </>
  );
}
