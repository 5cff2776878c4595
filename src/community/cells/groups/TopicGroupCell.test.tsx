/*
 * Checks that a press on a topic's group logs one enter event and opens the group's page as a
 * presented container.
 */
import { expect, test } from 'vitest';
import { openCell } from '../../../../host/testing.tsx';

// The undefined case leaves out the whole log context; the event must then still carry a type, as
// an empty string.
test.each([undefined, 'search_group'])('opens its group and logs its source (%s)', async (env) => {
  const phone = await openCell(async () => {
    const { TopicGroupCell } = await import('./TopicGroupCell.tsx');
    return <TopicGroupCell group={{ id: 11, name: 'First Trimester' }} logCtx={env ? { env } : undefined} />;
  });
  await phone.press('First Trimester');
  expect(phone.eventsNamed('button_click_forum_group_enter')).toEqual([
    { group_id: 11, type: env ?? '', rn_version: expect.any(String) },
  ]);
  expect(phone.host.containers.at(-1)).toMatchObject({
    url: '/community/group/11',
    kind: 'presented',
    launchProps: { pageSource: 'cell-page' },
  });
});
