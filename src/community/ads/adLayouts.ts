import type { TextStyle, ViewStyle } from 'react-native';
import type { TextElement } from '#components/base/styledText.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { clamp } from '#utils/numbers.ts';
import type { NativeAdAssets, NativoAdStyle } from './adRecords.ts';

export interface AdLayout {
  /** The top offset of the "Ad" tag. */
  tagTop: number;
  /** The texts' left margin; the advertiser's icon keeps the page's margin. */
  textInset: number;
  icon: { width: number; height: number; borderRadius: number };
  letterSize: number;
  Name: TextElement;
  name: TextStyle;
  Headline: TextElement;
  headline: TextStyle;
  bodyLines: number;
  /** The size of the thumbnail beside the texts. Without it, all media are as wide as the texts. */
  thumbnail?: { width: number; height: number };
  /** Puts the button under the texts where there is a thumbnail. */
  compactButton?: boolean;
  banner: ViewStyle;
  bannerFooter: ViewStyle;
}

/** How the ad rows differ between their three placements. */
export const adLayouts = {
  inFeed: {
    tagTop: 15,
    textInset: 16,
    icon: { width: 20, height: 20, borderRadius: 2 },
    letterSize: 12,
    Name: SemiboldText as TextElement,
    name: { fontSize: 14 },
    Headline: SemiboldText as TextElement,
    headline: { fontSize: 18, lineHeight: 22 },
    bodyLines: 2,
    thumbnail: { width: 102, height: 68 },
    banner: { marginTop: 14, marginBottom: 6 },
    bannerFooter: { marginBottom: 6 },
  },
  post: {
    tagTop: 15,
    textInset: 16,
    icon: { width: 16, height: 16, borderRadius: 8 },
    letterSize: 12,
    Name: Text as TextElement,
    name: { fontSize: 12, color: J6Colors.lightText },
    Headline: BoldText as TextElement,
    headline: { fontSize: 16, lineHeight: 20 },
    bodyLines: 2,
    thumbnail: { width: 132, height: 88 },
    compactButton: true,
    banner: { marginTop: 14, marginBottom: 8 },
    bannerFooter: { marginBottom: 10 },
  },
  comments: {
    tagTop: 25,
    textInset: 54,
    icon: { width: 34, height: 34, borderRadius: 17 },
    letterSize: 17,
    Name: SemiboldText as TextElement,
    name: { fontSize: 16 },
    Headline: SemiboldText as TextElement,
    headline: { fontSize: 18, lineHeight: 22 },
    bodyLines: 3,
    banner: { marginTop: 16, marginBottom: 8 },
    bannerFooter: { marginBottom: 10 },
  },
} satisfies Record<keyof typeof NativoAdStyle, AdLayout>;

/** The aspect ratio of full-width media, or nothing when the ad has none. */
export function wideMediaRatio({ thumbnail }: AdLayout, ad: NativeAdAssets): number | undefined {
  const { hasVideo, hasMediaContent, mediaAspectRatio: ratio = 0 } = ad;
  if (!thumbnail) return hasMediaContent ? clamp(ratio || 16 / 9, 0.5, 2) : undefined;
  return hasVideo && ratio >= 1 ? clamp(ratio, 1, 2) : undefined;
}
