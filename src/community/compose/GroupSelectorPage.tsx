import { StyleSheet, View } from 'react-native';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { GroupSelector, type GroupSelectorProps } from './GroupSelector.tsx';

export function GroupSelectorPage({ onGroupSelected }: GroupSelectorProps) {
  return (
    <View style={styles.page}>
      <NavigationBarVSimple title="Choose a Group" />
      <GroupSelector onGroupSelected={onGroupSelected} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
