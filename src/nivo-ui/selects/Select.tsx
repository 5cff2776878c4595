/*
 * Draws a labelled box that opens a list of options and shows the label of the chosen one. The
 * value comes from the parent or, when `value` is undefined, from the component's own state.
 * `useSelectList` opens the list, finds the label and hands a choice back to the callback here,
 * which stores it and then tells the parent.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { FieldFrame } from '#nivo-ui/FieldFrame.tsx';
import { FieldLabel, FieldValue } from '#nivo-ui/fields/FieldTexts.tsx';
import type { SelectOption, SelectValue } from './SelectOptionView.tsx';
import { useSelectList } from './useSelectList.ts';

interface Props {
  options: SelectOption[];
  /** Any value, including null, makes the select controlled. */
  value?: SelectValue | null;
  /**
   * Read on the first render only; later changes to it have no effect.
   */
  defaultValue?: SelectValue;
  onChange?: (value: SelectValue) => void;
  label?: string;
  placeholder?: string;
  style?: StyleProp<ViewStyle>;
  outlineStyle?: StyleProp<ViewStyle>;
  borderStyle?: StyleProp<ViewStyle>;
}

export function Select({ options, value, defaultValue, onChange, label, placeholder, ...props }: Props) {
  const [ownValue, setOwnValue] = useState(defaultValue);
  // Only undefined falls back to the own value. With `value` null the placeholder stays even after
  // a choice, until the parent passes something else.
  const list = useSelectList(options, value === undefined ? ownValue : value, (chosen) => {
    // Stored in the controlled case too, where it stays out of sight as long as `value` is
    // defined.
    setOwnValue(chosen);
    onChange?.(chosen);
  });
  // The anchor is the frame and not the outer view, so the label above it does not count towards
  // the list's position.
  return (
    <View style={props.style}>
      <FieldLabel text={label} />
      <Pressable accessibilityRole="button" accessibilityHint={label} aria-expanded={list.isOpen} onPress={list.open}>
        <FieldFrame
          ref={list.anchor}
          focused={list.isOpen}
          ringStyle={[styles.ring, props.outlineStyle]}
          style={props.borderStyle}
        >
          <FieldValue text={list.label} placeholder={placeholder} />
          <Icon name="chevron-down" style={list.arrowStyle} />
        </FieldFrame>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ ring: { margin: -4 } });
