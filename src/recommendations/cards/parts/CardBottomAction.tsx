/*
 * Draws an action row for a card: a centred label with a chevron, under a hairline, that works as
 * one button.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props {
  name: string;
  disable?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The caller's style comes after the row's own, so it can override the height or the side margins.
 * No style here depends on disable, so the row's colours stay the same when it is set.
 */
export function CardBottomAction({ name, disable, onPress, style }: Props) {
  return (
    <Touchable accessibilityRole="button" disabled={disable} onPress={onPress} style={[styles.row, style]}>
      <SemiboldText style={styles.name}>{name}</SemiboldText>
      <Icon name="chevron-right" size={18} color={J6Colors.nivoPurple} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 48,
    marginHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  name: { fontSize: 16, color: J6Colors.nivoPurple },
});
