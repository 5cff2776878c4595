import { FlatList } from 'react-native';
import { getGroupsByInterest } from '#api/groups.ts';
import type { GroupRecord, Id, InterestRecord } from '#api/records.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { GroupDetailCell } from '#community/cells/groups/GroupDetailCell.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useSinglePage } from '#components/list/useSinglePage.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/** The groups of one interest. */
export function GroupByInterest({ interestId, interest }: { interestId: Id; interest?: InterestRecord }) {
  const { data, refreshing, onRefresh } = useSinglePage(() => getGroupsByInterest(interestId));
  useOnMount(() => AppInfo.log(LoggingData.PAGE_IMP_FORUM_BROWSE_GROUPS));
  const renderItem = useRowRenderer<GroupRecord>(({ item }) => <GroupDetailCell group={item} />);
  return (
    <TitledPage title={interest?.name ?? 'Groups'}>
      <FlatList
        data={data?.groups}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderItem}
        ItemSeparatorComponent={ListSeparator}
        refreshing={refreshing}
        onRefresh={onRefresh}
      />
    </TitledPage>
  );
}
