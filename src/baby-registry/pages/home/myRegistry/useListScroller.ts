import { type RefObject, useEffect, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, type SectionList } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { HEADER_HEIGHT, topLine } from './listLayout.ts';
import type { MyRegistrySection } from './useFolding.ts';

const SCROLL_AFTER_MS = 300;
const SETTLE_AFTER_MS = 100;

type List = Pick<SectionList, 'scrollToLocation'>;

/** Scrolls My Registry on request, and automatically to the first new item in the list. */
export function useListScroller(
  list: RefObject<List | null>,
  sections: MyRegistrySection[],
  onAutoScrolled: () => void,
  onScrollYUpdate?: (y: number) => void,
) {
  const latest = useLatest({ sections, onAutoScrolled, onScrollYUpdate });
  const timers = useTimers();

  const [scroller] = useState(() => {
    const justAddedItems = new Set<string>();
    /** The uuid of the item to scroll to, again whenever the content's size changes. */
    let target: string | undefined;
    let isAutoScroll = false;
    let cancelPending: (() => void) | undefined;
    /** Called once the list has come to rest. */
    let afterScroll: (() => void) | undefined;
    /** Counted on iOS only: on Android the list passes for still at the first check. */
    let iosScrollEvents = 0;

    const cancel = () => {
      cancelPending?.();
      cancelPending = undefined;
    };
    const later = (scroll: () => void) => {
      cancel();
      cancelPending = timers.after(SCROLL_AFTER_MS, scroll);
    };

    function scrollTo(sectionIndex: number, row: number): void {
      cancel();
      if (!list.current) later(() => scrollTo(sectionIndex, row));
      else if (latest.current.sections[sectionIndex]) {
        const viewOffset = topLine() + (Platform.OS === 'android' ? HEADER_HEIGHT : 0);
        // The list counts a section's header as its item 0.
        list.current.scrollToLocation({ sectionIndex, itemIndex: row + 1, viewOffset, animated: true });
      }
    }

    function scrollToItem(uuid: string): void {
      target = uuid;
      isAutoScroll = true;
      later(() => {
        const rows = latest.current.sections.map(({ data }) => data.findIndex((row) => row.uuid === uuid));
        const sectionIndex = rows.findIndex((row) => row >= 0);
        scrollTo(sectionIndex, rows[sectionIndex] ?? 0);
      });
    }

    const settle = () => {
      afterScroll?.();
      afterScroll = undefined;
    };

    function settleWhenStill(): void {
      const eventsBefore = iosScrollEvents;
      timers.after(SETTLE_AFTER_MS, () => (iosScrollEvents === eventsBefore ? settle() : settleWhenStill()));
    }

    return {
      scrollToItem,
      scrollToFirstItem: () => scrollTo(0, 0),
      scrollToTop: () => scrollTo(0, 0),
      /** Calls back when the list has come to rest; on Android, shortly after the scroll has started. */
      scrollToSection(uuid: string, then: () => void) {
        settle();
        afterScroll = then;
        scrollTo(
          latest.current.sections.findIndex((section) => section.uuid === uuid),
          0,
        );
        settleWhenStill();
      },
      forgetTarget(uuid: string) {
        if (target === uuid) target = undefined;
      },
      followSections(shown: MyRegistrySection[]) {
        const added = shown
          .flatMap(({ data }) => data)
          .filter((row) => row.isJustAdded && !justAddedItems.has(row.uuid));
        for (const { uuid } of added) justAddedItems.add(uuid);
        if (added[0]) scrollToItem(added[0].uuid);
        else if (!cancelPending) target = undefined;
      },
      listProps: {
        scrollEventThrottle: 16,
        onScroll({ nativeEvent: { layoutMeasurement, contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
          if (!layoutMeasurement.width || !layoutMeasurement.height) return;
          latest.current.onScrollYUpdate?.(contentOffset.y);
          if (Platform.OS === 'ios') iosScrollEvents += 1;
        },
        onContentSizeChange() {
          if (target) scrollToItem(target);
        },
        // The content grows while the user scrolls, which must not pull her back to the target.
        onScrollBeginDrag() {
          target = undefined;
        },
        onMomentumScrollEnd() {
          if (isAutoScroll) latest.current.onAutoScrolled();
          isAutoScroll = false;
          settle();
        },
      },
    };
  });

  useEffect(() => scroller.followSections(sections), [scroller, sections]);
  return scroller;
}
