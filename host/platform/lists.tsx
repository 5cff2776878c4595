import type { ComponentType } from 'react';
import { FlatList as WebFlatList, SectionList as WebSectionList } from 'react-native-web';
import { RefreshControl } from './RefreshControl.tsx';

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

export const FlatList = withPull(WebFlatList);
export const SectionList = withPull(WebSectionList);
