/*
 * Acts as a small browser around one iframe. `browser` is created once per mounted component and
 * keeps the history and a load counter outside React's state. Opening an address, following a link
 * and stepping through the history all end in `show`, which fetches the page, writes it into the
 * frame and tells the app. Only the loading state goes through React, to choose the cover over the
 * frame.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native-web';
import type { WebViewNavigation, WebViewProps } from 'react-native-webview';

interface Place {
  pages: string[];
  at: number;
}

type Handle = Pick<
  InstanceType<typeof import('react-native-webview').WebView>,
  'goBack' | 'goForward' | 'reload' | 'stopLoading'
>;

/**
 * The phone's web view: shows in a frame what the stand-in back ends answer for an address, and follows the links in
 * it. Scripts in the page don't run.
 */
export function WebView({ ref, ...props }: WebViewProps & { ref?: Ref<Handle> }) {
  const uri = props.source && 'uri' in props.source ? props.source.uri : '';
  const frame = useRef<HTMLIFrameElement>(null);
  // `browser` closes over the first render; through this ref it calls the handlers of the latest
  // one.
  const latest = useRef(props);
  latest.current = props;
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');

  const [browser] = useState(() => {
    let place: Place = { pages: [], at: -1 };
    // Number of the latest load. Raising it makes the answer to any earlier fetch stale.
    let load = 0;

    const tell = (loading: boolean, title = ''): { nativeEvent: WebViewNavigation } => {
      const { pages, at } = place;
      const nativeEvent: WebViewNavigation = {
        url: pages[at] ?? '',
        title,
        loading,
        canGoBack: at > 0,
        canGoForward: at < pages.length - 1,
        navigationType: 'other',
        lockIdentifier: 0,
      };
      latest.current.onNavigationStateChange?.(nativeEvent);
      return { nativeEvent };
    };
    const show = async (next: Place) => {
      // Moves before the fetch, so `tell` reports the new address and going back from a failed
      // page works.
      place = next;
      load += 1;
      const thisLoad = load;
      setState('loading');
      latest.current.onLoadStart?.(tell(true) as never);
      // A network failure and an error status both become undefined; an empty page is still a
      // page.
      const html = await fetch(next.pages[next.at] ?? '')
        .then((response) => (response.ok ? response.text() : undefined))
        .catch(() => undefined);
      const page = frame.current?.contentDocument;
      // If a second page is opened before the first has answered, `load` is 2 and the first
      // answer, with 1, is dropped.
      if (thisLoad !== load || !page) return;
      setState(html === undefined ? 'failed' : 'ready');
      page.documentElement.innerHTML = html ?? '';
      // The title can be read only after the HTML is in place.
      const event = tell(false, page.title) as never;
      if (html === undefined) latest.current.onError?.(event);
      latest.current.onLoadEnd?.(event);
    };
    const step = (by: number) => {
      // Past either end of the history there is no page and nothing happens. A step of 0 loads the
      // current page again.
      if (place.pages[place.at + by]) show({ ...place, at: place.at + by });
    };
    return {
      // Drops the pages ahead: with [a, b, c] at 0, opening d gives [a, d] at 1.
      open: (address: string) => show({ pages: [...place.pages.slice(0, place.at + 1), address], at: place.at + 1 }),
      follow(event: Event) {
        const link = (event.target as Element).closest('a')?.getAttribute('href');
        // Otherwise the frame would navigate by itself, past the history and the app's handlers.
        event.preventDefault();
        if (link) browser.open(new URL(link, place.pages[place.at]).href);
      },
      leave: () => {
        load += 1;
      },
      handle: {
        goBack: () => step(-1),
        goForward: () => step(1),
        reload: () => step(0),
        stopLoading: () => {
          // The fetch goes on, but its answer is ignored.
          load += 1;
          setState('ready');
          latest.current.onLoadEnd?.(tell(false) as never);
        },
      } satisfies Handle,
    };
  });
  useImperativeHandle(ref, () => browser.handle);
  useEffect(() => {
    const page = frame.current?.contentWindow;
    // The listener is on the window, so it outlives the HTML that `show` replaces. Adding the same
    // function again for a new `uri` has no effect.
    page?.addEventListener('click', browser.follow);
    browser.open(uri);
    return browser.leave;
  }, [browser, uri]);

  const cover: ReactNode =
    state === 'loading'
      ? props.startInLoadingState && props.renderLoading?.()
      : state === 'failed' && props.renderError?.('stand-in', -1, 'No page');
  return (
    <View style={[{ flex: 1, overflow: 'hidden' }, props.style]}>
      <iframe ref={frame} title="Web page" style={{ flex: 1, width: '100%', border: 0 }} />
      {cover && <View style={{ position: 'absolute', inset: 0 }}>{cover}</View>}
    </View>
  );
}
