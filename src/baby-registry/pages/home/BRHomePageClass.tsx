/*
 * Puts the four registry tabs in a pager under a tab strip and loads the registry when it mounts.
 * Tab state lives in useTabSelection and is shared with the strip, the pager, the bus events and
 * useEntryPrompts, so a tap, a swipe and an event all end in the same selection. The load moves
 * status from loading to fetched or failed, and the landing page is considered only after a
 * successful load. Refs to the lists let events scroll them, and a page used as the root tab also
 * mounts the sponsored dialog.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BRPageNames } from '#app/BRPageNames.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { useShareRegistry } from '#baby-registry/components/share/useShareRegistry.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { TAB_INDEX_IDEAS, TAB_INDEX_MY_REGISTRY, TAB_INDEX_NEW } from '#baby-registry/data/homeTabs.ts';
import { getCurrentBabyRegistryCacheFirst, refreshUnreadBadgeIfNeed } from '#baby-registry/data/registryThunks.ts';
import { RootPageNavigationBar } from '#common/RootPageNavigationBar.tsx';
import { SearchPageTabTypes } from '#common/SearchPageTabTypes.ts';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { Pager } from '#components/Pager.tsx';
import { TabStrip } from '#components/tabs/TabStrip.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { RecommendNewList } from '#recommendations/components/RecommendNewList.tsx';
import type { TabPageHandle } from '#recommendations/components/tabPage.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { BrAdPromoDialog } from './BrAdPromoDialog.tsx';
import { DiscoverTab } from './DiscoverTab.ts';
import { type MyRegistryHandle, MyRegistryPageClass } from './myRegistry/MyRegistryPageClass.tsx';
import { recordRegistryLoad } from './myRegistry/useRegistryReload.ts';
import { RegistryIdeasList } from './RegistryIdeasList.tsx';
import { useEntryPrompts } from './useEntryPrompts.ts';
import { homeTabs, useTabSelection } from './useTabSelection.ts';

const { Products, Topics, Groups, Articles } = SearchPageTabTypes;
const FIRST_ITEM_AFTER_MS = 300;

interface Props {
  /** The key of the tab to start on; any other name means Ideas. */
  tab?: string;
  /**
   * Missing or empty, it becomes "nivo_registry_home_tab".
   */
  pageSource?: string;
  /** Set by the host for the page of its registry tab. */
  hideCloseButton?: boolean;
  /** The uuids of items that were just added. */
  newBrItems?: string[];
  /** Missing when the page is rendered in place, as the last step of a chain. */
  url?: string;
}

/** The registry's root page, with the tabs My Registry, Ideas, Add Items and New. */
export function BRHomePageClass(props: Props) {
  // An error boundary catches only what its children throw. The hooks and the rendering therefore
  // sit in Home, below the boundary; moved up here, their errors would escape it.
  return (
    <PageErrorBoundary>
      <Home {...props} />
    </PageErrorBoundary>
  );
}

