/*
 * Lists the groups a user can post in, with a search field above them, and reports the one tapped.
 * The three sections come from the store and are flattened into one list of header and group rows.
 * Typing schedules a search whose results return through the store, while the typed text, the text
 * last sent and the ticked row are local state. The component is memoized, so a parent's render
 * does not repeat it as long as onGroupSelected stays the same function.
 */
import { memo, useRef, useState } from 'react';
import { FlatList, Platform, StyleSheet, View } from 'react-native';
import type { GroupRecord } from '#api/records.ts';
import { searchGroups } from '#app/communityRequests.ts';
import { clearSearchedGroups } from '#app/slices/searchedGroups.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { SelectorGroupCell } from '#community/cells/groups/SelectorGroupCell.tsx';
import { loadMyGroups } from '#community/components/loadMyGroups.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { RefusedError } from '#utils/ApiErrors.ts';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

export interface GroupSelectorProps {
  /** Called with the group's record from the tapped section. */
  onGroupSelected?: (group: GroupRecord) => void;
}

type Section = 'SEARCHED' | 'RECENTLY VISITED' | 'JOINED';
/**
 * The key joins section and group id, so a group in two sections has two distinct rows. The
 * position counts from 0 within its section and is logged as selected_index.
 */
type GroupRow = { key: string; section: Section; group: GroupRecord; position: number };
/**
 * The two kinds of row are told apart by whether they have a header property.
 */
type Row = GroupRow | { key: string; header: Section; hasBand: boolean };

/**
 * In milliseconds, counted from the last change of the text.
 */
const SEARCH_DELAY = 500;

/**
 * Flattens the sections in the given order. With nothing searched, 14 visited and 14 and 20
 * joined, the keys are RECENTLY VISITED, RECENTLY VISITED 14, JOINED, JOINED 14 and JOINED 20.
 */
function rowsOf(sections: [Section, GroupRecord[]][]): Row[] {
  const rows: Row[] = [];
  for (const [section, groups] of sections) {
    // Search results carry no header, and an empty section shows none. The band separates a
    // section from rows above it, so the header must be pushed before its own groups: in the
    // example only JOINED has a band.
    if (section !== 'SEARCHED' && groups.length) rows.push({ key: section, header: section, hasBand: rows.length > 0 });
    rows.push(...groups.map((group, position) => ({ key: `${section} ${group?.id}`, section, group, position })));
  }
  return rows;
}

/** The groups to post in: found by name, recently visited and joined. */
export const GroupSelector = memo(function GroupSelector({ onGroupSelected }: GroupSelectorProps) {
  const dispatch = useAppDispatch();
  const searched = useAppSelector((state) => state.searchedGroups);
  const visited = useAppSelector((state) => state.recentlyVisitedGroups);
  const joined = useAppSelector((state) => state.subscribedGroups);
  const list = useRef<FlatList<Row>>(null);
  const [keyword, setKeyword] = useState('');
  // The text of the last search sent. Comparing it with keyword tells whether the results belong
  // to what is in the field now.
  const [sentKeyword, setSentKeyword] = useState('');
  // Holds a row key and not a group id, so only the tapped row is ticked when a group is listed
  // twice.
  const [selectedKey, setSelectedKey] = useState<string>();

  useOnMount(() => {
    // A failed load is ignored, and the list goes on showing the groups that the store has.
    loadMyGroups().catch(() => {});
    // The results live in the store and would otherwise still be there when the selector is next
    // opened.
    return () => void dispatch(clearSearchedGroups());
  });
  useOnAccountSwitch(() => void loadMyGroups().catch(() => {}));

  // Runs once the typing has paused. The list scrolls to the top because the results come first in
  // it.
  const scheduleSearch = useDebouncedCallback((text: string) => {
    list.current?.scrollToOffset({ offset: 0, animated: true });
    dispatch(searchGroups(text));
    setSentKeyword(text);
    LoggingEvent.BTN_CLK_FORUM_CREATE_SEARCH();
  }, SEARCH_DELAY);

  // Clearing acts at once instead of waiting for the delay. The scheduled search has to be
  // cancelled, or its results would appear under an empty field.
  function type(text: string) {
    setKeyword(text);
    if (text) return scheduleSearch(text);
    scheduleSearch.cancel();
    setSentKeyword('');
    dispatch(clearSearchedGroups());
  }

  function select({ key, section, group, position }: GroupRow) {
    setSelectedKey(key);
    const params = { section_name: section, group_id: group.id, selected_index: position };
    LoggingEvent.BTN_CLK_FORUM_CREATE_PICK_GROUP(params);
    onGroupSelected?.(group);
  }

  // The selected key is passed along with the function because the tick in each row depends on it.
  const renderRow = useRowRenderer<Row>(
    ({ item }) =>
      'header' in item ? (
        <View>
          {item.hasBand && <View style={styles.band} />}
          <SemiboldText accessibilityRole="header" style={styles.header}>
            {item.header}
          </SemiboldText>
        </View>
      ) : (
        <SelectorGroupCell
          group={item.group}
          selected={item.key === selectedKey}
          onGroupSelected={() => select(item)}
        />
      ),
    selectedKey,
  );

  // True only when the search for the current text has ended. After "zz" was sent and "zz z"
  // typed, the two differ, so "No result!" stays away until the new search is done.
  const isSearched = keyword !== '' && keyword === sentKeyword && !searched.isFetching;
  // A refused search says nothing about whether groups exist, so it does not count as an empty
  // result.
  const hasNoResult = isSearched && !(searched.error instanceof RefusedError) && !searched.groups.length;
  // Android gets its own Clear button because clearButtonMode works on iOS only. Taps that a row
  // handles get through while the keyboard is open, so picking a group takes one tap.
  return (
    <>
      <View style={styles.search}>
        <Icon name="search" size={20} color={J6Colors.lightText} />
        <TextInput
          value={keyword}
          placeholder="Type to search"
          placeholderTextColor={J6Colors.lightText}
          clearButtonMode="always"
          returnKeyType="search"
          underlineColorAndroid="transparent"
          style={styles.input}
          onChangeText={type}
        />
        {Platform.OS === 'android' && (
          <J6Button
            image="close-circle"
            tintColor={J6Colors.lightText}
            accessibilityLabel="Clear"
            style={styles.clear}
            onPress={() => type('')}
          />
        )}
      </View>
      <FlatList
        ref={list}
        data={rowsOf([
          ['SEARCHED', searched.groups],
          ['RECENTLY VISITED', visited],
          ['JOINED', joined],
        ])}
        renderItem={renderRow}
        ListHeaderComponent={hasNoResult ? <Text style={styles.noResult}>No result!</Text> : null}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: iosSafeBottomPadding() }}
      />
    </>
  );
});

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  input: { flex: 1, height: 48, paddingHorizontal: 10, fontSize: 16 },
  clear: { width: 52, height: 48 },
  noResult: { fontSize: 16, lineHeight: 56, color: J6Colors.lightText, textAlign: 'center' },
  band: {
    height: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
    backgroundColor: J6Colors.grayBg,
  },
  header: { padding: 16, paddingBottom: 8, fontSize: 14, letterSpacing: 2.5, backgroundColor: 'white' },
});
