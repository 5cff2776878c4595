/*
 * Joins a web view to the controls around it: `viewProps` goes onto the view and feeds the state,
 * while the other members read that state or command the view through its ref.
 */
import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { WebView, WebViewNavigation } from 'react-native-webview';
import { Toast } from '#native-modules/Toast.ts';

/**
 * All fields are optional because nothing is known before the first navigation event; each later
 * event replaces the whole state.
 */
type State = Partial<Pick<WebViewNavigation, 'canGoBack' | 'canGoForward' | 'url' | 'title'>>;

/** Tracks the web view's location and loading progress. */
export function useWebPage() {
  const webView = useRef<WebView<object>>(null);
  const [{ canGoBack = false, canGoForward = false, url, title }, setState] = useState<State>({});
  const [loading, setLoading] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  // The native driver cannot animate the bar's width.
  const moveTo = (toValue: number, duration: number) =>
    Animated.timing(progress, { toValue, duration, useNativeDriver: false }).start();
  return {
    canGoBack,
    canGoForward,
    url,
    title,
    loading,
    progress,
    goBack: () => webView.current?.goBack(),
    goForward: () => webView.current?.goForward(),
    reload: () => webView.current?.reload(),
    // Fills the bar at once, without the 500 ms run that ends a normal load.
    stop(): void {
      progress.stopAnimation();
      progress.setValue(1);
      setLoading(false);
      webView.current?.stopLoading();
    },
    viewProps: {
      ref: webView,
      onNavigationStateChange: setState,
      // The bar runs to 0.9 in one second and waits there, since the real progress is not
      // measured.
      onLoadStart(): void {
        setLoading(true);
        progress.setValue(0);
        moveTo(0.9, 1000);
      },
      // Also called after a failed load, so the bar fills up then too.
      onLoadEnd(): void {
        setLoading(false);
        moveTo(1, 500);
      },
      onError: () => Toast.showErrorMessage('Failed to load. Please try refreshing.'),
    },
  };
}

export type WebPage = ReturnType<typeof useWebPage>;
