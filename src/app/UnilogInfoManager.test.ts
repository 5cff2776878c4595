/*
 * Follows one page, a cell inside it and a modal above it through entering, tab selection and
 * leaving. The steps build on each other, because each component caches the context that it found
 * last.
 */
import { expect, test } from 'vitest';
import { UnilogInfoManager } from './UnilogInfoManager.ts';

test('a page source names the nearest page or modal, its tab and what was pressed', () => {
  const page = { parent: null };
  const cell = { parent: { parent: page } };
  const modal = { parent: page };
  const source = (component: Parameters<typeof UnilogInfoManager.genPageSource>[0]) =>
    UnilogInfoManager.genPageSource(component, 'buy-btn');
  expect(source(cell)).toBe('buy-btn');
  UnilogInfoManager.enterPage(page, '', 'topic-page');
  UnilogInfoManager.enterPage(modal, 'topic-page', 'sort-modal');
  expect(source(cell)).toBe('topic-page__buy-btn');
  expect(UnilogInfoManager.openAppPageSource).toBe('');
  UnilogInfoManager.selectTab(page, 'hot-tab');
  // The tab goes to the nearest context, so a child of the modal changes the modal's tab and
  // leaves the page's alone.
  UnilogInfoManager.selectTab({ parent: modal }, 'new-tab');
  expect([source(cell), source(modal)]).toEqual(['topic-page__hot-tab__buy-btn', 'sort-modal__new-tab__buy-btn']);
  expect(UnilogInfoManager.genPageSource(cell)).toBe('topic-page__hot-tab');

  // An event that a cell logs while its page closes still names the page.
  UnilogInfoManager.leavePage(page);
  expect(source(cell)).toBe('topic-page__hot-tab__buy-btn');
  // A new component has nothing cached and the page has dropped its own context, so only the
  // suffix is left.
  expect(source({ parent: page })).toBe('buy-btn');
});
