import { useRef } from 'react';
import { DropDownItem, type DropDownOption } from '#nivo-ui/selects/DropDownItem.tsx';
import { AnchoredModal, type AnchorProps, useAnchorFrame } from './AnchoredModal.tsx';
import type { ModalHandle } from './Modal.tsx';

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
    onItemSelected(index);
    shell.current?.close();
  };
  return (
    <AnchoredModal ref={shell} frame={frame} width={width} disableTouchThrough onClosed={onClosed}>
      {options.map((option, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an option is identified by its position
        <DropDownItem key={index} {...option} index={index} style={{ width }} onItemSelected={choose} />
      ))}
    </AnchoredModal>
  );
}
