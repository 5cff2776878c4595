/*
 * Lists the popular categories, one section for each, in small render batches because a section is
 * much taller than a plain row.
 */
import { getPopularCategories } from '#api/discover.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { usePagedLoad } from '#components/list/usePagedLoad.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { CategorySection2 } from '#recommendations/components/shop/CategorySection2.tsx';
import { BrowseList } from './BrowseList.tsx';
import { BrowsePage } from './BrowsePage.tsx';

export function CategoryPopularPage() {
  // The offset is ignored and no next offset is returned: the categories come in a single
  // response.
  const list = usePagedLoad(async () => ({ items: await getPopularCategories() }));
  // The key is the uuid without an index, so the response must not repeat a category.
  return (
    <BrowsePage title="Categories" impression={LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_CATEGORIES}>
      <BrowseList
        list={list}
        keyExtractor={(category) => category?.uuid}
        initialNumToRender={5}
        maxToRenderPerBatch={5}
        windowSize={5}
        ItemSeparatorComponent={SectionSeparator}
        renderItem={({ item }) => <CategorySection2 category={item} pageSource={BRPageNames.BrCategoryPopularPage} />}
      />
    </BrowsePage>
  );
}
