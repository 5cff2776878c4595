import { memo, type ReactElement, type RefObject, useCallback, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { useLatest } from '#utils/hooks/useLatest.ts';

export type DrawRow<Row> = (info: { item: Row; index: number }) => ReactElement | null;

interface Props {
  item: unknown;
  index: number;
  /** Not read: a change of it draws the row again. */
  extraData: unknown;
  draw: RefObject<DrawRow<never>>;
}

const ListRow = memo(function ListRow({ item, index, draw }: Props) {
  return draw.current({ item: item as never, index });
});

/** For a list's `renderItem`: a row is drawn again only when its record, its place or the `extraData` has changed. */
export function useRowRenderer<Row>(draw: DrawRow<Row>, extraData?: unknown): DrawRow<Row> {
  const latest = useLatest(draw);
  const known = useRef(extraData);
  if (!shallowEqual(known.current, extraData)) known.current = extraData;
  const data = known.current;
  return useCallback(
    ({ item, index }) => <ListRow item={item} index={index} extraData={data} draw={latest} />,
    [data, latest],
  );
}
