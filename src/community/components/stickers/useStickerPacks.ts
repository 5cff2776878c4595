import { useState } from 'react';
import type { StickerPack } from '#api/stickers.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { StickerUtils } from '#utils/StickerUtils.ts';

/** Restores the pack of the last visit. A user without recent stickers starts on the first pack. */
function restoreLastPack(packs: StickerPack[], lastIndex: number): number {
  const firstIndex = packs[0]?.stickers.length ? 0 : 1;
  return Math.min(lastIndex || firstIndex, packs.length - 1);
}

/** The user's sticker packs, the recent stickers first, and the index of the pack on screen. */
export function useStickerPacks() {
  /** Empty until there are packs besides the recent stickers. */
  const [packs, setPacks] = useState<StickerPack[]>([]);
  const [currentIndex, setCurrentIndex] = useState(0);
  const [syncError, setSyncError] = useState(false);

  const takeLocalPacks = (): boolean => {
    const local = StickerUtils.getPacksFromLocal();
    const found = local.length > 1;
    setPacks(found ? local : []);
    if (found) setCurrentIndex((index) => restoreLastPack(local, index));
    return found;
  };
  const [reSyncFromServer] = useAction(async () => {
    setSyncError(false);
    await StickerUtils.syncWithServer(true);
    setSyncError(!takeLocalPacks());
  });
  /** Takes the packs from memory, else from storage, else from the service. */
  const load = async () => {
    if (takeLocalPacks()) return;
    // This also loads the packs and the recent stickers that are stored.
    await StickerUtils.getUserSignature().catch(() => {});
    if (!takeLocalPacks()) reSyncFromServer();
  };
  return { packs, currentIndex, setCurrentIndex, syncError, load, reSyncFromServer };
}
