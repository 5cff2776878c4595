/*
 * Shows a tag's products and questions in two tabs, whose state is shared by the bar, the pager
 * and the lists. Besides the viewer, a new topic or a double tap on the recommend tab can change
 * the tab. The lists' refs come from the same state, which lets the double tap refresh the
 * products from here.
 */
import { Platform } from 'react-native';
import { LoggingData } from '#logging/LoggingData.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { type HomeTab, HomeTabBar, HomeTabPager, useHomeTabs } from '#recommendations/components/frame/homeTabs.tsx';
import { useOwnTopics } from '#recommendations/components/frame/useOwnPosts.ts';
import { TagQuestionList } from '#recommendations/components/tags/TagQuestionList.tsx';
import { TagTopProductList } from '#recommendations/components/tags/TagTopProductList.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/**
 * These index both TABS and the lists' refs, and the pager's children stand in the same order.
 * Reordering one means reordering all three.
 */
const [PRODUCTS, QUESTIONS] = [0, 1];
const TABS: HomeTab[] = [
  { title: 'TOP PRODUCTS', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_RECENT_TOP_PRODUCTS },
  { title: 'TOP QUESTIONS', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_TOP, isNewList: true },
];

interface Props {
  tagUuid: string;
  tagName?: string;
  initTab?: string;
}

/**
 * What remains in tag is spread into both lists, so a prop added to Props would reach them as
 * well.
 */
export function DailyEssentialTagTabs({ initTab, ...tag }: Props) {
  // Any other value, or none, opens the products.
  const initialIndex = initTab === 'top-questions' ? QUESTIONS : PRODUCTS;
  const homeTabs = useHomeTabs(TABS, { initialIndex, preloadedTabs: 1 });
  const { lists, selectTab } = homeTabs;
  // A created topic turns the page to the questions. Both lists get the same page id.
  const pageId = useOwnTopics({ onTopicCreated: () => selectTab(QUESTIONS) });
  useOnMount(homeTabs.triggerFirstLoads);
  useBusEvent(J6PubSubEvents.DOUBLE_TAP_RECOMMEND_TAB, () => {
    selectTab(PRODUCTS);
    // The ref is empty until the list has mounted; then only the tab changes.
    lists[PRODUCTS]?.current?.refresh?.();
  });

  return (
    <>
      <HomeTabBar
        homeTabs={homeTabs}
        height={Platform.OS === 'android' ? 48 : 40}
        dotSize={6}
        dotColor="rgb(255, 81, 81)"
      />
      <HomeTabPager homeTabs={homeTabs}>
        <TagTopProductList {...tag} ref={lists[PRODUCTS]} pageId={pageId} />
        <TagQuestionList {...tag} ref={lists[QUESTIONS]} pageId={pageId} listType="hot" />
      </HomeTabPager>
    </>
  );
}
