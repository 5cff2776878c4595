import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pager, type PagerHandle, PagerPage } from '#components/Pager.tsx';

interface Options {
  initialIndex?: number;
  /** Called for each tap on a tab and each swipe to another, but not for the first tab. */
  onSelect?(index: number): void;
}

export type LazyTabs = ReturnType<typeof useLazyTabs>;

/** The selection of a `LazyPager`, for pages that render their tab bar separately. */
export function useLazyTabs(keys: readonly string[], { initialIndex = 0, onSelect }: Options = {}) {
  const pager = useRef<PagerHandle>(null);
  const [{ tabIndex, activated }, setSelection] = useState({ tabIndex: initialIndex, activated: [initialIndex] });

  const setTabIndex = (index: number) => {
    setSelection((old) => ({ tabIndex: index, activated: [...new Set(old.activated).add(index)] }));
    onSelect?.(index);
  };
  const selectTab = (index: number) => {
    if (keys[index] === undefined) return;
    setTabIndex(index);
    pager.current?.goTo(index, false);
  };
  return { keys, pager, tabIndex, activated, setTabIndex, selectTab };
}

interface Props {
  tabs: LazyTabs;
  renderPage(index: number): ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A page is rendered once its tab has been selected, and then stays mounted. */
export function LazyPager({ tabs, renderPage, style }: Props) {
  return (
    <Pager
      ref={tabs.pager}
      initialIndex={tabs.tabIndex}
      scrollsToTop={false}
      // A header that floats over the tabs would cover the error view.
      guarded={false}
      style={[styles.fill, style]}
      onSelect={tabs.setTabIndex}
    >
      {tabs.keys.map((key, index) => (
        <PagerPage key={key}>{tabs.activated.includes(index) ? renderPage(index) : null}</PagerPage>
      ))}
    </Pager>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
