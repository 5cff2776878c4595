/*
 * Lists the users the viewer has blocked, with a button on each row that blocks or unblocks. Rows
 * given by the caller are shown first and give way to the service's list once its page arrives. A
 * toggled row stays in place and only changes its button, so that the viewer can reverse the
 * choice.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { followChanges } from '#api/changes.ts';
import { fetchBlockedUser } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { PersonRow } from '#community/components/people/PersonRow.tsx';
import { setBlocked } from '#community/components/people/setBlocked.ts';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useStateFromProp } from '#utils/hooks/useStateFromProp.ts';
import { keyOfRecord } from '#utils/ids.ts';

/** Called after the service has made the change. */
interface Callbacks {
  blockUser?(user: UserRecord): void;
  unblockUser?(user: UserRecord): void;
}

/**
 * The flag is held beside the record, so that a cell can change it without altering the user it
 * passes to the callbacks.
 */
interface Row {
  user: UserRecord;
  blocked: boolean;
}

const asBlocked = (user: UserRecord): UserRecord => ({ ...user, blocked_by_viewer: true });
/**
 * A record without the flag counts as not blocked.
 */
const rowOf = (user: UserRecord): Row => ({ user, blocked: Boolean(user.blocked_by_viewer) });
const keyOf = ({ user }: Row) => keyOfRecord(user);

/** Everybody on the service's list is blocked, except those whom the viewer has unblocked while it was loading. */
async function loadRows() {
  // Must start before the request, or a change made while it is under way would be missed.
  const withChanges = followChanges();
  const { result } = await fetchBlockedUser();
  // The mark from `asBlocked` goes on first and the changes over it; in the reverse order it would
  // overwrite an unblocking.
  return { items: withChanges(result?.map(asBlocked))?.map(rowOf) };
}

/** The users that the viewer has blocked. `users` are shown until the service's list arrives. */
export function BlockedUsers({ users = [], blockUser, unblockUser }: Callbacks & { users?: UserRecord[] }) {
  // Computed once, on the first render; a later change of `users` has no effect on these rows.
  const [initialRows] = useState(() => users.map(asBlocked).map(rowOf));
  const list = useQuietLoad(loadRows, keyOf);
  return (
    <TitledPage title="Muting">
      <LoadingList
        quiet
        list={list.page ? list : { ...list, rows: initialRows }}
        keyExtractor={keyOf}
        renderItem={({ item }) => <UserCell data={item} blockUser={blockUser} unblockUser={unblockUser} />}
        {...EVERY_ROW}
        removeClippedSubviews
      />
    </TitledPage>
  );
}

export function UserCell({ data, blockUser, unblockUser }: Callbacks & { data: Row }) {
  // The cell keeps its own copy of the row, because a toggle changes neither the list nor `data`.
  const [{ blocked }, setRow] = useStateFromProp(data);

  const [toggle] = useAction(async () => {
    // A change that did not go through leaves the button as it was and calls neither callback.
    if (!(await setBlocked(data.user.id, !blocked))) return;
    setRow((latest) => ({ ...latest, blocked: !blocked }));
    // `blocked` is still the value from before the press, so true means that the user has just
    // been unblocked.
    (blocked ? unblockUser : blockUser)?.(data.user);
  });
  return (
    <PersonRow user={data.user} showBio={false} nameLines={2} style={styles.row}>
      <PillButton
        text={blocked ? 'Blocked' : 'Block'}
        highlighted={blocked}
        style={[styles.pill, !blocked && styles.outlined]}
        onPress={toggle}
      />
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  row: { height: 80, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  pill: { width: 80, paddingHorizontal: 0 },
  outlined: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#AAA' },
});
