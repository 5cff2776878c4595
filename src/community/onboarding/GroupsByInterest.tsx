import { FlatList } from 'react-native';
import { getGroupsByInterests, type InterestGroupsSection } from '#api/groups.ts';
import type { Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Loaded } from '#common/Loaded.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { isSameId } from '#utils/ids.ts';
import { Banner } from './Banner.tsx';
import { joinChosenGroups } from './completeOnboarding.ts';
import { GroupsRow } from './GroupsRow.tsx';
import { StepFrame, type StepProps } from './StepFrame.tsx';

const BANNER = ['Select groups to connect with others who share', 'your interests, hobbies, or experiences!'];

async function loadChoice(interests: Id[]) {
  const { sections = [] } = (await getGroupsByInterests(interests)) ?? {};
  const proposed = sections.flatMap(({ groups = [] }) => groups).flatMap(({ id }) => id || []);
  return { sections, selectedIds: [...new Set(proposed)] };
}

/** The groups of the chosen interests, with the proposed ones selected. */
export function GroupsByInterest({ interests, onNext, onBackPressed }: StepProps<Id[]> & { interests: Id[] }) {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_ONBOARDING_GROUPS());
  const choice = useLoad(() => loadChoice(interests), String(interests));
  const selectedIds = choice.data?.selectedIds ?? [];

  function toggle(group_id: Id) {
    const others = selectedIds.filter((id) => !isSameId(id, group_id));
    const is_unselect = others.length < selectedIds.length;
    choice.update((old) => ({ ...old, selectedIds: is_unselect ? others : [...others, group_id] }));
    LoggingEvent.BTN_CLK_FORUM_ONBOARDING_GROUPS_SELECT({ group_id, is_unselect });
  }

  const [subscribe, subscribing] = useAction(async () => {
    Toast.showMessage('Subscribing...');
    if (!(await joinChosenGroups(selectedIds, interests, 'Subscribe Groups Failed.'))) return;
    Toast.showSuccessMessage('Subscribed!');
    if (isMounted()) PageNav.openOnboardingFollow({ pageSource: AppInfo.currentPageName(component) });
  });

  const renderItem = useRowRenderer<InterestGroupsSection>(
    ({ item }) => (
      <GroupsRow
        title={item.title || 'Interest'}
        interestId={item.interest_id ?? 0}
        groups={item.groups}
        moreGroups={item.more_groups}
        selectedIds={selectedIds}
        onSelect={toggle}
      />
    ),
    { selectedIds },
  );

  return (
    <StepFrame
      title="Choose your groups"
      onBackPressed={onBackPressed}
      footer={
        choice.data && {
          text: 'Next',
          loading: subscribing,
          onPress: () => (onNext ? onNext(selectedIds) : subscribe()),
        }
      }
    >
      <Loaded load={choice}>
        {({ sections }) => (
          <FlatList
            data={sections}
            keyExtractor={(_, index) => String(index)}
            renderItem={renderItem}
            ListHeaderComponent={<Banner lines={BANNER} />}
          />
        )}
      </Loaded>
    </StepFrame>
  );
}
