/*
 * Holds the thunks that add, edit, remove and import registry items. Each passes an API call and a
 * response handler to `registryRequest` or `request`. Handlers that change the registry publish
 * `BR_CHANGED_GENERAL`, so that listeners outside the store learn of it. Those that add, remove or
 * move an item also adjust the feed map, which lists items by category separately from the entity
 * tables.
 */
import type { AppDispatch, AppThunk, StoreState } from '#app/store.ts';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { BR_APIClient } from './BR_APIClient.ts';
import { BrAppInfo } from './BrAppInfo.ts';
import type { BrApiResponse } from './BrBaseAPIClient.ts';
import * as slice from './babyRegistrySlice.ts';
import { getBrItemWithUuid, getBrUuid, selectBrItem } from './brSelectors.ts';
import { addEntities, updateEntity } from './entitiesV2Slice.ts';
import { RegistryStr } from './RegistryStr.ts';
import type { BRItem } from './records.ts';
import { BR_SOURCE_NORMAL } from './registryConstants.ts';
import { denormalizeBrResponse, recordsOf, registryRequest, request } from './registryRequest.ts';
import { updateShareBrPromoCount } from './shareBrPromo.ts';

/**
 * Receives the uuids of the new items, then the toast text and page source as the caller of the
 * add passed them.
 */
type OnAdded = (itemUuids: string[], toastText: string, pageSource: string) => void;

/** The default toast after an add: says how many products were added, and offers to show them. */
export function showBrItemsAddedToast(itemUuids: string[], toastText = '', pageSource = ''): void {
  const count = formatCountWithUnit(itemUuids.length, 'product has', 'products have');
  NivoToast.normal(toastText || `${count} been added to your ${RegistryStr.registry} list!`, {
    actionText: `View my ${RegistryStr.registry} list >`,
    // The uuids travel with the navigation, so the opened page knows which items were just added.
    action: () => PageNav.openMyRegistry({ newBrItems: itemUuids, pageSource }),
  });
}

/**
 * An empty `source` is replaced like an absent one. `br_uuid` comes last, so the given registry
 * wins over one that the item already carries, for instance when it is copied from another
 * registry.
 */
const newItem = (item: Partial<BRItem>, br_uuid: string): Partial<BRItem> => ({
  ...item,
  source: item.source || BR_SOURCE_NORMAL,
  br_uuid,
});

/** Marks the added items as new until a page has shown them. */
function markNew({ entities }: BrApiResponse, dispatch: AppDispatch): Record<string, BRItem> {
  // The flag is set on copies, and the response's own records stay as they were. A response
  // without items gives an empty result, and the dispatch then leaves the store unchanged.
  const items = Object.entries(entities?.br_items ?? {}).map(([uuid, item]) => [uuid, { ...item, isNew: true }]);
  const marked = Object.fromEntries(items);
  dispatch(addEntities({ key: 'br_items', entities: marked }));
  return marked;
}

/**
 * Raises the count by one for each call, however many items were added. The count is read at the
 * time of the call, so adds that finished meanwhile are included.
 */
function countAdd(dispatch: AppDispatch, getState: () => StoreState): void {
  const countAddBrItemAction = getState().shareBrPromo.countAddBrItemAction + 1;
  dispatch(updateShareBrPromoCount({ countAddBrItemAction }));
}

/**
 * The item's details are logged only when exactly one was added: three items give just
 * `number_value: 3`. The check on `item` also covers a single entry whose record was not in the
 * response.
 */
function logAdded(pageSource: string, items: BRItem[]): void {
  const [item] = items;
  BrAppInfo.log(LoggingData.NIVO_REGISTRY_PRODUCT_ADDED, {
    page_source: pageSource,
    ...(item &&
      items.length === 1 && { tgt_uuid: item.uuid, category: item.category_uuid, target_type: item.item_type }),
    number_value: items.length,
  });
}

