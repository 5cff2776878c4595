/*
 * Draws share options in two layouts: a row of small icons with captions, and a white list whose
 * lines have room for a bold second title and a tag. Neither keeps state; both pass the tapped
 * option back through `onPress`, so the caller decides what a share does.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import type { ShareOption } from './shareOptions.ts';

interface Props {
  options: ShareOption[];
  onPress(option: ShareOption): void;
}

export function ShareOptionRow({ options, onPress }: Props) {
  // The options split the window width less 64 evenly, up to 64 each. Five options on a window 375
  // wide get (375 - 64) / 5 = 62.2; two would get 155.5 and are held at 64.
  const width = Math.min(64, (useWindowDimensions().width - 64) / options.length);
  // The 14 is the margin of 7 on both sides, so icon and margins together fill the cell.
  const icon = { width: width - 14, height: width - 14, margin: 7 };
  return (
    <View style={styles.row}>
      {options.map((option) => (
        <Touchable key={option.title} accessibilityRole="button" style={{ width }} onPress={() => onPress(option)}>
          <PictureView source={option.source} style={icon} />
          <Text numberOfLines={1} style={styles.caption}>
            {option.title}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Titles can repeat in this list, as both community options have the same one, so a title could
 * not be the key here as it is in the row.
 */
export function ShareOptionList({ options, onPress }: Props) {
  return (
    <View style={styles.list}>
      {inOrder(options, (option, index) => (
        <Touchable
          accessibilityRole="button"
          style={[styles.line, index > 0 && styles.separated]}
          onPress={() => onPress(option)}
        >
          <PictureView source={option.source} style={styles.icon} />
          <Text numberOfLines={2} style={styles.title}>
            {option.title}
            {option.boldTitle ? <SemiboldText style={styles.title}>{`\n${option.boldTitle}`}</SemiboldText> : null}
          </Text>
          {option.tag && <option.tag />}
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  caption: { fontSize: 12, textAlign: 'center' },
  list: { overflow: 'hidden', borderRadius: 8, backgroundColor: 'white' },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 12, height: 56, paddingHorizontal: 12 },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: J6Colors.border },
  icon: { width: 32, height: 32, borderRadius: 16 },
  title: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
