/*
 * Shows a heading, a grid of retailer buttons and a link to the search engine. It knows nothing of
 * the typed text: a press just passes the chosen search entry to the parent, which builds the
 * address. The retailers and the engine share one type, so a single callback serves both.
 */
import { Image, StyleSheet, View } from 'react-native';
import { imageHost } from '#app/settings.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { type OutsideSearch, RETAILERS, SEARCH_ENGINE } from './outsideSearches.ts';

interface Props {
  heading: string;
  onPress(search: OutsideSearch): void;
}

/** Offers the retailers and the search engine for a product that we do not know. */
export function OutsideSearchBlock({ heading, onPress }: Props) {
  // What remains of the logo without its path is its size, which serves directly as the image's
  // style. The buttons show only a picture, so the label gives screen readers the retailer's name.
  const buttons = RETAILERS.map((retailer) => {
    const { path, ...size } = retailer.logo;
    return (
      <Touchable
        key={retailer.channel}
        accessibilityRole="button"
        accessibilityLabel={retailer.name}
        activeOpacity={0.7}
        style={[styles.retailer, { backgroundColor: retailer.color }]}
        onPress={() => onPress(retailer)}
      >
        <Image source={{ uri: imageHost + path }} resizeMode="contain" style={size} />
      </Touchable>
    );
  });
  return (
    <View style={styles.block}>
      <SemiboldText style={styles.heading}>{heading}</SemiboldText>
      <View style={styles.retailers}>{buttons}</View>
      <Touchable
        accessibilityRole="button"
        hitSlop={touchArea(160, 20)}
        style={styles.engine}
        onPress={() => onPress(SEARCH_ENGINE)}
      >
        <Text style={styles.or}>
          {'Or '}
          <SemiboldText style={styles.link}>search on Google</SemiboldText>
        </Text>
        <Icon name="arrow-right" size={16} color={J6Colors.nivoPurple} />
      </Touchable>
    </View>
  );
}

/**
 * Two buttons fit in a row: 40% + 40% leaves room for the gap, while a third would need 120% and
 * wraps. `flexGrow` then fills the row, so a last button on its own takes the full width.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 24, paddingTop: 28 },
  heading: { marginBottom: 20, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  retailers: { flexDirection: 'row', flexWrap: 'wrap', gap: 13, marginBottom: 13 },
  retailer: {
    flexBasis: '40%',
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 53,
    borderRadius: 8,
  },
  engine: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, marginTop: 8 },
  or: { fontSize: 16 },
  link: { fontSize: 16, color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
});
