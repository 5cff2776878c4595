import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { FeedCardStyles } from '#api/recommendations.ts';
import type { Picture } from '#img/picture.tsx';
import { cardFrameStyles } from '#recommendations/cards/parts/CardContainer.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';

interface Props {
  feedStyle?: FeedCardStyles;
  Ribbon: Picture;
  /** The header block: texts on the left, the content of the white box on the right, and a row under both. */
  texts: ReactNode;
  image: ReactNode;
  bottomRow: ReactNode;
  /** Rendered under the header block. */
  children?: ReactNode;
  onPress: () => void;
}

/** The card of a top product, brand or category: a coloured header block under a ribbon. */
export function FeaturedCard({ feedStyle, Ribbon, texts, image, bottomRow, children, onPress }: Props) {
  const { cardShadow, card } = cardFrameStyles();
  const { url, width, height } = feedStyle?.bg_img_v2 ?? {};
  return (
    <TapArea style={cardShadow} onPress={onPress}>
      <View style={card}>
        <View style={[styles.header, { backgroundColor: feedStyle?.bg_color_v2 }]}>
          {url ? <Image source={{ uri: url }} style={[styles.background, { width, height }]} /> : null}
          <View style={styles.front}>
            <View style={styles.texts}>{texts}</View>
            <View style={styles.imageBox}>{image}</View>
          </View>
          <View style={styles.bottomRow}>{bottomRow}</View>
        </View>
        {children}
      </View>
      <Ribbon style={styles.ribbon} />
    </TapArea>
  );
}

const styles = StyleSheet.create({
  header: { padding: 16, paddingBottom: 13, borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' },
  background: { position: 'absolute', top: 36, right: 165 },
  front: { flexDirection: 'row', gap: 12, marginTop: 8 },
  texts: { flex: 1, gap: 4, marginTop: 26 },
  imageBox: { width: 140, height: 140, borderRadius: 36, overflow: 'hidden', backgroundColor: 'white' },
  bottomRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 14 },
  ribbon: { position: 'absolute', top: 16, left: -6 },
});
