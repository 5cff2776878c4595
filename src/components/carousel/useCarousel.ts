/*
 * Runs a carousel's autoplay and drag handling around one animated position. The position, the
 * timer and the slot live in a closure that is made once and reads the options through `latest`
 * when it needs them. A slide changes the slot only when it finishes, and that is also when
 * `current` is updated. A touch halts the timer and the slide; letting go settles on a slot before
 * autoplay resumes.
 */
import { useState } from 'react';
import { Animated, Easing, PanResponder, type PanResponderGestureState } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/** In points per millisecond. */
const FLICK_VELOCITY = 0.01;

interface Options {
  firstSlot: number;
  width: number;
  autoPlay: boolean;
  autoPlayIntervalMs: number;
  durationMs: number;
  onTap(slot: number): void;
}

/**
 * Moves a carousel along an endless row of numbered slots; `position` is in slots. It never jumps back to a middle
 * slot, because a jump on the native driver and the render that refills the slots would land in different frames.
 */
export function useCarousel(options: Options) {
  const latest = useLatest(options);
  const [current, setCurrent] = useState(options.firstSlot);

  const [carousel] = useState(() => {
    const position = new Animated.Value(current);
    let slot = current;
    let lastPosition = current;
    let grantPosition = current;
    /** The slot that a running release animation is heading for. */
    let releasedTo: number | undefined;
    let timer: ReturnType<typeof setInterval> | undefined;

    const enter = (next: number) => {
      slot = next;
      releasedTo = undefined;
      setCurrent(next);
    };
    const moveTo = (next: number, onArrive?: () => void) =>
      Animated.timing(position, {
        toValue: next,
        duration: latest.current.durationMs,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
      }).start(({ finished }) => {
        // A slide that is stopped by a touch or an unmount ends with `finished` false, so it
        // neither changes the slot nor restarts autoplay.
        if (!finished) return;
        enter(next);
        onArrive?.();
      });
    const play = () => {
      const { autoPlay, autoPlayIntervalMs, durationMs } = latest.current;
      clearInterval(timer);
      // The timer counts from the start of one slide to the next: 3000 + 500 ms gives 500 ms of
      // motion and 3000 ms of rest.
      if (autoPlay) timer = setInterval(() => moveTo(slot + 1), autoPlayIntervalMs + durationMs);
    };
    const stop = () => {
      clearInterval(timer);
      position.stopAnimation();
    };
    const release = (_event: unknown, { dx, dy, vx, vy }: PanResponderGestureState) => {
      if (!dx && !dy && !vx && !vy) latest.current.onTap(slot);
      // With a width of 300, a drag of -31 passes 30 and goes from slot 5 to 6, while a drag of 20
      // that ends at rest returns to 5.
      const turnsPage = Math.abs(dx) > latest.current.width / 10 || Math.abs(vx) > FLICK_VELOCITY;
      releasedTo = turnsPage ? slot + (dx < 0 ? 1 : -1) : slot;
      moveTo(releasedTo, play);
    };

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: () => true,
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponderCapture: () => true,
      onMoveShouldSetPanResponder: () => true,
      // A vertical drag scrolls the page.
      onShouldBlockNativeResponder: () => false,
      onPanResponderTerminationRequest: () => true,
      onPanResponderGrant: () => {
        stop();
        // A release animation cut short counts as arrived; an interrupted autoplay slide leaves
        // the slot as it was.
        enter(releasedTo ?? slot);
        grantPosition = lastPosition;
      },
      // The drag continues from where the touch halted the slide, so nothing jumps: from 5, a drag
      // of -60 at width 300 gives 5.2.
      onPanResponderMove: (_event, { dx }) => position.setValue(grantPosition - dx / latest.current.width),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    });
    const run = () => {
      const listener = position.addListener(({ value }) => {
        lastPosition = value;
      });
      play();
      return () => {
        stop();
        position.removeListener(listener);
      };
    };
    return { position, panHandlers, run };
  });
  useOnMount(carousel.run);

  return { current, position: carousel.position, panHandlers: carousel.panHandlers };
}
