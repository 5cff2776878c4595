/*
 * Connects a product card to the user's registry and to the reports of search hits. The registry
 * item found for the product marks the card as added, and useAction tells when an add is running,
 * so that the card shows its loader.
 */
import { useContext } from 'react';
import { PageContext } from '#app/contexts.ts';
import { useAppDispatch } from '#app/store.ts';
import { addToRegistry } from '#baby-registry/components/addToRegistry.ts';
import { TYPE_SEARCH_HIT_ADD_ITEM, TYPE_SEARCH_HIT_VIEW_ITEM } from '#baby-registry/data/brConstants.ts';
import { registryItemOf, reportSearchHit } from '#baby-registry/data/foundGoods.ts';
import type { GoodsWithItems } from '#baby-registry/data/registryThunks.ts';
import { useRegistryItem } from '#baby-registry/data/useOwnRegistry.ts';
import { IconCheck } from '#img/icon_check.tsx';
import { GoodsSearchCard } from '#scenes/cards/GoodsSearchCard.tsx';
import { useAction } from '#utils/hooks/useAction.ts';

const PAGE_SOURCE = 'search-result';

interface Props {
  goods: GoodsWithItems;
  /** The row's position in the results, from 0. */
  idx: number;
  searchKeywords: string;
}

/** A product among the search results, which can be added to the user's registry. */
export function SearchGoodsCell({ goods, idx, searchKeywords }: Props) {
  const page = useContext(PageContext);
  const dispatch = useAppDispatch();
  const added = Boolean(useRegistryItem(goods.uuid));

  const reportHit = (type: 'add' | 'view') => reportSearchHit(searchKeywords, type, goods, idx);

  // The hit is reported before the add starts, so it counts even if the add then fails.
  const [add, adding] = useAction(() => {
    reportHit(TYPE_SEARCH_HIT_ADD_ITEM);
    return dispatch(addToRegistry(registryItemOf(goods), { page, pageSource: PAGE_SOURCE }));
  });

  // The card's `added` flag is not passed on: a product that is already on the registry takes the
  // same way, and addToRegistry opens its item.
  return (
    <GoodsSearchCard
      goods={goods}
      added={added}
      isAdding={adding}
      iconSelected={IconCheck}
      pageSource={PAGE_SOURCE}
      onAdd={() => add()}
      onPress={() => reportHit(TYPE_SEARCH_HIT_VIEW_ITEM)}
    />
  );
}
