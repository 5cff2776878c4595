import type { ReactNode, Ref } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { nativeView } from '#native-modules/nativeView.ts';

interface Props {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  collapsable?: boolean;
  removeClippedSubviews?: boolean;
}

interface NativeAdViewProps extends Props {
  headlineViewTag?: number | null;
  bodyViewTag?: number | null;
  callToActionViewTag?: number | null;
  advertiserViewTag?: number | null;
  iconViewTag?: number | null;
  mediaViewTag?: number | null;
  children?: ReactNode;
}

const nativeAdView = nativeView<NativeAdViewProps>('RNGADUnifiedNativeAdView');
const mediaView = nativeView<Props>('RNGADMediaView');
const bannerContainerView = nativeView<Props>('RNDFPBannerContainerView');

/** Receives the touches of a native ad, whose parts are rendered inside it. */
export function GADUnifiedNativeAdView(props: NativeAdViewProps) {
  const NativeAdView = nativeAdView();
  return NativeAdView && <NativeAdView {...props} />;
}

/** Shows the image or video of a native ad. */
export function GADMediaView(props: Props) {
  const MediaView = mediaView();
  return MediaView && <MediaView {...props} />;
}

/** The view into which the host places a banner. */
export function DFPBannerContainerView(props: Props) {
  const Container = bannerContainerView() ?? View;
  return <Container {...props} />;
}
