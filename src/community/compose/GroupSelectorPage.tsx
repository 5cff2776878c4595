/*
 * Shows the group selector as a titled page and passes the picked group to the caller.
 */
import { TitledPage } from '#common/TitledPage.tsx';
import { GroupSelector, type GroupSelectorProps } from './GroupSelector.tsx';

export const GroupSelectorPage = ({ onGroupSelected }: GroupSelectorProps) => (
  <TitledPage title="Choose a Group">
    <GroupSelector onGroupSelected={onGroupSelected} />
  </TitledPage>
);
