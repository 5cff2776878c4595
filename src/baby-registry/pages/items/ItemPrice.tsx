/*
 * Renders price entries as one line of text with nested smaller pieces, so that the whole line
 * shrinks together when it is too wide.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { SemiboldText } from '#components/j6/Text.tsx';
import type { PriceEntry } from './itemPrices.ts';

/** A price or a range, with the symbol and the cents in small type. It is underlined where a press changes it. */
export function ItemPrice({ entries, onPress }: { entries: PriceEntry[]; onPress?: () => void }) {
  // Takes at most two entries, lowest first, since later ones would share the key "highest". Parts
  // of "12" and "50" give a large 12 with a small .50; cents of "00" are left out, and an entry
  // without parts shows dashes and no symbol.
  return (
    <SemiboldText
      accessibilityRole={onPress ? 'button' : undefined}
      adjustsFontSizeToFit
      numberOfLines={1}
      style={[styles.large, onPress && styles.underlined]}
      onPress={onPress}
    >
      {entries.map(({ symbol, parts }, index) => (
        <Fragment key={index === 0 ? 'lowest' : 'highest'}>
          {index > 0 && ' - '}
          {parts && <SemiboldText style={styles.small}>{symbol}</SemiboldText>}
          {parts ? parts[0] : '--.--'}
          {parts && parts[1] !== '00' && <SemiboldText style={styles.small}>{`.${parts[1]}`}</SemiboldText>}
        </Fragment>
      ))}
    </SemiboldText>
  );
}

const styles = StyleSheet.create({
  large: { alignSelf: 'flex-start', paddingVertical: 6, fontSize: 28 },
  small: { fontSize: 15 },
  underlined: { textDecorationLine: 'underline' },
});
