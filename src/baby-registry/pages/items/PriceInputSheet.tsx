/*
 * Asks for a price in a bottom sheet and hands it to the parent as text. The raw text stays in
 * state while the user types, and it is turned into a price only when it is submitted.
 */
import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { BottomSheet } from '#baby-registry/components/BottomSheet.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { cutToCents } from './itemPrices.ts';

interface Props {
  /**
   * An empty or zero price opens an empty field with its placeholder.
   */
  initPrice: string;
  show: boolean;
  onDismiss(): void;
  /**
   * The sheet does not close itself after this call; the parent has to do it.
   */
  onDone(price: string): void;
}

/**
 * Reads the leading number and cuts it to cents, so "19.999" gives "19.99", while "" or "." gives
 * an empty text. Parsing stops at a comma: "12,50" would become 12, so the comma must be replaced
 * before the call.
 */
function priceText(text: string): string {
  const amount = Number.parseFloat(text);
  return Number.isFinite(amount) ? cutToCents(amount) : '';
}

/** The text is initialised only on mount, so the parent must remount the sheet each time it opens. */
export function PriceInputSheet({ initPrice, show, onDismiss, onDone }: Props) {
  const [text, setText] = useState(() => (Number.parseFloat(initPrice) ? priceText(initPrice) : ''));
  // In many countries the keypad has a comma in place of the point.
  const typed = text.replace(',', '.');
  return (
    <BottomSheet show={show} onDismiss={onDismiss}>
      <TextInput
        autoFocus
        placeholder="Enter price"
        keyboardType="decimal-pad"
        returnKeyType="done"
        returnKeyLabel="done"
        selectTextOnFocus={Platform.OS === 'ios'}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => onDone(priceText(typed))}
        style={styles.field}
      />
      {Platform.OS === 'android' && (
        <J6Button text="Done" style={styles.done} textStyle={styles.doneText} onPress={() => onDone(typed)} />
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 48,
    margin: 16,
    paddingHorizontal: 12,
    fontSize: 20,
    borderRadius: 8,
    backgroundColor: J6Colors.grayBg,
  },
  done: {
    height: 36,
    alignSelf: 'flex-end',
    marginRight: 16,
    marginBottom: 16,
    paddingHorizontal: 24,
    borderRadius: 4,
    backgroundColor: J6Colors.nivoPurple,
  },
  doneText: { fontSize: 15, color: 'white' },
});
