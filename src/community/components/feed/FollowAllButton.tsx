/*
 * Follows in a single request the users that `useFollowList` derives from the given entries. It
 * renders nothing when there are none, so the button goes away once that list is empty.
 * `useAction` supplies both the press handler and the loading state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { bulkFollowUsers } from '#api/people.ts';
import type { GraphEntry } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useFollowList } from './useFollowList.ts';

/**
 * Also the loading text, so the label stays the same during the request.
 */
const TEXT = '+ Follow all';

/** Floats over a list while its entries include somebody whom the viewer does not follow. */
export function FollowAllButton({ entries, bottom }: { entries: GraphEntry[]; bottom: number }): ReactNode {
  const userIds = useFollowList(entries);
  const [followAll, following] = useAction(() => succeeded(bulkFollowUsers(userIds)));
  // Must stay below the hooks, which have to run on each render.
  if (userIds.length === 0) return null;
  return (
    <ButtonV2
      text={TEXT}
      loadingText={TEXT}
      loading={following}
      upperCase={false}
      color={J6Colors.nivoPurple}
      showShadow
      style={[styles.button, { bottom }]}
      textStyle={styles.text}
      onPress={followAll}
    />
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', alignSelf: 'center', width: 180, height: 44 },
  text: { fontSize: 16, letterSpacing: 0 },
});
