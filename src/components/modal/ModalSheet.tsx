/*
 * Lays out a bottom sheet within its page and lets it be dragged down to close. The gesture moves
 * an animated offset directly, without rendering. On release the sheet slides out or back, and a
 * closing one reports at once, so that the modal leaves the stack while the slide is still
 * running.
 */
import { type ReactNode, useState } from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  Platform,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import type { ModalEntry } from './ModalStack.ts';

/**
 * Shorter than the 350 ms for which the container keeps a popped modal, so the slide can finish
 * before the sheet is removed.
 */
const SNAP_DURATION = 300;
const CLOSE_DISTANCE = 100;

interface Props {
  entry: ModalEntry;
  pageHeight: number;
  onDragAway(): void;
  children: ReactNode;
}

/** The sheet of a modal, at the bottom edge of its page. */
export function ModalSheet({ entry, pageHeight, onDragAway, children }: Props): ReactNode {
  const { enableBottomSheetDrag, disableBottomSheetScrollView, fullHeight, containerStyle } = entry;
  const { offset, panHandlers } = useDragAway(onDragAway);
  // Leaves at least 10 points of the page free above the sheet: a height of 800 and a status bar
  // of 47 give 753, without a status bar 790.
  const maxHeight = pageHeight - Math.max(iosStatusBarHeight(), 10);
  return (
    <View
      style={[styles.sheet, { maxHeight }]}
      {...(enableBottomSheetDrag && disableBottomSheetScrollView && panHandlers)}
    >
      <Animated.View
        style={[
          containerStyle,
          fullHeight && { height: maxHeight },
          { maxHeight, transform: [{ translateY: offset }] },
        ]}
      >
        {disableBottomSheetScrollView || fullHeight ? (
          children
        ) : (
          <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
        )}
        {enableBottomSheetDrag && <View style={styles.pin} />}
      </Animated.View>
    </View>
  );
}

/** Lets a sheet follow a downward drag. Released far or fast enough it closes; otherwise it snaps back. */
function useDragAway(onDragAway: () => void) {
  const { height } = useWindowDimensions();
  // The responder below is created once, so it reads the current window height and callback
  // through this.
  const latest = useLatest({ height, onDragAway });

  const [drag] = useState(() => {
    const offset = new Animated.Value(0);
    let distance = 0;
    const moveTo = (next: number) => {
      distance = next;
      offset.setValue(next);
    };
    const release = (velocity: number) => {
      const closeVelocity = Platform.OS === 'android' ? 0.5 : 1;
      // Dragged 120 and let go at rest, it closes; moving upwards at that moment, it snaps back.
      // Dragged only 30 at a speed of 0.8, it closes on Android but not on iOS.
      const closes = (distance > CLOSE_DISTANCE && velocity >= 0) || velocity > closeVelocity;
      Animated.timing(offset, {
        toValue: closes ? latest.current.height : 0,
        duration: SNAP_DURATION,
        // The control point must not be negative, or a sheet that is flicked up would first move further down.
        easing: Easing.bezier(0.5, 0.5, 0.5, Math.max(velocity, 0)),
        useNativeDriver: true,
      }).start();
      if (closes) latest.current.onDragAway();
    };
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: (_event, { dy }) => dy > 0.5,
      // Setting the value also stops a snap-back that is still running.
      onPanResponderGrant: () => moveTo(0),
      onPanResponderMove: (_event, { dy }) => {
        // Upward movement past the starting point is dropped, so the sheet never rises above its
        // resting place.
        if (dy >= 0) moveTo(dy);
      },
      onPanResponderRelease: (_event, { vy }) => release(vy),
      // A gesture taken over by another responder ends like a release, or the sheet would stay
      // halfway.
      onPanResponderTerminate: (_event, { vy }) => release(vy),
    });
    return { offset, panHandlers };
  });
  return drag;
}

const styles = StyleSheet.create({
  sheet: { position: 'absolute', bottom: 0, width: '100%' },
  pin: {
    position: 'absolute',
    top: 4,
    alignSelf: 'center',
    width: 80,
    height: 6,
    borderRadius: 4,
    borderWidth: 1,
    backgroundColor: J6Colors.gray,
    borderColor: J6Colors.border,
  },
});
