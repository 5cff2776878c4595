/*
 * Wraps the host's ad view and lets the host decide its height. The height starts at 1, and each
 * size event stores a new one for the next render before the caller hears of it. When the host
 * view is not available, nothing renders.
 */
import { useState } from 'react';
import type { NativeSyntheticEvent, StyleProp, ViewStyle } from 'react-native';
import { nativeView } from '#native-modules/nativeView.ts';
import type { BannerAdInfo, NativoAdInfo, NativoAdStyle } from './adRecords.ts';

interface Props {
  sectionURL: string;
  adStyle: keyof typeof NativoAdStyle;
  isActive?: boolean;
  onAdLoaded?: (adData: NativoAdInfo) => void;
  onSizeChange?: (size: BannerAdInfo) => void;
  /**
   * Applied after the reported height, so a height given here would override it.
   */
  style?: StyleProp<ViewStyle>;
}

const nativoView = nativeView<Record<string, unknown>>('RNNativoAdView');

/** An ad that the host renders itself, at the height that it reports. */
export function NativoAd({ isActive = true, onAdLoaded, onSizeChange, style, ...props }: Props) {
  // A view without a height would never start loading.
  const [height, setHeight] = useState(1);
  const NativeNativoAd = nativoView();
  return (
    NativeNativoAd && (
      <NativeNativoAd
        {...props}
        isActive={isActive}
        onAdLoaded={({ nativeEvent: { adData } }: NativeSyntheticEvent<{ adData?: NativoAdInfo }>) => {
          // The event can come without data, and the caller is then not told.
          if (adData) onAdLoaded?.(adData);
        }}
        onSizeChange={({ nativeEvent }: NativeSyntheticEvent<BannerAdInfo>) => {
          // A reported 320 by 0 becomes 320 by 1, for the caller as well as for the view.
          const size = { width: nativeEvent.width, height: Math.max(nativeEvent.height, 1) };
          setHeight(size.height);
          onSizeChange?.(size);
        }}
        style={[{ height }, style]}
      />
    )
  );
}
