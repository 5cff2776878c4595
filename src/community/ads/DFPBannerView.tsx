/*
 * Wraps the host's banner view, with an optional label above or below it. The load command is sent
 * once after mounting, and the host then reports a size. Until both sides of that size are
 * positive, the banner takes no space and the label is hidden.
 */
import { useEffect, useRef, useState } from 'react';
import { type NativeSyntheticEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import type { AdSize } from '#api/records.ts';
import { nativeView } from '#native-modules/nativeView.ts';
import { type AdEvents, type BannerAdInfo, nativeAdEvents } from './adRecords.ts';
import { Commands, openAdMenu } from './adViewCommands.ts';
import { SponsoredLabel } from './SponsoredLabel.tsx';

interface DFPBannerViewProps extends AdEvents {
  adUnitID?: string;
  adSize?: AdSize;
  validAdSizes?: AdSize[];
  pageSource?: string;
  onSizeChange?: (size: BannerAdInfo) => void;
  onAdLoaded?: () => void;
  /** The style of the box around the banner and its label. */
  style?: StyleProp<ViewStyle>;
  /** The banner's style, applied once it has a size. */
  adStyle?: StyleProp<ViewStyle>;
  adLabelStyle?: StyleProp<ViewStyle>;
  adLabelPosition?: 'top' | 'bottom' | 'none';
}

const bannerView = nativeView<Record<string, unknown>>('RNDFPBannerView');

/** A banner that the host loads and places itself. */
export function DFPBannerView(props: DFPBannerViewProps) {
  // The size handler is taken out of the rest, since the host's event has to be unpacked and
  // compared first.
  const { style, adStyle, adLabelStyle, adLabelPosition = 'none', validAdSizes = [], onSizeChange, ...rest } = props;
  const NativeBanner = bannerView();
  const banner = useRef<View>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  // The command needs a mounted view, so it waits for the effect. Without a native banner the ref
  // is null and nothing is sent.
  useEffect(() => {
    if (banner.current) Commands.loadBanner(banner.current);
  }, []);

  // This return must stay below the hooks, which have to run in the same order on each render.
  if (!NativeBanner) return null;
  const changeSize = ({ nativeEvent: { width, height } }: NativeSyntheticEvent<BannerAdInfo>) => {
    // A repeated size causes neither a new render nor a second call of the parent's handler.
    if (width === size.width && height === size.height) return;
    setSize({ width, height });
    onSizeChange?.({ width, height });
  };
  // A size of 320 by 0 still counts as hidden.
  const isVisible = size.width > 0 && size.height > 0;
  const label = (position: typeof adLabelPosition) =>
    isVisible &&
    adLabelPosition === position && (
      <SponsoredLabel
        style={[{ alignSelf: 'stretch', marginHorizontal: 16, marginVertical: 2 }, adLabelStyle]}
        onPressMenu={(button) => openAdMenu(banner.current, button)}
      />
    );
  return (
    <View style={style}>
      {label('top')}
      <NativeBanner
        {...rest}
        {...nativeAdEvents(rest)}
        ref={banner}
        validAdSizes={validAdSizes}
        onSizeChange={changeSize}
        onAdLoaded={() => rest.onAdLoaded?.()}
        style={isVisible ? [adStyle, size] : { width: 0, height: 0 }}
      />
      {label('bottom')}
    </View>
  );
}
