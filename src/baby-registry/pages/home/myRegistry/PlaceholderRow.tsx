/*
 * Draws a category's placeholder image as a list row and turns a tap on it into navigation. The
 * category's `internal_id`, looked up in the store, decides which page opens.
 */
import { Image, StyleSheet } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { selectBrCategory } from '#baby-registry/data/brSelectors.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import type { MyRegistryRow } from './categoryRows.ts';
import { rowStyle } from './ItemRow.tsx';

/**
 * The page compares each row's `item_type` with this value to choose between PlaceholderRow and
 * ItemRow.
 */
export const PLACEHOLDER_ITEM_TYPE = -1;

/** An image that the service puts into a category, to invite the owner to fill it. */
export function PlaceholderRow({ row: { category_uuid, image }, isFirst }: { row: MyRegistryRow; isFirst: boolean }) {
  const component = useAnalyticsComponent();
  // Undefined when the category is not in the store; a tap then opens the search.
  const internalId = useAppSelector((state) => selectBrCategory(state, category_uuid)?.internal_id);

  // Only 'other_baby_registries' leads to the import; every other id opens the search with this
  // category's uuid.
  const onAddBRItem = () =>
    internalId === 'other_baby_registries'
      ? PageNav.importRegistry({ pageSource: AppInfo.currentPageName(component) })
      : PageNav.openRegistrySearch({ category_uuid, pageSource: 'nivo_registry_home' });

  // The Touchable is rendered even without an image, so the row keeps its style and can still be
  // tapped.
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Add to this category"
      style={rowStyle(isFirst)}
      onPress={onAddBRItem}
    >
      {image ? <Image source={{ uri: image }} resizeMode="contain" style={styles.image} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  image: { flex: 1 },
});
