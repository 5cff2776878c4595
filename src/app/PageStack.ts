import { Modal } from '#components/modal/Modal.tsx';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { BRPageNames } from './BRPageNames.ts';
import { CommunityPageNames } from './CommunityPageNames.ts';
import type { PageContextValue } from './contexts.ts';

/**
 * The app's home shows these two pages side by side, so either may be above the other in the stack and both are
 * visible.
 */
const otherHome: Record<string, string> = {
  [CommunityPageNames.CommunityHome]: BRPageNames.BrHomePage,
  [BRPageNames.BrHomePage]: CommunityPageNames.CommunityHome,
};

/** Bottom first. An entry is "name#id", plus "@tab" once the page has reported a tab. */
const entries: string[] = [];
let lastPageId = 0;
const closed = new Set<number>();

const entryOf = ({ pageName, pageId }: PageContextValue) => `${pageName}#${pageId}`;
const withoutTab = (entry: string) => entry.split('@', 1)[0];
const pageNameOf = (entry: string) => entry.split('#', 1)[0] as string;

/** The open pages of all containers, in the order in which they were opened. */
export const PageStack = {
  pushPage(pageName: string): number {
    lastPageId += 1;
    const page = { pageName, pageId: lastPageId };
    entries.push(entryOf(page));
    J6PubSub.publish(J6PubSubEvents.PUSH_PAGE, page);
    return page.pageId;
  },
  appendPageTab(pageName: string, pageId: number, tabName: string): void {
    const entry = entryOf({ pageName, pageId });
    const index = entries.findIndex((each) => withoutTab(each) === entry);
    if (index >= 0) entries[index] = `${entry}@${tabName}`;
    J6PubSub.publish(J6PubSubEvents.CHANGE_PAGE_TAB, { pageName, pageId, tabName });
  },
  /** Removes the top entry, even if it belongs to another page. */
  popPage(pageName: string, pageId: number): void {
    entries.pop();
    closed.add(pageId);
    J6PubSub.publish(J6PubSubEvents.POP_PAGE, { pageName, pageId });
  },

  /** Lets a late response check that its page is still open. */
  isClosed: ({ pageId }: PageContextValue): boolean => closed.has(pageId),
  /** Whether the user sees this page, and this tab of it when one is named. */
  isPageOnTop(page: PageContextValue, tabName = '', checkModal = true): boolean {
    const [bottom = ''] = entries;
    const top = entries.at(-1);
    if (!top || (checkModal && Modal.haveModal(page))) return false;
    const isTarget = (entry: string) =>
      tabName ? entry === `${entryOf(page)}@${tabName}` : withoutTab(entry) === entryOf(page);
    const isUnderOtherHome = entries.length === 2 && otherHome[page.pageName] === pageNameOf(top);
    return isTarget(top) || (isUnderOtherHome && isTarget(bottom));
  },
  isModalOnTop(page: PageContextValue, modalId: string): boolean {
    return PageStack.isPageOnTop(page, '', false) && Modal.getPageModals(page)?.at(-1)?.modalId === modalId;
  },
};
