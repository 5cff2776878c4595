/*
 * Draws a horizontal row of tabs, one for each sticker pack, and keeps the current one in view.
 * The parent owns `currentIndex`: a press only reports an index, and the row scrolls once the new
 * index comes back as a prop. Such a change scrolls with animation, while a change of the
 * content's size, as on the first layout, jumps straight to the place.
 */
import { useEffect, useRef } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { StickerPack } from '#api/stickers.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { clamp } from '#utils/numbers.ts';

/**
 * The scroll arithmetic and the `tab` style must share this width, or the row stops at the wrong
 * place.
 */
const TAB_WIDTH = 34;

interface Props {
  packs: StickerPack[];
  currentIndex: number;
  onSelect: (index: number) => void;
}

/** The sticker keyboard's tabs; the current one scrolls to the second place where possible. */
export function StickerPackTabs({ packs, currentIndex, onSelect }: Props) {
  const { width } = useWindowDimensions();
  const row = useRef<ScrollView>(null);
  const showCurrent = (animated: boolean) => {
    // The furthest offset, taking the row to be as wide as the window: 20 packs at a width of 390
    // give 680 - 390 = 290. Tabs that all fit give 0.
    const end = Math.max(TAB_WIDTH * packs.length - width, 0);
    // Index 5 scrolls to 34 * 4 = 136, which leaves one tab before it. Index 0 would give -34 and
    // is clamped to 0.
    row.current?.scrollTo({ x: clamp(TAB_WIDTH * (currentIndex - 1), 0, end), animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the row scrolls only when the selected pack changes
  useEffect(() => showCurrent(true), [currentIndex]);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      onContentSizeChange={() => showCurrent(false)}
    >
      {packs.map(({ pack_id, pack_name, thumbnail_url }, index) => (
        <Touchable
          key={pack_id}
          accessibilityRole="tab"
          accessibilityLabel={pack_name}
          aria-selected={index === currentIndex}
          style={[styles.tab, index === currentIndex && styles.current]}
          onPress={() => onSelect(index)}
        >
          {thumbnail_url ? (
            <Image source={{ uri: thumbnail_url }} resizeMode="contain" style={styles.picture} />
          ) : (
            <Icon name="recent" size={24} />
          )}
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: 30, backgroundColor: 'white' },
  tab: { width: TAB_WIDTH, paddingVertical: 3, paddingHorizontal: 5, backgroundColor: 'white' },
  current: { backgroundColor: '#E6E6E6' },
  picture: { width: 24, height: 24 },
});
