/*
 * Checks how marked-up text is split into runs, and which font each run gets once `MarkdownText`
 * renders it. The table calls `markedRuns` directly, while the last test reads the computed font
 * of rendered text.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { runOnPhone } from '../../../host/testing.tsx';
import { markedRuns } from './markedText.tsx';

// A marked run sits at an odd index, so '**a' must keep the empty run before 'a'. The child 7 is
// no string and yields one empty run.
test.each([
  ['Get **50%** off', undefined, ['Get ', '50%', ' off']],
  ['plain', undefined, ['plain']],
  ['**a', undefined, ['', 'a']],
  ['', 'child **x**', ['child ', 'x', '']],
  [undefined, 7, ['']],
  [['Thank ', 'Ann ** Lee', '!'], undefined, ['Thank ', 'Ann ** Lee', '!']],
])('%j with the child %j has the runs %j', (text, child, runs) => {
  expect(markedRuns(text, child)).toEqual(runs);
});

test('emphasised runs are one weight heavier than plain ones', () => {
  runOnPhone({ phone: 'ios' });
  // Unmounts after reading, since a second 'plain' on the page would make `getByText` throw.
  const facesWith = (fonts: { lightFont?: boolean; boldFont?: boolean }) => {
    const { getByText, unmount } = render(<MarkdownText markdown="plain**marked**" {...fonts} />);
    const faces = ['plain', 'marked'].map((run) => getComputedStyle(getByText(run)).fontFamily);
    unmount();
    return faces;
  };
  expect(facesWith({})).toEqual(['ProximaNova-Regular', 'ProximaNova-Semibold']);
  expect(facesWith({ lightFont: true })).toEqual(['ProximaNova-Light', 'ProximaNova-Semibold']);
  expect(facesWith({ lightFont: true, boldFont: true })).toEqual(['ProximaNova-Semibold', 'ProximaNova-Bold']);
});
