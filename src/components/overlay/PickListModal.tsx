/*
 * Shows names in a scrolling card on a fading overlay and reports the tapped one. It holds no
 * state: a row passes its name to `onPick` and a tap outside calls `onClose`, but neither hides
 * the card, so the parent has to stop rendering it.
 */
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Text } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { FadeOverlayModal } from './FadeOverlayModal.tsx';

interface Props {
  /**
   * Each name is also its row's list key, so the names must be distinct.
   */
  names: readonly string[];
  onPick: (name: string) => void;
  /** Called for a tap outside the card. */
  onClose: () => void;
}

/** A card with a scrolling list of names. Unmount it to hide it. */
export function PickListModal({ names, onPick, onClose }: Props) {
  // In a window of 414 by 896 the card is 350 wide and at most 656 high; longer lists scroll
  // inside it.
  const { width, height } = useWindowDimensions();
  return (
    <FadeOverlayModal onPress={onClose}>
      <View style={[styles.card, { width: width - 64, maxHeight: height - 240 }]}>
        <FlatList
          data={names}
          keyExtractor={(name) => name}
          initialNumToRender={20}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={ListSeparator}
          renderItem={({ item }) => (
            <Touchable accessibilityRole="button" style={styles.row} onPress={() => onPick(item)}>
              <Text style={styles.name}>{item}</Text>
            </Touchable>
          )}
        />
      </View>
    </FadeOverlayModal>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 12, backgroundColor: 'white' },
  row: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 20 },
  name: { fontSize: 16 },
});
