/*
 * Shows an ad that fills one slide of the banner, either as a native ad drawn here or as a banner
 * view from the host. A single useAd call supplies the current ad, the props for the request and
 * the tagged views, so that what the request loads is what the slide renders. The sponsored tag is
 * a sibling of the content and appears for both kinds, but not before an ad has arrived.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { Triangle } from '#img/triangle.tsx';
import { lightBackgroundColor } from '#utils/colors.ts';
import { SponsoredTag } from './AdTag.tsx';
import { DFPAdType, type NativeAdAssets } from './adRecords.ts';
import { DFPNativeAdRequest } from './DFPNativeAdRequest.tsx';
import { DFPBannerContainerView, GADMediaView, GADUnifiedNativeAdView } from './hostAdViews.tsx';
import { useAd } from './useAd.ts';
import type { TaggedView } from './useTaggedView.ts';
import { useTaggedView } from './useTaggedView.ts';

/**
 * The same single size serves both lists of the request, and the constant keeps the array
 * identical between renders.
 */
const SIZES = ['420x150'];

interface Props {
  adUnitID?: string;
  /** Called for every ad that arrives. */
  onAdLoaded?: () => void;
}

/** The ad slide of the rotating banner. It fills the slide. */
export function CommunityBannerAd({ adUnitID, onAdLoaded }: Props) {
  // The request stays mounted whatever the type of the ad is, because its events are what change
  // that type. Rendering it only once there is an ad would mean that none is ever requested.
  const { ad, nativeAdView, bannerView, requestProps, openMenu } = useAd(onAdLoaded);
  return (
    <DFPNativeAdRequest
      {...requestProps}
      adUnitID={adUnitID}
      validAdSizes={SIZES}
      dfpAdSizes={SIZES}
      style={[styles.slide, { backgroundColor: lightBackgroundColor() }]}
    >
      {ad.type === DFPAdType.native && <NativeSlide nativeAd={ad.nativeAd} taggedView={nativeAdView} />}
      {ad.type === DFPAdType.banner && (
        <View style={styles.centred}>
          <DFPBannerContainerView {...bannerView} style={ad.banner} />
        </View>
      )}
      {ad.type !== DFPAdType.unknown && <SponsoredTag onPressMenu={openMenu} />}
    </DFPNativeAdRequest>
  );
}

interface NativeSlideProps {
  nativeAd: NativeAdAssets;
  taggedView: TaggedView;
}

/**
 * Lays the ad's texts over its media. The order of the children matters: the media fills the
 * slide, the gradient darkens its lower 100 points so that white text stays readable, and the
 * texts come last, on top. The gradient and the texts ignore touches, which therefore reach the
 * native views below them.
 */
function NativeSlide({ nativeAd, taggedView }: NativeSlideProps) {
  const { headline, callToAction, hasMediaContent } = nativeAd;
  // Each of these pairs a view with the number by which the host finds it. The view props must go
  // to the element that shows the asset, and the tag to the matching prop of the native ad view;
  // mixing up two pairs would label the wrong part.
  const headlineView = useTaggedView();
  const callToActionView = useTaggedView();
  const mediaView = useTaggedView();
  return (
    <GADUnifiedNativeAdView
      {...taggedView}
      headlineViewTag={headlineView.tag}
      callToActionViewTag={callToActionView.tag}
      mediaViewTag={mediaView.tag}
      style={styles.slide}
    >
      {hasMediaContent && <GADMediaView {...mediaView.view} style={StyleSheet.absoluteFill} />}
      <Svg width="100%" height={100} pointerEvents="none" style={styles.shade}>
        <Defs>
          <LinearGradient id="shade" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="black" stopOpacity="0" />
            <Stop offset="1" stopColor="black" stopOpacity="0.6" />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#shade)" />
      </Svg>
      <View pointerEvents="none" style={styles.texts}>
        <View {...headlineView.view}>
          <SemiboldText numberOfLines={3} style={styles.headline}>
            {headline}
          </SemiboldText>
        </View>
        <View style={styles.button}>
          <View {...callToActionView.view} style={styles.label}>
            <SemiboldText numberOfLines={1} style={styles.labelText}>
              {callToAction || 'Learn More'}
            </SemiboldText>
          </View>
          <Triangle width={6} height={8} color="white" />
        </View>
      </View>
    </GADUnifiedNativeAdView>
  );
}

/**
 * The slide clips its content, so media larger than the slide does not spill over. The button's
 * radius of 11 is half its height of 22, which gives it round ends.
 */
const styles = StyleSheet.create({
  slide: { width: '100%', height: '100%', overflow: 'hidden' },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shade: { position: 'absolute', bottom: 0 },
  texts: { flex: 1, alignItems: 'flex-end', justifyContent: 'flex-end', padding: 16 },
  headline: {
    fontSize: 18,
    lineHeight: 22,
    textAlign: 'right',
    color: 'white',
    textShadowColor: '#00000066',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 22,
    marginTop: 8,
    paddingHorizontal: 10,
    borderRadius: 11,
    backgroundColor: J6Colors.nivoPurple,
  },
  label: { flexShrink: 1, marginRight: 6 },
  labelText: { fontSize: 13, color: 'white', textTransform: 'uppercase' },
});
