import { useRef } from 'react';
import { View } from 'react-native';
import type { GlobalPopup } from '#app/contexts.ts';
import { J6Popup, type J6PopupData } from '#common/J6Popup.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { NivoToast as Toast } from '#components/toast/NivoToast.ts';
import { ToastContainer } from '#components/toast/ToastContainer.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Messages';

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
      <Specimen name="J6Popup" wide>
        <View style={{ height: 520, overflow: 'hidden' }}>
          <J6Button text="show" onPress={() => popup.current?.show(news)} />
          <J6Popup ref={popup} />
        </View>
      </Specimen>
    </>
  );
}
