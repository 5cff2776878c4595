import { type ReactNode, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { DefaultProduct } from '#img/default_product.tsx';
import { SponsoredTagPicture } from '#img/sponsored_tag.tsx';

interface Props {
  /** Takes precedence over the item's image, which takes precedence over the product's. */
  uri?: string;
  brItem?: { goods_image?: string } | null;
  goods?: Pick<GoodsRecord, 'main_image' | 'showSponsoredTag'> | null;
  allowShowSponsoredTag?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Sets the size, 88 by 88 by default. */
  imageStyle?: StyleProp<ViewStyle>;
  /** Rendered over the image. */
  children?: ReactNode;
}

/** A product's image, fitted whole into a rounded frame. The default image is shown until it has loaded. */
export function GoodsImage(props: Props) {
  const { goods, allowShowSponsoredTag = true } = props;
  const uri = props.uri || props.brItem?.goods_image || goods?.main_image;
  const [loadedUri, setLoadedUri] = useState<string>();
  return (
    <View style={[styles.box, props.containerStyle]}>
      <View style={[styles.size, props.imageStyle]}>
        {(!uri || uri !== loadedUri) && <DefaultProduct width="100%" height="100%" />}
        {uri ? (
          <Image
            source={{ uri }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
            onLoad={() => setLoadedUri(uri)}
          />
        ) : null}
      </View>
      {goods?.showSponsoredTag && allowShowSponsoredTag ? <SponsoredTagPicture style={styles.tag} /> : null}
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: 1,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  size: { width: 88, height: 88 },
  tag: { position: 'absolute', right: 0, bottom: 0 },
});
