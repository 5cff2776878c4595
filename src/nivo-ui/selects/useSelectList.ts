import { StyleSheet } from 'react-native';
import { useBuiltInModal } from '#nivo-ui/modal/useBuiltInModal.ts';
import type { SelectOption, SelectValue } from './SelectOptionView.tsx';

/** The state that both selects share: the list under `anchor`, the chosen option's label and the arrow's rotation. */
export function useSelectList(
  options: SelectOption[],
  value: SelectValue | null | undefined,
  onSelected: (value: SelectValue) => void,
) {
  const { anchor, isOpen, choose, ...list } = useBuiltInModal('SelectModal', onSelected);

  const open = () => {
    if (!isOpen) list.open({ options, currentValue: value ?? null, onSelected: choose });
  };
  // The values 0 and "" count as no choice.
  const label = value ? options.find((option) => String(option.value) === String(value))?.label : undefined;
  return { anchor, isOpen, open, label, arrowStyle: isOpen && styles.turned };
}

const styles = StyleSheet.create({ turned: { transform: [{ rotate: '180deg' }] } });
