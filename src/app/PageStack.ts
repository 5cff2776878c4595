import { Modal } from '#components/modal/Modal.tsx';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { BRPageNames } from './BRPageNames.ts';
import { CommunityPageNames } from './CommunityPageNames.ts';
import type { PageContextValue } from './contexts.ts';

/** The app's home shows these two side by side: either may lie on the other while the user sees it. */
const otherHome: Record<string, string> = {
  [CommunityPageNames.CommunityHome]: BRPageNames.BrHomePage,
  [BRPageNames.BrHomePage]: CommunityPageNames.CommunityHome,
};

/** Bottom first: page name, "#", page id, and "@" with the tab once the page has told one. */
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
  /** Removes the entry on top, whichever it is. */
  popPage(pageName: string, pageId: number): void {
    entries.pop();
    closed.add(pageId);
    J6PubSub.publish(J6PubSubEvents.POP_PAGE, { pageName, pageId });
  },

  /** Late answers to what a closed page has asked for must lead nowhere. */
  isClosed: ({ pageId }: PageContextValue): boolean => closed.has(pageId),
  /** Whether the user sees this page, and this tab of it when one is named. */
  isPageOnTop(page: PageContextValue, tabName = '', checkModal = true): boolean {
    const [bottom = ''] = entries;
    const top = entries.at(-1);
    if (!top || (checkModal && Modal.haveModal(page))) return false;
    const isAsked = (entry: string) =>
      tabName ? entry === `${entryOf(page)}@${tabName}` : withoutTab(entry) === entryOf(page);
    const isUnderOtherHome = entries.length === 2 && otherHome[page.pageName] === pageNameOf(top);
    return isAsked(top) || (isUnderOtherHome && isAsked(bottom));
  },
  isModalOnTop(page: PageContextValue, modalId: string): boolean {
    return PageStack.isPageOnTop(page, '', false) && Modal.getPageModals(page)?.at(-1)?.modalId === modalId;
  },
};
