import { useState } from 'react';
import { LayoutAnimation, Platform, Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

interface Props extends ViewProps {
  title?: string;
  ctaText?: string;
  message?: string;
}

/** A yellow notice that expands to show its reason. */
export function TransferItemsTooltip({
  title = 'Make sure your registry is set to "public".',
  ctaText = 'Why?',
  message = 'Nivo can only transfer your registry if it is public. If you want, you can change it back to "private" after the transfer is completed.',
  style,
  ...view
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    if (Platform.OS === 'ios') LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  };
  return (
    <View {...view} style={[styles.band, style]}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        hitSlop={touchArea(80, 28)}
        style={styles.header}
        onPress={toggle}
      >
        <SemiboldText numberOfLines={1} style={styles.title}>
          {title}
        </SemiboldText>
        <SemiboldText style={styles.cta}>{ctaText}</SemiboldText>
        <Icon name="chevron-down" size={14} style={isOpen && styles.turned} />
      </Pressable>
      {isOpen && <Text style={styles.message}>{message}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, backgroundColor: '#ffdc33' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 28 },
  title: { flex: 1, fontSize: 13 },
  cta: { fontSize: 13 },
  turned: { transform: [{ rotate: '180deg' }] },
  message: { paddingBottom: 10, fontSize: 13, lineHeight: 18 },
});
