import {
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pager, type PagerHandle } from '#components/Pager.tsx';
import { type Tab, TabStrip, type TabStripLooks } from './TabStrip.tsx';

interface PaneProps extends Pick<Tab, 'hasRedDot' | 'labelRef'> {
  /** The label's text. */
  tab: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One pane of `QXTabs`, identified by its `key`. */
export function QXTabPane({ style, children }: PaneProps) {
  return <View style={[styles.fill, style]}>{children}</View>;
}

export interface QXTabsHandle {
  readonly activeKey: string;
  makeTabActiveByIdx(index: number, animated?: boolean): void;
  makeTabActiveByTabKey(key: string, animated?: boolean): void;
}

interface Props extends TabStripLooks {
  ref?: Ref<QXTabsHandle>;
  /** The key of the pane to start on. Defaults to the first pane, also for an unknown key. */
  initActiveKey?: string;
  /** Called before the switch. */
  onPressTabItem?(key: string): void;
  /** Called before the switch, when a swipe reaches another pane. */
  onScrollToTab?(key: string): void;
  /** Called after every switch, but not for the pane that is active at the start. */
  onActiveTab?(key: string): void;
  children: ReactNode;
}

// `Children.toArray` would rewrite the keys, which identify the panes.
function panesOf(children: ReactNode): ReactElement<PaneProps>[] {
  if (Array.isArray(children)) return children.flatMap(panesOf);
  return isValidElement<PaneProps>(children) ? [children] : [];
}

/** A strip of labels over panes that the user switches by a tap or a swipe. All panes stay mounted. */
export function QXTabs(props: Props) {
  const { ref, initActiveKey, onPressTabItem, onScrollToTab, onActiveTab, children, ...styleProps } = props;
  const panes = panesOf(children);
  if (panes.length === 0) throw new Error('QXTabs: tabs count can not be 0');
  const keyAt = (index: number) => panes[index]?.key ?? String(index);
  const tabs = panes.map(({ props: { tab, hasRedDot, labelRef } }, index) => ({
    key: keyAt(index),
    title: tab,
    hasRedDot,
    labelRef,
  }));
  const indexOf = (key?: string) => tabs.findIndex((tab) => tab.key === key);

  const pager = useRef<PagerHandle>(null);
  const [chosenIndex, setChosenIndex] = useState(Math.max(0, indexOf(initActiveKey)));
  const activeIndex = Math.min(chosenIndex, panes.length - 1);

  const select = (index: number) => {
    setChosenIndex(index);
    onActiveTab?.(keyAt(index));
  };
  const goTo = (index: number, animated = true) => {
    if (!panes[index]) return;
    pager.current?.goTo(index, animated);
    select(index);
  };

  useImperativeHandle(ref, () => ({
    get activeKey() {
      return keyAt(pager.current?.index ?? activeIndex);
    },
    makeTabActiveByIdx: goTo,
    makeTabActiveByTabKey: (key, animated) => goTo(indexOf(key), animated),
  }));

  return (
    <View style={styles.fill}>
      <TabStrip
        {...styleProps}
        tabs={tabs}
        activeIndex={activeIndex}
        onPress={(index) => {
          onPressTabItem?.(keyAt(index));
          goTo(index);
        }}
      />
      <Pager
        ref={pager}
        initialIndex={activeIndex}
        scrollsToTop={false}
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        // The pager settles on a swiped pane by itself; scrolling it now would interfere with the gesture.
        onSelect={(index) => {
          onScrollToTab?.(keyAt(index));
          select(index);
        }}
      >
        {panes}
      </Pager>
    </View>
  );
}

QXTabs.QXTabPane = QXTabPane;

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
