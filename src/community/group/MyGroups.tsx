/*
 * Shows the user's joined groups straight from the store, while the list hook merely runs the
 * request and tracks its state. A join or leave elsewhere therefore changes the rows without a
 * reload.
 */
import { useAppSelector } from '#app/store.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { GroupCell } from '#community/cells/groups/GroupCell.tsx';
import { loadMyGroups } from '#community/components/loadMyGroups.ts';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { keyOfRecord } from '#utils/ids.ts';

/**
 * Kept outside the component, so that the cells get the same object on each render.
 */
const LOG_CTX = { env: 'my_groups', pageSource: 'my_groups' };

/** The groups that the user has joined. The rows come from the store, because other pages change them too. */
export function MyGroups() {
  const rows = useAppSelector((state) => state.subscribedGroups);
  // Returns no items on purpose: the hook's own rows stay empty and are replaced by the store's
  // `rows` below.
  const list = useQuietLoad(async () => {
    await loadMyGroups();
    return { items: [] };
  }, keyOfRecord);
  return (
    <TitledPage title="My Groups">
      <LoadingList
        quiet
        list={{ ...list, rows }}
        keyExtractor={keyOfRecord}
        renderItem={({ item }) => <GroupCell group={item} logCtx={LOG_CTX} />}
        ItemSeparatorComponent={ListSeparator}
        onPull={AppInfo.tick}
      />
    </TitledPage>
  );
}
