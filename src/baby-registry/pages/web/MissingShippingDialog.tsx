/*
 * Tells the guest that the registry lacks shipping information and offers a single button, whose
 * action the caller supplies.
 */
import { StyleSheet, View } from 'react-native';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Text } from '#nivo-ui/Text.tsx';

/**
 * An undefined or empty name gives "a reminder to the owner".
 */
export function MissingShippingDialog({ ownerName, onPressOk }: { ownerName?: string; onPressOk(): void }) {
  return (
    <View style={styles.dialog}>
      <Text style={styles.text}>
        {`This ${RegistryStr.registry} is missing shipping information. We will send a reminder to ${ownerName || 'the owner'}.`}
      </Text>
      <ButtonV2 type="outlined" text="OK" onPress={onPressOk} />
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { gap: 24, padding: 24 },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
