import { StyleSheet } from 'react-native';
import type { InterestRecord } from '#api/groups.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { InterestCell } from '#community/cells/InterestCell.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { Banner } from './Banner.tsx';

interface Props {
  fetchInterests(): Promise<{ interests?: InterestRecord[] }>;
  toggleSelection(id: string, interest: InterestRecord): void;
  cellSelectable: boolean;
  /** The ids are strings, because they are compared as text. */
  selectedIds: string[];
}

const BANNER = ["Join Nivo's millions of discussions on", 'every subject.', 'What are your interests?'];

export function InterestList({ fetchInterests, toggleSelection, cellSelectable, selectedIds }: Props) {
  const list = useQuietLoad(async () => ({ items: (await fetchInterests()).interests ?? [] }));
  const renderItem = ({ item }: { item: InterestRecord }) => (
    <InterestCell
      interest={item}
      selectable={cellSelectable}
      selected={selectedIds.includes(String(item.id))}
      onPress={() => toggleSelection(String(item.id), item)}
    />
  );
  return (
    <LoadingList
      quiet
      list={list}
      keyExtractor={(_, index) => String(index)}
      renderItem={renderItem}
      extraData={{ selectedIds, toggleSelection }}
      numColumns={2}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.list}
      onPull={AppInfo.tick}
      ListHeaderComponent={<Banner lines={BANNER} color="#515151" />}
      ListHeaderComponentStyle={styles.banner}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 13 },
  banner: { marginBottom: 13 },
  row: { paddingHorizontal: 13 },
});
