import type { ReactNode } from 'react';
import { host } from './current.ts';
import type { NativeElement } from './nativeViews.tsx';

interface HostView {
  /** What the view does by itself; returns how to end it. */
  run?(view: NativeElement): () => void;
  draw?(): ReactNode;
}

const later = (work: () => void) => {
  const timer = setTimeout(work, 0);
  return () => clearTimeout(timer);
};

const nativeAd = {
  headline: 'The stroller that folds with one hand, and stands by itself',
  body: 'Light enough for the stairs, wide enough for the groceries. Try it at home for thirty days.',
  advertiser: 'Linden & Sons',
  icon: '',
  callToAction: 'Shop now',
  hasVideo: false,
  hasMediaContent: true,
  mediaAspectRatio: 1.5,
};

/** What comes for an ad unit, by the last part of its name. */
const answers: Record<string, [event: string, payload: object] | undefined> = {
  banner: ['onBannerViewLoaded', { banner: { width: 300, height: 250 } }],
  video: ['onNativeAdLoaded', { nativeAd: { ...nativeAd, hasVideo: true, mediaAspectRatio: 1.78 } }],
  text: ['onNativeAdLoaded', { nativeAd: { headline: nativeAd.headline } }],
  none: ['onAdFailedToLoad', { error: { message: 'No ad to show' } }],
  silent: undefined,
};

/** The views of the stand-in host that do or show something. */
export const hostViews: Record<string, HostView> = {
  RNDFPNativeAdRequest: {
    run(view) {
      view.addEventListener('didClickMenu', () => host.openOutside('The menu of an ad'));
      return later(() => {
        const unit = String(view.nativeProps.adUnitID).split('/').at(-1) ?? '';
        const [event, nativeEvent] = (unit in answers ? answers[unit] : ['onNativeAdLoaded', { nativeAd }]) ?? [];
        if (event) view.nativeProps[event]?.({ nativeEvent });
      });
    },
  },
  RNDFPBannerView: {
    run(view) {
      const load = () => view.nativeProps.onSizeChange?.({ nativeEvent: { width: 320, height: 50 } });
      view.addEventListener('loadBanner', load);
      return () => view.removeEventListener('loadBanner', load);
    },
  },
  RNNativoAdView: {
    run: (view) =>
      later(() => {
        view.nativeProps.onSizeChange?.({ nativeEvent: { width: view.offsetWidth, height: 120 } });
        view.nativeProps.onAdLoaded?.({ nativeEvent: { adData: { isAdContentAvailable: true } } });
      }),
  },
  RNGADMediaView: {
    draw: () => (
      <img alt="" src="/pictures/park/ad.svg" style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    ),
  },
};
