/*
 * Edits a local copy of the registry's categories and hands it to the store on saving. The list
 * and the item counts are copied when the page opens. Moves and deletions then change the list,
 * while the uuids of deleted categories gather in a ref. A save numbers the list by position,
 * dispatches it together with those uuids and closes the page on success. Leaving compares the
 * list with the store and asks first if they differ.
 */
import { useRef, useState } from 'react';
import { Alert, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { getBrCategoriesWithBrItemCount } from '#baby-registry/data/brSelectors.ts';
import type { BRCategory } from '#baby-registry/data/records.ts';
import { updateBrCategories } from '#baby-registry/data/registryThunks.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { areArraysEqual } from '#utils/collections.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { CategoryList } from './CategoryList.tsx';

/**
 * Sorts a copy, since `sort` works in place and the array belongs to the store.
 */
const inOrder = (categories: BRCategory[]) => [...categories].sort((a, b) => a.ordinal - b.ordinal);
/**
 * The position becomes the ordinal, starting at 0; marked categories still in the list take a
 * number too.
 */
const numbered = (categories: BRCategory[]) => categories.map((category, ordinal) => ({ ...category, ordinal }));

/** Reorders and deletes the registry's categories. A deleted one stays in the list, marked, and is sent too. */
export function BrEditCagetoriesPage() {
  const dispatch = useAppDispatch();
  const closePage = useClosePage();
  const stored = useAppSelector(getBrCategoriesWithBrItemCount);
  const [categories, setCategories] = useState(() => inOrder(stored.categories));
  const [categoryItemCountMap] = useState(stored.categoryItemCountMap);
  // A ref is enough because nothing on the screen depends on it. It is not emptied after a failed
  // save, so a second try sends the deletions again.
  const deletedUuids = useRef<string[]>([]);
  // Indexes in this list differ from those in `categories` as soon as one is marked as deleted.
  const shown = categories.filter(({ time_removed }) => !time_removed);

  useOnMount(() => BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_EDIT_CATEGORY, {}));

  const [save, saving] = useAction(async () => {
    try {
      // A move changes only the order of the array, so the ordinals are brought up to date here.
      await dispatch(updateBrCategories(numbered(categories), deletedUuids.current));
    } catch (error) {
      // Returns before the toast and the closing, so the page stays open with the user's changes.
      return toastFailure(error);
    }
    NivoToast.success('Saved!');
    return closePage();
  });

  function leave() {
    // While a save is running, the page closes without asking whether to save.
    if (saving || areArraysEqual(inOrder(stored.categories), categories)) closePage();
    else {
      NativeNavigator.popDialog([
        { title: 'Yes, save my changes', action: () => save() },
        { title: 'No, please discard', action: () => closePage() },
      ]);
    }
  }

  function remove({ uuid, name }: BRCategory) {
    deletedUuids.current.push(uuid);
    BrAppInfo.log(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_EDIT_CATEGORY_DELETE, { category: name });
    // In seconds, whereas `Date.now()` counts milliseconds.
    const time_removed = Date.now() / 1000;
    setCategories((old) =>
      numbered(old.map((category) => (category.uuid === uuid ? { ...category, time_removed } : category))),
    );
  }

  const askToDelete = (category: BRCategory) =>
    Alert.alert(
      'Are you sure you want to delete this category?',
      'If this category is not empty, products in this category will be moved to General category.',
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Delete', style: 'destructive', onPress: () => remove(category) },
      ],
    );

  // Takes an index among the shown categories and turns it into one in the full list, through the
  // category that now stands there.
  function move(category: BRCategory, shownIndex: number) {
    const target = shown[shownIndex];
    // An index outside the shown list changes nothing.
    if (!target) return;
    const moved = categories.filter((other) => other !== category);
    // The index comes from the list before the removal, which suits both directions. In A, B, C,
    // moving A to 2 inserts it at 2 in B, C and gives B, C, A; moving C to 0 gives C, A, B. With X
    // deleted in A, X, B, C, moving A to shown index 1 finds B at 2 and gives X, B, A, C, so B, A,
    // C is shown.
    moved.splice(categories.indexOf(target), 0, category);
    setCategories(moved);
  }

  return (
    <TitledPage title="Edit Category" rightBtnIconOrText="Save" onPressRightBtn={save} onPressClose={leave}>
      <View style={styles.banner}>
        <Text style={styles.bannerText}>{'Drag '}</Text>
        <Icon name="menu" size={14} color="white" />
        <Text style={styles.bannerText}>{' and drop to rearrange your categories'}</Text>
      </View>
      <CategoryList categories={shown} counts={categoryItemCountMap} onMove={move} onDelete={askToDelete} />
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  banner: {
    minHeight: 28,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: J6Colors.nivoPurple,
  },
  bannerText: { fontSize: 13, textAlign: 'center', color: 'white' },
});
