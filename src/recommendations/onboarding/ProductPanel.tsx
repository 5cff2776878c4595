/*
 * Shows the form's product row: picture, brand and title once a product is chosen, an invitation
 * before that. The whole row is a button in both states, so the same tap that chooses a product
 * can later replace it.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { productTitle } from '#utils/productTitle.ts';

/**
 * Exported so that the review field's placeholder has the same color as this prompt.
 */
export const HINT_COLOR = '#B0B2D5';

/** The chosen product, or the prompt to choose one. */
export function ProductPanel({ product, onPress }: { product?: GoodsRecord; onPress(): void }) {
  // Without a brand the title stands alone. Texts are cut off instead of pushing the chevron out,
  // as they take just the width that is left.
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.6} style={styles.row} onPress={onPress}>
      {product ? (
        <>
          <GoodsImage uri={product.main_image} imageStyle={styles.image} />
          <View style={styles.texts}>
            {product.brand ? (
              <Text numberOfLines={1} style={styles.brand}>
                {product.brand}
              </Text>
            ) : null}
            <SemiboldText numberOfLines={1} style={styles.title}>
              {productTitle(product)}
            </SemiboldText>
          </View>
        </>
      ) : (
        <>
          <Icon name="product" color={HINT_COLOR} />
          <Text numberOfLines={2} style={[styles.texts, styles.hint]}>
            Add a product to recommend
          </Text>
        </>
      )}
      <Icon name="chevron-right" color={product ? J6Colors.nivoPurple : HINT_COLOR} />
    </Touchable>
  );
}

/**
 * The height is a minimum: a product's 60-point image and twice 10 of padding make 80.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  image: { width: 60, height: 60 },
  texts: { flex: 1 },
  brand: { fontSize: 13, color: J6Colors.lightText },
  title: { fontSize: 16 },
  hint: { fontSize: 16, color: HINT_COLOR },
});
