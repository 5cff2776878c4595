/*
 * Works out, as plain data, which callbacks a native view would get when it loads something or its
 * frame changes. `sourceOf` reduces a view's props to one string, and `loadEvents` turns that
 * string and the offline flag into a list of callback names and payloads, in the order of the
 * load's stages. `layoutEvents` does the same for a new frame. No callback is called here and no
 * state is kept.
 */
import { adEventFor } from '../modules/sampleAds.ts';
import type { Box } from './Layout.ts';
import { linesOf } from './measureText.ts';
import { isImage, isInput, isText, type NativeView, reactProps } from './NativeView.ts';

/** The name of a callback prop, and its `nativeEvent`. */
export type ViewEvent = [callback: string, nativeEvent?: object];

export const IMAGE_SIZE = { width: 1200, height: 900 };
export const OFFLINE = 'Network request failed';

/** The source that a view loads by itself, if any. The view reloads when it changes. */
export function sourceOf(view: NativeView): string | undefined {
  // `undefined` means that the view loads nothing by itself; a view that passes this test gets a
  // string, even without an address.
  if (!isImage(view) && !/^RCTVideo$|WebView$|^RNDFP|^RNNativo/.test(view.type)) return undefined;
  const { source, src, newSource, adUnitID } = reactProps(view);
  // `flat` treats a single source and a list of sources alike; of a list, the first one counts.
  const [first] = [newSource ?? source ?? src].flat();
  return first?.uri ?? adUnitID ?? '';
}

/** The events with which an image, a video, a web page or an ad reports the end of its load. */
export function loadEvents({ view, frame }: Box, source: string, isOffline: boolean): ViewEvent[] {
  // Addresses of other kinds, such as `file:` or `data:`, need no network and still load offline.
  const fails = isOffline && source.startsWith('http');
  if (isImage(view)) {
    const result: ViewEvent = fails
      ? ['onError', { error: OFFLINE }]
      : ['onLoad', { source: { uri: source, ...IMAGE_SIZE } }];
    return [['onLoadStart'], result, ['onLoadEnd']];
  }
  if (view.type.endsWith('WebView')) {
    const page = { url: source || 'about:blank', title: '', canGoBack: false, canGoForward: false, loading: false };
    const start: ViewEvent = ['onLoadingStart', { ...page, loading: true }];
    if (fails) return [start, ['onLoadingError', { ...page, code: -1009, description: OFFLINE }]];
    return [start, ['onLoadingProgress', { ...page, progress: 1 }], ['onLoadingFinish', page]];
  }
  if (view.type === 'RCTVideo') {
    if (fails) return [['onVideoError', { error: { errorString: OFFLINE } }]];
    return [['onVideoLoad', { duration: 20, currentTime: 0, naturalSize: IMAGE_SIZE }], ['onReadyForDisplay']];
  }
  // Ads don't use `fails`: their source can be an ad unit's ID, which need not start with "http".
  if (isOffline) return [['onAdFailedToLoad', { error: { message: OFFLINE } }]];
  switch (view.type) {
    case 'RNDFPNativeAdRequest': {
      const event = adEventFor(source);
      return event ? [event] : [];
    }
    case 'RNDFPBannerView':
      return [['onSizeChange', { width: 320, height: 50 }]];
    case 'RNNativoAdView':
      return [
        ['onSizeChange', { width: frame.width, height: 120 }],
        ['onAdLoaded', { adData: { isAdContentAvailable: true } }],
      ];
    default:
      return [];
  }
}

/** The events of a view whose frame has changed. */
export function layoutEvents({ view, frame }: Box): ViewEvent[] {
  const events: ViewEvent[] = [['onLayout', { layout: frame }]];
  const { onTextLayout, onContentSizeChange } = reactProps(view);
  if (isText(view) && onTextLayout) events.push(['onTextLayout', { lines: linesOf(view, frame.width) }]);
  if (isInput(view) && onContentSizeChange) {
    // Three lines of 20 give a height of 60; no lines give 0.
    const height = linesOf(view, frame.width).reduce((sum, line) => sum + line.height, 0);
    events.push(['onContentSizeChange', { contentSize: { width: frame.width, height } }]);
  }
  return events;
}
