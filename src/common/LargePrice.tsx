import { StyleSheet, View } from 'react-native';
import type { GoodsItemRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText } from '#components/j6/Text.tsx';
import { priceParts } from '#utils/offerTexts.ts';
import { getGoodsItemPriceText } from '#utils/prices.ts';

interface Props {
  offer: GoodsItemRecord;
  compact?: boolean;
  /** Adds a "+". */
  isLowestOfSeveral?: boolean;
  /** Aligns the cents with the top, like the symbol, and tightens the line. */
  raisesCents?: boolean;
}

/** The system's text size does not enlarge it: at 34 points it is large already, and the buy bar is full. */
export function LargePrice({ offer, compact, isLowestOfSeveral, raisesCents }: Props) {
  const text = getGoodsItemPriceText(offer);
  const plus = isLowestOfSeveral ? '+' : '';
  const [symbol, whole, decimals] = priceParts(text, compact);
  return (
    <View accessible accessibilityLabel={text + plus} style={styles.row}>
      <BoldText maxFontSizeMultiplier={1} style={[styles.small, styles.raised]}>
        {symbol}
      </BoldText>
      <BoldText
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1}
        numberOfLines={1}
        style={[styles.whole, raisesCents && styles.tight]}
      >
        {whole}
        {!raisesCents && <BoldText style={styles.small}>{decimals + plus}</BoldText>}
      </BoldText>
      {raisesCents && (
        <BoldText maxFontSizeMultiplier={1} style={[styles.small, styles.raised]}>
          {decimals + plus}
        </BoldText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', maxHeight: 40 },
  small: { fontSize: 16, color: J6Colors.nivoPurple },
  tight: { lineHeight: 36 },
  raised: { marginTop: 4, lineHeight: 20 },
  whole: { flexShrink: 1, fontSize: 34, lineHeight: 40, color: J6Colors.nivoPurple },
});
