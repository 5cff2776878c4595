/*
 * Lets the user tick friends in a list and sends the chosen ids to the group in one request. The
 * selection lives in this component as ids, apart from the loaded rows, so a reload replaces the
 * rows and leaves the choice as it was. A successful request shows a message and closes the page;
 * a refused one leaves the page open with its selection.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getInviteFriends, inviteFriends } from '#api/people.ts';
import type { Id, UserRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { LoadingList } from '#common/LoadingList.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { PersonRow, PersonSeparator } from '#community/components/people/PersonRow.tsx';
import { fontFace } from '#components/base/fonts.ts';
import { J6CheckBox } from '#components/j6/J6CheckBox.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { includesId, isSameId, keyOfRecord } from '#utils/ids.ts';

const ROWS_PER_BATCH = 30;

/** Invites friends to a group. The selection keeps the order of choosing, and survives a reload. */
export function GroupInvite({ groupId }: { groupId: string }) {
  const closePage = useClosePage();
  // Ignores the offset and returns no next one: the response is taken as the whole list.
  const list = useQuietLoad(async () => ({ items: (await getInviteFriends()).data }), keyOfRecord);
  const [selectedUserIds, setSelectedUserIds] = useState<Id[]>([]);
  const isSelected = ({ id }: UserRecord) => includesId(selectedUserIds, id);
  // Works on the latest ids rather than those of the render, so quick taps add up. Ticking again
  // appends at the end: from [103, 105, 102], two taps on 105 give [103, 102, 105].
  const toggleInviteeId = (id: Id) =>
    setSelectedUserIds((ids) => (includesId(ids, id) ? ids.filter((other) => !isSameId(other, id)) : [...ids, id]));

  const [invite] = useAction(async () => {
    // An empty selection is neither logged nor sent.
    if (selectedUserIds.length === 0) return;
    LoggingEvent.BTN_CLK_FORUM_GROUP_INVITE_DONE({ group_id: groupId, text: JSON.stringify(selectedUserIds) });
    if (!(await succeeded(inviteFriends(selectedUserIds, groupId)))) return;
    Toast.showSuccessMessage('Sent successfully');
    return closePage();
  });

  const renderRow = ({ item: friend }: { item: UserRecord }) => (
    <PersonRow user={friend} nameStyle={[fontFace('regular'), styles.name]} onPress={() => toggleInviteeId(friend.id)}>
      <J6CheckBox
        accessibilityLabel={friend.first_name}
        isChecked={isSelected(friend)}
        tintColor={J6Colors.nivoPurple}
        onClick={() => toggleInviteeId(friend.id)}
      />
    </PersonRow>
  );

  // `isSelected` is a new function on each render, so passing it as `extraData` makes the list
  // draw its rows again when a tick changes.
  return (
    <TitledPage title="Invite Friends" rightBtnIconOrText="Invite" onPressRightBtn={() => invite()}>
      <LoadingList
        quiet
        list={list}
        keyExtractor={keyOfRecord}
        renderItem={renderRow}
        extraData={isSelected}
        ItemSeparatorComponent={PersonSeparator}
        initialNumToRender={ROWS_PER_BATCH}
        maxToRenderPerBatch={ROWS_PER_BATCH}
      />
    </TitledPage>
  );
}

const styles = StyleSheet.create({ name: { fontSize: 16 } });
