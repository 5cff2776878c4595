import type { NativeSyntheticEvent } from 'react-native';
import type { AdSize } from '#api/records.ts';

/** The kinds of ad that a request can return. */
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

/** The events that both the request view and the banner view report. */
export interface AdEvents {
  onAppEvent?: (event: { name: string; info: unknown }) => void;
  /** The error carries all fields of the host's event. */
  onAdFailedToLoad?: (error: Error) => void;
  onAdOpened?: () => void;
  onAdClosed?: () => void;
  onAdLeftApplication?: () => void;
}

type Event<Payload> = NativeSyntheticEvent<Payload>;

/** Adapts the callbacks to the native events of the host's views. */
export const nativeAdEvents = (events: AdEvents) => ({
  onAppEvent: ({ nativeEvent: { name, info } }: Event<{ name: string; info: unknown }>) =>
    events.onAppEvent?.({ name, info }),
  onAdFailedToLoad: ({ nativeEvent: { error } }: Event<{ error?: { message?: string } }>) =>
    events.onAdFailedToLoad?.(Object.assign(new Error(error?.message), error)),
  onAdOpened: () => events.onAdOpened?.(),
  onAdClosed: () => events.onAdClosed?.(),
  onAdLeftApplication: () => events.onAdLeftApplication?.(),
});

/** Formats a size as "420x150"; an invalid size gives an empty string. */
export function sizeText(size: AdSize): string {
  if (typeof size === 'string') return size;
  return size?.width && size.height ? `${size.width}x${size.height}` : '';
}
