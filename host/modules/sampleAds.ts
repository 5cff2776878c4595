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

type AdEvent = [callback: string, nativeEvent: object];

/** The event for an ad unit, by the last segment of the unit's name. */
const events: Record<string, AdEvent | undefined> = {
  banner: ['onBannerViewLoaded', { banner: { width: 300, height: 250 } }],
  video: ['onNativeAdLoaded', { nativeAd: { ...nativeAd, hasVideo: true, mediaAspectRatio: 1.78 } }],
  text: ['onNativeAdLoaded', { nativeAd: { headline: nativeAd.headline } }],
  none: ['onAdFailedToLoad', { error: { message: 'No ad to show' } }],
  silent: undefined,
};

/** The event that ends the request for an ad unit, or undefined if the request never ends. */
export function adEventFor(adUnitID: string): AdEvent | undefined {
  const unit = adUnitID.split('/').at(-1) ?? '';
  return unit in events ? events[unit] : ['onNativeAdLoaded', { nativeAd }];
}
