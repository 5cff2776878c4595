/*
 * Loads the giveaway's data, then shows the intro slides with a start button below them. While
 * loading there is only a spinner, so the swiper first mounts with a settled list of slides. If
 * the load fails, the error is toasted, a reload button appears, and the slides and the start
 * button remain usable. The slides measure the room they are given and derive their image sizes
 * from it.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { reduxStore } from '#app/store.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Spinner } from '#common/Spinner.tsx';
import { PictureView } from '#components/base/PictureView.tsx';
import { Swiper } from '#components/carousel/Swiper.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { toastLoadError } from '#utils/errorText.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { introSlides, type Slide, startsOnLastSlide } from './introSlides.ts';
import { StartButton } from './StartButton.tsx';

const DESIGN_HEIGHT = 812;
const TITLE_LINE = 36;
const DOTS_ROOM = 12;

/** The slides that present the registry, over a start button. Both work without the giveaway's data. */
export function BRIntroSwiper({ onPressStart }: { onPressStart: () => void }) {
  // Read once through the state initializer, so a later change of the due date does not move the
  // starting point.
  const [startsOnLast] = useState(() => startsOnLastSlide(reduxStore.getState().br.due_date));
  const giveaway = useLoad(BR_APIClient.fetchGiftAwayInfo);
  useOnSettled(giveaway, ({ error }) => {
    if (error) toastLoadError(error);
  });

  // A missing reward or a reward of 0 counts as no giveaway, which removes both its slide and the
  // button's badge.
  const giveAwayMeta = giveaway.data?.reward_dollar ? giveaway.data : undefined;
  const slides = introSlides(giveAwayMeta);
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="dark-content" />
      <NavigationBarVSimple title={`Nivo ${RegistryStr.BabyRegistry}`} />
      {giveaway.status === 'loading' ? (
        <Spinner style={styles.spinner} />
      ) : (
        <>
          <Slides slides={slides} initPage={startsOnLast ? slides.length - 1 : 0} />
          {giveaway.status === 'failed' && (
            <VariantButton
              type="plain"
              text="Reload"
              fontStyle="semibold"
              fontSize={16}
              style={styles.reload}
              onPress={giveaway.retry}
            />
          )}
          <StartButton reward={giveAwayMeta?.reward_dollar} onPress={onPressStart} />
        </>
      )}
    </View>
  );
}

/** On a short screen the slides and their images shrink, so that title, image, dots and button never overlap. */
function Slides({ slides, initPage }: { slides: Slide[]; initPage: number }) {
  const window = useWindowDimensions();
  // Infinity until the first layout event, so the first render takes its height from the window
  // alone.
  const [availableHeight, setAvailableHeight] = useState(Number.POSITIVE_INFINITY);
  // A window 812 high gives about 662. If the layout leaves only 600, the dots' room is taken off
  // and the height becomes 588.
  const height = Math.min(window.height * 0.815, availableHeight - DOTS_ROOM);
  // 1 on a screen of the design height, and 0.75 on one that is 609 high.
  const scale = window.height / DESIGN_HEIGHT;
  const titleTop = 70 * scale;
  // Reserves three title lines whatever the title's length, so the images of all slides start at
  // the same height. At scale 1 this is 70 + 108 + 20 = 198. The lines themselves do not scale,
  // because the font size is fixed.
  const imageTop = titleTop + 3 * TITLE_LINE + 20 * scale;
  const sizeOf = (ratio: number) => {
    // The width is limited by 375, by the window and by the height left under the title. With a
    // window of 320 by 568 and enough layout room, about 292 remain in height, so a ratio of 386 /
    // 375 gives a width near 284. The lower bound of 0 covers a height smaller than `imageTop`.
    const width = Math.max(0, Math.min(375, window.width, (height - imageTop) / ratio));
    return { width, height: width * ratio };
  };
  return (
    <View style={styles.slides} onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}>
      <Swiper
        width={window.width}
        height={height}
        initIdx={initPage}
        dotsPosStyle={{ top: height }}
        dotActiveStyle={styles.activeDot}
        backgrounds={slides.map(({ title }) => (
          <View key={title} style={{ height, paddingTop: titleTop }}>
            <HighlightText
              text={title}
              highlightFont="bold"
              highlightColor={J6Colors.darkText}
              style={styles.titleBox}
              textStyle={styles.title}
            />
          </View>
        ))}
        frontends={slides.map(({ title, source, ratio }) => (
          <PictureView key={title} source={source} style={[styles.image, sizeOf(ratio), { marginTop: imageTop }]} />
        ))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  spinner: { position: 'absolute', top: 140, alignSelf: 'center', padding: 0 },
  slides: { flex: 1, overflow: 'hidden' },
  reload: { height: 28, paddingVertical: 0 },
  activeDot: { backgroundColor: J6Colors.nivoPurple },
  titleBox: { marginHorizontal: 34 },
  title: { fontSize: 30, lineHeight: TITLE_LINE, textAlign: 'center', color: J6Colors.darkText },
  image: { alignSelf: 'center' },
});
