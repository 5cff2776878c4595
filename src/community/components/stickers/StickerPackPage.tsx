/*
 * Draws one sticker pack: its name in a bar, and below that a scrolling grid with three stickers
 * to a row. The page passes its props on to the board, which turns each sticker into a button and
 * hands the pressed record to the caller. No state is kept here, so the highlight moves only when
 * the caller passes another `selected`.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { StickerPack, StickerRecord } from '#api/stickers.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';

interface KeyProps {
  sticker: StickerRecord;
  label: string;
  selected: boolean;
  onSelect: () => void;
}

function StickerKey({ sticker, label, selected, onSelect }: KeyProps) {
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      style={[styles.key, selected && styles.selected]}
      onPress={onSelect}
    >
      <Image source={{ uri: sticker.thumbnail_url }} resizeMode="contain" style={styles.picture} />
    </Touchable>
  );
}

interface Props {
  pack: StickerPack;
  /**
   * The board compares ids, not objects, so an equal record from another load still marks its key.
   */
  selected?: StickerRecord;
  onSelectSticker: (sticker: StickerRecord) => void;
}

/**
 * Labels count from 1 by position: the sticker at index 0 is announced as "Sticker 1".
 */
function StickerPackBoard({ pack, selected, onSelectSticker }: Props) {
  return (
    <View style={styles.board}>
      {pack.stickers.map((sticker, index) => (
        <StickerKey
          key={sticker.sticker_id}
          sticker={sticker}
          label={`Sticker ${index + 1}`}
          selected={sticker.sticker_id === selected?.sticker_id}
          onSelect={() => onSelectSticker(sticker)}
        />
      ))}
    </View>
  );
}

export function StickerPackPage(props: Props) {
  return (
    <>
      <View style={styles.titleBar}>
        <SemiboldText numberOfLines={1}>{props.pack.pack_name}</SemiboldText>
      </View>
      <ScrollView>
        <StickerPackBoard {...props} />
      </ScrollView>
    </>
  );
}

/**
 * `selected` follows `key` in the style array, so its grey replaces the white.
 */
const styles = StyleSheet.create({
  titleBar: { height: 40, paddingHorizontal: 60, alignItems: 'center', justifyContent: 'center' },
  board: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 30 },
  key: { width: `${100 / 3}%`, height: 100, backgroundColor: 'white' },
  selected: { backgroundColor: '#E6E6E6' },
  picture: { flex: 1, margin: 8 },
});
