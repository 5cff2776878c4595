/*
 * Gives the cards one look: a shared border style, and two boxes for a record that is still
 * loading or cannot be shown. Both boxes put the caller's style last, so it overrides the frame
 * and their own sizes.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

export const cardFrame: ViewStyle = { borderRadius: 8, borderWidth: 1, borderColor: J6Colors.border };

interface Props {
  style?: StyleProp<ViewStyle>;
}

/**
 * Sets no height of its own, so a caller that wants to reserve room passes one in the style.
 */
export const LoadingCard = ({ style }: Props) => (
  <View style={[cardFrame, styles.centred, style]}>
    <ActivityIndicator accessibilityLabel="Loading" />
  </View>
);

/** A placeholder for a record that was removed or could not be loaded. */
export const UnavailableCard = ({ what, style }: Props & { what: string }) => (
  <View style={[cardFrame, styles.centred, styles.unavailable, style]}>
    <Text style={styles.text}>{what} not available</Text>
  </View>
);

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  unavailable: { height: 44, backgroundColor: J6Colors.lightGray },
  text: { fontSize: 14, color: J6Colors.lightText },
});
