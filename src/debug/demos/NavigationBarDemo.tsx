/*
 * Stacks navigation bars with short and long titles, with and without a right button, so their
 * layouts can be compared at a glance.
 */
import { View } from 'react-native';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { ShareIcon } from '#components/NavigationBars/ShareIcon.tsx';

/**
 * Long enough to compete with the buttons for room on a narrow screen.
 */
const LONG_TITLE = 'Long title long title long title long title long title';

export function NavigationBarDemo() {
  return (
    <View>
      <NavigationBarVSimple title="Notifications" />
      <NavigationBarVSimple title="Customization" />
      <NavigationBarVSimple title={LONG_TITLE} rightBtnIconOrText={ShareIcon} />
      <NavigationBarVSimple title={LONG_TITLE} />
      <NavigationBarVSimple title="Notifications" rightBtnIconOrText={ShareIcon} />
    </View>
  );
}
