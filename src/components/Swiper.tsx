import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { inOrder } from './base/inOrder.ts';
import { J6Colors } from './j6/J6Colors.ts';
import { isHiddenPage, Pager, type PagerHandle, PagerPage } from './Pager.tsx';

export interface SwiperProps {
  height: number;
  bounces?: boolean;
  autoplay?: boolean;
  /** Seconds between automatic moves. */
  autoplayTimeout?: number;
  /** The first page follows the last one. */
  loop?: boolean;
  /** Automatic moves stop at this page. */
  stopIndex?: number;
  paginationStyle?: StyleProp<ViewStyle>;
  /** These two replace the dots' own styles. */
  dotStyle?: StyleProp<ViewStyle>;
  activeDotStyle?: StyleProp<ViewStyle>;
  /** Each child is one page. All are mounted from the start, including a hidden `PagerPage`. */
  children?: ReactNode;
}

/** A paged carousel with page dots. */
export function Swiper(props: SwiperProps) {
  const pages = Children.toArray(props.children);
  const count = pages.filter((page) => !isHiddenPage(page)).length;
  const loop = Boolean(props.loop) && count > 1;
  // Looping shifts every page by one, so the pager is remounted when `loop` changes.
  return <Carousel key={String(loop)} {...props} pages={pages} loop={loop} />;
}

function Carousel({ pages, loop, ...props }: SwiperProps & { pages: ReactNode[] }) {
  const { height, bounces = false, autoplay, autoplayTimeout = 2.5, stopIndex } = props;
  const { dotStyle = styles.dot, activeDotStyle = [styles.dot, styles.activeDot] } = props;
  const shown = pages.filter((page) => !isHiddenPage(page));
  const count = shown.length;
  // A loop has a copy of the last page before the first one, and a copy of the first one after the last.
  const first = loop ? 1 : 0;
  const pageAt = (place: number) => (loop ? (place - first + count) % count : Math.min(place, count - 1));

  const pager = useRef<PagerHandle>(null);
  const [width, setWidth] = useState<number>();
  const [place, setPlace] = useState(first);
  const [dragging, setDragging] = useState(false);
  const index = pageAt(place);

  const advance = useLatest((from: number) => {
    pager.current?.goTo(from + first + 1);
    setPlace(from + first + 1);
  });
  const advances = autoplay && !dragging && index !== stopIndex && (loop || index < count - 1);
  useEffect(() => {
    if (!advances) return;
    const timer = setTimeout(() => advance.current(index), autoplayTimeout * 1000);
    return () => clearTimeout(timer);
  }, [advances, index, autoplayTimeout, advance]);

  const jumpFromCopy = (settled: number) => {
    const original = pageAt(settled) + first;
    if (original !== settled) pager.current?.goTo(original, false);
  };

  return (
    <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || undefined)}>
      <Pager
        ref={pager}
        fallback={null}
        initialIndex={first}
        width={width}
        bounces={bounces}
        scrollsToTop={false}
        onSelect={setPlace}
        onSettle={loop ? jumpFromCopy : undefined}
        onDragChange={setDragging}
      >
        {loop && <PagerPage key="before">{shown[count - 1]}</PagerPage>}
        {pages}
        {loop && <PagerPage key="after">{shown[0]}</PagerPage>}
      </Pager>
      {count > 1 && (
        <View accessibilityLabel={`Page ${index + 1} of ${count}`} style={[styles.pagination, props.paginationStyle]}>
          {inOrder(shown, (_, at) => (
            <View style={at === index ? activeDotStyle : dotStyle} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pagination: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 6,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    borderWidth: 1,
    borderColor: J6Colors.nivoPurple,
    backgroundColor: 'white',
  },
  activeDot: { backgroundColor: J6Colors.nivoPurple },
});
