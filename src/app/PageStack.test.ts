/*
 * Checks what the page stack publishes and how it decides which page or modal the user sees. The
 * stack is module state that outlives a test, so the first test pops as often as it pushes, and
 * the others build their stack through `open`, which first removes the pages of its previous call.
 */
import { expect, test } from 'vitest';
import { Modal } from '#components/modal/Modal.tsx';
import { runOnPhone } from '../../host/testing.tsx';
import { BRPageNames } from './BRPageNames.ts';
import { CommunityPageNames } from './CommunityPageNames.ts';
import type { PageContextValue } from './contexts.ts';
import { PageStack } from './PageStack.ts';

const community = CommunityPageNames.CommunityHome;
const registry = BRPageNames.BrHomePage;
const topic = CommunityPageNames.TopicDetail;

/** Opens the pages on top of each other and returns the bottom one. */
function open(...pageNames: string[]): PageContextValue {
  // The empty name does no harm, because `popPage` removes whatever entry is on top and uses its
  // arguments only for the closed ids and the event.
  while (pages.length) PageStack.popPage('', pages.pop() ?? 0);
  pages.push(...pageNames.map(PageStack.pushPage));
  return { pageName: pageNames[0] ?? '', pageId: pages[0] ?? 0 };
}
const pages: number[] = [];

test('every change is published, also one that concerns no open page', () => {
  const { published } = runOnPhone();
  const page = { pageName: community, pageId: PageStack.pushPage(community) };
  // No entry has id 99, so the stack stays as it is and only the event goes out. The next call, in
  // contrast, does remove the community page, although it names another one.
  PageStack.appendPageTab(community, 99, '2');
  PageStack.popPage(topic, 99);
  expect(published).toEqual([
    { name: 'push_page', data: page },
    { name: 'change_page_tab', data: { pageName: community, pageId: 99, tabName: '2' } },
    { name: 'pop_page', data: { pageName: topic, pageId: 99 } },
  ]);
  expect(PageStack.isPageOnTop(page)).toBe(false);
  // Ids keep counting up after a page is popped, so a closed page's id is not given out again.
  expect(PageStack.pushPage(community)).toBe(page.pageId + 1);
  PageStack.popPage(community, page.pageId + 1);
});

test('a page is on top with the tab that it reported last', () => {
  const page = open(community);
  for (const tab of ['1', '0']) PageStack.appendPageTab(page.pageName, page.pageId, tab);
  expect(['', '0', '1'].map((tab) => PageStack.isPageOnTop(page, tab))).toEqual([true, true, false]);
});

test.each([
  [[community, registry], true],
  [[registry, community], true],
  [[community, community], false],
  [[topic, community], false],
  [[community, registry, topic], false],
])('with %j open, the bottom page is on top: %j', (pageNames, expected) => {
  // The bottom page counts as visible only with exactly two entries that are each other's home
  // counterpart.
  expect(PageStack.isPageOnTop(open(...pageNames))).toBe(expected);
});

test('a page under its own modal is not on top, but the modal is', () => {
  const page = open(topic);
  expect(PageStack.isModalOnTop(page, 'rules')).toBe(false);
  Modal.showDialog(page, { modalName: 'rules', render: () => null }, 'rules');
  expect(PageStack.isPageOnTop(page)).toBe(false);
  expect(PageStack.isPageOnTop(page, '', false)).toBe(true);
  expect(PageStack.isModalOnTop(page, 'rules')).toBe(true);
  expect(PageStack.isModalOnTop(page, 'other')).toBe(false);
});
