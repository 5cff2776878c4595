/*
 * Shows the ad components of topic lists, topic pages, comment lists and banners, each with the
 * same set of sample ad units. The units differ only in their name, which decides the ad that
 * comes back. One row is also held by a ref, so that a button can replay its animation.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import type { AdConfig } from '#api/records.ts';
import type { AdRowHandle } from '#community/ads/AdCallToAction.tsx';
import { CommentListAd, TopicDetailAd, TopicListAd } from '#community/ads/AdRow.tsx';
import { CommunityBannerAd } from '#community/ads/CommunityBannerAd.tsx';
import { DFPBannerView } from '#community/ads/DFPBannerView.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { Specimen } from '../Specimen.tsx';

/**
 * Serves as the heading, the sort key and the `section` value in the address, so no two sections
 * may share a title.
 */
export const title = 'Ads';

/** The stand-in host chooses its ad by the unit's name. */
const unit = (name: string): AdConfig => ({ ad_unit_id: `/gallery/${name}` });
/**
 * `map` also passes an index and the array, which `unit` ignores. The ids differ, so they can
 * serve as keys.
 */
const units = ['picture', 'video', 'text', 'banner'].map(unit);
/**
 * The unit `none` matches no kind of ad above, which leaves the section URL to fall back on.
 */
const nativo = { ...unit('none'), nativo_section_url: '/section' };

export function Section() {
  // Belongs to the first row alone, which is why the list after the button starts at
  // `units.slice(1)`. The ref is null until that row has mounted, hence the `?.` in the button.
  const row = useRef<AdRowHandle>(null);
  return (
    <>
      <Specimen name="TopicListAd: picture, video, text, banner, and a Nativo ad after a failed request" wide>
        <TopicListAd ref={row} adConfig={unit('picture')} />
        <J6Button text="Fill the button again" onPress={() => row.current?.playCTAAnimation()} />
        {[...units.slice(1), nativo].map((adConfig) => (
          <TopicListAd key={adConfig.ad_unit_id} adConfig={adConfig} />
        ))}
      </Specimen>
      <Specimen name="TopicDetailAd" wide>
        {units.map((adConfig) => (
          <TopicDetailAd key={adConfig.ad_unit_id} adConfig={adConfig} />
        ))}
      </Specimen>
      <Specimen name="CommentListAd" wide>
        {units.map((adConfig) => (
          <CommentListAd key={adConfig.ad_unit_id} adConfig={adConfig} />
        ))}
      </Specimen>
      <Specimen name="CommunityBannerAd" wide>
        {units.map(({ ad_unit_id }) => (
          <View key={ad_unit_id} style={{ height: 150, marginBottom: 8 }}>
            <CommunityBannerAd adUnitID={ad_unit_id} />
          </View>
        ))}
      </Specimen>
      <Specimen name="DFPBannerView, which hosts without native ads draw" wide>
        <DFPBannerView adUnitID="/gallery/banner" adLabelPosition="top" style={{ alignItems: 'center' }} />
      </Specimen>
    </>
  );
}
