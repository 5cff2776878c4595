/*
 * Fills one ad slot in a feed, under a topic's body or between comments. The slot starts with a
 * DFP request, and the events of that request decide whether a native ad, a banner or nothing is
 * rendered inside it. If the request fails and the config names a Nativo section, that section
 * replaces the request. The exported components differ only in their place, which selects the
 * layout, and in their separators and margin.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { AdConfig } from '#api/records.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { adsBackgroundColor } from '#utils/colors.ts';
import type { AdRowHandle } from './AdCallToAction.tsx';
import { AdTag } from './AdTag.tsx';
import { type AdLayout, adLayouts } from './adLayouts.ts';
import { DFPAdType, type NativoAdInfo, NativoAdStyle } from './adRecords.ts';
import { DFPNativeAdRequest } from './DFPNativeAdRequest.tsx';
import { DFPBannerContainerView } from './hostAdViews.tsx';
import { NativeAd } from './NativeAd.tsx';
import { NativoAd } from './NativoAd.tsx';
import { SponsoredLabel } from './SponsoredLabel.tsx';
import { useAd } from './useAd.ts';

interface AdProps {
  ref?: Ref<AdRowHandle>;
  adConfig: AdConfig;
  pageSource?: string;
  customTargeting?: Record<string, unknown>;
}

interface RowProps extends AdProps {
  /**
   * One key selects both the measures in adLayouts and the style sent to Nativo, so a new place
   * needs an entry in both.
   */
  place: keyof typeof NativoAdStyle;
  isActive?: boolean;
  /** Whether a separator shows above: always, or only once there is an ad. */
  above?: 'always' | 'withAd' | false;
  below?: boolean;
}

/** An ad slot, empty until the host has an ad. After a failed request a Nativo section may take it over permanently. */
function AdRow({ ref, place, adConfig, above, below, ...request }: RowProps) {
  const layout: AdLayout = adLayouts[place];
  const { ad, nativeAdView, bannerView, requestProps, openMenu } = useAd();
  // Nothing sets this back to false, so a later success cannot return the slot from Nativo to DFP.
  const [hasFailed, setHasFailed] = useState(false);
  const [nativo, setNativo] = useState<NativoAdInfo>({});
  const nativeAd = useRef<AdRowHandle>(null);
  // The inner ref is read at the time of the call, which is why the handle needs no dependencies.
  // While no native ad is mounted, as with a banner or an empty slot, the call does nothing.
  useImperativeHandle(ref, () => ({ playCTAAnimation: (width) => nativeAd.current?.playCTAAnimation(width) }), []);

  // Both a failure and a section URL are needed. Without the URL the request stays mounted and
  // keeps showing the ad it had; a URL that arrives after the failure still switches the slot.
  const sectionURL = hasFailed && adConfig.nativo_section_url;
  // Each source has its own sign of content. The Nativo state starts as an empty object, so a slot
  // that has just switched counts as empty until the section reports content, and separators that
  // depend on an ad disappear meanwhile.
  const hasAd = sectionURL ? Boolean(nativo.isAdContentAvailable) : ad.type !== DFPAdType.unknown;
  return (
    <>
      {(above === 'always' || (above && hasAd)) && <SectionSeparator />}
      <View style={{ backgroundColor: adsBackgroundColor() }}>
        {sectionURL ? (
          <NativoAd sectionURL={sectionURL} adStyle={NativoAdStyle[place]} onAdLoaded={setNativo} />
        ) : (
          <DFPNativeAdRequest
            {...request}
            {...requestProps}
            adUnitID={adConfig.ad_unit_id}
            apsSlotUUID={adConfig.aps_slot_uuid}
            apsAdSize={adConfig.aps_ad_size}
            validAdSizes={adConfig.ad_sizes}
            dfpAdSizes={adConfig.dfp_ad_sizes}
            onAdFailedToLoad={() => setHasFailed(true)}
          >
            {ad.type === DFPAdType.native && (
              <>
                <NativeAd ref={nativeAd} layout={layout} nativeAd={ad.nativeAd} taggedView={nativeAdView} />
                <AdTag top={layout.tagTop} onPressMenu={openMenu} />
              </>
            )}
            {ad.type === DFPAdType.banner && (
              <>
                <DFPBannerContainerView {...bannerView} style={[layout.banner, { alignSelf: 'center' }, ad.banner]} />
                <SponsoredLabel style={[layout.bannerFooter, { marginHorizontal: 31 }]} onPressMenu={openMenu} />
              </>
            )}
          </DFPNativeAdRequest>
        )}
      </View>
      {below && hasAd && <SectionSeparator />}
    </>
  );
}

interface ListAdProps extends AdProps {
  isActive?: boolean;
  showSeparator?: boolean;
}

/** The ad between the rows of a feed or list. */
export const TopicListAd = ({ showSeparator = true, ...props }: ListAdProps) => (
  <AdRow {...props} place="inFeed" above={showSeparator && 'withAd'} />
);

interface DetailAdProps extends AdProps {
  /**
   * With both flags left out, the top separator shows at once, while the bottom one waits for an
   * ad.
   */
  hideTopSeparator?: boolean;
  hideBottomSeparator?: boolean;
}

/** The ad under a topic's body. */
export const TopicDetailAd = ({ hideTopSeparator, hideBottomSeparator, ...props }: DetailAdProps) => (
  <View style={{ marginBottom: 16 }}>
    <AdRow {...props} place="post" above={!hideTopSeparator && 'always'} below={!hideBottomSeparator} />
  </View>
);

/** The ad between a topic's comments. */
export const CommentListAd = (props: AdProps) => <AdRow {...props} place="comments" />;
