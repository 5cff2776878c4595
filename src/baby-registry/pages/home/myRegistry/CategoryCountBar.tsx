/*
 * Draws the sheet's top edge above the category list. Without sections it is only a rounded white
 * strip; otherwise it is a bar with the number of products, a button to edit the categories and
 * one button that folds or unfolds them all. The count comes from the store, while the folding
 * state and its change belong to the parent, so this component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { selectCurrentBabyRegistry } from '#baby-registry/data/brSelectors.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { COUNT_BAR_HEIGHT } from './listLayout.ts';

interface Props {
  hasSections: boolean;
  collapsedAll: boolean;
  onToggleAll: () => void;
}

export function CategoryCountBar({ hasSections, collapsedAll, onToggleAll }: Props) {
  const component = useAnalyticsComponent();
  // Selects the length and not the list, so the selected value stays equal when an item is edited
  // but none is added or removed. Without a current registry it is 0.
  const count = useAppSelector((state) => selectCurrentBabyRegistry(state)?.br_items.length ?? 0);
  // Must stay below the hooks: React needs the same hooks on each render, also when `hasSections`
  // changes.
  if (!hasSections) return <View style={[styles.sheet, styles.strip]} />;

  const editCategories = () => PageNav.openRegistryEditCategory({ pageSource: AppInfo.currentPageName(component) });
  // Called as a plain function. As a component defined in here it would be a new type on each
  // render, and React would remount the buttons.
  const button = (icon: IconName, label: string, onPress: () => void) => (
    <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.button} onPress={onPress}>
      <Icon name={icon} size={20} color={J6Colors.lightText} />
    </Touchable>
  );

  return (
    <View style={[styles.sheet, styles.bar]}>
      <SemiboldText style={styles.count}>{`${formatCountWithUnit(count, 'product')} added`.toUpperCase()}</SemiboldText>
      {button('pencil', 'Edit categories', editCategories)}
      {collapsedAll ? button('unfold', 'Unfold all', onToggleAll) : button('fold', 'Fold all', onToggleAll)}
    </View>
  );
}

/**
 * The strip is as high as the corner radius, 16, so it holds just the curve.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: 'white' },
  strip: { height: 16 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: COUNT_BAR_HEIGHT,
    paddingLeft: 16,
    paddingRight: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  count: { flex: 1, fontSize: 14, color: J6Colors.darkText },
  button: { paddingHorizontal: 10, paddingVertical: 12 },
});
