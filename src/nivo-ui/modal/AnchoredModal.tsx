import { type RefObject, useState } from 'react';
import { type LayoutRectangle, StyleSheet, useWindowDimensions, type View } from 'react-native';
import { Color } from '#nivo-ui/Color.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { Modal, type ModalProps } from './Modal.tsx';

const WINDOW_MARGIN = 15;

export interface AnchorProps {
  /** The view under which the modal opens. */
  anchor: RefObject<Pick<View, 'measureInWindow'> | null>;
  onClosed?: () => void;
}

/** The anchor's frame in the window, measured once. */
export function useAnchorFrame(anchor: AnchorProps['anchor']): LayoutRectangle | undefined {
  const [frame, setFrame] = useState<LayoutRectangle>();
  useOnMount(() => {
    anchor.current?.measureInWindow((x, y, width, height) => setFrame({ x, y, width, height }));
  });
  return frame;
}

interface Props extends ModalProps {
  frame: LayoutRectangle;
  /** A box of this size is moved left and up until it ends inside the window. */
  nominalSize?: { width: number; height: number };
}

export function AnchoredModal({ frame, nominalSize, style, ...shell }: Props) {
  const window = useWindowDimensions();
  const place = { left: frame.x + 2, top: frame.y + frame.height + 12 };
  if (nominalSize) {
    place.left = Math.min(place.left, window.width - WINDOW_MARGIN - nominalSize.width);
    place.top = Math.min(place.top, window.height - WINDOW_MARGIN - nominalSize.height);
  }
  return (
    <Modal {...shell} fade maskColor={Color.Transparent} animRange={[-50, 0]} style={[styles.box, place, style]} />
  );
}

const styles = StyleSheet.create({ box: { borderRadius: 12, borderWidth: 1, borderColor: Color.Border } });
