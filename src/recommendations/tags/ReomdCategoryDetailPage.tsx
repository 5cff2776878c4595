/*
 * Shows one tag: a bar in the tag's colour above tabs with its lists. The record is loaded here
 * for the title, the colour and the log event, while the tabs start at once from the uuid and
 * receive the name when it is known.
 */
import { StyleSheet, View } from 'react-native';
import { getTagByUuid } from '#api/recommendations.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import type { LogInfo } from '#recommendations/cards/feedCard.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { DailyEssentialTagTabs } from './DailyEssentialTagTabs.tsx';
import { TagAppBar } from './TagAppBar.tsx';
import { tagColor } from './tagColor.ts';

interface Props {
  tagUuid: string;
  initTab?: string;
  logInfo?: LogInfo;
}

/** One tag. Its lists need only the uuid, so they work also when the tag's record fails to load. */
export function ReomdCategoryDetailPage({ tagUuid, initTab, logInfo }: Props) {
  const load = useLoad(() => getTagByUuid(tagUuid));
  const tag = load.data;
  // Waits for the load to settle because the event needs the tag's name. After a failure there is
  // no tag, so nothing is logged. The fields of logInfo are spread last and would win over an
  // equal key.
  useOnSettled(load, () => {
    if (tag) LoggingEvent.PAGE_IMP_PRODUCT_RECOM_CATEGORY_DETAIL({ hash_tag: tag.tag_name, ...logInfo });
  });

  return (
    <View style={[styles.page, { paddingBottom: iosSafeBottomPadding() }]}>
      {tag ? (
        <TagAppBar title={tag.tag_name} color="white" bgColor={tagColor(tag)} />
      ) : (
        <TagAppBar title="Loading" color="black" />
      )}
      <DailyEssentialTagTabs tagUuid={tagUuid} tagName={tag?.tag_name} initTab={initTab} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
