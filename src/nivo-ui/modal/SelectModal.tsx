/*
 * Shows a scrolling list of options in a shell anchored to a view, marks the current one, and
 * closes when an option is pressed.
 */
import { useRef } from 'react';
import { type ImageStyle, ScrollView, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import {
  OPTION_HEIGHT,
  type SelectOption,
  SelectOptionView,
  type SelectValue,
} from '#nivo-ui/selects/SelectOptionView.tsx';
import { AnchoredModal, type AnchorProps, useAnchorFrame } from './AnchoredModal.tsx';
import type { ModalHandle } from './Modal.tsx';

const NOMINAL_SIZE = { width: 200, height: 234 };

interface Props extends AnchorProps {
  /**
   * The values must be unique, since they serve as React keys.
   */
  options: SelectOption[];
  /**
   * Compared with `===` against each option's value; the result replaces any `selected` that the
   * option carries.
   */
  currentValue?: SelectValue | null;
  optionTextStyle?: StyleProp<TextStyle>;
  optionIconStyle?: StyleProp<ImageStyle>;
  onSelected: (value: SelectValue, index: number) => void;
}

export function SelectModal({ anchor, options, currentValue, onSelected, onClosed, ...props }: Props) {
  const shell = useRef<ModalHandle>(null);
  const frame = useAnchorFrame(anchor);
  if (!frame) return null;
  // The box shrinks to fit a short list and stops at 234. If an option were 40 high, 3 options
  // would give 120, and 6 would give 234 instead of 240.
  const height = Math.min(options.length * OPTION_HEIGHT, NOMINAL_SIZE.height);
  const choose = (value: SelectValue, index: number) => {
    // Hiding is asked for first, and `onSelected` runs without waiting for it to finish.
    shell.current?.close();
    onSelected(value, index);
  };
  return (
    <AnchoredModal ref={shell} frame={frame} nominalSize={NOMINAL_SIZE} height={height} onClosed={onClosed}>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        {options.map((option, index) => (
          <SelectOptionView
            key={option.value}
            option={{ ...option, selected: option.value === currentValue }}
            index={index}
            textStyle={props.optionTextStyle}
            iconStyle={props.optionIconStyle}
            onPress={choose}
          />
        ))}
      </ScrollView>
    </AnchoredModal>
  );
}

const styles = StyleSheet.create({ list: { minWidth: NOMINAL_SIZE.width, height: NOMINAL_SIZE.height } });
