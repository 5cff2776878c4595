/*
 * Shows the word "Sponsored" with a menu button beside it, and leaves opening the menu to the
 * caller, who is handed the button's view.
 */
import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LightText } from '#components/j6/Text.tsx';

interface Props {
  style?: StyleProp<ViewStyle>;
  /**
   * The view is passed along because a menu may be anchored at it, as `openAdMenu` does on
   * Android. That function does nothing when it is null.
   */
  onPressMenu: (button: View | null) => void;
}

/** The label that accompanies every banner. */
export function SponsoredLabel({ style, onPressMenu }: Props) {
  // Read at the moment of the press, when the button is mounted, and not during render, when it
  // may still be null.
  const button = useRef<View>(null);
  return (
    <View style={[styles.row, style]}>
      <LightText style={styles.text}>Sponsored</LightText>
      <Touchable
        ref={button}
        accessibilityRole="button"
        accessibilityLabel="About this ad"
        hitSlop={12}
        onPress={() => onPressMenu(button.current)}
      >
        <Icon name="more" size={20} color={J6Colors.lightText} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { fontSize: 12, color: J6Colors.lightText },
});
