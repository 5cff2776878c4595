/*
 * Puts together the home: an app bar, three tabs, a bottom bar for posting and a search sheet. The
 * interest check gates everything below the app bar, so the tabs and their lists are not mounted,
 * and load nothing, until the status is 'ready'. `useHomeTabs` supplies the selected index and a
 * ref for each list, and the pager, the tab bar and the bottom bar all follow that index. The
 * popup stays mounted outside the gate, because the event it waits for is the one that opens the
 * gate.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { useShareRegistry } from '#baby-registry/components/share/useShareRegistry.ts';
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
import { useInterestCheck } from '#recommendations/components/frame/useInterestCheck.ts';
import { useOwnPosts } from '#recommendations/components/frame/useOwnPosts.ts';
import { RecommendFloatActions } from '#recommendations/components/RecommendFloatActions.tsx';
import { RecommendNewList } from '#recommendations/components/RecommendNewList.tsx';
import { useAppTabRetap } from '#recommendations/components/tabPage.tsx';
import { WithBottomBar } from '#recommendations/components/WithBottomBar.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { OnboardingDonePopup } from './OnboardingDonePopup.tsx';
import { RecommendShopList } from './RecommendShopList.tsx';
import { TopRecommendationList } from './TopRecommendationList.tsx';

/**
 * These positions index `TABS`, `PAGE_SOURCES` and `lists`, and the pager's children stand in the
 * same order. A moved or added tab has to change in all of these places together.
 */
const [SHOP, TOP, NEW] = [0, 1, 2];
const TABS: HomeTab[] = [
  { title: 'SHOP', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_SHOP },
  { title: 'TOP RECOMMENDATIONS', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_TOP },
  { title: 'NEW', impressionEvent: LoggingData.PAGE_IMP_PRODUCT_RECOM_NEW, isNewList: true },
];
/**
 * Read with the selected index, so a composer opened from the bottom bar on NEW gets
 * `recom_homepage_new`.
 */
const PAGE_SOURCES = ['recom_homepage_shop', 'recom_homepage_top', 'recom_homepage_new'];

export function RecommendHome({ isRoot }: { isRoot?: boolean }) {
  const interests = useOnboardingState();
  const homeTabs = useHomeTabs(TABS, { initialIndex: TOP });
  const { index, lists, selectTab } = homeTabs;
  // The id goes to the bottom bar, which hands it to the composers. A created post that comes back
  // with it is recognised as this page's own, and a new topic then selects NEW.
  const pageId = useOwnPosts({ onTopicCreated: () => selectTab(NEW), passesPageSource: true });
  // Only the tab is selected here: the list refreshes itself on the same events.
  useAppTabRetap(() => selectTab(TOP));

  const component = useAnalyticsComponent();
  const shareRegistry = useShareRegistry();

  // The sheet is mounted only while this is true, so each opening starts with a fresh one.
  const [pickingGoods, setPickingGoods] = useState(false);
  // Closes the sheet as well as opening the product, so the user returns to the home and not to
  // the search.
  const openPickedGoods = (goodsUuid: string) => {
    setPickingGoods(false);
    PageNav.openProductDetail(goodsUuid, { logInfo: { page_source: 'recom_search' } });
  };

  return (
    <View style={[styles.page, !isRoot && { paddingBottom: iosSafeBottomPadding() }]}>
      <HomeAppBar isRoot={isRoot} onSearch={() => setPickingGoods(true)} />
      {interests.status === 'waiting' && <Spinner />}
      {interests.status === 'failed' && (
        <J6Button text="retry" style={styles.retry} textStyle={styles.retryText} onPress={interests.retry} />
      )}
      {interests.status === 'ready' && (
        <>
          <HomeTabBar homeTabs={homeTabs} />
          <WithBottomBar bar={<RecommendFloatActions pageId={pageId} pageSource={PAGE_SOURCES[index]} />}>
            {(onScrollY) => (
              <HomeTabPager homeTabs={homeTabs}>
                <RecommendShopList ref={lists[SHOP]} onScrollYUpdate={onScrollY} />
                <TopRecommendationList
                  ref={lists[TOP]}
                  pageId={pageId}
                  isOnScreen={index === TOP}
                  onPressShare={shareRegistry}
                  // The registry's card asks for My Registry only, which is no tab of this home.
                  onWantToSelectTab={() => PageNav.openMyRegistry({ pageSource: AppInfo.currentPageName(component) })}
                  onScrollYUpdate={onScrollY}
                />
                <RecommendNewList
                  ref={lists[NEW]}
                  pageId={pageId}
                  isOnScreen={index === NEW}
                  onScrollYUpdate={onScrollY}
                />
              </HomeTabPager>
            )}
          </WithBottomBar>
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

/** Holds back the page for a user without interests until her onboarding is done. */
function useOnboardingState() {
  // Kept apart from the check's own data, which may still say that there are no interests when the
  // onboarding ends.
  const [isOnboarded, setOnboarded] = useState(false);
  useBusEvent(J6PubSubEvents.PRODRECOMM_ONBOARDING_INTERESTS_DONE, () => setOnboarded(true));
  const check = useInterestCheck();
  const isReady = isOnboarded || check.data?.hasInterests;
  // Being ready wins over a failed check: once the onboarding is done, the tabs show even if the
  // check never succeeded. No interests and no event yet counts as 'waiting', so the spinner stays
  // behind the onboarding.
  return { status: isReady ? 'ready' : check.status === 'failed' ? 'failed' : 'waiting', retry: check.retry } as const;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  retry: { margin: 'auto', padding: 16 },
  retryText: { fontSize: 16 },
});
