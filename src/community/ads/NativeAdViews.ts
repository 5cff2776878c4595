/** The host's ad views, each drawn only where the host has registered it. */
export { DFPAdSize, DFPAdType } from './adRecords';
export { DFPBannerView } from './DFPBannerView';
export { DFPNativeAdRequest } from './DFPNativeAdRequest';
export { DFPBannerContainerView, GADMediaView, GADUnifiedNativeAdView } from './hostAdViews';
export { NativoAd } from './NativoAd';
