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
import { Toast } from '#native-modules/Toast.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { errorText } from '#utils/errorText.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { introSlides, type Slide, startsOnLastSlide } from './introSlides.ts';
import { StartButton } from './StartButton.tsx';

const DESIGN_HEIGHT = 812;

/** The slides that present the registry, over a start button. Both work without the giveaway's data. */
export function BRIntroSwiper({ onPressStart }: { onPressStart: () => void }) {
  const [startsOnLast] = useState(() => startsOnLastSlide(reduxStore.getState().br.due_date));
  const giveaway = useLoad(BR_APIClient.fetchGiftAwayInfo);
  useOnSettled(giveaway, ({ error }) => {
    if (error) Toast.showErrorMessage(errorText(error));
  });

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
          <View style={styles.gap} />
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

function Slides({ slides, initPage }: { slides: Slide[]; initPage: number }) {
  const window = useWindowDimensions();
  const height = window.height * 0.815;
  const scale = window.height / DESIGN_HEIGHT;
  const width = Math.min(375, window.width);
  return (
    <View style={styles.slides}>
      <Swiper
        width={window.width}
        height={height}
        initIdx={initPage}
        dotsPosStyle={{ top: height }}
        dotActiveStyle={styles.activeDot}
        backgrounds={slides.map(({ title }) => (
          <View key={title} style={{ height, paddingTop: 70 * scale }}>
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
          <PictureView
            key={title}
            source={source}
            style={[styles.image, { width, height: width * ratio, marginTop: 20 * scale }]}
          />
        ))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  spinner: { position: 'absolute', top: 140, alignSelf: 'center', padding: 0 },
  /** On a short screen the margin above the title gives way, so that the dots stay clear of the button. */
  slides: { flexShrink: 1, justifyContent: 'flex-end', overflow: 'hidden', paddingBottom: 12 },
  gap: { flexGrow: 1 },
  reload: { height: 28, paddingVertical: 0 },
  activeDot: { backgroundColor: J6Colors.nivoPurple },
  titleBox: { marginHorizontal: 34 },
  title: { fontSize: 30, lineHeight: 36, textAlign: 'center', color: J6Colors.darkText },
  image: { alignSelf: 'center' },
});
