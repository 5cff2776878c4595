/*
 * Shows pictures of sample registries, two to a row, below a heading passed as children and the
 * sample's description. Pressing a picture hands its link to followLink, whose callback presents
 * the resulting address natively together with pageSource. The component keeps no state of its
 * own.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SampleRegistry } from '#baby-registry/data/records.ts';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';

interface Props {
  sampleRegistry?: SampleRegistry;
  pageSource?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** The block's heading. */
  children?: ReactNode;
}

/** Example registries in a grid of two columns. */
export function SampleRegistryEntries({ sampleRegistry, pageSource, containerStyle, children }: Props) {
  // Without a sampleRegistry the heading stays and the grid is empty. The || falls back to image
  // when image_v2 is an empty string too, which ?? would not do.
  return (
    <View style={[styles.block, containerStyle]}>
      {children}
      <Text style={styles.description}>{sampleRegistry?.description}</Text>
      <View style={styles.grid}>
        {inOrder(sampleRegistry?.entries ?? [], ({ image_v2, image, link }, index) => (
          <Touchable
            accessibilityRole="link"
            accessibilityLabel={`Example ${index + 1}`}
            style={styles.cell}
            onPress={() => followLink(link, (url) => NativeNavigator.safePresentURL(url, { pageSource }))}
          >
            <Image source={{ uri: image_v2 || image }} resizeMode="contain" style={styles.image} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * Padding counts inside a cell's 50%, so two cells fill a row exactly; a margin would push the
 * second to the next row. A picture 155 wide becomes 135 high.
 */
const styles = StyleSheet.create({
  block: { padding: 10, borderRadius: 12, backgroundColor: 'white' },
  description: { margin: 6, fontSize: 16, lineHeight: 19, color: J6Colors.darkText },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', padding: 6 },
  image: { width: '100%', aspectRatio: 31 / 27, borderRadius: 8 },
});
