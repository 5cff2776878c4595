import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Spinner } from '#common/Spinner.tsx';
import { GoodsSearchSheet } from '#community/components/goods/GoodsSearchSheet.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { HomeAppBar } from '#recommendations/components/frame/HomeAppBar.tsx';
import { type HomeTab, HomeTabBar, HomeTabPager, useHomeTabs } from '#recommendations/components/frame/homeTabs.tsx';
import { useOwnPosts } from '#recommendations/components/frame/useOwnPosts.ts';
import { RecommendNewList } from '#recommendations/components/RecommendNewList.tsx';
import { useAppTabRetap } from '#recommendations/components/tabPage.tsx';
import { needsOnboarding } from '#recommendations/data/interests.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { OnboardingDonePopup } from './OnboardingDonePopup.tsx';
import { RecommendShopList } from './RecommendShopList.tsx';
import { TopRecommendationList } from './TopRecommendationList.tsx';

const [SHOP, TOP, NEW] = [0, 1, 2];
const TABS: HomeTab[] = [
  { title: 'SHOP', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_SHOP },
  { title: 'TOP RECOMMENDATIONS', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_TOP },
  { title: 'NEW', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_NEW, isNewList: true },
];

export function RecommendHome({ isRoot }: { isRoot?: boolean }) {
  const interests = useInterestCheck();
  const homeTabs = useHomeTabs(TABS, { initialIndex: TOP });
  const { index, lists, selectTab } = homeTabs;
  const pageId = useOwnPosts({ onTopicCreated: () => selectTab(NEW), passesPageSource: true });
  // The list refreshes itself on the same events.
  useAppTabRetap(() => selectTab(TOP));

  const [pickingGoods, setPickingGoods] = useState(false);
  const openPickedGoods = (goodsUuid: string) => {
    setPickingGoods(false);
    PageNav.openProductDetail(goodsUuid, { logInfo: { page_source: 'recom_search' } });
  };

  return (
    <View style={styles.page}>
      <HomeAppBar isRoot={isRoot} onSearch={() => setPickingGoods(true)} />
      {interests.status === 'waiting' && <Spinner />}
      {interests.status === 'failed' && (
        <J6Button text="retry" style={styles.retry} textStyle={styles.retryText} onPress={interests.retry} />
      )}
      {interests.status === 'ready' && (
        <>
          <HomeTabBar homeTabs={homeTabs} />
          <HomeTabPager homeTabs={homeTabs}>
            <RecommendShopList ref={lists[SHOP]} />
            <TopRecommendationList ref={lists[TOP]} pageId={pageId} isOnScreen={index === TOP} />
            <RecommendNewList ref={lists[NEW]} pageId={pageId} isOnScreen={index === NEW} />
          </HomeTabPager>
        </>
      )}
      <OnboardingDonePopup />
      {pickingGoods && (
        <GoodsSearchSheet
          shouldPlayAnimation
          pageSource="homepage_search"
          onGoodsSelect={openPickedGoods}
          onPressClose={() => setPickingGoods(false)}
        />
      )}
    </View>
  );
}

/** Sends a user without interests to the onboarding, and keeps her waiting until it is done. */
function useInterestCheck() {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const [isOnboarded, setOnboarded] = useState(false);
  useBusEvent(J6PubSubEvents.PRODRECOMM_ONBOARDING_INTERESTS_DONE, () => setOnboarded(true));
  const check = useLoad(async () => {
    const isNeeded = await needsOnboarding();
    if (isNeeded && isMounted()) PageNav.openOnboardingPage({ pageSource: AppInfo.currentPageName(component) });
    return { hasInterests: !isNeeded };
  });
  const isReady = isOnboarded || check.data?.hasInterests;
  return { status: isReady ? 'ready' : check.status === 'failed' ? 'failed' : 'waiting', retry: check.retry } as const;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  retry: { margin: 'auto', padding: 16 },
  retryText: { fontSize: 16 },
});
