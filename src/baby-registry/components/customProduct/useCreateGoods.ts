import { useAppDispatch } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { createGoods } from '#baby-registry/data/itemThunks.ts';
import type { Goods, GoodsItem } from '#baby-registry/data/records.ts';
import { BR_SOURCE_CREATE } from '#baby-registry/data/registryConstants.ts';
import { ensureRegistry } from '#baby-registry/data/registryThunks.ts';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { GENERAL_ERROR } from '#utils/errorText.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';

export interface CreatedGoods {
  goods: Goods;
  goods_item?: GoodsItem;
  goods_items: GoodsItem[];
}

/** What the retailer browser has read from a product's page. */
interface PickedProduct {
  main_image?: { url?: string | null } | null;
  [fact: string]: unknown;
}

export function openAddItemPage(pageSource: string, { goods, goods_item, goods_items }: CreatedGoods): void {
  PageNav.openAddBrItem(pageSource, BR_SOURCE_CREATE, goods.uuid, goods_item?.uuid, goods, goods_items);
}

/**
 * Creates products through the service, one at a time. `onCreated` is called only with a product; failures show a
 * toast.
 */
export function useCreateGoods(onCreated: (created: CreatedGoods) => void) {
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();

  return useAction(async (origin: Record<string, unknown>) => {
    try {
      const created = (await dispatch(ensureRegistry())) && (await dispatch(createGoods(origin)));
      if (!created || !isMounted()) return;
      if (created.goods?.uuid) onCreated(created);
      else NivoToast.error(GENERAL_ERROR);
    } catch (error) {
      toastFailure(error);
    }
  });
}

/**
 * Opens the add-item page for a product from outside the catalogue. `addPicked` creates one that was picked in the
 * retailer browser; `addCreated` takes one from `CreateGoodsForm`. Both call `onCreated` before the page opens.
 */
export function useAddOutsideProduct(pageSource: string, onCreated?: (created: CreatedGoods) => void) {
  const addCreated = (created: CreatedGoods) => {
    onCreated?.(created);
    openAddItemPage(pageSource, created);
  };
  const [create, isCreating] = useCreateGoods(addCreated);
  const addPicked = (product: PickedProduct) => create({ ...product, main_image: product.main_image?.url ?? '' });
  return { addPicked, addCreated, isCreating };
}
