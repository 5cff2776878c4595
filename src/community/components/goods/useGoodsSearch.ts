import { useState } from 'react';
import { getTagHotGoods, searchGoods } from '#api/goods.ts';
import type { GoodsRecord } from '#api/records.ts';
import { useDebounce } from '#utils/hooks/useDebounce.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { GoodsSearchItemType, type GoodsSearchRow } from './GoodsSearchList.tsx';

const goodsRows = (list: GoodsRecord[]): GoodsSearchRow[] =>
  list.filter((data) => data?.goods_uuid).map((data) => ({ type: GoodsSearchItemType.GOODS_ITEM, data }));

async function loadHotRows(): Promise<GoodsSearchRow[]> {
  const { goods_list } = await getTagHotGoods(undefined, 0);
  return goods_list ? [{ type: GoodsSearchItemType.TOP_GOODS_HINT }, ...goodsRows(goods_list)] : [];
}

async function loadResultRows(keyword: string): Promise<GoodsSearchRow[]> {
  const found = await searchGoods(keyword);
  if (found?.length) return [{ type: GoodsSearchItemType.CAN_NOT_FIND_YOUR_PRODUCT }, ...goodsRows(found)];
  const heading = `“${keyword}” can not be found.\nTry adding this product from: `;
  return [{ type: GoodsSearchItemType.NO_RESULT, heading }];
}

/** The rows for a typed text: the hot goods until something is searched, then always the last search's outcome. */
export function useGoodsSearch(searchText: string): { rows: GoodsSearchRow[]; loading: boolean } {
  const keyword = useDebounce(searchText, 300).trim();
  // The count triggers a new search when the same keyword is typed again.
  const [last, setLast] = useState({ typed: keyword, searched: keyword, count: 0 });
  if (keyword !== last.typed) {
    setLast(keyword ? { typed: keyword, searched: keyword, count: last.count + 1 } : { ...last, typed: '' });
  }
  const hot = useLoad(loadHotRows);
  const search = useLoad(async () => (last.searched ? loadResultRows(last.searched) : []), last.count);
  return {
    rows: (last.searched ? search : hot).data ?? [],
    loading: hot.status === 'loading' || search.status === 'loading',
  };
}
