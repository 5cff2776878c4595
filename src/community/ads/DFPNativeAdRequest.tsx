/*
 * Requests an ad from the host and translates between React and the native view. Sizes go out as
 * strings, and events come back without their nativeEvent wrapper. The children are rendered
 * inside the native view, so the host can find the tagged views among them. On a host without this
 * view, a plain banner takes the place of the request and its children.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { type NativeSyntheticEvent, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import type { AdSize } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { nativeView } from '#native-modules/nativeView.ts';
import { type AdEvents, type BannerAdInfo, type NativeAdAssets, nativeAdEvents, sizeText } from './adRecords.ts';
import { Commands, openAdMenu } from './adViewCommands.ts';
import { DFPBannerView } from './DFPBannerView.tsx';

export interface AdRequestHandle {
  loadRequest(): void;
  /** Shows the host's menu for the current ad. */
  didClickMenu(button: View | null): void;
}

interface DFPNativeAdRequestProps extends AdEvents {
  ref?: Ref<AdRequestHandle>;
  adUnitID?: string;
  apsSlotUUID?: string;
  apsAdSize?: AdSize;
  /** Only the first valid size is used. */
  validAdSizes?: AdSize[];
  dfpAdSizes?: AdSize[];
  /** The views in which the host shows what it has loaded. */
  nativeAdViewTag?: number | null;
  bannerViewTag?: number | null;
  pageSource?: string;
  customTargeting?: Record<string, unknown>;
  autoLoad?: boolean;
  /** Whether the list that contains the ad is on screen. */
  isActive?: boolean;
  onNativeAdLoaded?: (nativeAd: NativeAdAssets) => void;
  onBannerViewLoaded?: (banner: BannerAdInfo) => void;
  onSizeChange?: (size: BannerAdInfo) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const requestView = nativeView<Record<string, unknown>>('RNDFPNativeAdRequest');

/**
 * Sizes without a usable text are dropped: a width of 0 with a height of 50 disappears, while 300
 * by 250 becomes "300x250". A missing list stays undefined and does not become an empty one.
 */
const sizeTexts = (sizes?: AdSize[]) => sizes?.map(sizeText).filter(Boolean);

/** Loads an ad. The parent renders the content according to the events that this reports. */
export function DFPNativeAdRequest({ ref, ...props }: DFPNativeAdRequestProps) {
  // The defaults also apply when a parent passes undefined explicitly, as an ad row does when it
  // has no isActive.
  const { autoLoad = true, isActive = true, validAdSizes = [], dfpAdSizes, apsAdSize, ...rest } = props;
  const request = useRef<View>(null);
  // Both methods read the ref when they are called, so the handle never has to be rebuilt. With
  // the substitute banner the ref stays null, and loadRequest does nothing.
  useImperativeHandle(
    ref,
    () => ({
      loadRequest() {
        if (request.current) Commands.loadRequest(request.current);
      },
      didClickMenu: (button) => openAdMenu(request.current, button),
    }),
    [],
  );

  // Filtering comes before the cut, so an invalid first entry does not use up the only place.
  const firstSize = sizeTexts(validAdSizes)?.slice(0, 1);
  const NativeRequest = requestView();
  // The substitute gets one size, the unit and the page source, but none of the event handlers, so
  // a parent hears nothing about this banner.
  if (!NativeRequest) {
    return (
      <DFPBannerView
        adUnitID={props.adUnitID}
        pageSource={props.pageSource}
        adSize={firstSize?.[0]}
        adLabelPosition="top"
        style={styles.substitute}
        adStyle={styles.banner}
      />
    );
  }
  // The order of the props matters: the rest still holds the parent's own handlers, and the
  // wrappers below must come after it to replace them. The children also travel in the rest.
  return (
    <NativeRequest
      {...rest}
      {...nativeAdEvents(rest)}
      ref={request}
      autoLoad={autoLoad}
      isActive={isActive}
      validAdSizes={firstSize}
      dfpAdSizes={sizeTexts(dfpAdSizes)}
      apsAdSize={apsAdSize && sizeText(apsAdSize)}
      onNativeAdLoaded={({ nativeEvent: { nativeAd } }: NativeSyntheticEvent<{ nativeAd?: NativeAdAssets }>) => {
        // An event without an ad is ignored, so the parent's callback can rely on its argument.
        if (nativeAd) rest.onNativeAdLoaded?.(nativeAd);
      }}
      onBannerViewLoaded={({ nativeEvent: { banner } }: NativeSyntheticEvent<{ banner?: BannerAdInfo }>) => {
        if (banner) rest.onBannerViewLoaded?.(banner);
      }}
      onSizeChange={({ nativeEvent: { width, height } }: NativeSyntheticEvent<BannerAdInfo>) =>
        rest.onSizeChange?.({ width, height })
      }
    />
  );
}

const styles = StyleSheet.create({
  substitute: {
    alignSelf: 'stretch',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  banner: { marginVertical: 4 },
});
