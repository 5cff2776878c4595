/*
 * Shows a list of interests in one of two modes. With multiple selection, taps toggle ids held in
 * local state, and the footer button passes them to `onNext` or, without that prop, opens the
 * groups page. Otherwise a tap opens the groups of that interest and there is no footer. The list
 * loads through a function given here, which also fills the selection from the response.
 */
import { useState } from 'react';
import { getInterests, type InterestRecord } from '#api/groups.ts';
import type { WireFlag } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { InterestList } from './InterestList.tsx';
import { StepFrame, type StepProps } from './StepFrame.tsx';

interface Props extends StepProps<string[]> {
  subFilter?: string;
  includeSupport?: WireFlag;
  /** Without it, a tap opens the interest's groups. */
  allowMultipleSelect?: boolean;
}

export function Interests(props: Props) {
  const { subFilter = '', includeSupport = 1, allowMultipleSelect = false, onNext, onBackPressed } = props;
  const component = useAnalyticsComponent();
  const [selectedIds, setSelectedIds] = useState<string[]>([]);
  useOnMount(() =>
    allowMultipleSelect
      ? LoggingEvent.PAGE_IMP_FORUM_ONBOARDING_INTERESTS()
      : LoggingEvent.PAGE_IMP_FORUM_BROWSE_INTERESTS(),
  );

  async function fetchInterests() {
    const response = await getInterests(subFilter, includeSupport);
    // Row ids are strings and `includes` compares strictly, so a preselected 2 has to become '2'
    // to show as selected.
    const preselected = response.preselected?.map(String);
    // Only an empty selection is filled, so a refresh keeps what she picked. The updater checks
    // again because `selectedIds` dates from the render that started the fetch, and taps made
    // during the request would otherwise be lost.
    if (preselected && selectedIds.length === 0) setSelectedIds((old) => (old.length ? old : preselected));
    return response;
  }

  function toggle(id: string, interest: InterestRecord) {
    // Taken from the selection before the tap: with ['2', '3'], tapping '2' leaves ['3'] and logs
    // true.
    const is_unselect = selectedIds.includes(id);
    setSelectedIds(is_unselect ? selectedIds.filter((other) => other !== id) : [...selectedIds, id]);
    LoggingEvent.BTN_CLK_FORUM_ONBOARDING_INTERESTS_SELECT({ item_id: interest.id, is_unselect });
  }

  function browse(id: string, interest: InterestRecord) {
    PageNav.openInterest(id, { interest, pageSource: AppInfo.currentPageName(component) });
    LoggingEvent.BTN_CLK_FORUM_BROWSE_INTERESTS_SELECT({ item_id: interest.id });
  }

  function next() {
    LoggingEvent.BTN_CLK_FORUM_ONBOARDING_INTERESTS_NEXT();
    if (selectedIds.length === 0) Toast.showErrorMessage('You need to select at least one interest.');
    else if (onNext) onNext(selectedIds);
    else PageNav.openGroupsByInterests({ interests: selectedIds, pageSource: AppInfo.currentPageName(component) });
  }

  return (
    <StepFrame
      title="Pick your interests"
      onBackPressed={onBackPressed}
      footer={allowMultipleSelect ? { text: 'Next', disabled: selectedIds.length === 0, onPress: next } : undefined}
    >
      <InterestList
        fetchInterests={fetchInterests}
        toggleSelection={allowMultipleSelect ? toggle : browse}
        cellSelectable={allowMultipleSelect}
        selectedIds={selectedIds}
      />
    </StepFrame>
  );
}
