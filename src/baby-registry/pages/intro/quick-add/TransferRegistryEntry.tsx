/*
 * Draws a green card that invites the user to bring over a registry kept elsewhere. The whole card
 * is one button, and what a press does is left to the parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TransferRegistryCard } from '#baby-registry/img/actionCards.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';

/**
 * The "Transfer and Manage" pill is a plain view without a press handler, so a press on it counts
 * as a press on the card.
 */
export function TransferRegistryEntry({
  containerStyle,
  onPress,
}: {
  /**
   * Merged after the card's own style, so a value given here wins over the default.
   */
  containerStyle?: StyleProp<ViewStyle>;
  onPress(): void;
}) {
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.8} style={[styles.card, containerStyle]} onPress={onPress}>
      <View style={styles.texts}>
        <SemiboldText style={styles.text}>Already have a registry elsewhere?</SemiboldText>
        <View style={styles.pill}>
          <BoldText style={styles.text}>Transfer and Manage</BoldText>
          <Icon name="arrow-right" size={16} color="white" />
        </View>
      </View>
      <TransferRegistryCard />
    </Touchable>
  );
}

/**
 * `overflow: 'hidden'` clips the picture to the card's rounded corners. The pill's radius of 17 is
 * half its minimum height of 34, which makes its ends round; a new height needs a new radius.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: '#00cf7f',
  },
  texts: { flex: 1, alignItems: 'flex-start', rowGap: 16, paddingVertical: 16, paddingLeft: 16 },
  text: { fontSize: 16, color: 'white' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    minHeight: 34,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: '#ffffff33',
  },
});
