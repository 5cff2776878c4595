import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { openBuiltInModal } from '#nivo-ui/modal/builtInModals.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import type { SelectOption, SelectValue } from './SelectOptionView.tsx';

/** The state that both selects share: the list under `anchor`, the chosen option's label and the arrow's rotation. */
export function useSelectList(
  options: SelectOption[],
  value: SelectValue | null | undefined,
  onSelected: (value: SelectValue) => void,
) {
  const anchor = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const latestOnSelected = useLatest(onSelected);

  const open = () => {
    if (isOpen) return;
    openBuiltInModal('SelectModal', {
      anchor,
      options,
      currentValue: value ?? null,
      onClosed: () => setIsOpen(false),
      onSelected: (chosen) => {
        setIsOpen(false);
        latestOnSelected.current(chosen);
      },
    });
    setIsOpen(true);
  };
  // The values 0 and "" count as no choice.
  const label = value ? options.find((option) => String(option.value) === String(value))?.label : undefined;
  return { anchor, isOpen, open, label, arrowStyle: isOpen && styles.turned };
}

const styles = StyleSheet.create({ turned: { transform: [{ rotate: '180deg' }] } });