/** Adds an item to the user's registry. With `onAdded` set to null, no toast is shown. */
export const createBrItem =
  (
    item: Partial<BRItem>,
    pageSource = '',
    toastText = '',
    onAdded: OnAdded | null = showBrItemsAddedToast,
  ): AppThunk<Promise<{ br_item: BRItem } | null>> =>
  (dispatch, getState) => {
    // Built once before the request, so the API call and the later `BR_ITEM_ADDED_IN_RN` event
    // carry the same item.
    const sent = newItem(item, getBrUuid(getState()));
    return dispatch(
      request(
        (brUuid) => BR_APIClient.createBrItem(brUuid, sent),
        (response) => {
          // The marked copies take the place of the response's items, so the records used to build
          // `created` carry `isNew` as well.
          const entities = { ...response.entities, br_items: markNew(response, dispatch) };
          const created: { br_item: BRItem } = denormalizeBrResponse(response.result, entities);
          J6PubSub.publish(J6PubSubEvents.BR_CHANGED_GENERAL, {});
          J6PubSub.publish(J6PubSubEvents.BR_ITEM_ADDED_IN_RN, { brItem: sent, goodsUuid: sent.goods_uuid ?? '' });
          const { uuid, category_uuid } = created.br_item;
          // The feed map takes the raw result, which refers to its records by uuid, and not the
          // denormalised `created`.
          dispatch(slice.addItemToFeedMap({ br_category: category_uuid, item: response.result }));
          countAdd(dispatch, getState);
          onAdded?.([uuid], toastText, pageSource);
          logAdded(pageSource, [created.br_item]);
          return created;
        },
      ),
    );
  };

/** Adds several items at once; they count as one add. */
export const bunchCreateBrItems = (
  items: Partial<BRItem>[],
  pageSource = '',
  toastText = '',
  onAdded: OnAdded | null = showBrItemsAddedToast,
) =>
  registryRequest(
    (brUuid) =>
      BR_APIClient.bunchCreateBrItem(
        brUuid,
        items.map((item) => newItem(item, brUuid)),
      ),
    (response, dispatch, getState) => {
      const { result } = response;
      // A missing list counts as empty; `onAdded` and the log still run, then with no items.
      const feed = result.br_item_feed_list ?? [];
      const records = markNew(response, dispatch);
      J6PubSub.publish(J6PubSubEvents.BR_CHANGED_GENERAL, {});
      onAdded?.(
        feed.map(({ br_item }) => br_item),
        toastText,
        pageSource,
      );
      logAdded(pageSource, feed.map(({ br_item }) => records[br_item]) as BRItem[]);
      // Each item goes to the front of its category, so the last one is added first.
      for (const item of [...feed].reverse()) {
        // The category is known only from the record, so an entry whose record did not come with
        // the response is left out of the feed map.
        const record = records[item.br_item];
        if (record) dispatch(slice.addItemToFeedMap({ br_category: record.category_uuid, item }));
      }
      countAdd(dispatch, getState);
      return result;
    },
  );

export const fetchBrItem = (itemUuid: string) =>
  registryRequest((brUuid) => BR_APIClient.getBrItem(brUuid, itemUuid), recordsOf);

/** Clears an item's `isNew` flag. The item may have been removed meanwhile. */
export const unsetBrItemIsNewProperty =
  (itemUuid: string): AppThunk =>
  (dispatch, getState) => {
    // `updateEntity` would create a record for an unknown id, so without this check a missing item
    // would come back with `isNew` as its only field.
    if (selectBrItem(getState(), itemUuid)) {
      dispatch(updateEntity({ key: 'br_items', id: itemUuid, entity: { isNew: false } }));
    }
  };

export const removeBrItem =
  (itemUuid: string, force = false, pageSource = '', onRemoved?: () => void): AppThunk<Promise<BrApiResponse | null>> =>
  async (dispatch, getState) => {
    // Logged before the request is sent, so a removal that then fails is counted too.
    BrAppInfo.log(LoggingData.NIVO_REGISTRY_PRODUCT_REMOVED, {
      page_source: pageSource,
      tgt_uuid: itemUuid,
      number_value: 1,
    });
    // Read before the request, because the handler needs the category to find the item in the feed
    // map, whatever the response has done to the record by then.
    const item = getBrItemWithUuid(getState())(itemUuid);
    return dispatch(
      registryRequest(
        (brUuid) => BR_APIClient.deleteBrItem(brUuid, itemUuid, force),
        (response) => {
          // Runs only when the removal has succeeded, and before the item leaves the feed map.
          onRemoved?.();
          if (item) dispatch(slice.deleteItemFromFeedMap({ br_category: item.category_uuid, br_item: itemUuid }));
          J6PubSub.publish(J6PubSubEvents.BR_CHANGED_GENERAL, { br_item: itemUuid, type: 'delete' });
          return response;
        },
      ),
    );
  };

