/*
 * Builds the settings page from two sources of state. The muted users and the current user come
 * from the store through Settings, which passes them with bound actions to UnconnectedSettings.
 * The ticked age codes live in local state: they are loaded on mount, changed by presses on the
 * rows, and written back when Save is pressed. Muting takes effect through the store at once and
 * does not wait for Save.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { getBlockedUsers } from '#app/communityRequests.ts';
import { blockUser, unblockUser } from '#app/slices/blockUser.ts';
import { selectCurrentUser } from '#app/slices/currentUser.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { GROUPED_BACKGROUND, TableHeading, TableNote, TableSection } from '#community/components/groupedTable.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { AgeFilter } from '#utils/AgeFilter.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { BuildLine } from './BuildLine.tsx';
import { TableViewCell } from './TableViewCell.tsx';

/**
 * The codes are what is stored and logged. No two selections of 18, 25 and 26 have the same sum,
 * so the logged sum identifies the selection; a new code should keep it that way.
 */
const AGE_RANGES = [
  { text: '13 - 18', code: 18 },
  { text: '19 - 25', code: 25 },
  { text: '26+', code: 26 },
];

interface StoreProps {
  /** The muted users. */
  users: UserRecord[];
  /**
   * Null while no user is known; the rows for followers and followings then do nothing.
   */
  currentUser: UserRecord | null;
  getBlockedUsers(): void;
  blockUser(user: UserRecord): void;
  unblockUser(user: UserRecord): void;
}

/** The community's settings: the user's own lists, the age filter of the feeds, and the muted users. */
export function Settings() {
  const dispatch = useAppDispatch();
  return (
    <UnconnectedSettings
      users={useAppSelector((state) => state.blockUser.users)}
      currentUser={useAppSelector(selectCurrentUser)}
      getBlockedUsers={() => dispatch(getBlockedUsers())}
      blockUser={(user) => dispatch(blockUser(user))}
      unblockUser={(user) => dispatch(unblockUser(user))}
    />
  );
}

export { UnconnectedSettings as _Settings };

/**
 * The rest object holds the users with blockUser and unblockUser. It is handed whole to the page
 * of muted users, so a prop added to StoreProps also travels there unless it is taken out here.
 */
function UnconnectedSettings({ currentUser, getBlockedUsers, ...muting }: StoreProps) {
  const component = useAnalyticsComponent();
  const closePage = useClosePage();
  // Empty until the stored filter arrives, so no range is ticked in the first render.
  const [filters, setFilters] = useState<number[]>([]);
  useOnMount(() => {
    // A failed read is ignored: the ranges stay unticked, and Save refuses until the user picks
    // one.
    AgeFilter.getAgeFilter().then(setFilters, () => {});
    getBlockedUsers();
    LoggingEvent.PAGE_IMP_FORUM_SETTINGS();
  });

  const toggle = (code: number) => {
    // Works from the latest codes, so quick presses do not undo each other. A newly ticked code
    // goes to the end: unticking and ticking 18 turns [18, 25, 26] into [25, 26, 18].
    setFilters((codes) => (codes.includes(code) ? codes.filter((other) => other !== code) : [...codes, code]));
    LoggingEvent.BTN_CLK_FORUM_SETTINGS_AGE_FILTER();
  };
  const [save] = useAction(async () => {
    // Also protects the sum below, since reduce without a starting value throws on an empty array.
    if (filters.length === 0) return Toast.showErrorMessage('Age filters can not be empty.');
    LoggingEvent.BTN_CLK_FORUM_SETTINGS_AGE_FILTER_SAVE({
      selected_indexes: filters.reduce((sum, code) => sum + code),
    });
    // The page closes after the write has succeeded. A rejection skips closePage, so the selection
    // stays on screen for another try.
    await AgeFilter.saveAgeFilters(filters);
    return closePage();
  });

  // A function, so that the page name is read at the time of the press and not during rendering.
  const source = () => ({ pageSource: AppInfo.currentPageName(component) });
  const openMyGroups = () => {
    PageNav.openMyGroups(source());
    LoggingEvent.BTN_CLK_FORUM_SETTINGS_MY_GROUPS();
  };
  const myId = currentUser?.id;
  const link = (text: string, onPress: () => void) => (
    <TableViewCell text={text} image="chevron-right" onPress={onPress} />
  );

  return (
    <TitledPage title="Filters" rightBtnIconOrText="Save" onPressRightBtn={() => save()} style={styles.page}>
      <ScrollView>
        <TableHeading text="MY" />
        <TableSection>
          {link('My groups', openMyGroups)}
          {link('My followers', () => myId && PageNav.openFollowers(myId, source()))}
          {link('My followings', () => myId && PageNav.openFollowing(myId, source()))}
        </TableSection>
        <TableHeading text="AGE FILTER" />
        <TableSection>
          {AGE_RANGES.map(({ text, code }) => {
            const checked = filters.includes(code);
            return (
              <TableViewCell
                key={code}
                text={text}
                checked={checked}
                image={checked ? 'check' : undefined}
                onPress={() => toggle(code)}
              />
            );
          })}
        </TableSection>
        <TableNote text="A checkmark indicates that you will only see posts created by that selected age group. All other posts will be filtered out." />
        <TableHeading text="MUTED" />
        <TableSection>
          {link(`${muting.users.length} User(s)`, () => PageNav.openBlackUsers({ ...muting, ...source() }))}
        </TableSection>
        <BuildLine />
      </ScrollView>
    </TitledPage>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: GROUPED_BACKGROUND } });
