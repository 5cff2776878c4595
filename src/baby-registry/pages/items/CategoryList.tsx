import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { BRCategory } from '#baby-registry/data/records.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CategoryRow, ROW_HEIGHT } from './CategoryRow.tsx';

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
  return (
    <ScrollView
      scrollEnabled={!drag}
      contentContainerStyle={{ height: categories.length * ROW_HEIGHT + iosSafeBottomPadding() }}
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
            onDelete={category.can_delete === 1 ? () => onDelete(category) : undefined}
          />
        );
      })}
    </ScrollView>
  );
}
