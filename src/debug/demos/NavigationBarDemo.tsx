import Share from 'lucide-react-native/icons/share';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';

const LONG_TITLE = 'Long title long title long title long title long title';

export function NavigationBarDemo(): ReactNode {
  return (
    <View>
      <NavigationBarVSimple title="Notifications" />
      <NavigationBarVSimple title="Customization" />
      <NavigationBarVSimple title={LONG_TITLE} rightBtnIconOrText={Share} />
      <NavigationBarVSimple title={LONG_TITLE} />
      <NavigationBarVSimple title="Notifications" rightBtnIconOrText={Share} />
    </View>
  );
}
