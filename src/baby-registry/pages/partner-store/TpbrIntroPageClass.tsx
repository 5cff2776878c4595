/*
 * Loads the page metadata and, when it has at least one tab, hands it to Stores, which lays out
 * the pager, the collapsing header and the sign-up footer. One tabIndex from useLazyTabs ties them
 * together: it picks the scroll value that the header follows, the tab that receives the ref, and
 * the label of the footer's jump button. Tabs report their scrolling and expanding to
 * useFooterShift, whose shift value moves the footer.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getBabyRegistryPageMetadata } from '#api/discover.ts';
import type { TpbrMetadata, TpbrTab } from '#api/partnerStoreRecords.ts';
import { Loaded } from '#common/Loaded.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { useCollapsingHeader } from '#components/collapsing/CollapsingHeader.tsx';
import { LazyPager, useLazyTabs } from '#components/tabs/LazyPager.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { SignUpFooter } from './SignUpFooter.tsx';
import { CloseIcon, pinnedHeight, StoreHeader } from './StoreHeader.tsx';
import { StoreTab, type StoreTabHandle } from './StoreTab.tsx';
import { useFooterShift } from './useFooterShift.ts';

const MAX_TABS = 3;
const FIRST_IMPRESSION_DELAY = 500;

type Metadata = TpbrMetadata & { tabs: TpbrTab[] };

interface Props {
  pageSource: string;
  /** The store whose tab opens first. */
  channelType?: string | null;
}

/**
 * Resolves to undefined when the tabs are missing or empty, which the page turns into an error
 * view with a retry. This way Stores can count on one to three tabs.
 */
async function loadMetadata(): Promise<Metadata | undefined> {
  const metadata = await getBabyRegistryPageMetadata();
  if (!metadata.tabs?.length) return undefined;
  return { ...metadata, tabs: metadata.tabs.slice(0, MAX_TABS) };
}

function firstTabIndex({ tabs, default_selected_channel_type }: Metadata, channelType?: string | null): number {
  // An absent or non-numeric channelType parses to NaN, which is falsy, so the default applies; so
  // does "0". With tabs of types 5 and 8, "8" gives index 1, while "9" is not found and Math.max
  // turns -1 into 0, the first tab.
  const wanted = Number.parseInt(channelType ?? '', 10) || default_selected_channel_type;
  const index = tabs.findIndex(({ channel_type }) => channel_type === wanted);
  return Math.max(index, 0);
}

/** Invites the user to open registries at partner stores, one tab for each. */
export function TpbrIntroPageClass(props: Props) {
  const load = useLoad(loadMetadata);
  return (
    <View style={styles.page}>
      <Loaded load={load} showClose>
        {(metadata) =>
          metadata ? <Stores {...props} metadata={metadata} /> : <NetworkErrorView showClose onRefresh={load.retry} />
        }
      </Loaded>
      {load.status === 'loading' && <CloseIcon />}
    </View>
  );
}

function Stores({ metadata, pageSource, channelType }: Props & { metadata: Metadata }) {
  const { tabs } = metadata;
  const header = useCollapsingHeader(pinnedHeight());
  // Each tab keeps its own scroll offset, and the header follows that of the current tab.
  const [panes] = useState(() => tabs.map((tab) => ({ tab, scrollY: new Animated.Value(0) })));
  // Points at the current tab alone, since renderTab passes it to no other; the footer's jump
  // button scrolls through it.
  const currentTab = useRef<StoreTabHandle>(null);
  const loggedDefaultTab = useRef(false);
  const footer = useFooterShift();
  const timers = useTimers();

  // The first call reports the action 'default' and later ones 'active', so the flag must be set
  // after the event is built.
  const logImpression = (index: number) => {
    LoggingEvent.PAGE_IMPRESSION_BABY_REGISTRY_PROMO_POPUP({
      page_source: pageSource,
      target_type: tabs[index]?.channel_title,
      action: loggedDefaultTab.current ? 'active' : 'default',
    });
    loggedDefaultTab.current = true;
    // Selecting a tab cancels the pending first impression, so the user stays on her tab.
    timers.clear();
  };
  const selection = useLazyTabs(
    tabs.map(({ channel_type }) => String(channel_type)),
    { initialIndex: firstTabIndex(metadata, channelType), onSelect: logImpression },
  );
  const { tabIndex, selectTab } = selection;
  // Goes through selectTab so that the opening tab is logged by the same path as a press. If the
  // user picks another tab within the 500 ms, that choice is logged as 'default' instead.
  useOnMount(() => timers.after(FIRST_IMPRESSION_DELAY, () => selectTab(tabIndex)));

  const paneAt = (index: number) => panes[index] as (typeof panes)[number];
  const renderTab = (index: number) => (
    <StoreTab
      {...paneAt(index)}
      ref={index === tabIndex ? currentTab : undefined}
      pageSource={pageSource}
      isCurrent={index === tabIndex}
      headerHeight={header.height}
      onScroll={footer.updateFooterOnScroll}
      onExpand={footer.hide}
    />
  );
  const { tab, scrollY } = paneAt(tabIndex);
  return (
    <>
      <LazyPager tabs={selection} renderPage={renderTab} />
      <StoreHeader metadata={metadata} tabIndex={tabIndex} collapse={{ ...header, scrollY }} onSelectTab={selectTab} />
      <SignUpFooter
        tabs={tabs}
        pageSource={pageSource}
        shift={footer.shift}
        jumpLabel={tab.goto_btn_name}
        onJump={() => currentTab.current?.scrollPastProducts(pinnedHeight())}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: 'white' },
});
