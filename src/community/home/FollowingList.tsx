/*
 * Turns the feed's separate lists into one list of rows: suggested people first, then activities,
 * then a block for each group of contributors. `useFollowingFeed` owns the loading and the lookup
 * of topics and groups, and this code only filters, orders and draws what it returns. "See more"
 * in a block passes the group's id up to the page.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GraphEntry, Id } from '#api/records.ts';
import { cardStyles } from '#community/cells/Strip.tsx';
import { FeedFooter } from '#community/components/feed/FeedFooter.tsx';
import { FeedList } from '#community/components/feed/FeedList.tsx';
import { FollowAllButton } from '#community/components/feed/FollowAllButton.tsx';
import { FollowingCell } from '#community/components/feed/FollowingCell.tsx';
import { entryKey, shownEntries, uniqueEntries } from '#community/components/feed/graphEntries.ts';
import type { GraphLookup } from '#community/components/feed/useGraphLookup.ts';
import { GroupPicture } from '#community/components/GroupPicture.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { type FollowingFetchers, useFollowingFeed } from './useFollowingFeed.ts';

interface Props extends FollowingFetchers {
  isActive?: boolean;
  logCtx?: LogCtx;
  /** The sheet of a group's contributors covers the whole page, so the page renders it. */
  onSeeMore(groupId: Id): void;
}

interface Row {
  key: string;
  entry: GraphEntry;
  /** The row's index among the groups of contributors, if it is one of them. */
  block?: number;
}

/** The activity of the people whom the viewer follows, or people to follow; then the groups' top contributors. */
export const FollowingList = memo(function FollowingList({ isActive, logCtx, onSeeMore, ...fetchers }: Props) {
  // `fetchers` holds the props left after destructuring, here the two fetch functions. It is a new
  // object on each render, which does no harm because the hook reads only the functions in it.
  const { entries, lookup, ...feed } = useFollowingFeed(fetchers);
  // The default serves the follow button below while the contributors are not loaded yet. The rows
  // read `entries.contributors` themselves.
  const { topConnections, activities, contributors = [] } = entries;
  const rows = useMemo((): Row[] => {
    // Entries that `shownEntries` leaves out get no row. The kind is part of the key because the
    // same entry may be in both lists, and two rows with one key would confuse the list.
    const rowsOf = (kind: 'topConnections' | 'activities') =>
      shownEntries(entries[kind], lookup).map((entry) => ({ key: `${kind}/${entryKey(entry)}`, entry }));
    // Blocks can be keyed by position because the contributors are loaded once and never
    // reordered. The first block has index 0, so `renderItem` must compare `block` with undefined
    // instead of testing whether it is truthy.
    const blocks = entries.contributors?.map((entry, block) => ({ key: `contributors/${block}`, entry, block }));
    return [...rowsOf('topConnections'), ...rowsOf('activities'), ...(blocks ?? [])];
  }, [entries, lookup]);

  return (
    <View style={styles.fill}>
      <FeedList
        data={rows}
        renderItem={({ item: { entry, block } }) =>
          block === undefined ? (
            <FollowingCell entry={entry} lookup={lookup} logCtx={logCtx} />
          ) : (
            <ContributorsBlock
              entry={entry}
              lookup={lookup}
              logCtx={logCtx}
              isFirst={block === 0}
              onSeeMore={onSeeMore}
            />
          )
        }
        ItemSeparatorComponent={SectionSeparator}
        ListFooterComponent={<FeedFooter loading={feed.loadingMore} space={78} />}
        scrollsToTop={isActive}
        refreshing={feed.refreshing}
        onRefresh={feed.refresh}
        onEndReached={feed.loadMore}
      />
      <FollowAllButton entries={[...topConnections, ...activities, ...contributors]} bottom={22} />
    </View>
  );
});

interface BlockProps extends Pick<Props, 'logCtx' | 'onSeeMore'> {
  entry: GraphEntry;
  lookup: GraphLookup;
  isFirst: boolean;
}

/**
 * Draws one group's header and its contributors. The contributors are freed of duplicates and
 * filtered here, since the rows above pass the block's entry through untouched.
 */
function ContributorsBlock({ entry, lookup, logCtx, isFirst, onSeeMore }: BlockProps) {
  // A group missing from the lookup costs only the header row with its "See more" button; the
  // contributors are still listed.
  const group = lookup.groups[entry.group ?? ''];
  return (
    <View style={styles.block}>
      {isFirst && <SemiboldText style={styles.heading}>{'You may be interested in.. '}</SemiboldText>}
      {group && (
        <View style={styles.group}>
          <GroupPicture image={group.image} name={group.name} size={20} fontSize={12} />
          <SemiboldText numberOfLines={1} style={styles.fill}>
            {group.name}
          </SemiboldText>
          <J6Button text="See more" style={styles.more} onPress={() => onSeeMore(group.id)} />
        </View>
      )}
      {shownEntries(uniqueEntries(entry.top_contributors ?? []), lookup).map((contributor) => (
        <View key={entryKey(contributor)} style={cardStyles.wide}>
          <FollowingCell entry={{ ...contributor, group: entry.group }} lookup={lookup} logCtx={logCtx} isContributor />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  block: { gap: 10, paddingTop: 8, paddingBottom: 16 },
  heading: { marginTop: 8, marginHorizontal: 16, fontSize: 18 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 36, paddingHorizontal: 16 },
  more: { alignSelf: 'stretch' },
});
