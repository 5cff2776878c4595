import { useState } from 'react';
import { type CellRendererProps, type LayoutRectangle, type NativeScrollEvent, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import type { TopicRecord } from '#api/records.ts';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';
import { containsTMI, isVideoTopic } from '#utils/TopicUtils.ts';
import { type FeedRow, feedRowKey } from './topicFeedRows.ts';

const FOCUS_DELAY = 500;

type Span = Pick<LayoutRectangle, 'y' | 'height'>;

const playsInline = (row: FeedRow): row is TopicRecord =>
  typeof row !== 'string' && isVideoTopic(row) && !containsTMI(row);

/** The video across the line at a third of the list's height, else the first that begins in its upper half. */
export function videoToFocus(keys: string[], layouts: Map<string, Span>, list: Span): string | undefined {
  const first = (matches: (row: Span) => boolean) =>
    keys.find((key) => {
      const layout = layouts.get(key);
      return layout && matches(layout);
    });
  const line = list.y + list.height / 3;
  return first(({ y, height }) => y <= line && line <= y + height) ?? first(({ y }) => y <= list.y + list.height / 2);
}

/** Which video rows are on screen and which of them plays, by row key. Other rows change no state as they pass. */
export function useVideoFocus() {
  const [visibleVideos, setVisibleVideos] = useState<string[]>([]);
  const [focusedVideo, setFocusedVideo] = useState<string>();
  const focusSoon = useDebouncedCallback((key?: string) => setFocusedVideo(key), FOCUS_DELAY);
  const [actions] = useState(() => {
    const layouts = new Map<string, Span>();
    let visible: string[] = [];
    let requested: string | undefined;
    const request = (key: string | undefined) => {
      if (key !== requested) focusSoon(key);
      requested = key;
    };
    return {
      followScroll({ contentOffset, layoutMeasurement }: NativeScrollEvent) {
        request(videoToFocus(visible, layouts, { y: contentOffset.y, height: layoutMeasurement.height }));
      },
      followVisibleRows(rows: FeedRow[]) {
        const keys = rows.filter(playsInline).map(feedRowKey);
        if (!shallowEqual(keys, visible)) setVisibleVideos(keys);
        visible = keys;
        if (!requested) request(keys[0]);
      },
      /** The list's cell renderer. Only its layout event gives a row's position within the content. */
      Cell({ item, style, onLayout, children }: CellRendererProps<FeedRow>) {
        return (
          <View
            style={style}
            onLayout={(event) => {
              layouts.set(feedRowKey(item), event.nativeEvent.layout);
              onLayout?.(event);
            }}
          >
            {children}
          </View>
        );
      },
    };
  });
  return { ...actions, visibleVideos, focusedVideo };
}
