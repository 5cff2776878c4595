/*
 * Draws the machine from the state of a draw and starts no animation itself. The draw's animated
 * values move the handle, the button, the reels and the coupon paper, while its strips and reward
 * say what these show. The start button gives way to a countdown according to the chances in the
 * store. Presses go up to the page, which starts the draw.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { inOrder } from '#components/base/inOrder.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { CountdownText } from '#offers/components/CountdownText.tsx';
import type { Reward } from './builtInCoupons.ts';
import { CouponPaper, Frame, Handle, HandleOval, ScrollBox, Sign, StartButton, StartButtonBg } from './img/machine.tsx';
import { LuckySpinBroadcast } from './LuckySpinBroadcast.tsx';
import { LuckySpinLights } from './LuckySpinLights.tsx';
import { PAPER_HEIGHT } from './machineMotion.ts';
import { CARD, type Strip } from './reels.ts';
import type { Draw } from './useDraw.ts';

interface Props {
  draw: Draw;
  messages: readonly string[];
  onPressStart(): void;
}

export function SlotMachine({ draw, messages, onPressStart }: Props) {
  const { motion, strips, reward, playing } = draw;
  // The order of the children is their order in depth. The handle comes before the frame, so the
  // frame hides its inner end, and the glass comes after the reels it covers. The reels are hidden
  // from screen readers.
  return (
    <View style={styles.machine}>
      <Sign />
      <View style={Frame.size}>
        <MachineHandle pull={motion.handle} />
        <Frame style={StyleSheet.absoluteFill} />
        <LuckySpinLights />
        <StartArea press={motion.button} disabled={playing} onPress={onPressStart} />
        <View aria-hidden style={styles.reels}>
          {inOrder(motion.reels, (offset, reel) => (
            <Reel offset={offset} strip={strips[reel]} />
          ))}
          <ScrollBox style={StyleSheet.absoluteFill} />
        </View>
        {reward && <Paper offset={motion.paper} reward={reward} />}
        <LuckySpinBroadcast messages={messages} />
      </View>
    </View>
  );
}

/**
 * One run of the value from 0 to 44 pulls the handle down and lets it back up. At 22 it is 22
 * points lower, with its arm shortened to 0.7 and its knob enlarged to 1.2. At 11 the values are
 * halfway: 11, 0.85 and 1.1. Since both ends look the same, the value can go back to 0 unseen.
 */
function MachineHandle({ pull }: { pull: Animated.Value }) {
  const thereAndBack = (from: number, to: number) =>
    pull.interpolate({ inputRange: [0, 22, 44], outputRange: [from, to, from], extrapolate: 'clamp' });
  return (
    <Animated.View style={[styles.handle, { transform: [{ translateY: thereAndBack(0, 22) }] }]}>
      <Animated.View style={{ transform: [{ scaleY: thereAndBack(1, 0.7) }] }}>
        <Handle />
      </Animated.View>
      <Animated.View style={[styles.knob, { transform: [{ scale: thereAndBack(1, 1.2) }] }]}>
        <HandleOval />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Takes out the animated value and hands the remaining props, disabled and onPress, to the
 * Pressable unchanged.
 */
function StartArea({ press, ...touch }: { press: Animated.Value; disabled: boolean; onPress(): void }) {
  const remainingChances = useAppSelector((state) => state.coupons.remainingChances);
  const nextSpinTime = useAppSelector((state) => state.coupons.nextSpinTime);
  // Both conditions are needed. Without a known time for the next spin there is nothing to count
  // down to, so the button stays even at zero chances, and the service decides whether to refuse
  // the draw.
  if (remainingChances <= 0 && nextSpinTime > 0) {
    return (
      <View style={styles.start}>
        <StartButtonBg style={StyleSheet.absoluteFill} />
        <SemiboldText style={styles.comeBack}>COME BACK IN</SemiboldText>
        <CountdownText trimed expirationTs={nextSpinTime} style={styles.figures} />
      </View>
    );
  }
  // A run from 0 to 2 is one press: the button shrinks to 0.9 at 1 and is back at full size at 2.
  const scale = press.interpolate({ inputRange: [0, 1, 2], outputRange: [1, 0.9, 1] });
  return (
    <Pressable {...touch} accessibilityRole="button" accessibilityLabel="Start" style={styles.start}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ scale }] }]}>
        <StartButton />
      </Animated.View>
    </Pressable>
  );
}

/**
 * A reel with no strip gets an empty list and shows as a plain white window.
 */
function Reel({ offset, strip = [] }: { offset: Animated.Value; strip?: Strip }) {
  // The window is one card high and cuts off the rest of the strip, which the offset moves past
  // it. A card without a picture still gets a box of the card's size, so the cards after it keep
  // their places.
  return (
    <View style={styles.reel}>
      <Animated.View testID="reel" style={{ transform: [{ translateY: offset }] }}>
        {inOrder(strip, ({ cardImgSource }) => (
          <View style={CARD}>{cardImgSource && <PictureView source={cardImgSource} style={CARD} />}</View>
        ))}
      </Animated.View>
    </View>
  );
}

/** Hidden from screen readers, because the result popup says the same. */
function Paper({ offset, reward }: { offset: Animated.Value; reward: Reward }) {
  // The outer view is a fixed window, and the offset slides the paper inside it, so what lies
  // outside the window is cut off. Touches pass through to whatever is below.
  return (
    <View aria-hidden pointerEvents="none" style={styles.paperWindow}>
      <Animated.View style={[styles.paper, { transform: [{ translateY: offset }] }]}>
        <CouponPaper style={StyleSheet.absoluteFill} />
        {reward.iconImgSource && <PictureView source={reward.iconImgSource} style={styles.paperIcon} />}
        <View style={styles.paperTexts}>
          <SemiboldText allowFontScaling={false} numberOfLines={2} style={styles.couponName}>
            {reward.coupon_name}
          </SemiboldText>
          <Text allowFontScaling={false} numberOfLines={1} style={styles.validity}>
            {reward.validity}
          </Text>
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * Several numbers depend on the pictures. Three reels of 81 make the 243 of the glass. The paper's
 * window starts at 345, inside the frame's slot from 342 to 349, so the paper seems to come out of
 * it. The frame is 354 high, so the window reaches PAPER_HEIGHT - 9 below it, and the machine's
 * bottom padding reserves nearly that much.
 */
const styles = StyleSheet.create({
  machine: { alignItems: 'center', paddingBottom: PAPER_HEIGHT - 10 },
  handle: { position: 'absolute', top: 100, left: 322 },
  knob: { position: 'absolute', top: -8, left: 2 },
  start: {
    ...StartButton.size,
    position: 'absolute',
    top: 278,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 5,
  },
  comeBack: { fontSize: 12, color: 'white' },
  figures: { color: 'white' },
  reels: { position: 'absolute', top: 88, left: 43, flexDirection: 'row' },
  reel: { width: 81, height: CARD.height, alignItems: 'center', overflow: 'hidden', backgroundColor: 'white' },
  paperWindow: { position: 'absolute', top: 345, alignSelf: 'center', height: PAPER_HEIGHT, overflow: 'hidden' },
  paper: { ...CouponPaper.size, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14 },
  paperIcon: { position: 'relative', width: 48, height: 48 },
  paperTexts: { flex: 1, gap: 2 },
  couponName: { fontSize: 15 },
  validity: { fontSize: 12, color: J6Colors.lightText },
});
