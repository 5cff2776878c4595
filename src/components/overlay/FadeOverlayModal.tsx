import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { Overlay } from './Overlay.tsx';

interface Props {
  /** Called for a tap outside the content. */
  onPress?: () => void;
  children?: ReactNode;
}

const ignoreBack = () => {};

/** Dims the whole screen, even from inside a sheet. Unmount it to hide it; the back key does nothing. */
export function FadeOverlayModal({ onPress, children }: Props): ReactNode {
  return (
    <Modal transparent onRequestClose={ignoreBack}>
      <Overlay
        motion="fade"
        duration={350}
        maskColor="#00000090"
        onPressMask={onPress}
        onBack={ignoreBack}
        style={styles.centred}
      >
        {children}
      </Overlay>
    </Modal>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
