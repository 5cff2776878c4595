import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Props {
  title?: string;
  /** The event that is logged on mount, and its `target_type`. */
  impression: string;
  targetType?: string;
  children: ReactNode;
}

export function BrowsePage({ title, impression, targetType, children }: Props) {
  const component = useAnalyticsComponent();
  useOnMount(() => AppInfo.logV2(component, impression, { target_type: targetType }));
  return (
    <View style={styles.page}>
      <NavigationBarVSimple title={title} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
