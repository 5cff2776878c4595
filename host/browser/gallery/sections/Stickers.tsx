/*
 * Generates twenty packs of four stickers and shows them as a page with tabs, next to a keyboard
 * opened through a ref. The tabs and the page share the current index: a tab's onSelect changes
 * it, and the page then gets the pack at that index. The keyboard takes none of these packs, only
 * a topic id.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { StickerPack, StickerRecord } from '#api/stickers.ts';
import { StickerKeyboard, type StickerKeyboardHandle } from '#community/components/stickers/StickerKeyboard.tsx';
import { StickerPackPage } from '#community/components/stickers/StickerPackPage.tsx';
import { StickerPackTabs } from '#community/components/stickers/StickerPackTabs.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { picture } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Stickers';

const packs = Array.from({ length: 20 }, (_, pack): StickerPack => {
  const stickers = Array.from({ length: 4 }, (_sticker, at): StickerRecord => {
    // The factor 10 keeps the numbers of different packs apart while a pack has at most ten
    // stickers: pack 1 uses 10 to 13, pack 2 uses 20 to 23.
    const sticker_url = picture('sticker', pack * 10 + at);
    return { sticker_id: sticker_url, thumbnail_url: sticker_url, sticker_url };
  });
  // Pack 0 is the special case, called `Recent` and without a thumbnail; the others borrow that of
  // their first sticker.
  return {
    pack_id: String(pack),
    pack_name: pack ? `Pack ${pack} of tiny wins and very big feelings` : 'Recent',
    thumbnail_url: pack ? (stickers[0]?.thumbnail_url ?? '') : '',
    banner_img_url: '',
    stickers,
  };
});

export function Section() {
  const [current, setCurrent] = useState(1);
  // Undefined until a sticker is chosen, and kept when the tab changes.
  const [selected, setSelected] = useState<StickerRecord>();
  const keyboard = useRef<StickerKeyboardHandle>(null);
  return (
    <>
      <Specimen name="StickerPackPage and StickerPackTabs: four stickers, twenty packs" wide>
        <div style={{ margin: '0 -16px' }}>
          <View style={{ height: 300 }}>
            <StickerPackPage pack={packs[current] as StickerPack} selected={selected} onSelectSticker={setSelected} />
          </View>
          <StickerPackTabs packs={packs} currentIndex={current} onSelect={setCurrent} />
        </div>
      </Specimen>
      <Specimen name="StickerKeyboard">
        <J6Button text="Open" onPress={() => keyboard.current?.show()} />
        <StickerKeyboard ref={keyboard} canPost topicId={5001} />
      </Specimen>
    </>
  );
}
