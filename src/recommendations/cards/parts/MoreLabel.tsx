import { StyleSheet, View } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

/** The grey text with a chevron at the end of a section's header. */
export function MoreLabel({ text = 'See All' }: { text?: string }) {
  return (
    <View style={styles.label}>
      <Text style={styles.text}>{text}</Text>
      <Icon name="chevron-right" size={14} color={J6Colors.lightText} />
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  text: { fontSize: 14, color: J6Colors.lightText },
});
