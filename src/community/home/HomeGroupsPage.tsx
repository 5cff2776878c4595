/*
 * Lists the viewer's groups and the groups to discover as one flat list of section headers and
 * group rows. Both sources live in the store: the component asks for the discover data when it
 * mounts, on a pull and after the interests are chosen, and the rows follow from what the store
 * then holds. `groupSections` decides which sections exist and in what order, and `renderRow`
 * picks a header or the fitting cell for each row.
 */
import { memo, type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDiscoverPage } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { GroupCell } from '#community/cells/groups/GroupCell.tsx';
import { SearchGroupCell } from '#community/cells/groups/SearchGroupCell.tsx';
import { rowStyles } from '#community/cells/rowStyles.ts';
import { FeedList } from '#community/components/feed/FeedList.tsx';
import { NativeLinkHighlight, NativeLinkOpacity } from '#community/components/NativeLinks.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { useTabContent } from '#components/tabs/useTabContent.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { type GroupSection, groupSections } from './groupSections.ts';

/**
 * The two contexts differ in the spelling of `pageSource` but share `env`, so events from own and
 * other groups can be told apart.
 */
const OWN_GROUP: LogCtx = { pageSource: 'homeGroups', env: 'home_groups' };
const OTHER_GROUP: LogCtx = { pageSource: 'home_groups', env: 'home_groups' };

/** A row without a group is the header of its section. */
type Row = { key: string; section: GroupSection; group?: GroupRecord };

/**
 * Lives outside the component, so the list gets the same function on every render.
 */
function renderRow({ item: { section, group } }: { item: Row }) {
  if (!group) return <SectionHeader section={section} />;
  return section.type === 'subscribed' ? (
    <GroupCell group={group} logCtx={OWN_GROUP} />
  ) : (
    <SearchGroupCell group={group} logCtx={OTHER_GROUP} />
  );
}

/** The Groups tab: the viewer's own groups, and others to join. */
export const HomeGroupsPage = memo(function HomeGroupsPage({ isActive }: { isActive?: boolean }) {
  const subscribed = useAppSelector((state) => state.subscribedGroups);
  const { isFetching, data } = useAppSelector((state) => state.homeGroup);
  // The position is also part of each group's key, because a group can be in several sections. If
  // section 0 has groups 1 and 2 and section 1 has group 2, the keys are `0`, `0/1`, `0/2`, `1`
  // and `1/2`.
  const rows = useMemo(
    () =>
      groupSections(subscribed, data).flatMap((section, place): Row[] => [
        // An interest may have the title of a fixed section, so sections are keyed by position.
        { key: `${place}`, section },
        ...section.groups.map((group) => ({ key: `${place}/${group.id}`, section, group })),
      ]),
    [subscribed, data],
  );

  // While the store reports a fetch in progress, the action ends at once and sends no second
  // request. A failed request is reported and goes no further, so the rows already shown remain.
  const [refresh, refreshing] = useAction(() => isFetching || getDiscoverPage().catch(captureException));
  // The sections of interests come with the discover data, so new choices call for another fetch.
  // The wrapper keeps the event's payload from reaching `refresh`.
  useBusEvent(J6PubSubEvents.ONBOARDING_INTERESTS_DONE, () => refresh());
  useOnMount(() => {
    LoggingEvent.PAGE_IMP_FORUM_NAVBAR_TAB_GROUPS();
    refresh();
  });

  // The spinner shows for this component's own action and also for a fetch begun elsewhere, which
  // only `isFetching` reveals.
  return (
    <FeedList
      data={useTabContent(rows, isActive)}
      renderItem={renderRow}
      ListHeaderComponent={BrowseRow}
      contentContainerStyle={styles.content}
      scrollsToTop={isActive}
      refreshing={isFetching || refreshing}
      onRefresh={refresh}
    />
  );
});

/**
 * A constant defined below its user: this works because `HomeGroupsPage` reads it when it renders,
 * after the whole module has been evaluated.
 */
const BrowseRow = () => (
  <NativeLinkHighlight
    href="/community/interests"
    initialProps={{ includeSupport: 1, allowMultipleSelect: false }}
    underlayColor={J6Colors.lightGray}
    style={rowStyles.row}
    onPress={() => LoggingEvent.BTN_CLK_FORUM_BROWSE()}
  >
    <Icon name="browse" color={J6Colors.nivoPurple} />
    <SemiboldText style={[rowStyles.texts, rowStyles.name]}>Browse groups by interests</SemiboldText>
    <Icon name="chevron-right" size={20} color={J6Colors.lightText} />
  </NativeLinkHighlight>
);

/**
 * An interest that arrives without a title gets neither a header nor a separator, though its
 * groups are still listed. The link is drawn only for sections that have one, so "My Groups" goes
 * without. For an interest, `type` is its title, so a section "Sleep" opens its link with `{
 * interest: { name: 'Sleep' } }`.
 */
function SectionHeader({ section: { type, title, link, linkText } }: { section: GroupSection }): ReactNode {
  if (!title) return null;
  return (
    <>
      <SectionSeparator />
      <View style={styles.header}>
        <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title.toUpperCase()}
        </SemiboldText>
        {link ? (
          <NativeLinkOpacity
            href={link}
            initialProps={{ interest: { name: type } }}
            style={styles.link}
            onPress={() => LoggingEvent.BTN_CLK_FORUM_FEATURED_GROUP_SEE_ALL({ type })}
          >
            <SemiboldText style={styles.linkText}>{linkText || 'See all'}</SemiboldText>
          </NativeLinkOpacity>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 80 },
  header: { flexDirection: 'row', alignItems: 'center', height: 44, paddingLeft: 16 },
  title: { flex: 1, fontSize: 13, letterSpacing: 1, color: J6Colors.lightText },
  link: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
  linkText: { fontSize: 13, color: J6Colors.nivoPurple },
});
