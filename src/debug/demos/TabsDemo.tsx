/*
 * Shows a tab strip with one coloured pane per PANES entry, opening on the third, whose large
 * number is 3.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/j6/Text.tsx';
import { QXTabPane, QXTabs } from '#components/tabs/QXTabs.tsx';
import { iosStatusBarHeight } from '#utils/screen.ts';

/**
 * The keys must be unique, and initActiveKey has to name one of them. The page takes color out for
 * the pane's style and spreads what remains, tab and hasRedDot, as props, so a new pane option can
 * be added here alone.
 */
const PANES = [
  { key: 'all', tab: 'All', color: 'blue' },
  { key: 'topics', tab: 'Topics', color: 'red' },
  { key: 'groups', tab: 'Groups', color: 'green' },
  { key: 'products', tab: 'Products', color: 'orange' },
  { key: 'group-x', tab: 'Group x', color: 'orange', hasRedDot: true },
];

export function TabsDemo() {
  return (
    <View style={[styles.page, { paddingTop: iosStatusBarHeight() }]}>
      <QXTabs initActiveKey="groups" activeColor="#333333">
        {PANES.map(({ key, color, ...pane }, index) => (
          <QXTabPane key={key} {...pane} style={[styles.pane, { backgroundColor: color }]}>
            <Text style={styles.number}>{index + 1}</Text>
          </QXTabPane>
        ))}
      </QXTabs>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  pane: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  number: { fontSize: 48, color: 'white' },
});
