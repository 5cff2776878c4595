/*
 * Shows a quantity between a "Fewer" and a "More" button. It keeps no state: a press reports the
 * wanted number, and the display changes only when the parent passes that number back.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props {
  quantity: number;
  /**
   * Receives the new quantity itself, not the difference.
   */
  onChange(quantity: number): void;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * A press on "Fewer" at 1 does nothing, so this control never reports a number below 1. There is
 * no upper limit here.
 */
export function QuantityStepper({ quantity, onChange, containerStyle }: Props) {
  return (
    <View style={[styles.row, containerStyle]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Fewer"
        aria-disabled={quantity <= 1}
        hitSlop={touchArea(24)}
        style={quantity === 1 && styles.faded}
        onPress={() => quantity > 1 && onChange(quantity - 1)}
      >
        <Icon name="remove-circle" color={J6Colors.nivoPurple} />
      </Touchable>
      <SemiboldText style={styles.quantity}>{quantity}</SemiboldText>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="More"
        hitSlop={touchArea(24)}
        onPress={() => onChange(quantity + 1)}
      >
        <Icon name="add-circle" color={J6Colors.nivoPurple} />
      </Touchable>
    </View>
  );
}

/**
 * The minimum width keeps the buttons from shifting when the quantity goes from 9 to 10.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  faded: { opacity: 0.4 },
  quantity: { minWidth: 44, fontSize: 20, textAlign: 'center' },
});
