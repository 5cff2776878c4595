import { useEffect, useState } from 'react';
import { Animated, PanResponder, StyleSheet } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { clamp } from '#utils/numbers.ts';

export const ROW_HEIGHT = 43;

const DELETE_WIDTH = 80;
const LONG_PRESS_MS = 400;
/** A finger that moves further than this cancels the long press. */
const SLOP = 8;
const FRAME_MS = 16;

interface Props {
  title: string;
  /** Counted in rows from the top. */
  place: number;
  lastPlace: number;
  isPicked: boolean;
  /** Called when the row is picked up, and whenever it reaches another place. */
  onDragTo(place: number): void;
  onDrop(place: number): void;
  /** Called at each frame of a drag, with the row's offset in the list. Returns how far the list has scrolled for it. */
  scrollAlong(top: number): number;
  onDelete?: () => void;
}

const settle = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 150, useNativeDriver: true }).start();

/** A long press picks the row up; a swipe to the left reveals "Delete". */
function useRowGestures(props: Props) {
  const latest = useLatest(props);
  const timers = useTimers();
  const [gestures] = useState(() => {
    const x = new Animated.Value(0);
    const y = new Animated.Value(props.place * ROW_HEIGHT);
    let mode: 'pressing' | 'dragging' | 'swiping' | 'idle' = 'idle';
    let restingX = 0;
    let target = 0;
    /** How far the finger and the list have moved since the row was picked up. */
    let [moved, scrolled] = [0, 0];

    function follow(): number {
      const { place, lastPlace, onDragTo } = latest.current;
      const top = clamp(place * ROW_HEIGHT + moved + scrolled, 0, lastPlace * ROW_HEIGHT);
      y.setValue(top);
      if (Math.round(top / ROW_HEIGHT) !== target) {
        target = Math.round(top / ROW_HEIGHT);
        onDragTo(target);
      }
      return top;
    }

    function keepInSight() {
      const top = follow();
      // A row that is only held stays in its place.
      if (Math.abs(moved) > SLOP) scrolled += latest.current.scrollAlong(top);
      timers.after(FRAME_MS, keepInSight);
    }

    function end(dx: number) {
      timers.clear();
      if (mode === 'dragging') latest.current.onDrop(target);
      restingX = mode === 'swiping' && restingX + dx < -DELETE_WIDTH / 2 ? -DELETE_WIDTH : 0;
      settle(x, restingX);
      mode = 'idle';
    }

    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // The list may take the touch and scroll, until the row is dragged or swiped.
      onShouldBlockNativeResponder: () => false,
      onPanResponderTerminationRequest: () => mode !== 'dragging' && mode !== 'swiping',
      onPanResponderGrant() {
        mode = 'pressing';
        timers.after(LONG_PRESS_MS, () => {
          mode = 'dragging';
          target = latest.current.place;
          [moved, scrolled] = [0, 0];
          latest.current.onDragTo(target);
          keepInSight();
        });
      },
      onPanResponderMove(_, { dx, dy }) {
        const { onDelete } = latest.current;
        if (mode === 'pressing' && Math.hypot(dx, dy) > SLOP) {
          timers.clear();
          mode = onDelete && Math.abs(dx) > Math.abs(dy) ? 'swiping' : 'idle';
        }
        if (mode === 'swiping') x.setValue(clamp(restingX + dx, -DELETE_WIDTH, 0));
        if (mode !== 'dragging') return;
        moved = dy;
        follow();
      },
      onPanResponderRelease: (_, { dx }) => end(dx),
      onPanResponderTerminate: (_, { dx }) => end(dx),
    });
    return { x, y, panHandlers };
  });

  useEffect(() => {
    if (!props.isPicked) settle(gestures.y, props.place * ROW_HEIGHT);
  }, [gestures, props.isPicked, props.place]);
  return gestures;
}

export function CategoryRow(props: Props) {
  const { title, isPicked, onDelete } = props;
  const { x, y, panHandlers } = useRowGestures(props);
  return (
    <Animated.View style={[styles.slot, isPicked && styles.picked, { transform: [{ translateY: y }] }]}>
      {onDelete && (
        <J6Button
          text="Delete"
          accessibilityLabel={`Delete ${title}`}
          style={styles.delete}
          textStyle={styles.deleteText}
          onPress={onDelete}
        />
      )}
      <Animated.View {...panHandlers} style={[styles.row, { transform: [{ translateX: x }] }]}>
        <Text selectable={false} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Icon name="menu" size={18} color={J6Colors.grey} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, left: 0, right: 0, height: ROW_HEIGHT },
  picked: { zIndex: 1, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  title: { flex: 1, fontSize: 16 },
  delete: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: DELETE_WIDTH,
    // With `bottom` instead, the touch area would reach over the row above.
    height: ROW_HEIGHT - 1,
    backgroundColor: J6Colors.highlightRed,
  },
  deleteText: { fontSize: 15, color: 'white' },
});
