import { useEffect, useRef } from 'react';
import type { ModalProps } from 'react-native';
import { Modal as WebModal } from 'react-native-web';
import { BackHandler } from './react-native.ts';

/** A window over the page. While it is open the phone's back key is its own. */
export function Modal({ visible = true, onRequestClose, ...props }: ModalProps) {
  const close = useRef(onRequestClose);
  close.current = onRequestClose;
  useEffect(() => {
    if (!visible) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      close.current?.({} as never);
      return true;
    });
    return () => listener.remove();
  }, [visible]);
  return <WebModal {...props} visible={visible} onRequestClose={onRequestClose} />;
}
