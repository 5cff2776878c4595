/*
 * Shows the tag categories as a scrolling grid of cards that lead to the single tags. The page
 * starts one load of the tag list and hands its state to Loaded, whose child function receives the
 * tags on success. A card then turns its record into a coloured name with up to two counts, and a
 * press logs the choice before it navigates.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getAllCategoryTags } from '#api/recommendations.ts';
import type { TagRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Loaded } from '#common/Loaded.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { GridView } from '#components/GridView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { TagAppBar } from './TagAppBar.tsx';
import { tagColor } from './tagColor.ts';

export function ReomdCategoriesPage() {
  // Tied to the mount and not to the arrival of the list, so a failed load followed by a reload
  // still counts as one page impression.
  useOnMount(() => LoggingEvent.PAGE_IMP_PRODUCT_RECOM_CATEGORY_LIST());
  const load = useLoad(getAllCategoryTags);
  return (
    <View style={styles.page}>
      <TagAppBar title="Categories" color={J6Colors.darkText} arrowColor={J6Colors.nivoPurple} />
      <ListSeparator />
      <Loaded load={load}>
        {(tags) => (
          <ScrollView contentContainerStyle={{ paddingBottom: iosSafeBottomPadding() }}>
            <GridView
              data={tags}
              rowCount={2}
              rowSpace={12}
              columnSpace={12}
              style={styles.grid}
              renderItem={(tag) => <TagCard tag={tag} />}
            />
          </ScrollView>
        )}
      </Loaded>
    </View>
  );
}

function TagCard({ tag }: { tag: TagRecord }) {
  // Lets the press handler look up the name of the page that holds the card; here that gives
  // "reomd-categories-page" as the page source.
  const component = useAnalyticsComponent();
  const open = () => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_CATEGORY_LIST_SELECT({ hash_tag: tag.tag_name });
    PageNav.openTagPage(tag.uuid, { pageSource: AppInfo.currentPageName(component) });
  };
  // A count of zero formats to an empty text, which the filter below drops: 4 products and no
  // questions leave just "4 Products". The texts also serve as React keys, and these cannot clash
  // because the two units differ.
  const counts = [formatCountWithUnit(tag.goods_count, 'Product'), formatCountWithUnit(tag.tag_count, 'Question')];
  return (
    <Touchable accessibilityRole="button" style={styles.card} onPress={open}>
      <SemiboldText numberOfLines={2} style={[styles.name, { color: tagColor(tag) }]}>
        {tag.tag_name}
      </SemiboldText>
      {counts.filter(Boolean).map((count) => (
        <Text key={count} style={styles.count}>
          {count}
        </Text>
      ))}
    </Touchable>
  );
}

/**
 * The minimum height holds a card open when its counts are left out.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  grid: { padding: 16 },
  card: {
    flexGrow: 1,
    gap: 2,
    minHeight: 104,
    padding: 16,
    borderRadius: 8,
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.12)',
  },
  name: { marginBottom: 6, fontSize: 18 },
  count: { fontSize: 14, color: J6Colors.lightText },
});
