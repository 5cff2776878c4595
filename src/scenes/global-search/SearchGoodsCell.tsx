import { useContext } from 'react';
import { Keyboard } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { reduxStore, useAppDispatch, useAppSelector } from '#app/store.ts';
import { addToRegistry } from '#baby-registry/components/addToRegistry.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { TYPE_SEARCH_HIT_ADD_ITEM, TYPE_SEARCH_HIT_VIEW_ITEM } from '#baby-registry/data/brConstants.ts';
import { getBrItemFromGoodsUuid } from '#baby-registry/data/brSelectors.ts';
import { registryItemOf, reportSearchHit } from '#baby-registry/data/foundGoods.ts';
import { type GoodsWithItems, getCurrentBabyRegistryCacheFirst } from '#baby-registry/data/registryThunks.ts';
import { IconCheck } from '#img/icon_check.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { GoodsSearchCard } from '#scenes/cards/GoodsSearchCard.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

const PAGE_SOURCE = 'search-result';

let registryLoad: Promise<unknown> | undefined;

/** Loads the registry unless it is in the store, without creating one. All rows share one request. */
function loadRegistry(): Promise<unknown> {
  registryLoad ??= reduxStore.dispatch(getCurrentBabyRegistryCacheFirst(false, false)).finally(() => {
    registryLoad = undefined;
  });
  return registryLoad;
}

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
  const isMounted = useIsMounted();
  const added = useAppSelector((state) => Boolean(getBrItemFromGoodsUuid(state)(goods.uuid)));
  useOnMount(() => void loadRegistry().catch(() => {}));

  const reportHit = (type: 'add' | 'view') => reportSearchHit(searchKeywords, type, goods, idx);

  const [add, adding] = useAction(async () => {
    reportHit(TYPE_SEARCH_HIT_ADD_ITEM);
    try {
      await loadRegistry();
    } catch (error) {
      toastFailure(error);
      return;
    }
    const existing = getBrItemFromGoodsUuid(reduxStore.getState())(goods.uuid);
    if (!existing) {
      await dispatch(addToRegistry(registryItemOf(goods), { page, pageSource: PAGE_SOURCE }));
    } else if (isMounted()) {
      Keyboard.dismiss();
      PageNav.openEditBrItem(existing.uuid, PAGE_SOURCE);
    }
  });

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
