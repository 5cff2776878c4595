/*
 * Wraps the modal shell so that the viewport size picks between full screen and a box of fixed
 * size.
 */
import { type MediaQueryProps, withMediaQuery } from '#nivo-ui/layout/withMediaQuery.tsx';
import { Modal, type ModalProps } from './Modal.tsx';

type ShellProps = Pick<
  ModalProps,
  'width' | 'height' | 'disableTouchThrough' | 'onPressedMask' | 'onClosed' | 'children' | 'ref'
>;

/** Fills a small viewport, and is a box on any other. */
export function ExpandableModalClass(props: ShellProps & Pick<MediaQueryProps, 'viewportSizeType'>) {
  const { viewportSizeType, width, height, ...shell } = props;
  // `||` also replaces 0 and an empty string: a width of 0 gives 832. The shell leaves both sizes
  // out of its style when `fullScreen` is set.
  return <Modal {...shell} fullScreen={viewportSizeType === 'small'} width={width || 832} height={height || 536} />;
}

export const ExpandableModal = withMediaQuery(ExpandableModalClass);
