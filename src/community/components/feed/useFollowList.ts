import { shallowEqual } from 'react-redux';
import type { GraphEntry, Id } from '#api/records.ts';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { selectUsers } from '#app/slices/entities.ts';
import { useAppSelector } from '#app/store.ts';
import { isSameId } from '#utils/ids.ts';

/** The ids of the people in these entries whom the viewer could still follow. Duplicates are kept. */
export function useFollowList(entries: GraphEntry[]): Id[] {
  const ids = entries.flatMap((entry) => entry.top_contributors ?? [entry]).flatMap(({ user }) => user ?? []);
  return useAppSelector(
    (state) =>
      ids.filter((id) => {
        const user = selectUsers(state)?.[id];
        return user && !user.is_following && !isSameId(id, selectCurrentUser(state)?.id);
      }),
    shallowEqual,
  );
}
