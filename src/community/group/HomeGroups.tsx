/*
 * Shows one kind of recommended groups as a list that loads further pages by offset. The page's
 * title comes from the service together with the groups, so there is none before the first
 * response.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { getRecommendedGroups } from '#api/groups.ts';
import { CommunityRecommendedGroupTypes } from '#app/CommunityPageNames.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { SearchGroupCell } from '#community/cells/groups/SearchGroupCell.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { keyOfRecord } from '#utils/ids.ts';

/** One kind of recommended groups. `type` is a value of `CommunityRecommendedGroupTypes`. */
export function HomeGroups({ type }: { type: number }) {
  const list = useQuietLoad(async (offset) => {
    // A response without `groups` counts as an empty page. `next_offset` is handed on to the list,
    // which asks with it for the page after.
    const { groups = [], title, next_offset } = await getRecommendedGroups(type, offset);
    return { items: groups, title, next_offset };
  }, keyOfRecord);
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_GROUP_FEATURED_GROUPS({ type }));
  // Looks up the key that belongs to the numeric `type`, since the cells log a word: 2 becomes
  // `hot`. A number that is not in the table gives undefined for both fields.
  const logCtx = useMemo(() => {
    const [word] = Object.entries(CommunityRecommendedGroupTypes).find(([, value]) => value === type) ?? [];
    return { env: word, pageSource: word };
  }, [type]);

  return (
    <TitledPage title={list.page?.title}>
      <LoadingList
        quiet
        list={list}
        keyExtractor={keyOfRecord}
        renderItem={({ item }) => <SearchGroupCell group={item} logCtx={logCtx} />}
        contentContainerStyle={styles.content}
        onEndReachedThreshold={0.1}
        onPull={AppInfo.tick}
      />
    </TitledPage>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 8 } });
