/*
 * Lays a transparent date input over a field so that the browser's picker can serve it. The input
 * stays disabled until a touch: `open` tells the parent, then enables it, and an effect focuses it
 * after the render. Losing focus disables it again, which readies it for the next touch.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** The DOM's types are not loaded for a phone. */
type DateElement = HTMLInputElement & { value: string; focus(): void };

interface Props {
  value: Dayjs;
  min?: string;
  max?: string;
  style?: StyleProp<ViewStyle>;
  onOpen: () => void;
  onChange: (date: Dayjs) => void;
}

/** Web only: an invisible date input over a field. A touch enables it and opens the browser's picker. */
export function BrowserDateInput({ value, min, max, style, onOpen, onChange }: Props) {
  const input = useRef<DateElement>(null);
  const [disableNativeInput, setDisableNativeInput] = useState(true);
  // The focus has to wait for the render that enables the input, since a disabled input cannot
  // take focus; calling `focus` directly in `open` would come too early.
  useEffect(() => {
    if (!disableNativeInput) input.current?.focus();
  }, [disableNativeInput]);

  const open = () => {
    onOpen();
    setDisableNativeInput(false);
  };
  return (
    <View style={[styles.layer, style]} onTouchStart={open}>
      <input
        ref={input}
        type="date"
        required
        pattern="[0-9]{4}-[0-9]{2}-[0-9]{2}"
        value={value.format('YYYY-MM-DD')}
        min={min}
        max={max}
        disabled={disableNativeInput}
        style={{ width: '100%', height: '100%', opacity: 0 }}
        onBlur={() => setDisableNativeInput(true)}
        onChange={() => {
          // Clearing the input gives an empty value, which is skipped, so the parent only hears of
          // real dates.
          if (input.current?.value) onChange(dayjs(input.current.value));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', top: 0, zIndex: 1, width: '100%', height: 56 } });
