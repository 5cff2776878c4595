import { useRef } from 'react';
import type { Id } from '#api/records.ts';
import { type RowsPage, usePagedLoad } from '#components/list/usePagedLoad.ts';
import { keyOfRecord } from '#utils/ids.ts';

/** The results of one segment. Further pages use the keyword of the rows that are shown. */
export function useSegmentSearch<Row extends { id: Id }>(
  request: (keyword: string, offset: number) => Promise<RowsPage<Row>>,
) {
  const keyword = useRef('');
  const list = usePagedLoad<Row, unknown>(
    (offset) => request(offset === 0 ? keyword.current : keyword.current.trim(), offset),
    { keyOf: keyOfRecord, endsAtZero: true, loadOnMount: false },
  );
  const search = (text: string) => {
    keyword.current = text;
    list.refresh({ keepRows: false });
  };
  return { ...list, search };
}
