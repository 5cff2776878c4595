/*
 * Records what two tabs show at each commit, to check when new rows reach the closed one. The
 * order of commits is the result under test, not just the final state.
 */
import { act, render } from '@testing-library/react';
import { useLayoutEffect } from 'react';
import { expect, test } from 'vitest';
import { useTabContent } from './useTabContent.ts';

const commits: string[] = [];

function Tabs({ rows, selected }: { rows: string; selected: string }) {
  const hot = useTabContent(rows, selected === 'hot');
  const groups = useTabContent(rows, selected === 'groups');
  // Without a dependency list this runs after every commit of the component, including the
  // deferred one.
  useLayoutEffect(() => void commits.push(`hot: ${hot}, groups: ${groups}`));
  return null;
}

function openTabs() {
  const { rerender } = render(<Tabs rows="none" selected="hot" />);
  return (rows: string, selected: string) => {
    // Drops the commits of earlier renders; the array is shared by all tests.
    commits.length = 0;
    act(() => rerender(<Tabs rows={rows} selected={selected} />));
    return commits;
  };
}

test('new rows render on the open tab first, and then on a tab that has not been opened', () => {
  const update = openTabs();
  expect(update('first', 'hot')).toEqual(['hot: first, groups: none', 'hot: first, groups: first']);
});

test('a tab renders its latest rows at once when it is opened, and also after it has been left', () => {
  const update = openTabs();
  // Only the first commit matters here, since opening the tab also changes the deferred value and
  // may cause another.
  expect(update('first', 'groups')[0]).toBe('hot: first, groups: first');
  expect(update('second', 'hot')).toEqual(['hot: second, groups: second']);
});
