/*
 * Lays out a native ad from its texts, icon and media, and tells the host which view shows which
 * part. Each part sits in a view from `useTaggedView`, whose ref stores a tag in state when the
 * view mounts; the render that follows passes that tag to `GADUnifiedNativeAdView`. The layout and
 * the ad's assets together choose a thumbnail beside the texts, wide media below them, or no
 * media. That choice also decides where the button goes.
 */
import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { J6Letter } from '#components/j6/J6Letter.tsx';
import { Text } from '#components/j6/Text.tsx';
import { AdCallToAction, type AdRowHandle } from './AdCallToAction.tsx';
import { type AdLayout, wideMediaRatio } from './adLayouts.ts';
import type { NativeAdAssets } from './adRecords.ts';
import { GADMediaView, GADUnifiedNativeAdView } from './hostAdViews.tsx';
import type { TaggedView } from './useTaggedView.ts';
import { useTaggedView } from './useTaggedView.ts';

/**
 * `taggedView` goes on the outer host view and its tag stays with the caller, whereas the tags of
 * the parts are kept here.
 */
interface Props {
  ref?: Ref<AdRowHandle>;
  layout: AdLayout;
  nativeAd: NativeAdAssets;
  taggedView: TaggedView;
}

/** Renders an ad from its parts. The host gets their view tags, and touches pass through the texts to its view. */
export function NativeAd({ ref, layout, nativeAd, taggedView }: Props) {
  // The capitals matter: JSX treats a lowercase name as a host element, not as a component held in
  // a variable.
  const { Name, Headline, icon, thumbnail } = layout;
  const { headline, body, advertiser, hasMediaContent } = nativeAd;
  // A tag is null until its view mounts, and again after it unmounts. An ad without a body never
  // mounts that wrapper, so the host gets null for it.
  const headlineView = useTaggedView();
  const bodyView = useTaggedView();
  const callToActionView = useTaggedView();
  const advertiserView = useTaggedView();
  const iconView = useTaggedView();
  const mediaView = useTaggedView();

  // In the feed, a video with a ratio of 1.5 gives 1.5 here and so no thumbnail. An image with the
  // same ratio gives undefined and goes into the thumbnail.
  const wideRatio = wideMediaRatio(layout, nativeAd);
  // Excluding wide media keeps the two media views from rendering together. They share one ref and
  // one tag, so the host could be told of only one of them.
  const hasThumbnail = Boolean(thumbnail && hasMediaContent && !wideRatio);
  // A layout that asks for a compact button still gets the full one when there is no thumbnail,
  // for example when a post's ad has a wide video.
  const isCompact = Boolean(layout.compactButton && hasThumbnail);
  // Built once and placed in one of two spots, under the texts or under all content. `isCompact`
  // picks exactly one, so `ref` and the tag belong to a single button.
  const button = (
    <AdCallToAction
      ref={ref}
      text={nativeAd.callToAction}
      compact={isCompact}
      taggedView={callToActionView.view}
      style={styles.button}
    />
  );
  return (
    <GADUnifiedNativeAdView
      {...taggedView}
      headlineViewTag={headlineView.tag}
      bodyViewTag={bodyView.tag}
      callToActionViewTag={callToActionView.tag}
      advertiserViewTag={advertiserView.tag}
      iconViewTag={iconView.tag}
      mediaViewTag={mediaView.tag}
      // Aligns the advertiser's name with the tag.
      style={{ paddingTop: layout.tagTop - 10, paddingBottom: 16 }}
    >
      {advertiser ? (
        <View pointerEvents="none" style={styles.header}>
          <View {...iconView.view} style={[icon, styles.icon]}>
            {nativeAd.icon ? (
              <Image source={{ uri: nativeAd.icon }} style={icon} />
            ) : (
              <J6Letter text={advertiser} fontSize={layout.letterSize} style={icon} />
            )}
          </View>
          <View {...advertiserView.view} style={styles.name}>
            <Name style={layout.name}>{advertiser}</Name>
          </View>
        </View>
      ) : null}
      <View style={[styles.content, { marginLeft: layout.textInset }]}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <View
              {...headlineView.view}
              pointerEvents="none"
              style={!advertiser && [styles.top, !hasThumbnail && styles.besideTag]}
            >
              <Headline numberOfLines={2} style={layout.headline}>
                {headline}
              </Headline>
            </View>
            {body ? (
              <View {...bodyView.view} pointerEvents="none" style={styles.body}>
                <Text numberOfLines={layout.bodyLines} style={styles.bodyText}>
                  {body}
                </Text>
              </View>
            ) : null}
            {isCompact && button}
          </View>
          {hasThumbnail && <GADMediaView {...mediaView.view} style={[thumbnail, styles.thumbnail]} />}
        </View>
        {wideRatio && <GADMediaView {...mediaView.view} style={[styles.wide, { aspectRatio: wideRatio }]} />}
        {!isCompact && button}
      </View>
    </GADUnifiedNativeAdView>
  );
}

/**
 * Without an advertiser there is no header, so `top` and `besideTag` make the headline's room
 * instead. The right edges agree: 16 from `content` plus 40 from `besideTag` equals the header's
 * 56. Beside a thumbnail the 40 is not needed, as the texts end before it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 36, paddingLeft: 16, paddingRight: 56 },
  icon: { overflow: 'hidden' },
  name: { flexShrink: 1, marginLeft: 4 },
  content: { marginRight: 16 },
  row: { flexDirection: 'row' },
  texts: { flex: 1 },
  top: { paddingTop: 8 },
  besideTag: { paddingRight: 40 },
  body: { marginTop: 4 },
  bodyText: { fontSize: 14, lineHeight: 18 },
  thumbnail: { marginLeft: 12 },
  wide: { width: '100%', marginTop: 12 },
  button: { marginTop: 8 },
});
