/*
 * Lists options in a shell anchored to a view and as wide as that view, reports the picked index
 * and then closes.
 */
import { useRef } from 'react';
import { inOrder } from '#components/base/inOrder.ts';
import { DropDownItem, type DropDownOption } from '#nivo-ui/selects/DropDownItem.tsx';
import { AnchoredModal, type AnchorProps, useAnchorFrame } from './AnchoredModal.tsx';
import type { ModalHandle } from './Modal.tsx';

/**
 * Used until the anchor has a frame, so the shell is rendered from the first pass, with a width of
 * 0.
 */
const UNMEASURED = { x: 0, y: 0, width: 0, height: 0 };

interface Props extends AnchorProps {
  options: DropDownOption[];
  onItemSelected: (index: number) => void;
}

export function DropdownListMenu({ anchor, options, onItemSelected, onClosed }: Props) {
  const shell = useRef<ModalHandle>(null);
  const frame = useAnchorFrame(anchor) ?? UNMEASURED;
  const { width } = frame;
  const choose = (index: number) => {
    // The caller hears of the choice before hiding starts, so an exception here leaves the menu
    // open.
    onItemSelected(index);
    shell.current?.close();
  };
  return (
    <AnchoredModal ref={shell} frame={frame} width={width} disableTouchThrough onClosed={onClosed}>
      {inOrder(options, (option, index) => (
        <DropDownItem {...option} index={index} style={{ width }} onItemSelected={choose} />
      ))}
    </AnchoredModal>
  );
}
