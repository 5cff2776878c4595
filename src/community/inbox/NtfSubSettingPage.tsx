/*
 * Shows the switches of the category it was opened with and loads nothing itself.
 * `useItemSwitches` holds their states: a flip goes to its `setEnabled`, and the list draws
 * whatever `items` it returns. The callback from the opener is passed straight to that hook.
 */
import { FlatList, StyleSheet, Switch, View } from 'react-native';
import type { NotificationSetting, NotificationSettingItem } from '#api/inbox.ts';
import type { Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { NavigationBar } from '#community/components/bars/NavigationBar.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { keyOfRecord } from '#utils/ids.ts';
import { categorySlug } from './categorySlug.ts';
import { useItemSwitches } from './useItemSwitches.ts';

interface Props {
  settingItem: NotificationSetting;
  /** Keeps the opener's copy of the category in sync. */
  onItemChanged?: (id: Id, enabled: boolean) => void;
}

/** The switches of one category of notifications. */
export function NtfSubSettingPage({ settingItem, onItemChanged }: Props) {
  const component = useAnalyticsComponent();
  // One slug serves both the page impression and the switch events, so they can be matched: 'Cycle
  // reminders' gives 'cycle-reminders'.
  const category = categorySlug(settingItem.title);
  // A category without `subitems` gives an empty list under the bar.
  const { items, setEnabled } = useItemSwitches(settingItem.subitems ?? [], onItemChanged);
  useOnMount(() => Unilog.logPageImpNotificationCenterCategory(component, { category }));

  // The position comes from `items` and not from the switch itself, so a refused change can turn
  // it back.
  const renderItem = useRowRenderer<NotificationSettingItem>(({ item, index }) => (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>{item.title}</Text>
        {item.description ? <Text style={styles.description}>{item.description}</Text> : null}
      </View>
      <Switch
        accessibilityLabel={item.title}
        value={Boolean(item.enabled)}
        onValueChange={(switch_on) => {
          // The change is started first and the click is logged without waiting for its outcome,
          // so a change that is refused later is logged too.
          setEnabled(item, switch_on);
          // `type` is the place in the list counted from 1 and sent as text: the item at index 1
          // gives '2'.
          const params = { category, switch_on, type: String(index + 1), button_text: item.title };
          Unilog.logBtnClkNotificationCenterCategoryAction(component, params);
        }}
      />
    </View>
  ));

  // Rows are keyed by their record, so that a switch stays with its item when `items` is replaced
  // after a flip.
  return (
    <View style={styles.page}>
      <NavigationBar title="Customization" />
      <FlatList
        data={items}
        keyExtractor={keyOfRecord}
        renderItem={renderItem}
        ItemSeparatorComponent={ListSeparator}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  list: { paddingTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 16 },
  description: { fontSize: 14, color: J6Colors.lightText },
});
