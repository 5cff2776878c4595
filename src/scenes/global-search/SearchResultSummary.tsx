/*
 * Stacks a short section for each kind of result, in the order of the tabs it is given. Each
 * section subscribes to the load subject of its own kind, so it loads, fails and is retried
 * independently of the others. A section that found nothing disappears, and once all searched
 * kinds are empty a single message takes their place. SEE ALL hands the kind to the parent, which
 * does the switching.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Spinner } from '#common/Spinner.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { articleResults, groupResults, productResults, type Results, topicResults } from './resultKinds.tsx';
import { SearchEmptyResult } from './SearchEmptyResult.tsx';
import type { SearchManager } from './SearchManager.ts';
import type { ResultKind } from './SearchResultTabs.tsx';
import { useSubject } from './useSubject.ts';

/**
 * Limits only what is drawn, not what is requested: of 20 loaded rows, those with index 0 and 1
 * appear, with one separator between them.
 */
const ROWS_IN_SECTION = 2;

/**
 * The title and the callback belong to the summary; the subject and the row renderer come from the
 * Results that the kind's own pane uses too.
 */
interface SectionProps<Row> extends Results<Row> {
  title: string;
  onPressSeeAll(): void;
}

/**
 * Shows the title with a spinner while the first page loads, with a reload button when that page
 * failed, or with rows and SEE ALL once there is a response. A failed refresh sets no error while
 * rows exist, so the reload button does not appear above them.
 */
function SearchResultSummarySection<Row>({ title, reqSubject, renderItem, onPressSeeAll }: SectionProps<Row>) {
  const { isLoading, isEmpty, error, value } = useSubject(reqSubject);
  // Has to stay above the early return, since hooks must run in the same order on every render.
  const renderRow = useRowRenderer<Row>(({ item, index }) => renderItem(item, index));
  if (isEmpty) return null;
  return (
    <View style={styles.section}>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        {title}
      </SemiboldText>
      {isLoading && <Spinner style={styles.band} />}
      {error ? (
        <Touchable accessibilityRole="button" style={styles.band} onPress={reqSubject.retry}>
          <Text style={styles.failure}>Network Error</Text>
          <SemiboldText style={styles.reload}>Reload</SemiboldText>
        </Touchable>
      ) : null}
      {value?.items.slice(0, ROWS_IN_SECTION).map((item, index) => (
        <Fragment key={reqSubject.keyOf(item)}>
          {index > 0 && <ListSeparator />}
          {renderRow({ item, index })}
        </Fragment>
      ))}
      {value && (
        <VariantButton
          text="SEE ALL"
          fontSize={16}
          fontStyle="semibold"
          style={styles.seeAll}
          onPress={onPressSeeAll}
        />
      )}
    </View>
  );
}

/** Every kind that was searched counts, also one that has no section. */
function useFoundNothing(manager: SearchManager): boolean {
  // All four subscriptions run unconditionally, as hooks must, even when articles are disabled.
  const topics = useSubject(manager.searchTopicLoadSubject);
  const groups = useSubject(manager.searchGroupsLoadSubject);
  const products = useSubject(manager.searchGoodsLoadSubject);
  const articles = useSubject(manager.searchArticleLoadSubject);
  // isEmpty is unset while a first page loads and after it failed, so one pending or failed kind
  // is enough to hold the message back. Disabled articles are never searched and stay unset, hence
  // the exception for them.
  return Boolean(topics.isEmpty && groups.isEmpty && products.isEmpty && (articles.isEmpty || !manager.articleEnable));
}

/**
 * The order of tabs is the order of the sections, and onPressSellAll receives the kind whose
 * button was pressed.
 */
interface Props {
  searchManager: SearchManager;
  tabs: readonly ResultKind[];
  onPressSellAll(tabKey: ResultKind): void;
}

/** The ALL pane: the first results of every kind. */
export function SearchResultSummary({ searchManager, tabs, onPressSellAll }: Props) {
  const foundNothing = useFoundNothing(searchManager);
  // Generic so that each call ties the subject and the renderer to one row type. The comma in the
  // type parameter keeps TSX from reading it as an element.
  const section = <Row,>(kind: ResultKind, title: string, results: Results<Row>) => (
    <SearchResultSummarySection key={kind} title={title} {...results} onPressSeeAll={() => onPressSellAll(kind)} />
  );
  // Elements for all kinds are created on each render, but only those picked by tabs below are
  // mounted, so the others subscribe to nothing.
  const sections = {
    topics: section('topics', 'Topics', topicResults(searchManager)),
    groups: section('groups', 'Groups', groupResults(searchManager)),
    products: section('products', 'Products', productResults(searchManager)),
    articles: section('articles', 'Articles', articleResults(searchManager)),
  };
  // With the keyboard open, a tap on a row or button takes effect at once instead of only closing
  // the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: iosSafeBottomPadding(20) }}>
      {foundNothing && <SearchEmptyResult searchManager={searchManager} />}
      {tabs.map((kind) => sections[kind])}
    </ScrollView>
  );
}

/**
 * The spinner and the reload button share band, which keeps the section at the same height when
 * loading turns into failure.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 24, paddingBottom: 8 },
  title: { marginHorizontal: 16, fontSize: 20 },
  band: { height: 100, alignItems: 'center', justifyContent: 'center' },
  failure: { fontSize: 16, color: J6Colors.lightText },
  reload: { marginTop: 4, fontSize: 16, color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
  seeAll: { marginTop: 8, marginHorizontal: 16, borderRadius: 32 },
});
