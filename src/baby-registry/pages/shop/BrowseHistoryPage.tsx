import { useEffect, useRef } from 'react';
import { getBrowseHistoryGoods } from '#api/discover.ts';
import type { GoodsRecord } from '#api/records.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { untilEmpty } from './BrowseList.tsx';
import { BrowsePage } from './BrowsePage.tsx';
import { ProductList } from './ProductList.tsx';

async function loadHistory(offset: number) {
  const entries = (await getBrowseHistoryGoods(offset))?.user_recent_browse_goods_infos ?? [];
  const products = entries.flatMap((entry) => entry?.goods ?? []);
  return untilEmpty(products, offset + products.length);
}

export function BrowseHistoryPage() {
  // The offset leaves out the entries without a product, so pages can overlap.
  const list = usePagedLoad(loadHistory, { keyOf: ({ goods_uuid }: GoodsRecord) => goods_uuid });
  const { page, getRows, loadMore } = list;
  const rowCount = useRef(0);
  // A page of only duplicates does not grow the list, so the list would not request the next page by itself.
  useEffect(() => {
    if (page?.items.length && getRows().length === rowCount.current) loadMore();
    rowCount.current = getRows().length;
  }, [page, getRows, loadMore]);

  return (
    <BrowsePage title="Keep shopping for..." impression={LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_KEEP_SHOPPING}>
      <ProductList list={list} pageSource={BRPageNames.BrBrowseHistoryPage} />
    </BrowsePage>
  );
}