/**
 * The fields that decide whether an edit needs saving. A difference in any other field does not
 * lead to a request by itself, so a newly editable field must be added here.
 */
const EDITABLE = [
  'goods_image',
  'goods_title',
  'quantity',
  'must_have',
  'note',
  'category_uuid',
  'init_price',
] as const satisfies (keyof BRItem)[];

/** Saves an edited item; resolves to false when nothing changed. */
export const updateBrItem =
  (itemUuid: string, item: Partial<BRItem>): AppThunk<Promise<{ br_item: BRItem } | null | false>> =>
  async (dispatch, getState) => {
    // This snapshot keeps the values from before the save; the handler compares its category with
    // the new one.
    const stored = selectBrItem(getState(), itemUuid);
    // A field that is absent from `item` is not a change, but one set to undefined is if a value
    // is stored. With a stored quantity of 1 and note "a", `{ quantity: 2, note: 'a' }` gives
    // `['quantity']`. The comparison is strict, so a price of "5" differs from 5.
    const changed = EDITABLE.filter((field) => field in item && item[field] !== stored?.[field]);
    if (changed.length === 0) return false;
    return dispatch(
      registryRequest(
        (brUuid) => {
          // The whole item is sent in any case, but the image is passed separately only when it
          // has changed.
          const image = changed.includes('goods_image') ? item.goods_image : undefined;
          return BR_APIClient.updateBrItem(brUuid, itemUuid, item, image);
        },
        (response) => {
          const updated: { br_item: BRItem } = recordsOf(response);
          const { category_uuid } = updated.br_item;
          // The category in the response decides, not the requested one. Without a stored item the
          // old category is unknown, and nothing is moved.
          if (stored && stored.category_uuid !== category_uuid) {
            dispatch(
              slice.changeItemCategory({
                from_category: stored.category_uuid,
                to_category: category_uuid,
                br_item: itemUuid,
              }),
            );
          }
          J6PubSub.publish(J6PubSubEvents.BR_CHANGED_GENERAL, { br_item: itemUuid, type: 'update' });
          NivoToast.success('Saved');
          return updated;
        },
      ),
    );
  };

export const toggleMustHave =
  (itemUuid: string): AppThunk<ReturnType<ReturnType<typeof updateBrItem>>> =>
  (dispatch, getState) => {
    // The stored fields are sent along unchanged, so `updateBrItem` finds `must_have` as the only
    // difference. A missing flag counts as 0 and becomes 1.
    const stored = selectBrItem(getState(), itemUuid);
    return dispatch(updateBrItem(itemUuid, { ...stored, must_have: stored?.must_have ? 0 : 1 }));
  };

/** Creates a product from its details, and resolves to it with its store offers. */
export const createGoods = (origin: Parameters<typeof BR_APIClient.brCreateGoods>[1]) =>
  registryRequest(
    (brUuid) => BR_APIClient.brCreateGoods(brUuid, origin),
    (response) => {
      // The offers are taken straight from the response's table. The `goods_item` uuid in the
      // result is then replaced by its offer, or by undefined if that offer was not sent.
      const offers = response.entities?.goods_items ?? {};
      const records = recordsOf(response);
      return { ...records, goods_item: offers[records?.goods_item], goods_items: Object.values(offers) };
    },
  );

/**
 * Response handler for both link imports. The event has no details, as the change is not tied to
 * one known item.
 */
const publishChange = (response: BrApiResponse) => {
  J6PubSub.publish(J6PubSubEvents.BR_CHANGED_GENERAL, {});
  return recordsOf(response);
};

export const brTransferGoods = (link: string) =>
  registryRequest((brUuid) => BR_APIClient.brTransferGoods(brUuid, link), publishChange);
export const importRegistryLink = (link: string) =>
  registryRequest((brUuid) => BR_APIClient.importRegistryLink(brUuid, link), publishChange);
