/*
 * Adds the hardware back key to the modal of react-native-web, by a listener that lives as long as
 * the modal is visible.
 */
import { useEffect, useRef } from 'react';
import type { ModalProps } from 'react-native';
import { Modal as WebModal } from 'react-native-web';
import { BackHandler } from './react-native.ts';

/** While a modal is open, the phone's back key calls its `onRequestClose`. */
export function Modal({ visible = true, onRequestClose, ...props }: ModalProps) {
  const close = useRef(onRequestClose);
  // Updated on each render, so the listener calls the newest callback without being registered
  // again.
  close.current = onRequestClose;
  useEffect(() => {
    if (!visible) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      close.current?.({} as never);
      // By React Native's convention, `true` marks the key press as handled.
      return true;
    });
    return () => listener.remove();
  }, [visible]);
  return <WebModal {...props} visible={visible} onRequestClose={onRequestClose} />;
}
