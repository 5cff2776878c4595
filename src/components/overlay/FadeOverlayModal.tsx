import type { ReactNode } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { Overlay } from './Overlay.tsx';

interface Props {
  /** A tap beside the content. */
  onPress?: () => void;
  children?: ReactNode;
}

const ignoreBack = () => {};

/** Dims the whole screen, also from inside a sheet. Its owner hides it by not drawing it; the back key does nothing. */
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
