import type { Component, ComponentType } from 'react';
import { InteractionManager, View, FlatList as WebFlatList, SectionList as WebSectionList } from 'react-native-web';
import { RefreshControl } from './RefreshControl.tsx';

// Without a deadline, lists would render their next rows when the browser is idle, which it is not while it scrolls.
InteractionManager.setDeadline(100);

interface Pulled {
  refreshing?: boolean | null;
  onRefresh?: (() => void) | null;
}

/** React Native's lists bring their own pull to refresh. */
function withPull<List>(WebList: List): List {
  const Inner = WebList as ComponentType<object>;
  return function PulledList(props: Pulled) {
    const { refreshing, onRefresh } = props;
    const control = onRefresh && <RefreshControl refreshing={Boolean(refreshing)} onRefresh={onRefresh} />;
    return <Inner {...(control && { refreshControl: control })} {...props} />;
  } as List;
}

interface Place {
  index: number;
  animated?: boolean | null;
}

interface List extends Component<{ horizontal?: boolean | null }> {
  getScrollableNode(): HTMLElement | undefined;
  scrollToOffset(to: { offset: number; animated?: boolean | null }): void;
  scrollToIndex(place: Place): void;
}

function Row({ index, item: _item, cellKey: _key, ...props }: { index: number; item: unknown; cellKey: string }) {
  const mark: object = { dataSet: { row: index } };
  return <View {...props} {...mark} />;
}

/** react-native-web measures a row's offset only when its size changes, and would scroll to a stale one. */
class FlatListWithPlaces extends (WebFlatList as unknown as new (props: object) => List) {
  static defaultProps = { CellRendererComponent: Row };

  scrollToIndex(place: Place): void {
    const row = this.getScrollableNode()?.querySelector<HTMLElement>(`:scope > * > [data-row="${place.index}"]`);
    if (row && !this.props.horizontal) this.scrollToOffset({ offset: row.offsetTop, animated: place.animated });
    else super.scrollToIndex(place);
  }
}

export const FlatList = withPull(FlatListWithPlaces as unknown as typeof WebFlatList);
export const SectionList = withPull(WebSectionList);
