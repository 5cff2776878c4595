/*
 * Works out from the feed and the registry's items which suggested goods are still lacking, and
 * keeps the user's choice inside that list. Both inputs pass through one memo. The selection state
 * starts from the memo's candidates and is cut back during render when one of them drops out.
 */
import { useMemo, useState } from 'react';
import { useAppSelector } from '#app/store.ts';
import { getBrItems } from '#baby-registry/data/brSelectors.ts';
import type { QuickAddInfo } from '#baby-registry/data/records.ts';

/** The suggestions that the registry lacks, and the user's choice among them. Both follow the store. */
export function useSelection({ br_category_feed_list }: QuickAddInfo) {
  const brItems = useAppSelector(getBrItems);
  const { entries, candidates, sections } = useMemo(() => {
    const categories = (br_category_feed_list ?? []).map(({ category_name = '', goods_detail_list = [] }) => ({
      name: category_name,
      data: goods_detail_list.filter(({ goods }) => goods?.uuid),
    }));
    const added = new Set(brItems.map(({ goods_uuid }) => goods_uuid));
    const entries = categories.flatMap(({ data }) => data);
    const candidates = [...new Set(entries.map(({ goods }) => goods.uuid))].filter((uuid) => !added.has(uuid));
    // Once no candidate is left, the sections keep their added goods instead of all vanishing.
    const sections = categories
      .map(({ name, data }, place) => ({
        key: String(place),
        name,
        data: candidates.length > 0 ? data.filter(({ goods }) => !added.has(goods.uuid)) : data,
      }))
      .filter(({ data }) => data.length > 0);
    return { entries, candidates, sections };
  }, [br_category_feed_list, brItems]);

  // Starts with all candidates chosen; one that turns up later stays unchosen.
  const [selection, setSelection] = useState(candidates);
  const selected = selection.filter((uuid) => candidates.includes(uuid));
  // Setting state during render ends here, because on the next pass the two lengths are equal.
  if (selected.length < selection.length) setSelection(selected);

  return { brItems, entries, candidates, sections, selected, setSelection };
}
