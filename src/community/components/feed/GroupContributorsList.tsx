/*
 * Loads a group's top contributors and lists them with a button to follow them all. A refresh
 * merges the records of the response into a lookup and stores the bare entries; the rows are then
 * derived from both on each render. `entries` stays undefined until the first load has ended,
 * which tells loading apart from an empty result. The flags and `renderHeader` adapt the list to
 * the place that shows it.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getGroupTopContributors } from '#api/people.ts';
import type { GraphEntry, Id } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { retryFailedParts } from '#components/list/useRetryOnRefresh.ts';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { FeedFooter } from './FeedFooter.tsx';
import { FeedList, type FeedScrollProps } from './FeedList.tsx';
import { FollowAllButton } from './FollowAllButton.tsx';
import { FollowingCell } from './FollowingCell.tsx';
import { entryKey, shownEntries, uniqueEntries } from './graphEntries.ts';
import { TopContributorPlaceholder } from './img/top_contributor.tsx';
import { useGraphLookup } from './useGraphLookup.ts';

interface Props extends FeedScrollProps {
  groupId: Id;
  showNav?: boolean;
  showGroupInfo?: boolean;
  renderHeader?: () => ReactNode;
}

/** The top contributors of one group: a page of its own, a tab of the group's page, and a sheet of the home. */
export function GroupContributorsList(props: Props) {
  const { groupId, showNav = true, showGroupInfo = true } = props;
  const { lookup, merge } = useGraphLookup();
  const [entries, setEntries] = useState<GraphEntry[]>();
  const [refresh, refreshing] = useAction(async () => {
    // Skipped on the first load, when nothing has been shown yet that could have failed.
    if (entries) retryFailedParts();
    try {
      const { graph = [], map } = await getGroupTopContributors(groupId);
      // The entries only refer to topics, groups and replies, so their records are merged along
      // with them; a row looks them up when it renders.
      merge(map);
      setEntries(uniqueEntries(graph));
    } catch (error) {
      captureException(error);
      // Known rows survive a failed refresh. After a failed first load this sets an empty list,
      // because `loading` would otherwise stay true and the spinner would never go.
      setEntries((known = []) => known);
    }
  });
  useOnMount(() => void refresh());

  const rows = shownEntries(entries ?? [], lookup);
  // Also true for the first render, before the load on mount has begun, so the empty text does not
  // flash up.
  const loading = refreshing || !entries;
  const group = showGroupInfo && rows.length > 0 && lookup.groups[groupId];
  // The follow button sits 16 above this inset and is 44 high, so it ends at 60. The footer keeps
  // 68 above the same inset free, which leaves 8 between the last row and the button.
  const bottom = iosSafeBottomPadding();
  return (
    <View style={styles.page}>
      {showNav && <NavigationBarVSimple title="Top Contributors" />}
      <FeedList
        data={rows}
        keyExtractor={entryKey}
        renderItem={({ item }) => <FollowingCell entry={item} lookup={lookup} isContributor />}
        extraData={lookup}
        ItemSeparatorComponent={SectionSeparator}
        refreshing={refreshing && rows.length > 0}
        onRefresh={refresh}
        onScroll={props.onScroll}
        scrollY={props.scrollY}
        ListHeaderComponent={
          <>
            {props.renderHeader?.()}
            {group && (
              <View style={styles.group}>
                <SemiboldText numberOfLines={1}>{group.name}</SemiboldText>
              </View>
            )}
          </>
        }
        ListFooterComponent={
          loading || rows.length > 0 ? <FeedFooter loading={loading} space={68 + bottom} /> : <NoContributors />
        }
      />
      <FollowAllButton entries={entries ?? []} bottom={16 + bottom} />
    </View>
  );
}

/**
 * Takes the footer's place when a load has ended without rows to show, also after a failed first
 * load.
 */
const NoContributors = () => (
  <View style={styles.empty}>
    <Text style={styles.hint}>You can become a Top Contributor by creating an engaging topic to this group!</Text>
    <TopContributorPlaceholder />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  group: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  empty: { alignItems: 'center', gap: 20, padding: 40 },
  hint: { textAlign: 'center', fontSize: 16, lineHeight: 22, color: J6Colors.lightText },
});
