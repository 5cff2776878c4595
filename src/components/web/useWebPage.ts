import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { WebView, WebViewMessageEvent, WebViewNavigation } from 'react-native-webview';
import { isWebAddress, originOf } from '#utils/url.ts';
import { type PageMessage, parsePageMessage } from './parsePageMessage.ts';
import { type ProgressPace, useLoadProgress } from './useLoadProgress.ts';

interface Options {
  initAddress?: string;
  pace?: Partial<ProgressPace>;
  /** Whether the page counts as loading before the web view's first event. */
  startsLoading?: boolean;
  /** `origin` is the sender's, as the web view reports it. Without this callback, pages get no message channel. */
  onMessage?(message: PageMessage, origin: string | undefined): void;
  onAddressChanged?(address: string): void;
  onLoadStart?(): void;
  onLoadEnd?(url: string): void;
}

type Navigation = Partial<Pick<WebViewNavigation, 'canGoBack' | 'canGoForward' | 'title'>> & { address?: string };

interface LoadEvent {
  nativeEvent: Pick<WebViewNavigation, 'url' | 'loading'>;
}

/** The state and the commands of the web view that a `WebFrame` renders. */
export function useWebPage(options: Options = {}) {
  const { initAddress, onMessage } = options;
  const webView = useRef<WebView<object>>(null);
  const [source, setSource] = useState({ uri: initAddress, key: 0 });
  const [navigation, setNavigation] = useState<Navigation>({ address: initAddress });
  const latestAddress = useRef(initAddress);
  const [shownAddress, setShownAddress] = useState(initAddress);
  const progress = useLoadProgress(options.pace, options.startsLoading);
  const leaveFor = (url: string) => setShownAddress((old) => (originOf(old) === originOf(url) ? old : undefined));

  return {
    /** The last http or https address that the web view went to. */
    address: navigation.address,
    /** For address bars: the address of the page on the screen, or none while another site's may take its place. */
    shownAddress,
    title: navigation.title ?? '',
    canGoBack: navigation.canGoBack ?? false,
    canGoForward: navigation.canGoForward ?? false,
    loading: progress.loading,
    progress: progress.value,
    /** Unlike `address`, this does not wait for the next render. */
    currentOrigin: () => originOf(latestAddress.current),
    /** The title lasts until the next navigation. */
    setTitle: (title: string) => setNavigation((old) => ({ ...old, title })),
    goBack: () => webView.current?.goBack(),
    goForward: () => webView.current?.goForward(),
    reload: () => webView.current?.reload(),
    inject: (script: string) => webView.current?.injectJavaScript(script),
    stop(): void {
      progress.stop();
      webView.current?.stopLoading();
    },
    open(uri: string): void {
      latestAddress.current = uri;
      leaveFor(uri);
      setNavigation((old) => ({ ...old, address: uri }));
      // A web view ignores an unchanged source even if it has navigated away, so returning to that URL needs a new key.
      setSource((old) => ({ uri, key: old.uri === uri ? old.key + 1 : old.key }));
    },
    source,
    viewProps: {
      ref: webView,
      onNavigationStateChange({ url, title, canGoBack, canGoForward }: WebViewNavigation): void {
        if (isWebAddress(url) && url !== latestAddress.current) {
          latestAddress.current = url;
          options.onAddressChanged?.(url);
        }
        setNavigation({ address: latestAddress.current, title, canGoBack, canGoForward });
      },
      onLoadStart({ nativeEvent: { url } }: LoadEvent): void {
        // Android reports a start once the new page has arrived, iOS when the old page has only asked for it.
        if (Platform.OS === 'android') setShownAddress(url);
        else leaveFor(url);
        progress.start();
        options.onLoadStart?.();
      },
      onLoad({ nativeEvent: { url, loading } }: LoadEvent): void {
        // iOS also reports an end when a page changes its history, and then names the address that is still to arrive.
        if (Platform.OS === 'ios' && !loading) setShownAddress(url);
      },
      onLoadEnd({ nativeEvent }: LoadEvent): void {
        progress.end();
        options.onLoadEnd?.(nativeEvent.url);
      },
      onMessage:
        onMessage &&
        (({ nativeEvent }: WebViewMessageEvent) => {
          const message = parsePageMessage(nativeEvent.data);
          if (message) onMessage(message, originOf(nativeEvent.url));
        }),
    },
  };
}

export type WebPage = ReturnType<typeof useWebPage>;
