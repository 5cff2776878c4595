import { FlatList, StyleSheet } from 'react-native';
import type { InterestRecord } from '#api/records.ts';
import { InterestCell } from '#community/cells/InterestCell.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useSinglePage } from '#components/list/useSinglePage.ts';
import { Banner } from './Banner.tsx';

interface Props {
  fetchInterests(): Promise<{ interests?: InterestRecord[] } | undefined>;
  toggleSelection(id: string, interest: InterestRecord): void;
  cellSelectable: boolean;
  /** Interest ids are compared as text. */
  selectedIds: string[];
}

const BANNER = ["Join Nivo's millions of discussions on", 'every subject.', 'What are your interests?'];

export function InterestList({ fetchInterests, toggleSelection, cellSelectable, selectedIds }: Props) {
  const { data, refreshing, onRefresh } = useSinglePage(fetchInterests);
  const renderItem = useRowRenderer<InterestRecord>(
    ({ item }) => (
      <InterestCell
        interest={item}
        selectable={cellSelectable}
        selected={selectedIds.includes(String(item.id))}
        onPress={() => toggleSelection(String(item.id), item)}
      />
    ),
    { selectedIds, toggleSelection },
  );
  return (
    <FlatList
      data={data?.interests}
      keyExtractor={(_, index) => String(index)}
      renderItem={renderItem}
      numColumns={2}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.list}
      refreshing={refreshing}
      onRefresh={onRefresh}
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
