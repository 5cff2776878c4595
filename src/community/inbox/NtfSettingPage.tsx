/*
 * Loads the notification categories once for the page and lists them. Pressing one opens its
 * switches, and the page hands over a callback along with the category. Changes made there flow
 * back through it into the loaded data, so the category opens with the current states the next
 * time without another load.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { getNotificationCustomize, type NotificationSetting } from '#api/inbox.ts';
import type { Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Spinner } from '#common/Spinner.tsx';
import { NavigationBar } from '#community/components/bars/NavigationBar.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { Text } from '#components/j6/Text.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { Unilog } from '#logging/Unilog.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { isSilent } from '#utils/ApiErrors.ts';
import { errorText } from '#utils/errorText.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { isSameId } from '#utils/ids.ts';
import { categorySlug } from './categorySlug.ts';

/**
 * An answer without data counts as an empty list. Errors that `isSilent` picks out give no toast.
 */
async function loadSettings(): Promise<NotificationSetting[]> {
  try {
    return (await getNotificationCustomize()) ?? [];
  } catch (error) {
    if (!isSilent(error)) NivoToast.error(errorText(error));
    // Thrown on so that `useLoad` learns of the failure; swallowed here, it would look like a
    // finished load without data.
    throw error;
  }
}

/** The categories of notifications; each leads to its switches. */
export function NtfSettingPage() {
  const component = useAnalyticsComponent();
  useOnMount(() => Unilog.logPageImpNotificationCenter(component));
  const settings = useLoad(loadSettings);

  // Builds new objects along the path to the changed item instead of altering the loaded ones.
  // Items with other ids are kept as they are, and a category without `subitems` stays without.
  const onItemChanged = (id: Id, enabled: boolean) =>
    settings.update((categories) =>
      categories.map((category) => ({
        ...category,
        subitems: category.subitems?.map((item) => (isSameId(item.id, id) ? { ...item, enabled } : item)),
      })),
    );

  // The sub page gets the category as it stands in the loaded data at the time of the press,
  // earlier changes included.
  function open(category: NotificationSetting) {
    PageNav.ntfSubSettingPage(category, { pageSource: AppInfo.currentPageName(component), onItemChanged });
    const params = { category: categorySlug(category.title), button_text: category.title };
    Unilog.logBtnClkNotificationCenterSelectCategory(component, params);
  }

  // A category without an icon gets an empty box of the same size, so that the titles stay in
  // line.
  const renderItem = useRowRenderer<NotificationSetting>(({ item }) => (
    <Touchable accessibilityRole="button" style={styles.row} onPress={() => open(item)}>
      {item.icon ? <ResizeImage source={{ uri: item.icon }} style={styles.icon} /> : <View style={styles.icon} />}
      <Text numberOfLines={2} style={styles.title}>
        {item.title}
      </Text>
      <Icon name="chevron-right" size={20} color={J6Colors.grey} />
    </Touchable>
  ));

  // Rows are keyed by position, which holds because updates keep the order of the categories. The
  // spinner is tied to the loading state alone, so a failed load leaves an empty list under the
  // bar.
  return (
    <View style={styles.page}>
      <NavigationBar title="Customization" />
      <FlatList
        data={settings.data}
        keyExtractor={(_, index) => String(index)}
        renderItem={renderItem}
        ListFooterComponent={settings.status === 'loading' ? <Spinner /> : null}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 60, paddingHorizontal: 16 },
  icon: { width: 28, height: 28 },
  title: { flex: 1, fontSize: 18 },
});
