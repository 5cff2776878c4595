/*
 * Renders a floating button whose open state belongs to the parent: `expanded` comes in as a prop,
 * and a tap only asks for a change through `onExpandedChange`. One animated value follows that
 * prop between 0 and 1 and drives the icon's rotation as well as the items' opacity and slide. The
 * veil and the items are mounted only while `expanded` is true, so they fade in on opening but
 * vanish at once on closing, while the icon still turns back.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Touchable } from './base/Touchable.tsx';
import { Icon, type IconName } from './Icon.tsx';
import { J6Colors } from './j6/J6Colors.ts';
import { SemiboldText } from './j6/Text.tsx';

interface ExpandingButtonItem {
  /**
   * Doubles as the item's React key, so titles must be unique within one `items` array.
   */
  title: string;
  icon: IconName;
  onPress(): void;
}

interface Props {
  accessibilityLabel: string;
  /** From top to bottom. */
  items: ExpandingButtonItem[];
  expanded: boolean;
  onExpandedChange(expanded: boolean): void;
}

/** A floating button in the corner of its container. Expanded, it dims the container and shows its items. */
export function ExpandingButton({ accessibilityLabel, items, expanded, onExpandedChange }: Props) {
  // The lazy initializer creates the value once; a new one in each render would lose the
  // animation's position. It starts at 0 even if the first render is already expanded, and the
  // effect then animates it open.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, { toValue: expanded ? 1 : 0, duration: 200, useNativeDriver: true }).start();
  }, [expanded, progress]);
  // A plus turned by 45 degrees already looks like a cross; the other 90 only add spin.
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '135deg'] });
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });

  return (
    <View pointerEvents="box-none" style={styles.layer}>
      {expanded && <Pressable accessible={false} style={styles.veil} onPress={() => onExpandedChange(false)} />}
      {expanded && (
        <Animated.View style={[styles.items, { opacity: progress, transform: [{ translateY }] }]}>
          {items.map(({ title, icon, onPress }) => (
            <Touchable
              key={title}
              accessibilityRole="button"
              activeOpacity={0.7}
              style={styles.item}
              onPress={() => {
                // Collapses first, so the parent has been asked to close whatever the item's own
                // action does next.
                onExpandedChange(false);
                onPress();
              }}
            >
              <SemiboldText style={styles.title}>{title}</SemiboldText>
              <View style={[styles.circle, styles.small]}>
                <Icon name={icon} size={20} color="white" />
              </View>
            </Touchable>
          ))}
        </Animated.View>
      )}
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        aria-expanded={expanded}
        activeOpacity={0.85}
        style={[styles.circle, styles.large]}
        onPress={() => onExpandedChange(!expanded)}
      >
        <Animated.View style={{ transform: [{ rotate }] }}>
          <Icon name="plus" size={26} color="white" />
        </Animated.View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'flex-end' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#ffffffe0' },
  items: { alignItems: 'flex-end', gap: 16, marginRight: 24 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { fontSize: 14, color: 'black' },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: J6Colors.nivoPurple,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.25)',
  },
  small: { width: 40, height: 40, borderRadius: 20 },
  large: { width: 56, height: 56, margin: 16, borderRadius: 28 },
});
