import { memo, type ReactElement, type RefObject, useCallback, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { RowBoundary } from './RowBoundary.tsx';

export type RenderRow<Row> = (info: { item: Row; index: number }) => ReactElement | null;

interface Props<Row> {
  item: Row;
  index: number;
  /** Never read: it only makes the row re-render when it changes. */
  extraData: unknown;
  isEssential?: boolean;
  render: RefObject<RenderRow<Row>>;
}

const RowContent = <Row,>({ item, index, render }: Props<Row>) => render.current({ item, index });

function GuardedRow<Row>(props: Props<Row>) {
  if (props.isEssential) return <RowContent {...props} />;
  return (
    <RowBoundary record={props.item}>
      <RowContent {...props} />
    </RowBoundary>
  );
}

const ListRow = memo(
  GuardedRow,
  ({ extraData: before, ...former }, { extraData: after, ...latest }) =>
    shallowEqual(former, latest) && shallowEqual(before, after),
) as typeof GuardedRow;

/**
 * Makes a list's `renderItem`. A row re-renders only when its record, its index or `extraData` has changed, and a row
 * that throws is left out, unless it `isEssential`: its error then reaches the page's boundary.
 * Where a change concerns few rows, as a selection does, pass `extraData` as a function of the row.
 */
export function useRowRenderer<Row>(
  render: RenderRow<Row>,
  extraData?: unknown,
  isEssential?: (row: Row) => boolean,
): RenderRow<Row> {
  const latest = useLatest(render);
  const known = useRef(extraData);
  if (!shallowEqual(known.current, extraData)) known.current = extraData;
  const data = known.current;
  return useCallback(
    ({ item, index }) => {
      const own = typeof data === 'function' ? data(item) : data;
      return <ListRow item={item} index={index} extraData={own} isEssential={isEssential?.(item)} render={latest} />;
    },
    [data, isEssential, latest],
  );
}
