import { ExpandingButton } from '#components/ExpandingButton.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { type CreateTarget, useCreateActions } from './useCreateActions.ts';

interface Props extends CreateTarget {
  expanded: boolean;
  onExpandedChange(expanded: boolean): void;
}

/** The create actions as a floating button, for the apps in which a feed has no create row. */
export function CreateActionButton({ expanded, onExpandedChange, ...target }: Props) {
  const { poll, photo, post, vlog } = useCreateActions(target);
  return (
    <ExpandingButton
      accessibilityLabel="Create"
      items={[poll, photo, post, ...vlog]}
      expanded={expanded}
      onExpandedChange={(expands) => {
        if (expands) LoggingEvent.BTN_CLK_FORUM_ACTION_BUTTON({ tab_name: target.tabName, group_id: target.groupId });
        onExpandedChange(expands);
      }}
    />
  );
}
