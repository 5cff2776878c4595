import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import type { BRCategory } from '#baby-registry/data/records.ts';
import { clamp } from '#utils/numbers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CategoryRow, ROW_HEIGHT } from './CategoryRow.tsx';

/** The list scrolls while the dragged row is this near to its top or bottom. */
const EDGE = ROW_HEIGHT / 2;
/** Points for each frame. */
const SCROLL_STEP = 6;

interface Props {
  categories: BRCategory[];
  /** The number of items, by category uuid. */
  counts: Record<string, number>;
  onMove(category: BRCategory, index: number): void;
  onDelete(category: BRCategory): void;
}

/** The position of a row while another one is being dragged. */
function placeOf(index: number, drag?: { from: number; to: number }): number {
  if (!drag) return index;
  if (index > drag.from && index <= drag.to) return index - 1;
  return index < drag.from && index >= drag.to ? index + 1 : index;
}

export function CategoryList({ categories, counts, onMove, onDelete }: Props) {
  const [drag, setDrag] = useState<{ from: number; to: number }>();
  const list = useRef<ScrollView>(null);
  const visible = useRef({ top: 0, height: 0 });
  const contentHeight = categories.length * ROW_HEIGHT + iosSafeBottomPadding();

  /** Scrolls a step further while the dragged row is near an edge. */
  const scrollAlong = (rowTop: number): number => {
    const { top, height } = visible.current;
    const isNearTop = rowTop < top + EDGE;
    const isNearBottom = rowTop + ROW_HEIGHT > top + height - EDGE;
    const step = SCROLL_STEP * (Number(isNearBottom) - Number(isNearTop));
    const next = clamp(top + step, 0, Math.max(0, contentHeight - height));
    if (next !== top) list.current?.scrollTo({ y: next, animated: false });
    visible.current.top = next;
    return next - top;
  };

  return (
    <ScrollView
      ref={list}
      scrollEnabled={!drag}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        // The events of a drag's own steps come late.
        if (!drag) visible.current.top = nativeEvent.contentOffset.y;
      }}
      onLayout={({ nativeEvent }) => {
        visible.current.height = nativeEvent.layout.height;
      }}
      contentContainerStyle={{ height: contentHeight }}
    >
      {categories.map((category, index) => {
        const count = counts[category.uuid];
        return (
          <CategoryRow
            key={category.uuid}
            title={count ? `${category.name} (${count})` : category.name}
            place={placeOf(index, drag)}
            lastPlace={categories.length - 1}
            isPicked={drag?.from === index}
            onDragTo={(to) => setDrag({ from: index, to })}
            onDrop={(to) => {
              setDrag(undefined);
              if (to !== index) onMove(category, to);
            }}
            scrollAlong={scrollAlong}
            onDelete={category.can_delete === 1 ? () => onDelete(category) : undefined}
          />
        );
      })}
    </ScrollView>
  );
}
