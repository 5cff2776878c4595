/*
 * Lets the user tick video tags in a list of hot tags and hands the ticked ones back on "Done".
 * The list is loaded from the API, while the selection is separate local state that starts from
 * the given tags, so a given tag that the list lacks stays selected. `toggle` replaces the
 * selection array instead of changing it, and the summary line and the ticks are both drawn from
 * that array.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { getVideoHotTags } from '#api/topics.ts';
import { Spinner } from '#common/Spinner.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import type { VideoTag } from '#native-modules/host.ts';
import { Toast } from '#native-modules/Toast.ts';
import { listOf } from '#utils/collections.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

interface Props {
  /**
   * Read as the initial state only, so a later value has no effect while the page is open. Null or
   * nothing starts with no tags.
   */
  selected?: VideoTag[] | null;
  /** Called by "Done" only. */
  onTagSelectDone?: (selected: VideoTag[]) => void;
}

/**
 * Limits adding only: a given selection that is already longer is kept whole, and taps can still
 * shorten it.
 */
const MAX_TAGS = 5;
/**
 * Popularity goes by position alone: rows 0 to 2, counted after tags without a name are dropped,
 * get the icon whatever their `topics_cnt`.
 */
const POPULAR_TAGS = 3;

/** Chooses a video's tags, on hosts without a selector of their own. */
export function TopicTagSelector({ selected: given, onTagSelectDone }: Props) {
  const hotTags = useLoad(getVideoHotTags);
  const [selected, setSelected] = useState(given ?? []);
  const closePage = useClosePage();
  // Compares names, not objects, because a given tag and the listed one are different records and
  // may differ in their other fields.
  const isSelected = ({ tag }: VideoTag) => selected.some((each) => each.tag === tag);

  // The callback receives the tags before the page begins to close. What `closePage` returns is
  // passed on to `useAction`.
  const [done] = useAction(() => {
    onTagSelectDone?.(selected);
    return closePage();
  });

  // Removal is tried before the limit, so a full selection can still be reduced. With five ticked,
  // tapping a sixth only shows the message, while tapping one of the five leaves four. A tag that
  // is ticked again goes to the end, and that is the order "Done" returns.
  function toggle(tapped: VideoTag) {
    if (isSelected(tapped)) setSelected(selected.filter(({ tag }) => tag !== tapped.tag));
    else if (selected.length >= MAX_TAGS) Toast.showErrorMessage(`${MAX_TAGS} topics max! Thanks!`);
    else setSelected([...selected, tapped]);
  }

  // `selected` is passed along because the ticks depend on it, while the row items stay the same
  // when it changes.
  const renderRow = useRowRenderer<VideoTag>(
    ({ item, index }) => (
      <Touchable
        accessibilityRole="checkbox"
        aria-checked={isSelected(item)}
        activeOpacity={0.6}
        style={styles.row}
        onPress={() => toggle(item)}
      >
        <Icon name={isSelected(item) ? 'round-checkbox-checked' : 'round-checkbox'} />
        {index < POPULAR_TAGS && <Icon name="hot" size={16} color={J6Colors.iloPink} />}
        <Text numberOfLines={1} style={styles.tag}>
          {item.tag}
        </Text>
        <Text style={styles.light}>{item.topics_cnt}</Text>
      </Touchable>
    ),
    selected,
  );

  // Anything but "loading" shows the list, so a load that ended without tags leaves it empty
  // instead of spinning on.
  return (
    <TitledPage title="Add Topic" rightBtnIconOrText="Done" onPressRightBtn={() => done()}>
      <View style={styles.summary}>
        <Text style={styles.light}>{selected.map(({ tag }) => `# ${tag}`).join(', ') || 'Select tags'}</Text>
      </View>
      {hotTags.status === 'loading' ? (
        <Spinner style={styles.spinner} />
      ) : (
        <FlatList
          data={listOf(hotTags.data?.data).filter(({ tag }) => tag)}
          renderItem={renderRow}
          contentContainerStyle={{ paddingTop: 12, paddingBottom: 12 + iosSafeBottomPadding() }}
        />
      )}
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  summary: {
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: J6Colors.border,
  },
  spinner: { flexGrow: 0, marginTop: 80, padding: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44, paddingHorizontal: 16 },
  tag: { flex: 1, fontSize: 16, color: J6Colors.darkText },
  light: { fontSize: 16, color: J6Colors.lightText },
});
