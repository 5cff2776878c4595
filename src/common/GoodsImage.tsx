import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { DefaultProduct } from '#img/default_product.tsx';
import { SponsoredTag } from '#img/sponsored_tag.tsx';

interface Props {
  goods: Pick<GoodsRecord, 'main_image' | 'showSponsoredTag'>;
  /** The edge. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A product's picture, fitted whole. The default one stands in until it has loaded. */
export function GoodsImage({ goods, size = 88, style }: Props) {
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={[styles.box, { width: size, height: size }, style]}>
      {!loaded && <DefaultProduct width={size} height={size} style={styles.standIn} />}
      {goods.main_image ? (
        <Image
          source={{ uri: goods.main_image }}
          resizeMode="contain"
          style={styles.picture}
          onLoad={() => setLoaded(true)}
        />
      ) : null}
      {goods.showSponsoredTag && <SponsoredTag style={styles.tag} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: 'white' },
  standIn: { position: 'absolute' },
  picture: { width: '100%', height: '100%' },
  tag: { position: 'absolute', right: 0, bottom: 0 },
});
