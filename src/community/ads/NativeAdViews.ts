/** The host's ad views, each rendered only where the host has registered it. */
export { DFPAdSize, DFPAdType } from './adRecords.ts';
export { DFPBannerView } from './DFPBannerView.tsx';
export { DFPNativeAdRequest } from './DFPNativeAdRequest.tsx';
export { DFPBannerContainerView, GADMediaView, GADUnifiedNativeAdView } from './hostAdViews.tsx';
export { NativoAd } from './NativoAd.tsx';
