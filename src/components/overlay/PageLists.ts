import type { PageContextValue } from '#app/contexts.ts';
import { J6PubSub, useBusEvent } from '#native-modules/J6PubSub.ts';
import type { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';

type PageEvent = (typeof J6PubSubEvents)['SHOW_MODAL' | 'POPUP_MODAL' | 'SHOW_TOOLTIP' | 'DISMISS_TOOLTIP'];

/** One list of modals or tooltips for each page id. The page's container renders the list and clears it on unmount. */
export class PageLists<Entry> {
  private readonly lists = new Map<number, Entry[]>();

  /** The page's list, or undefined if it never had one. */
  of(page: PageContextValue): Entry[] | undefined {
    return this.lists.get(page?.pageId);
  }

  add(page: PageContextValue, entry: Entry): void {
    const list = this.of(page) ?? [];
    list.push(entry);
    this.lists.set(page.pageId, list);
  }

  /** Removes the first entry that matches, and returns it. */
  take(page: PageContextValue, matches: (entry: Entry) => boolean): Entry | undefined {
    const list = this.of(page) ?? [];
    const index = list.findIndex(matches);
    return index < 0 ? undefined : list.splice(index, 1)[0];
  }
}

/** Throws unless the context identifies a page. `opening` is the start of the error message. */
export function checkPageContext(page: PageContextValue | null | undefined, opening: string): void {
  if (page?.pageId != null) return;
  throw new Error(
    `${opening} must set PageContext for Component, example: \nclass Page extends Component {\n  static contextType = PageContext;`,
  );
}

/** Callers may pass all their props as the context; only the page's identity can cross the host. */
export function publishForPage(event: PageEvent, { pageId, pageName }: PageContextValue): void {
  J6PubSub.publish(event, { pageId, pageName });
}

/** Calls back only for the events of this page. */
export function usePageEvent(event: PageEvent, pageId: number, callback: () => void): void {
  useBusEvent(event, (page) => {
    if (page.pageId === pageId) callback();
  });
}
