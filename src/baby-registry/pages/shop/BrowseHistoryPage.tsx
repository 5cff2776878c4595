/*
 * Lists the products that the user has recently looked at, page by page, dropping history entries
 * that no longer come with a product.
 */
import { getBrowseHistoryGoods } from '#api/discover.ts';
import type { GoodsRecord } from '#api/records.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { untilEmpty } from './BrowseList.tsx';
import { BrowsePage } from './BrowsePage.tsx';
import { ProductList } from './ProductList.tsx';

/**
 * Three entries of which one has no product give two rows and the next offset 2. That request
 * returns the third entry again, which is why the page below removes duplicates by uuid.
 */
async function loadHistory(offset: number) {
  const entries = (await getBrowseHistoryGoods(offset))?.user_recent_browse_goods_infos ?? [];
  const products = entries.flatMap((entry) => entry?.goods ?? []);
  return untilEmpty(products, offset + products.length);
}

export function BrowseHistoryPage() {
  // The offset leaves out the entries without a product, so pages can overlap.
  const list = usePagedLoad(loadHistory, { keyOf: ({ goods_uuid }: GoodsRecord) => goods_uuid });
  return (
    <BrowsePage title="Keep shopping for..." impression={LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_KEEP_SHOPPING}>
      <ProductList list={list} pageSource={BRPageNames.BrBrowseHistoryPage} />
    </BrowsePage>
  );
}
