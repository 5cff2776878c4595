/*
 * Lists a category's products with ranks, and opens the quiz on mount when the category is that of
 * car seats. Paging follows the offset that the server returns, unlike the brand and store pages,
 * which compute theirs.
 */
import { useContext } from 'react';
import { type GoodsCategoryRecord, getCategoryGoods } from '#api/discover.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { AccountSwitchesContext } from '#app/contexts.ts';
import { carSeatCategoryUuid } from '#app/settings.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { BrowsePage } from './BrowsePage.tsx';
import { ProductList } from './ProductList.tsx';

export function CategoryPage({ category: { uuid, name } }: { category: GoodsCategoryRecord }) {
  const component = useAnalyticsComponent();
  // Signing in can mount the page again, which would repeat the mount effect; the count keeps the
  // quiz from opening a second time.
  const afterAccountSwitch = useContext(AccountSwitchesContext).count > 0;
  // A missing response counts as a page without products and without a next offset.
  const list = usePagedLoad(async (offset) => {
    const page = await getCategoryGoods(uuid, offset);
    return { items: page?.goods_list ?? [], next_offset: page?.next_offset };
  });
  useOnMount(() => {
    if (uuid !== carSeatCategoryUuid || afterAccountSwitch) return;
    PageNav.carSeatQuizePage(UnilogInfoManager.genPageSource(component));
  });
  return (
    <BrowsePage title={name} impression={LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_CATEGORY_DETAIL} targetType={name}>
      <ProductList list={list} ranked pageSource={BRPageNames.BrCategoryPage} />
    </BrowsePage>
  );
}
