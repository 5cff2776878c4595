/*
 * Draws a rating as a row of five stars, each an outline with a filled star that is cut off at the
 * fraction it has earned. Screen readers get the row as one element with the rating as text.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { clamp } from '#utils/numbers.ts';

interface Props {
  /** From 0 to 5, with fractions. */
  rating: number;
  /** A star's width and height. */
  size?: number;
  /** The space after each star. */
  gapSize?: number;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

export function RatingStar({ rating, size = 12, gapSize = 4, tintColor = J6Colors.nivoOrange, style }: Props) {
  return (
    <View accessible accessibilityLabel={`${rating} out of 5 stars`} style={[styles.row, style]}>
      {[0, 1, 2, 3, 4].map((star) => {
        // A rating of 3.4 gives the fills 1, 1, 1, 0.4 and 0. At size 12 the fourth filled star is
        // cut at 4.8, because its box hides the overflow while the icon keeps its full size.
        const fill = clamp(rating - star, 0, 1);
        return (
          <View key={star} style={{ marginRight: gapSize }}>
            <View style={[styles.filled, { width: size * fill }]}>
              <Icon name="star-filled" size={size} color={tintColor} />
            </View>
            <Icon name="star" size={size} color={tintColor} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  filled: { position: 'absolute', overflow: 'hidden' },
});
