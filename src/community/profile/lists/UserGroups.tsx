/*
 * Lists the groups of one user on a titled page, where each cell can also join its group. The load
 * runs through useQuietLoad, whose result feeds LoadingList. A pull by the user calls AppInfo.tick
 * as well.
 */
import { getUserGroups } from '#api/people.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { SearchGroupCell } from '#community/cells/groups/SearchGroupCell.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { keyOfRecord } from '#utils/ids.ts';

/**
 * Kept outside the component, so every cell gets the same object on each render. The join event of
 * a cell reports "user_groups" as its type.
 */
const LOG_CTX = { env: 'user_groups', pageSource: 'user_groups' };

export function UserGroups({ targetUserId }: { targetUserId: string }) {
  // A response without a result counts as an empty list. The load and the list identify a group by
  // the same key function, and the two should stay in step.
  const list = useQuietLoad(async () => ({ items: (await getUserGroups(targetUserId)).result ?? [] }), keyOfRecord);
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_PROFILE_GROUPS({ tgt_user_id: targetUserId }));
  return (
    <TitledPage title="Groups">
      <LoadingList
        quiet
        list={list}
        keyExtractor={keyOfRecord}
        renderItem={({ item }) => <SearchGroupCell group={item} logCtx={LOG_CTX} />}
        ItemSeparatorComponent={SectionSeparator}
        initialNumToRender={20}
        onPull={AppInfo.tick}
      />
    </TitledPage>
  );
}
