import { LoadingList, type LoadingListProps } from '#common/LoadingList.tsx';
import { LoadingMoreFooter } from '#components/list/LoadingMoreFooter.tsx';

export function BrowseList<Row>(props: LoadingListProps<Row>) {
  return <LoadingList saysEnd empty={<LoadingMoreFooter loadingState="idle" noResult />} {...props} />;
}

/** A page of a list whose responses have no next offset: only an empty page ends it. */
export const untilEmpty = <Row,>(items: Row[] | undefined, nextOffset: number) => ({
  items: items ?? [],
  next_offset: items?.length ? nextOffset : -1,
});
