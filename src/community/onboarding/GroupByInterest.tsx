import { getGroupsByInterest, type InterestRecord } from '#api/groups.ts';
import type { Id } from '#api/records.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { GroupDetailCell } from '#community/cells/groups/GroupDetailCell.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { keyOfRecord } from '#utils/ids.ts';

export function GroupByInterest({ interestId, interest }: { interestId: Id; interest?: InterestRecord }) {
  const list = useQuietLoad(async () => ({ items: (await getGroupsByInterest(interestId)).groups ?? [] }), keyOfRecord);
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_BROWSE_GROUPS());
  return (
    <TitledPage title={interest?.name ?? 'Groups'}>
      <LoadingList
        quiet
        list={list}
        keyExtractor={keyOfRecord}
        renderItem={({ item }) => <GroupDetailCell group={item} />}
        ItemSeparatorComponent={ListSeparator}
        onPull={AppInfo.tick}
      />
    </TitledPage>
  );
}
