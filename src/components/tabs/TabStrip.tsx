/*
 * Renders the tab labels in a horizontal scroller and scrolls the active one to the middle.
 * Presses go to the parent, which answers with a new active index; the strip stores only
 * measurements. Those arrive after rendering and in no order to rely on, so centring is tried
 * again whenever the selection, a label's layout or the content width changes.
 */
import { type ComponentProps, type Ref, useEffect, useRef } from 'react';
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RedDot } from '#components/RedDot.tsx';
import { navBarTintColor } from '#utils/colors.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { clamp } from '#utils/numbers.ts';

export interface Tab {
  /**
   * Identifies the label in React and in the stored layouts, so it must be unique within the
   * strip.
   */
  key: string;
  title: string;
  hasRedDot?: boolean;
  /** A ref to the label, to anchor a tooltip. */
  labelRef?: Ref<View>;
}

export interface TabStripLooks {
  /** Colour of the active label and its underline; the app's tint by default. */
  activeColor?: string;
  inactiveColor?: string;
  tabItemStyle?: StyleProp<ViewStyle>;
  stripStyle?: StyleProp<ViewStyle>;
  redDot?: ComponentProps<typeof RedDot>;
}

interface Props extends TabStripLooks {
  tabs: readonly Tab[];
  activeIndex: number;
  onPress(index: number): void;
}

/** The scroll offset that puts a label in the middle of the strip, or as near to it as the strip's ends allow. */
export function centringOffset(label: { x: number; width: number }, stripWidth: number, contentWidth: number): number {
  // With a strip of 414 and content of 800, a label 80 wide at 300 gives 300 - 167 = 133, within
  // the limits 0 and 386.
  return clamp(label.x - (stripWidth - label.width) / 2, 0, contentWidth - stripWidth);
}

/** A scrolling row of tab labels that keeps the active one in the middle. The parent holds the selection. */
export function TabStrip(props: Props) {
  const { tabs, activeIndex, activeColor = navBarTintColor(), inactiveColor = J6Colors.lightText } = props;
  const { width } = useWindowDimensions();
  const strip = useRef<ScrollView>(null);
  // Stored by key rather than index, so a measurement still belongs to its label when tabs are
  // inserted or reordered.
  const labels = useRef(new Map<string, LayoutRectangle>());
  const contentWidth = useRef(0);
  // Undefined when the index is outside the tabs; centring then does nothing.
  const activeKey = tabs[activeIndex]?.key;

  // A label that is not measured yet is skipped here, and its `onLayout` centres it later.
  const centre = useLatest((key = activeKey) => {
    const label = key === undefined ? undefined : labels.current.get(key);
    if (label) strip.current?.scrollTo({ x: centringOffset(label, width, contentWidth.current), animated: true });
  });
  // Depends on the key, so a tab that merely moves to another index does not trigger it.
  useEffect(() => centre.current(activeKey), [activeKey, centre]);

  return (
    <View style={[styles.strip, props.stripStyle]}>
      <ScrollView
        ref={strip}
        horizontal
        accessibilityRole="tablist"
        showsHorizontalScrollIndicator={false}
        scrollsToTop={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.labels, { minWidth: width }]}
        onContentSizeChange={(measured) => {
          // Store the width before centring, because it sets the furthest offset allowed.
          contentWidth.current = measured;
          centre.current();
        }}
      >
        {tabs.map(({ key, title, hasRedDot, labelRef }, index) => {
          const isActive = index === activeIndex;
          const Title = isActive ? SemiboldText : Text;
          return (
            <Touchable
              key={key}
              ref={labelRef}
              accessibilityRole="tab"
              aria-selected={isActive}
              style={[styles.label, props.tabItemStyle]}
              onLayout={({ nativeEvent }) => {
                // The layout is relative to the scrolled content, so its x can be compared
                // directly with scroll offsets.
                labels.current.set(key, nativeEvent.layout);
                // The active title is semibold, so selecting a tab can change its width and the
                // offset that centres it.
                if (isActive) centre.current();
              }}
              onPress={() => {
                props.onPress(index);
                // Pressing the active tab leaves the key unchanged and the effect idle, so this
                // brings back a label that the user has scrolled aside.
                if (isActive) centre.current();
              }}
            >
              <View>
                <Title numberOfLines={1} style={[styles.title, { color: isActive ? activeColor : inactiveColor }]}>
                  {title}
                </Title>
                {hasRedDot ? <RedDot {...props.redDot} /> : null}
              </View>
              {isActive && <View style={[styles.underline, { backgroundColor: activeColor }]} />}
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    backgroundColor: 'white',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  labels: { alignItems: 'center', justifyContent: 'space-evenly' },
  label: { height: 36, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14 },
  underline: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
});
