/*
 * Draws the first tooltip of a page's queue as a layer over the whole window: a swinging bubble,
 * its pointer and a pressable area over the anchor. The container keeps only the entry it last
 * read; the show and dismiss events make it read `DATA` again, so a change to the list without an
 * event goes unnoticed. A press outside the anchor goes to `Tooltip.dismiss`, which removes the
 * first entry and publishes the event that brings up the next.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, I18nManager, Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LAYER_ELEVATION } from '#components/overlay/elevation.ts';
import { usePageEvent } from '#components/overlay/PageLists.ts';
import { IcArrowLine } from '#img/ic_arrow_line.tsx';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { type Place, place } from './place.ts';
import { DATA, Tooltip, type TooltipEntry } from './Tooltip.ts';

const SWING = 5;
const STROKE_DURATION = 1000;

/** Shows the first tooltip of its page's queue. */
export function TooltipContainer({ pageId, pageName }: PageContextValue): ReactNode {
  // One object has to last for all renders: a new one would run the cleanup below and empty the
  // queue.
  const [page] = useState({ pageId, pageName });
  const [shown, setShown] = useState<TooltipEntry>();
  const showFirst = () => setShown(DATA.of(page)?.[0]);
  usePageEvent(J6PubSubEvents.SHOW_TOOLTIP, pageId, showFirst);
  usePageEvent(J6PubSubEvents.DISMISS_TOOLTIP, pageId, showFirst);
  useEffect(
    () => () => {
      // Drops the waiting tooltips in place, without calling their `onDismiss`.
      DATA.of(page)?.splice(0);
    },
    [page],
  );

  // Another key mounts a new layer, whose swing starts afresh; an entry replaced under the same
  // key updates the present one.
  return shown && <TooltipLayer key={shown.key} tooltip={shown} onDismiss={() => Tooltip.dismiss(page)} />;
}

/** React Native swaps "left" and "right" in right-to-left layouts, but not measured positions. */
const fromLeft = (offset: number): ViewStyle =>
  I18nManager.getConstants().isRTL ? { right: offset } : { left: offset };

function TooltipLayer({ tooltip, onDismiss }: { tooltip: TooltipEntry; onDismiss(): void }): ReactNode {
  const { layout, onPressAnchorView } = tooltip;
  const window = useWindowDimensions();
  const placed = place(layout, window, tooltip.width);
  // The area over the anchor comes second and so lies on top: a press there calls
  // `onPressAnchorView` and leaves the tooltip open. The surface below is one accessible element
  // only if there is no action, as it would otherwise hide the button inside it from screen
  // readers.
  return (
    <View style={[styles.layer, { width: window.width, height: window.height }]}>
      <Pressable style={StyleSheet.absoluteFill} accessible={!tooltip.action} onPress={onDismiss}>
        <Bubble tooltip={tooltip} placed={placed} windowHeight={window.height} />
      </Pressable>
      <Pressable
        accessible={false}
        style={[styles.placed, fromLeft(layout.x), { top: layout.y, width: layout.width, height: layout.height }]}
        onPress={onPressAnchorView}
      />
    </View>
  );
}

function Bubble(props: { tooltip: TooltipEntry; placed: Place; windowHeight: number }): ReactNode {
  const { tooltip, placed, windowHeight } = props;
  const { width, height, offsetY, backgroundColor, textColor, contentStyle, action } = tooltip;
  const isAbove = tooltip.layout.y > placed.y;
  // The edge facing the anchor is the fixed one, so a bubble of automatic height grows away from
  // it. With an anchor at y 800 in a window 896 high, the line is at 790 and `bottom` is 896 - 790
  // + 20 = 126.
  const edge = isAbove ? { bottom: windowHeight - placed.y + offsetY } : { top: placed.y + offsetY };
  return (
    <Animated.View
      style={[
        styles.placed,
        styles.bubble,
        fromLeft(placed.x),
        edge,
        { width, height, backgroundColor },
        contentStyle,
        { transform: [{ translateY: useSwing() }] },
      ]}
    >
      {tooltip.contentView ?? (
        <View style={styles.content}>
          <SemiboldText style={[styles.message, { color: textColor }]}>{tooltip.message}</SemiboldText>
          {action ? (
            <ButtonV2
              type="outlined"
              upperCase={false}
              text={action}
              style={[styles.action, { borderColor: textColor }]}
              textStyle={{ color: textColor, letterSpacing: 0 }}
              onPress={tooltip.onPressAction}
            />
          ) : null}
        </View>
      )}
      <Pointer tooltip={tooltip} placed={placed} isAbove={isAbove} />
    </Animated.View>
  );
}

function useSwing(): Animated.Value {
  const [swing] = useState(() => new Animated.Value(SWING));
  useEffect(() => {
    // `isInteraction: false` keeps this endless animation from holding back work that waits for
    // interactions to finish.
    const stroke = (toValue: number) =>
      Animated.timing(swing, { toValue, duration: STROKE_DURATION, useNativeDriver: true, isInteraction: false });
    // The second stroke ends at the value where the first began, so the loop repeats without a
    // jump.
    const strokes = Animated.loop(Animated.sequence([stroke(-SWING), stroke(SWING)]));
    strokes.start();
    return () => strokes.stop();
  }, [swing]);
  return swing;
}

/** The arrow on the bubble's edge, aligned with the anchor's centre. */
function Pointer({ tooltip, placed, isAbove }: { tooltip: TooltipEntry; placed: Place; isAbove: boolean }): ReactNode {
  const { layout, pointerShape, backgroundColor } = tooltip;
  const isArrow = pointerShape === 'arrow';
  // Counted from the bubble's left edge: an anchor at x 30, 40 wide, with the bubble at 10, gives
  // 30 + 20 - 14 - 10 = 26.
  const left = layout.x + layout.width / 2 - (isArrow ? 28 : 20) / 2 - placed.x;
  // Negative, so the pointer sticks out of the bubble. At -10 the centre of the turned 20-point
  // square lies on the edge, and half of it shows as a triangle.
  const reach = isArrow ? -24 : -10;
  const position = [styles.placed, fromLeft(left), isAbove ? { bottom: reach } : { top: reach }];
  if (!isArrow) return <View style={[position, styles.triangle, { backgroundColor }]} />;
  // In a bubble 230 wide, 26 is less than 115 and the arrow is not mirrored.
  const isLeft = left < placed.width / 2;
  return (
    <View style={[position, { transform: [{ scaleX: isLeft ? 1 : -1 }, { scaleY: isAbove ? 1 : -1 }] }]}>
      <IcArrowLine color={backgroundColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, elevation: LAYER_ELEVATION },
  placed: { position: 'absolute' },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    borderRadius: 10,
    boxShadow: '0 7px 24px rgba(0, 0, 0, 0.1)',
  },
  content: { width: '100%' },
  message: { fontSize: 14, lineHeight: 18 },
  action: { height: 32, marginTop: 10, borderRadius: 8, backgroundColor: 'transparent' },
  triangle: { width: 20, height: 20, transform: [{ rotate: '45deg' }] },
});
