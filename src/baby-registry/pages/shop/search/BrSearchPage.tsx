/*
 * Runs the registry's product search page, which shows one of three views below the search bar.
 * `showingResults` selects the results; otherwise a non-empty `text` selects suggestions, and an
 * empty one selects the history with the recommended products. Typing goes through `edit`, which
 * leaves the results, while chips, suggestions and the submit buttons all go through `search`,
 * which enters them. The text in the field and the searched `keyword` are separate, so editing
 * does not disturb the result already held. Products found in a store's web page or entered in the
 * form are created through one hook and then put into the current result.
 */
import { useContext, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AccountSwitchesContext } from '#app/contexts.ts';
import type { StoreChannel } from '#baby-registry/components/customProduct/Channels.tsx';
import { CreateGoodsForm } from '#baby-registry/components/customProduct/CreateGoodsForm.tsx';
import { useAddOutsideProduct } from '#baby-registry/components/customProduct/useCreateGoods.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { encodeText } from '#utils/url.ts';
import { StoreBrowser } from '../StoreBrowser.tsx';
import { GoodsList, RecommendedFooter, RecommendedHeading } from './goodsLists.tsx';
import { HistoryChips } from './HistoryChips.tsx';
import { NoResultsHeader, ResultsHeader } from './resultHeaders.tsx';
import { SearchBar } from './SearchBar.tsx';
import { SuggestionList } from './SuggestionList.tsx';
import { SEARCH_SOURCE, useAddGoods } from './useAddGoods.ts';
import { useRecommended } from './useRecommended.ts';
import { useRegistrySearch } from './useRegistrySearch.ts';
import { useSuggestions } from './useSuggestions.ts';

/**
 * Compared exactly, and only with the keyword the page was opened with. Typing the same words into
 * the field later runs a plain search.
 */
const CAR_SEAT_KEYWORD = 'Most Popular Car seats';

interface Props {
  /** A keyword to search for on mount. */
  keyword?: string;
  /** The field's placeholder, which is searched when the field is empty. */
  suggestion?: string;
  /**
   * Logged with the page impression and passed to `useAddGoods`, which sends it as the
   * `promoSource` of products added here.
   */
  pageSource?: string;
}

export function BrSearchPage({ keyword: firstKeyword = '', suggestion, pageSource }: Props) {
  // A count above zero keeps the mount handler from opening the car seat quiz.
  const afterAccountSwitch = useContext(AccountSwitchesContext).count > 0;
  const [text, setText] = useState(firstKeyword);
  // Starts true when a keyword is given, so the first render already shows the results view with
  // its spinner instead of the start list.
  const [showingResults, setShowingResults] = useState(Boolean(firstKeyword));
  const [historyExpanded, setHistoryExpanded] = useState(false);
  // Set by `openStore` and emptied again when the store browser closes.
  const [browserAddress, setBrowserAddress] = useState('');
  const [showsForm, setShowsForm] = useState(false);

  const { keyword, result, status, history, ...searching } = useRegistrySearch();
  const { recommended, defaultKeyword } = useRecommended();
  // While results show, an empty text is passed, for which `useSuggestions` sends no request.
  const suggestions = useSuggestions(showingResults ? '' : text);
  // One adder serves both the main list and the recommended footer, so a product listed in both
  // shows as being added in both.
  const adder = useAddGoods(pageSource);
  // Once a product has been created, the form closes and the product joins the result, where the
  // user can see it without searching again.
  const { addPicked, addCreated, isCreating } = useAddOutsideProduct(SEARCH_SOURCE, ({ goods, goods_items }) => {
    setShowsForm(false);
    searching.addGoodsToResult(goods, goods_items);
  });

  // The single way into the results. An empty or missing keyword is ignored, which lets callers
  // pass theirs unchecked. The text is set too, because a tapped chip or suggestion differs from
  // what was typed.
  const search = (next?: string) => {
    if (!next) return;
    searching.search(next);
    setText(next);
    setShowingResults(true);
    Keyboard.dismiss();
  };
  // The hook's keyword and result stay as they are. If "stroller" was searched, then edited and
  // submitted again as "stroller", the loaded result reappears without a new request.
  const edit = (typed: string) => {
    setShowingResults(false);
    setText(typed);
  };
  // The store address is built from the searched `keyword`, not from `text`. The form is closed as
  // well, since a channel can be pressed inside it and it would otherwise stay mounted along with
  // the browser.
  const openStore = ({ log_type, base_link }: StoreChannel) => {
    BrAppInfo.log(LoggingData.BTN_CLK_PRODUCT_RECOM_SEARCH_THIRD_PARTY, { type: log_type });
    Keyboard.dismiss();
    setBrowserAddress(base_link + encodeText(keyword));
    setShowsForm(false);
  };

  // The search runs even when the quiz page opens, so results are being loaded underneath it.
  // Without a first keyword, `search` returns at once and the start view stays.
  useOnMount(() => {
    BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_SEARCH, { page_source: pageSource });
    if (firstKeyword === CAR_SEAT_KEYWORD && !afterAccountSwitch) PageNav.carSeatQuizePage('search-page');
    search(firstKeyword);
  });

  // The history chips are the list's header, so they scroll with the recommendations. The heading
  // is left out while nothing is recommended, as during loading.
  const renderStart = () => (
    <GoodsList
      key="start"
      goods={recommended}
      adder={adder}
      header={
        <>
          <HistoryChips
            history={history}
            expanded={historyExpanded}
            onToggle={() => setHistoryExpanded(!historyExpanded)}
            onSearch={search}
            onDelete={searching.clearHistory}
          />
          {recommended.length > 0 && <RecommendedHeading />}
        </>
      }
    />
  );

  // The order of the checks matters: `result` is an empty list while nothing has loaded, and
  // without the earlier returns that would be shown as "can not be found".
  const renderResults = () => {
    // `keyword` is still empty on the first render of a page opened with one, because the search
    // starts on mount. `isCreating` hides the list until the new product can be added to it.
    if (!keyword || status === 'loading' || isCreating) return <Spinner />;
    if (status === 'failed') return <NetworkErrorView showClose onRefresh={searching.retry} />;
    const onAddOwn = () => setShowsForm(true);
    return (
      <GoodsList
        key="results"
        goods={result}
        adder={adder}
        keyword={keyword}
        header={
          result.length > 0 ? (
            <ResultsHeader onAddOwn={onAddOwn} />
          ) : (
            <NoResultsHeader keyword={keyword} onPressChannel={openStore} onAddOwn={onAddOwn} />
          )
        }
        footer={<RecommendedFooter goods={recommended} adder={adder} />}
      />
    );
  };

  // Submitting an empty field follows the placeholder's order: `suggestion` first, then
  // `defaultKeyword`. The final 'Enter product name' is only a prompt; with neither keyword
  // available, submitting does nothing.
  return (
    <View style={styles.page}>
      <SearchBar
        text={text}
        placeholder={suggestion || defaultKeyword || 'Enter product name'}
        showingResults={showingResults}
        onEdit={edit}
        onSubmit={() => search(text || suggestion || defaultKeyword)}
      />
      {showingResults && renderResults()}
      {!showingResults && (text ? <SuggestionList texts={suggestions} onSearch={search} /> : renderStart())}
      {showsForm && (
        <CreateGoodsForm
          shouldShow
          showChannels={result.length > 0}
          onSelfDismissOrReqClose={() => setShowsForm(false)}
          onGoodsCreated={addCreated}
          onPressChannel={openStore}
        />
      )}
      <StoreBrowser address={browserAddress} onClose={() => setBrowserAddress('')} onPick={addPicked} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
