/*
 * Lays out the search results as tabs: a summary first, then a pane for each permitted kind. The
 * PANES table determines which kinds exist, and the caller's tabs and the manager's articleEnable
 * narrow them down. QXTabs does the switching and reports it through onActiveTab, from which
 * activeKey tells each pane whether it is on screen. Impressions and clicks are logged with the
 * keyword current at that moment.
 */
import { useRef, useState } from 'react';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { SearchPageTabTypes } from '#common/SearchPageTabTypes.ts';
import { QXTabPane, QXTabs, type QXTabsHandle } from '#components/tabs/QXTabs.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { SearchArticlesPane, SearchGroupsPane, SearchProductsPane, SearchTopicsPane } from './resultPanes.tsx';
import type { SearchManager } from './SearchManager.ts';
import { SearchResultSummary } from './SearchResultSummary.tsx';

const { Topics, Groups, Articles, Products } = SearchPageTabTypes;
/**
 * Not a key of PANES, so a caller's tabs cannot add a second pane under this key.
 */
const ALL = 'all';

/**
 * The keys also give the ResultKind type and, in this order, the default tabs. A new kind needs a
 * section in SearchResultSummary as well, which looks its sections up by the same type.
 */
const PANES = {
  [Topics]: SearchTopicsPane,
  [Groups]: SearchGroupsPane,
  [Articles]: SearchArticlesPane,
  [Products]: SearchProductsPane,
};

export type ResultKind = keyof typeof PANES;

const KINDS = Object.keys(PANES);
/**
 * Narrows the caller's plain strings, so that every lookup in PANES finds a component.
 */
const isKind = (key: string): key is ResultKind => KINDS.includes(key);

interface Props {
  searchManager: SearchManager;
  tabs?: readonly string[];
}

/** The summary of all results, and a pane for each kind. */
export function SearchResultTabs({ searchManager, tabs = KINDS }: Props) {
  const component = useAnalyticsComponent();
  const tabsRef = useRef<QXTabsHandle>(null);
  const [activeKey, setActiveKey] = useState(ALL);
  // Duplicates go because the kind serves as React key. With articles disabled, the tabs topics,
  // topics, articles and an unknown name leave just topics.
  const kinds = [...new Set(tabs)].filter(isKind).filter((kind) => kind !== Articles || searchManager.articleEnable);

  // Reads the keyword on each call, so events after a second search carry the new one.
  const paramsOf = (type: string) => ({ keyword: searchManager.currentKeywords, type });
  const logImpression = (key: string) => Unilog.logPageImpressionCommunityBrSearchResult(component, paramsOf(key));
  // ALL is the initial tab, so its first impression is logged on mount; those for later switches
  // come from onActiveTab.
  useOnMount(() => logImpression(ALL));

  // Switches through the handle of QXTabs and leaves activeKey alone, which changes only in
  // onActiveTab.
  const seeAll = (key: ResultKind) => {
    tabsRef.current?.makeTabActiveByTabKey(key);
    Unilog.logButtonClickSeeAllSearchResult(component, { ...paramsOf(key), button_text: 'see all' });
  };

  return (
    <QXTabs
      ref={tabsRef}
      onPressTabItem={(key) =>
        Unilog.logButtonClickTabSwitchSearchResult(component, { ...paramsOf(key), button_text: key })
      }
      onActiveTab={(key) => {
        setActiveKey(key);
        logImpression(key);
      }}
    >
      <QXTabPane key={ALL} tab="ALL">
        <SearchResultSummary searchManager={searchManager} tabs={kinds} onPressSellAll={seeAll} />
      </QXTabPane>
      {kinds.map((kind) => {
        // JSX treats a lowercase tag as a built-in element, so the component needs a capitalised
        // name.
        const Pane = PANES[kind];
        return (
          <QXTabPane key={kind} tab={kind.toUpperCase()}>
            <Pane searchManager={searchManager} isActive={kind === activeKey} />
          </QXTabPane>
        );
      })}
    </QXTabs>
  );
}
