/*
 * Shows the opening screen of the quiz: a banner, a welcome text and the numbered seat types in
 * one scroll view, with the start button outside it so that it stays in place. The chevron and the
 * system back button share one handler, which is built from the load time and this screen's
 * logger. Pressing start logs the click and then asks the parent for the question stage, which
 * replaces this screen.
 */
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { imageHost } from '#app/settings.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CAR_SEAT_TYPES } from './carSeatTypes.ts';
import { CarSeatQuizeStage, QUIZ_PURPLE, type Stage, useScreenLog } from './quiz.ts';
import { BackChevron, BOTTOM_BUTTON_ROOM, BottomButton } from './quizParts.tsx';
import { useLeaveReason } from './useLeaveReason.ts';

/**
 * Serves as the button's label and as the logged btn_text, so rewording the button also changes
 * the analytics value.
 */
const START = 'Start Selecting';
const WELCOME =
  "Buying a car seat is an important investment, but it can also be overwhelming!\n\nWe are here to help you get started with this important buying decision. Answer some questions below, and we'll do our very best to help narrow down the options for you.";

interface Props {
  /** The time at which the quiz finished loading, in milliseconds since 1970. */
  enterTime: number;
  onNextStage(stage: Stage): void;
}

/** Explains the three kinds of car seat. */
export function CarSeatQuizIntro({ enterTime, onNextStage }: Props) {
  const { width } = useWindowDimensions();
  const log = useScreenLog('page_impression_car_seat_intro');
  // Both back routes read the handler from .current at the moment of the press, not when they are
  // set up.
  const handlePressBack = useLatest(useLeaveReason(enterTime, log));
  useBackButton(() => {
    handlePressBack.current();
    // In React Native's BackHandler convention, true means that the press has been dealt with and
    // the default back action should not follow.
    return true;
  });

  const paddingTop = useStatusBarInset();

  function start() {
    log('button_click_car_seat_intro', { btn_text: START });
    onNextStage(CarSeatQuizeStage.Quize);
  }

  // The banner keeps a 428 by 455 shape at the full window width: a window 390 wide gives 390 *
  // 455 / 428, about 415 high. The status bar inset pads the purple cover rather than the page, so
  // the colour continues behind the light status bar text. The bottom padding leaves room for the
  // button that lies outside the scroll view.
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <ScrollView contentContainerStyle={{ paddingBottom: iosSafeBottomPadding(30) + BOTTOM_BUTTON_ROOM }}>
        <View style={[styles.cover, { paddingTop }]}>
          <Image
            source={{ uri: `${imageHost}/car_seat_intro_page/banner-v2.jpg` }}
            style={{ width, height: (width * 455) / 428 }}
          />
        </View>
        <Text style={styles.welcome}>{WELCOME}</Text>
        <View style={styles.types}>
          {CAR_SEAT_TYPES.map(({ title, image, paragraphs }, index) => (
            <View key={title} style={styles.type}>
              <View>
                <Image source={{ uri: `${imageHost}/${image}` }} style={styles.image} />
                <BoldText style={styles.index}>{`${index + 1}.`}</BoldText>
              </View>
              <SemiboldText accessibilityRole="header" style={styles.title}>
                {title}
              </SemiboldText>
              <Text style={styles.description}>{paragraphs.join('\n\n')}</Text>
            </View>
          ))}
        </View>
        <BackChevron style={styles.back} onPress={() => handlePressBack.current()} />
      </ScrollView>
      <BottomButton text={START} onPress={start} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  cover: { backgroundColor: QUIZ_PURPLE },
  back: { left: 16 },
  welcome: { margin: 32, fontSize: 18, lineHeight: 25 },
  types: { gap: 64 },
  type: { alignItems: 'center', gap: 16 },
  image: { width: 320, height: 320 },
  index: { position: 'absolute', top: 8, left: 12, fontSize: 36 },
  title: { fontSize: 24 },
  description: { width: 330, maxWidth: '100%', fontSize: 18, lineHeight: 24 },
});
