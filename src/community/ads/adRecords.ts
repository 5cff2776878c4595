import type { NativeSyntheticEvent } from 'react-native';
import type { AdSize } from '#api/records.ts';

/** What a request brings. */
export const DFPAdType = { unknown: 'unknown', native: 'native', banner: 'banner' } as const;

export const DFPAdSize = { banner: '320x50', fullBanner: '320x100', mediumRectangle: '300x250' } as const;

export const NativoAdStyle = { inFeed: 'inFeed', post: 'post', comments: 'comments' } as const;

export interface NativeAdAssets {
  headline?: string;
  body?: string;
  advertiser?: string;
  icon?: string;
  callToAction?: string;
  hasVideo?: boolean;
  hasMediaContent?: boolean;
  /** Width over height. */
  mediaAspectRatio?: number;
}

export interface BannerAdInfo {
  width: number;
  height: number;
}

export interface NativoAdInfo {
  isAdContentAvailable?: boolean;
}

/** What both the request view and the banner view report. */
export interface AdEvents {
  onAppEvent?: (event: { name: string; info: unknown }) => void;
  /** The error carries all that the host tells. */
  onAdFailedToLoad?: (error: Error) => void;
  onAdOpened?: () => void;
  onAdClosed?: () => void;
  onAdLeftApplication?: () => void;
}

type Event<Payload> = NativeSyntheticEvent<Payload>;

/** The callbacks as the host's views call them. */
export const nativeAdEvents = (events: AdEvents) => ({
  onAppEvent: ({ nativeEvent: { name, info } }: Event<{ name: string; info: unknown }>) =>
    events.onAppEvent?.({ name, info }),
  onAdFailedToLoad: ({ nativeEvent: { error } }: Event<{ error?: { message?: string } }>) =>
    events.onAdFailedToLoad?.(Object.assign(new Error(error?.message), error)),
  onAdOpened: () => events.onAdOpened?.(),
  onAdClosed: () => events.onAdClosed?.(),
  onAdLeftApplication: () => events.onAdLeftApplication?.(),
});

/** "420x150"; nothing for what is no size. */
export function sizeText(size: AdSize): string {
  if (typeof size === 'string') return size;
  return size?.width && size.height ? `${size.width}x${size.height}` : '';
}
