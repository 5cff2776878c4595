/*
 * Keeps the ad that a slot loaded last and links the request view with the views that show it. The
 * tags of the two display views flow into `requestProps`, and the request's callbacks put the
 * loaded ad into state, from which the caller picks what to render.
 */
import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { type BannerAdInfo, DFPAdType, type NativeAdAssets } from './adRecords.ts';
import type { AdRequestHandle } from './DFPNativeAdRequest.tsx';
import { useTaggedView } from './useTaggedView.ts';

/**
 * Checking `type` tells TypeScript which payload is there, so a banner's size cannot be read from
 * a native ad.
 */
type Ad =
  | { type: typeof DFPAdType.unknown }
  | { type: typeof DFPAdType.native; nativeAd: NativeAdAssets }
  | { type: typeof DFPAdType.banner; banner: BannerAdInfo };

/**
 * Holds a slot's latest ad. Spread `requestProps` on the request view, and the two views' props on the views that show
 * the ad.
 */
export function useAd(onAdLoaded?: () => void) {
  const request = useRef<AdRequestHandle>(null);
  const [ad, setAd] = useState<Ad>({ type: DFPAdType.unknown });
  const nativeAdView = useTaggedView();
  const bannerView = useTaggedView();
  // A new ad replaces the former one whatever its kind, so the slot never holds a native ad and a
  // banner together.
  const load = (loaded: Ad) => {
    setAd(loaded);
    onAdLoaded?.();
  };
  return {
    ad,
    nativeAdView: nativeAdView.view,
    bannerView: bannerView.view,
    requestProps: {
      ref: request,
      nativeAdViewTag: nativeAdView.tag,
      bannerViewTag: bannerView.tag,
      onNativeAdLoaded: (nativeAd: NativeAdAssets) => load({ type: DFPAdType.native, nativeAd }),
      onBannerViewLoaded: (banner: BannerAdInfo) => load({ type: DFPAdType.banner, banner }),
    },
    // The menu is opened through the request view's handle, so this does nothing while that view
    // is not mounted.
    openMenu: (button: View | null) => request.current?.didClickMenu(button),
  };
}
