/*
 * Merges an item from three layers (defaults, the stored record and the user's unsaved changes)
 * and exposes the result with its product, offers and category. When editing, the item is fetched
 * first and its goods uuid then leads to the product; when adding, the product comes from the
 * props. Edits stay in local state until a save dispatches them as a create or an update. Removal
 * goes through a confirmation dialog, and the service can answer with a demand for a second one. A
 * successful save or removal closes the page, while a failure leaves it open.
 */
import { useState } from 'react';
import { Alert } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { getBrCategories, selectBrItem, selectGoods, selectGoodsItems } from '#baby-registry/data/brSelectors.ts';
import { createBrItem, fetchBrItem, removeBrItem, updateBrItem } from '#baby-registry/data/itemThunks.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { BRItem, Goods, GoodsItem } from '#baby-registry/data/records.ts';
import { BR_ITEM_TYPE_GOODS } from '#baby-registry/data/registryConstants.ts';
import { NivoToast } from '#components/toast/NivoToast.ts';
import type { ServerError } from '#utils/ApiErrors.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

export const EDIT_PAGE_SOURCE = 'nivo_registry_edit_page';

/** The code with which the service requires confirmation, for example for an item that somebody has bought. */
const RC_CONFIRM_REMOVAL = 9004;
/**
 * The keys also shape the type of `item`: these three fields are required there, so code that
 * reads them needs no check for undefined.
 */
const DEFAULTS = { quantity: 1, must_have: 0, category_uuid: '' };

export interface EditItemProps {
  /** Without it, the page adds an item. */
  brItemUuid?: string;
  goodsUuid?: string;
  goodsItemUuid?: string;
  goods?: Goods;
  goodsItems?: GoodsItem[];
  source?: string;
  pageSource?: string;
}

/** The stored item under the user's changes, with its product, and the requests that save or remove it. */
export function useItemEditor({ brItemUuid = '', pageSource, ...props }: EditItemProps) {
  const dispatch = useAppDispatch();
  const closePage = useClosePage();
  const isMounted = useIsMounted();
  const isAdding = !brItemUuid;
  // When adding there is nothing to fetch, so the loader yields false. `loading` below leaves out
  // the fetch status in that case.
  const fetched = useLoad(async () => !isAdding && dispatch(fetchBrItem(brItemUuid)));
  const stored = useAppSelector((state) => selectBrItem(state, brItemUuid));
  const goodsUuid = (isAdding ? props.goodsUuid : stored?.goods_uuid) ?? '';
  const storedGoods = useAppSelector((state) => selectGoods(state, goodsUuid));
  const storedOffers = useAppSelector((state) => selectGoodsItems(state, goodsUuid), shallowEqual);
  const categories = useAppSelector(getBrCategories, shallowEqual);
  // Holds just the changed fields, so a record that arrives later still fills in the others.
  const [brItemOnEdit, setBrItemOnEdit] = useState<Partial<BRItem>>({});

  // Later spreads win. With a stored quantity of 2 and an edit to 3 the result is 3; without the
  // edit it is 2, and before the record loads it is 1.
  const item: Partial<BRItem> & Pick<BRItem, keyof typeof DEFAULTS> = { ...DEFAULTS, ...stored, ...brItemOnEdit };
  const goods = props.goods?.uuid ? props.goods : storedGoods;
  // The spread makes a copy because `sort` works in place and would otherwise reorder the array of
  // the props or the store.
  const offers = [...(props.goods?.uuid ? (props.goodsItems ?? []) : storedOffers)].sort(
    (a, b) => a.channel_type - b.channel_type,
  );
  // The fallback category applies to new items alone. A stored item whose category is not in the
  // list ends up with no `category`.
  const general = isAdding ? categories.find(({ name }) => name === 'General') : undefined;

  function newItem(): Partial<BRItem> {
    // The offer named by the props wins. Failing that, a single offer is taken as the choice, but
    // with two or more none is guessed and `goods_item_uuid` is not set here.
    const offer =
      offers.find(({ uuid }) => uuid === props.goodsItemUuid) ?? (offers.length === 1 ? offers[0] : undefined);
    return {
      ...item,
      source: props.source,
      category_uuid: item.category_uuid || (general?.uuid ?? ''),
      item_type: BR_ITEM_TYPE_GOODS,
      goods_uuid: goods?.uuid,
      ...(offer && { goods_item_uuid: offer.uuid }),
    };
  }

  const [save, saving] = useAction(async () => {
    // The defaults must never be saved over an item that has not loaded.
    if (!isAdding && !stored) return;
    try {
      if (isAdding) await dispatch(createBrItem(newItem(), pageSource));
      else await dispatch(updateBrItem(brItemUuid, item));
      return closePage();
    } catch (error) {
      toastFailure(error);
    }
  });

  const [remove, removing] = useAction(async (force: boolean) => {
    try {
      // The first attempt comes with `force` false. If the service answers with
      // RC_CONFIRM_REMOVAL, the dialog opens again with its message, and "Remove" then sends
      // `force` true. Once the page is unmounted, the same answer ends in a toast instead of a
      // dialog.
      const response = await dispatch(removeBrItem(brItemUuid, force, EDIT_PAGE_SOURCE, closePage));
      if (!response) return;
      NivoToast.success(`1 product has been removed from your ${RegistryStr.registry} list.`);
      return closePage();
    } catch (error) {
      const body = (error as ServerError).json as { rc?: number; err_msg?: string } | undefined;
      if (body?.rc === RC_CONFIRM_REMOVAL && isMounted()) askToRemove(true, body.err_msg);
      else toastFailure(error);
    }
  });

  function askToRemove(force = false, message?: string) {
    Alert.alert('Are you sure you want to remove this item?', message, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Remove', style: 'destructive', onPress: () => remove(force) },
    ]);
  }

  return {
    isAdding,
    stored,
    item,
    goods,
    offers,
    categories,
    category: categories.find(({ uuid }) => uuid === item.category_uuid) ?? general,
    loading: (!isAdding && fetched.status === 'loading') || saving || removing,
    reload: fetched.retry,
    // The updater form merges into the latest state, so two changes in one event both survive.
    change: (fields: Partial<BRItem>) => setBrItemOnEdit((old) => ({ ...old, ...fields })),
    save,
    /** Closes the page first: the save then has nothing left to close. */
    leave() {
      closePage();
      if (!removing) save();
    },
    // The wrapper drops its arguments. Used directly as a press handler, the inner function would
    // take the event for `force`.
    askToRemove: () => askToRemove(),
  };
}

export type ItemEditor = ReturnType<typeof useItemEditor>;
