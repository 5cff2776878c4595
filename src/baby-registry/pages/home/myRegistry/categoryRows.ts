import { useMemo, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { reduxStore, type StoreState, useAppSelector } from '#app/store.ts';
import { STATUS_CONFIRMED_YES } from '#baby-registry/data/brConstants.ts';
import { countGifts } from '#baby-registry/data/brHelpers.ts';
import {
  getBrCategories,
  getBrItemWithUuid,
  getGoodsItemsWithUuids,
  getGoodsWithUuid,
  getPurchasesWithUuids,
} from '#baby-registry/data/brSelectors.ts';
import type { BRCategory, BRItem, BrFeedItem, Goods, GoodsItem } from '#baby-registry/data/records.ts';
import { listOf } from '#utils/collections.ts';

export interface MyRegistryRow extends BRItem {
  quantity: number;
  brand?: string;
  goods?: Goods;
  goodsItems: GoodsItem[];
  purchased: number;
  outOfStock: boolean;
  /** The item has `isNew`, or the page was opened to show it. */
  isJustAdded: boolean;
  /** The image URL of a placeholder row. */
  image?: string;
}

export interface CategoryRows {
  category: BRCategory;
  rows: MyRegistryRow[];
}

function rowOf(state: StoreState, entry: Partial<BrFeedItem>, newItems: string[]): MyRegistryRow | undefined {
  const { br_item = '', goods_detail, purchase_with_goods_list } = entry;
  const item = getBrItemWithUuid(state)(br_item);
  if (!item) return undefined;
  const goods = goods_detail && getGoodsWithUuid(state)(goods_detail.goods);
  const goodsItems = getGoodsItemsWithUuids(state)(goods_detail?.goods_items).flatMap((offer) => offer ?? []);
  const purchases = getPurchasesWithUuids(state)(
    listOf(purchase_with_goods_list).map(({ br_purchase }) => br_purchase),
  );
  const purchased = countGifts(
    purchases.flatMap((purchase) => (purchase?.confirm_status === STATUS_CONFIRMED_YES ? purchase : [])),
  );
  return {
    ...item,
    quantity: item.quantity ?? 1,
    brand: goods?.brand,
    goods,
    goodsItems,
    purchased,
    outOfStock: goodsItems.every(({ out_of_stock }) => out_of_stock),
    isJustAdded: Boolean(item.isNew) || newItems.includes(item.uuid),
  };
}

/** A fetch replaces every record, so products and offers are compared by their times. */
const comparable = ({ goods, goodsItems, ...fields }: MyRegistryRow) => ({
  ...fields,
  versions: [goods, ...goodsItems].map((record) => `${record?.uuid}@${record?.time_modified}`).join(),
});

/** The categories that have items, in their order. Rows are newest first, and of equal times the feed's last is first. */
function assembleData(state: StoreState, newItems: string[], known: Map<string, MyRegistryRow>): CategoryRows[] {
  const reused = (row: MyRegistryRow) => {
    const before = known.get(row.uuid);
    return before && shallowEqual(comparable(before), comparable(row)) ? before : row;
  };
  return [...getBrCategories(state)]
    .sort((a, b) => a.ordinal - b.ordinal)
    .map((category) => ({
      category,
      rows: (state.br.registry_feed_map[category.uuid] ?? [])
        .flatMap((entry) => rowOf(state, entry, newItems) ?? [])
        .map(reused)
        .reverse()
        .sort((a, b) => b.time_created - a.time_created),
    }))
    .filter(({ rows }) => rows.length > 0);
}

/** The registry's items by category. A row keeps its identity until something that it shows has changed. */
export function useCategoryRows(newItems: string[]): CategoryRows[] {
  const sources = useAppSelector(
    (state) => ({ tables: state.entities_v2, feeds: state.br.registry_feed_map, brId: state.br.brId }),
    shallowEqual,
  );
  const known = useRef(new Map<string, MyRegistryRow>());

  // biome-ignore lint/correctness/useExhaustiveDependencies: `sources` stands for the parts of the state that are read
  return useMemo(() => {
    const categories = assembleData(reduxStore.getState(), newItems, known.current);
    known.current = new Map(categories.flatMap(({ rows }) => rows).map((row) => [row.uuid, row]));
    return categories;
  }, [sources, newItems]);
}
