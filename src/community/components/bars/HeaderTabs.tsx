import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';
import type { LazyTabs } from '#components/tabs/LazyPager.tsx';
import { navBarTintColor } from '#utils/colors.ts';

/** The height of a collapsed header: the strip behind the title bar, and 36 points of its tabs on both platforms. */
export const pinnedHeaderHeight = (): number => NAV_THEME.height + 36;

interface Props {
  tabs: LazyTabs;
  labels: readonly string[];
  /** Whether all tabs have the same width, whatever their content. */
  equalWidths?: boolean;
  renderTab(index: number, isSelected: boolean): ReactNode;
}

/** The tab bar at the foot of a profile's or a group's header. */
export function HeaderTabs({ tabs, labels, equalWidths, renderTab }: Props) {
  const height = Platform.OS === 'ios' ? 36 : 48;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { height }]}>
      {labels.map((label, index) => {
        const isSelected = index === tabs.tabIndex;
        return (
          <Touchable
            key={label}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={isSelected}
            hitSlop={touchArea(80, height)}
            style={[styles.tab, equalWidths && styles.equal, isSelected && { borderColor: navBarTintColor() }]}
            onPress={() => tabs.selectTab(index)}
          >
            {renderTab(index, isSelected)}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: 'white',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  tab: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 3, borderColor: 'white' },
  equal: { flexBasis: 0 },
});
