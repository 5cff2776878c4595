/*
 * Shows the forum's banner slides in a swiper, followed by an ad slide if there is an ad unit. The
 * ad's page is mounted from the start but hidden, because its request must run before there is
 * anything to show; the first ad to arrive reveals it. Impressions are logged by the banner
 * itself, and clicks by the slide that is pressed.
 */
import { memo, type ReactNode, useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, View } from 'react-native';
import type { AdConfig, BannerSlider } from '#api/records.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { PagerPage } from '#components/Pager.tsx';
import { Swiper, type SwiperProps } from '#components/Swiper.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { CommunityBannerAd } from './CommunityBannerAd.tsx';

interface SlideProps {
  /** Its tab name is the page source of the events. */
  logCtx?: LogCtx;
  onClickBanner?: (slider: BannerSlider) => void;
  imageStyle?: StyleProp<ImageStyle>;
  resizeMode?: 'cover' | 'contain';
}

interface Props
  extends SlideProps,
    Partial<Pick<SwiperProps, 'height' | 'autoplayTimeout' | 'paginationStyle' | 'dotStyle' | 'activeDotStyle'>> {
  sliders?: BannerSlider[];
  autoPlay?: boolean;
  showDFPBanner?: boolean;
  adConfig?: AdConfig;
}

/** Slides that advance by themselves, with an ad as the last one once it has arrived. */
export const J6Banner = memo(function J6Banner(props: Props): ReactNode {
  const { sliders, logCtx, onClickBanner, imageStyle, resizeMode, showDFPBanner = true, adConfig, ...rest } = props;
  // What remains after the height and the two autoplay values are the pagination styles, which go
  // to the swiper unchanged.
  const { height = 150, autoPlay = true, autoplayTimeout = 5, ...dots } = rest;
  // Once true, it stays true. With three sliders the stop index then changes from undefined to 3,
  // which is the index of the ad's page.
  const [dfpAdLoaded, setDfpAdLoaded] = useState(false);
  // This logs one impression for each slider when the banner mounts, not when a slide comes into
  // view. A missing tab name is sent as an empty string.
  useOnMount(() => {
    for (const { link } of sliders ?? []) {
      LoggingEvent.PAGE_IMP_FORUM_ROTATING_BANNER({ page_source: logCtx?.tabName ?? '', link });
    }
  });
  // A missing list hides the whole banner, the ad included. An empty list still renders the
  // swiper, where the ad would be the only slide.
  if (!sliders) return null;

  // The value is false, undefined or empty when there is no ad to request, and each of these
  // leaves out the ad's page.
  const adUnitID = showDFPBanner && adConfig?.ad_unit_id;
  const slideProps = { logCtx, onClickBanner, imageStyle, resizeMode };
  return (
    <Swiper
      {...dots}
      height={height}
      bounces
      autoplay={autoPlay}
      autoplayTimeout={autoplayTimeout}
      stopIndex={dfpAdLoaded ? sliders.length : undefined}
    >
      {sliders.map((slider, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: slides have no ids
        <NormalSlider key={index} {...slideProps} slider={slider} />
      ))}
      {adUnitID ? (
        <PagerPage key="ad" hidden={!dfpAdLoaded}>
          <CommunityBannerAd adUnitID={adUnitID} onAdLoaded={() => setDfpAdLoaded(true)} />
        </PagerPage>
      ) : null}
    </Swiper>
  );
});

/**
 * One slide, with an image, a text and a button that are each optional. The button is only drawn
 * and takes no press of its own: the content ignores touches, so the whole slide is the target. It
 * needs a link as well as a label, since without a link it would lead nowhere.
 */
export function NormalSlider(props: SlideProps & { slider: BannerSlider }) {
  // The default for the resize mode is set here because the banner passes on undefined when it was
  // given none.
  const { slider, logCtx, onClickBanner, imageStyle, resizeMode = 'cover' } = props;
  const { url, link, text, textColor, buttonText } = slider;
  const press = () => {
    // The click is logged only if the link was followed. A slide without a link, or with a script
    // link, logs nothing.
    if (followLink(link, NativeNavigator.openURL)) {
      LoggingEvent.BTN_CLK_FORUM_ROTATING_BANNER({ page_source: logCtx?.tabName ?? '', url, link });
    }
    // This stays outside the condition, so the parent hears of every press, including those that
    // open nothing.
    onClickBanner?.(slider);
  };
  return (
    <Pressable
      accessibilityRole={link ? 'link' : 'image'}
      accessibilityLabel={text ? undefined : 'Banner'}
      style={styles.page}
      onPress={press}
    >
      {({ pressed }) => (
        <View pointerEvents="none" style={[styles.page, styles.content, url ? styles.white : null]}>
          {url ? (
            <ResizeImage source={{ uri: url }} resizeMode={resizeMode} style={[StyleSheet.absoluteFill, imageStyle]} />
          ) : null}
          {text ? (
            <MarkdownText
              markdown={text}
              style={styles.margins}
              textStyle={[styles.text, { color: textColor || J6Colors.darkText }]}
            />
          ) : null}
          {buttonText && link ? (
            <PillButton accessible={false} text={buttonText} highlighted textStyle={styles.buttonText} />
          ) : null}
          {pressed && <View style={styles.highlight} />}
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: 'center', justifyContent: 'center', gap: 13 },
  white: { backgroundColor: 'white' },
  margins: { marginHorizontal: 24 },
  text: { fontSize: 18, textAlign: 'center' },
  buttonText: { fontSize: 15 },
  highlight: { ...StyleSheet.absoluteFill, backgroundColor: '#ffffff4d' },
});
