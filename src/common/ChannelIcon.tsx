/*
 * Draws a store's round badge from an offer: the image when the offer has an icon URL, otherwise a
 * white letter on a colour picked by that letter. The letter comes from the host of the offer's
 * link, so offers from one host look the same.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { circle } from '#components/base/circle.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

/**
 * A letter's colour depends on the order and the length of this list, so adding or moving an entry
 * recolours stores.
 */
const COLORS = [
  '#736eff',
  '#4cd9d1',
  '#ff7e52',
  '#ff538d',
  '#2dca73',
  '#d54fad',
  '#ec6c5b',
  '#5b62d2',
  '#4697e8',
  '#8dc591',
  '#e76e7b',
  '#207f5e',
  '#6aa429',
];

interface Props {
  goodsItem: { buy_action_styles?: { circle_icon_url?: string }; origin_link?: string; link?: string };
  /** The diameter. */
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** The first letter of the store's address, without its "www.". */
function storeLetter({ origin_link, link }: Props['goodsItem']): string {
  // Splitting at slashes gives the scheme, an empty string and then the host, hence index 2. A
  // link without slashes, or none at all, gives no letter.
  const host = (origin_link || link || '').split('/')[2] ?? '';
  return host
    .replace(/^www\./, '')
    .charAt(0)
    .toUpperCase();
}

/** The round logo of an offer's store: its image, or a coloured letter. */
export function ChannelIcon({ goodsItem, iconSize, style }: Props) {
  const size = iconSize || 32;
  const uri = goodsItem.buy_action_styles?.circle_icon_url;
  const letter = uri ? '' : storeLetter(goodsItem);
  // "S" has code 83, and 83 % 13 is 5, so it takes '#d54fad'. Without a letter the background
  // stays unset.
  const backgroundColor = letter ? COLORS[letter.charCodeAt(0) % COLORS.length] : undefined;
  return (
    <View style={[styles.circle, circle(size), { backgroundColor }, style]}>
      {uri ? (
        <Image source={{ uri }} style={styles.picture} />
      ) : (
        <SemiboldText style={[styles.letter, { fontSize: size / 2, lineHeight: size / 2 }]}>{letter}</SemiboldText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { borderWidth: 1, borderColor: 'white', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  letter: { color: 'white' },
});