function Home({ tab, hideCloseButton = false, newBrItems, url = '', ...props }: Props) {
  const pageSource = props.pageSource || 'nivo_registry_home_tab';
  const dispatch = useAppDispatch();
  const timers = useTimers();
  const redDots = useAppSelector((state) => state.br.unreadBadgesInfos?.data);
  const share = useShareRegistry();
  const myRegistry = useRef<MyRegistryHandle>(null);
  const ideas = useRef<TabPageHandle>(null);
  // Both "fetched" and "failed" end the initial loading of My Registry, so a failed load does not
  // leave it waiting. Only "fetched" lets a double tap lead to the landing page.
  const [status, setStatus] = useState<'loading' | 'fetched' | 'failed'>('loading');
  const tabs = useTabSelection(tab, pageSource);
  const { selectedTab, selectTab } = tabs;
  const { ideasLabel, openLandingPageIfNeeded } = useEntryPrompts({ tabs, pageSource, isRootTab: hideCloseButton });

  useOnMount(() => {
    // Scrolls to the first item only for a link to /my-registry that starts on that tab. With
    // newly added items the scroll is skipped. The ref is read when the timer fires, since the
    // list may not have set its handle before.
    if (selectedTab === TAB_INDEX_MY_REGISTRY && url.includes('/my-registry') && !newBrItems?.length) {
      timers.after(FIRST_ITEM_AFTER_MS, () => myRegistry.current?.scrollToFirstItem());
    }
    // A failed badge refresh stays silent, because it costs no more than the red dots. A failed
    // registry load is toasted.
    dispatch(refreshUnreadBadgeIfNeed()).catch(() => {});
    dispatch(getCurrentBabyRegistryCacheFirst())
      .then(() => {
        // The status is set before the landing page is considered. The load is recorded after
        // success and failure alike.
        setStatus('fetched');
        openLandingPageIfNeeded();
      })
      .catch((error) => {
        setStatus('failed');
        toastFailure(error);
      })
      .finally(recordRegistryLoad);
  });

  useBusEvent(J6PubSubEvents.DOUBLE_TAP_REGISTRY_TAB, () => {
    // Selecting is skipped when Ideas is already active, so a double tap there only scrolls to the
    // top and does not count as another selection.
    if (!tabs.isSelected(TAB_INDEX_IDEAS)) selectTab(TAB_INDEX_IDEAS, false);
    ideas.current?.scrollToTop?.();
    // Before the load has succeeded, this check is left to the mount step above, which makes it
    // once the registry arrives.
    if (status === 'fetched') openLandingPageIfNeeded();
  });
  useBusEvent(J6PubSubEvents.SHOW_MY_REGISTRY, () => {
    selectTab(TAB_INDEX_MY_REGISTRY, false);
    myRegistry.current?.scrollToFirstItem();
  });
  useBusEvent(J6PubSubEvents.TOPIC_CREATED, () => selectTab(TAB_INDEX_NEW, false));
  useBusEvent(J6PubSubEvents.REPLY_CREATED, () => selectTab(TAB_INDEX_NEW, false));

  // The position in homeTabs() must agree with the TAB_INDEX constants and with the order of the
  // Pager's children. If one order changes alone, a label opens the wrong page or a dot lands on
  // the wrong tab. Ideas and Add Items have no entry in the dot table, so they get undefined and
  // show none.
  const labels = homeTabs().map(({ key, title }, index) => ({
    key,
    title: title.toUpperCase(),
    hasRedDot: { [TAB_INDEX_MY_REGISTRY]: redDots?.has_new_gift, [TAB_INDEX_NEW]: redDots?.has_new_new_feed }[index],
    labelRef: index === TAB_INDEX_IDEAS ? ideasLabel : undefined,
  }));

  return (
    <View style={styles.page}>
      <RootPageNavigationBar
        hasCloseBtn={!hideCloseButton}
        hasSearchInput
        searchPageTabs={[Products, Topics, Groups, Articles]}
      />
      <TabStrip tabs={labels} activeIndex={selectedTab} onPress={selectTab} />
      <Pager
        ref={tabs.pager}
        initialIndex={selectedTab}
        scrollsToTop={false}
        keyboardShouldPersistTaps="handled"
        style={styles.page}
        onSelect={tabs.setSelectedTab}
      >
        <MyRegistryPageClass
          ref={myRegistry}
          newBrItems={newBrItems}
          initialLoading={status === 'loading'}
          isOnScreen={selectedTab === TAB_INDEX_MY_REGISTRY}
          onPressDiscoverIdeas={() => selectTab(TAB_INDEX_IDEAS)}
          onPressShare={share}
        />
        <RegistryIdeasList
          ref={ideas}
          disableFirstLoadingState
          isOnScreen={selectedTab === TAB_INDEX_IDEAS}
          onPressShare={share}
          onWantToSelectTab={selectTab}
        />
        <DiscoverTab pageSource={BRPageNames.BrHomePage} />
        <RecommendNewList ref={tabs.newList} isOnScreen={selectedTab === TAB_INDEX_NEW} />
      </Pager>
      {hideCloseButton ? <BrAdPromoDialog /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
