/*
 * Shows a message with one button on a fading overlay. The card does not hide itself, so onConfirm
 * has to make the parent stop rendering it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { FadeOverlayModal } from '#components/overlay/FadeOverlayModal.tsx';

/** A card that can be closed only with its button. */
export function NoticeCard({ title, text, onConfirm }: { title?: string; text: string; onConfirm: () => void }) {
  // The hook renders the card again when the window size changes, so its width follows a rotation.
  // A window 375 wide gives a card of 311. An empty title is left out together with its gap.
  const { width } = useWindowDimensions();
  return (
    <FadeOverlayModal>
      <View style={[styles.card, { width: width - 64 }]}>
        {title ? (
          <SemiboldText accessibilityRole="header" style={styles.title}>
            {title}
          </SemiboldText>
        ) : null}
        <Text style={styles.text}>{text}</Text>
        <VariantButton text="Ok, Got it" type="contained" fontSize={16} fontStyle="semibold" onPress={onConfirm} />
      </View>
    </FadeOverlayModal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  title: { fontSize: 20, textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 22 },
});
