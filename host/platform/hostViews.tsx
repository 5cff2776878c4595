/*
 * Gives the browser versions of native ad views, keyed by native view name.
 * `requireNativeComponent` looks an entry up, draws its `render` when the view has no children,
 * and calls its `run` after mounting, once the props are on the element. From then on an entry
 * answers by calling the handlers in `nativeProps`, with the payload wrapped in `nativeEvent`.
 */
import type { ReactNode } from 'react';
import { adEventFor } from '../modules/sampleAds.ts';
import { host } from './current.ts';
import type { NativeElement } from './nativeViews.tsx';

interface HostView {
  /** Starts the view's own behaviour and returns its clean-up. */
  run?(view: NativeElement): () => void;
  render?(): ReactNode;
}

/**
 * Moves the work out of the mount effect into a timer; the returned clean-up cancels it if the
 * view unmounts first.
 */
const later = (work: () => void) => {
  const timer = setTimeout(work, 0);
  return () => clearTimeout(timer);
};

const adImage = () => (
  <img alt="" src="/pictures/park/ad.svg" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
);

/** The stand-in host's native views that have content or behaviour. */
export const hostViews: Record<string, HostView> = {
  RNDFPNativeAdRequest: {
    run(view) {
      view.addEventListener('didClickMenu', () => host.openOutside('The menu of an ad'));
      return later(() => {
        // Without an event for this ad unit, `event` is undefined and no handler is called.
        const [event, nativeEvent] = adEventFor(String(view.nativeProps.adUnitID)) ?? [];
        if (event) view.nativeProps[event]?.({ nativeEvent });
      });
    },
  },
  RNDFPBannerView: {
    render: adImage,
    run(view) {
      // Reads `nativeProps` at each command, so a handler from a later render is the one that gets
      // the size.
      const load = () => view.nativeProps.onSizeChange?.({ nativeEvent: { width: 320, height: 50 } });
      view.addEventListener('loadBanner', load);
      return () => view.removeEventListener('loadBanner', load);
    },
  },
  RNNativoAdView: {
    render: adImage,
    run: (view) =>
      later(() => {
        view.nativeProps.onSizeChange?.({ nativeEvent: { width: view.offsetWidth, height: 120 } });
        view.nativeProps.onAdLoaded?.({ nativeEvent: { adData: { isAdContentAvailable: true } } });
      }),
  },
  RNDFPBannerContainerView: { render: adImage },
  RNGADMediaView: { render: adImage },
};
