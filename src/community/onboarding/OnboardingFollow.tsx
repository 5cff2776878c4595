/*
 * Lists top contributors by group and lets the viewer follow them singly or all at once. The
 * response is turned into sections, and `useFollowList` derives from their entries the ids still
 * to be followed. That list decides the footer: "+ Follow all" while it has ids, "Done" once it is
 * empty. The page ends through `onNext` as a step of the onboarding and closes itself otherwise.
 */
import { SectionList, StyleSheet, View } from 'react-native';
import { bulkFollowUsers, getTopContributors } from '#api/people.ts';
import type { GraphEntry } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { useFollowList } from '#community/components/feed/useFollowList.ts';
import { UserInfoBar } from '#community/components/people/UserInfoBar.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { SectionSeparatorForSectionList } from '#components/SectionSeparator.tsx';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { isSameId } from '#utils/ids.ts';
import { Banner } from './Banner.tsx';
import { StepFrame, type StepProps } from './StepFrame.tsx';

const LIMIT = 30;
const BANNER = ['Follow Top Contributors within the Nivo Community and gain valuable insights!'];

async function loadSections() {
  const response = await getTopContributors(LIMIT);
  // A group whose name is absent from the map or empty is titled "Top Contributors", and an entry
  // without contributors becomes a section without rows.
  const items = response?.graph?.map(({ group = '', top_contributors = [] }) => ({
    title: response.map?.groups?.[group]?.name || 'Top Contributors',
    data: top_contributors,
  }));
  return { items };
}

/** The top contributors of each group, to follow one by one or all at once. */
export function OnboardingFollow({ onNext, onBackPressed }: StepProps) {
  const closePage = useClosePage();
  const { rows: sections, refreshing, refresh } = useQuietLoad(loadSections);
  // Flattened over all sections, so somebody who is prominent in two groups is passed in twice.
  const followList = useFollowList(sections.flatMap((section) => section.data));

  const [followAll, followingAll] = useAction(async () => {
    Toast.showMessage('Following...');
    // Keeps an id only at its first position: in [120, 120, 121] the second 120 is found at 0
    // rather than 1 and dropped, which leaves [120, 121].
    const ids = followList.filter((id, at) => followList.findIndex((other) => isSameId(other, id)) === at);
    // After a failure nothing else changes here, so the button can be pressed again with the same
    // ids.
    if (await succeeded(bulkFollowUsers(ids), { always: 'Failed, please try again.' })) {
      Toast.showSuccessMessage('Followed!');
    }
  });
  // Called without arguments, so the press event of a button never reaches `onNext` as a result.
  // "Skip" and "Done" share it.
  const done = () => (onNext ?? closePage)();

  // An entry without a user renders nothing, but it still counts as a row of its section.
  const renderItem = useRowRenderer<GraphEntry>(({ item }) =>
    item.user ? (
      <View style={styles.person}>
        <UserInfoBar userID={item.user} anonymous={false} shouldClickIntoProfile={false} />
      </View>
    ) : null,
  );

  return (
    <StepFrame
      title="Follow Top Contributors"
      onSkip={done}
      onBackPressed={onBackPressed}
      footer={
        followList.length > 0
          ? { text: '+ Follow all', loading: followingAll, onPress: followAll }
          : { text: 'Done', onPress: done }
      }
    >
      <SectionList
        sections={sections}
        keyExtractor={(_, index) => String(index)}
        renderItem={renderItem}
        renderSectionHeader={({ section }) => (
          <View style={styles.header}>
            <Text accessibilityRole="header" style={styles.title}>
              {section.title}
            </Text>
          </View>
        )}
        renderSectionFooter={() => <View style={styles.gap} />}
        stickySectionHeadersEnabled={false}
        ItemSeparatorComponent={Separator}
        SectionSeparatorComponent={SectionSeparatorForSectionList}
        ListHeaderComponent={<Banner lines={BANNER} />}
        refreshing={refreshing}
        onRefresh={refresh}
      />
    </StepFrame>
  );
}

/**
 * Defined at module level, so the list gets the same component type at each render and does not
 * mount its separators anew.
 */
const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  title: { fontSize: 13, color: '#888888' },
  person: { paddingHorizontal: 16, paddingVertical: 12 },
  separator: { height: 1, marginHorizontal: 16, backgroundColor: J6Colors.border },
  gap: { height: 8 },
});
