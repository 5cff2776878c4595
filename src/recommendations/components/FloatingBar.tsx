/*
 * Lays a row of buttons over a list and slides it according to the scroll position. The list does
 * not pass that position as a prop: it calls `onScrollY` on the ref, so scrolling needs no render
 * of the parent. `useHideOnScroll` turns the positions into the animated style.
 */
import { Fragment, type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { useHideOnScroll } from './useHideOnScroll.ts';

export interface FloatingBarHandle {
  /** The list under the bar calls this on every scroll event. */
  onScrollY(y: number): void;
}

/**
 * `title` doubles as the React key, so the titles within one bar must differ.
 */
interface Item {
  title: string;
  icon: PictureSource;
  onPress: () => void;
}

interface Props {
  ref?: Ref<FloatingBarHandle>;
  items?: Item[];
  /** Replaces the round button. */
  renderItem?: (item: Item) => ReactNode;
  /**
   * Handed to `useHideOnScroll` unchanged, also when it is undefined.
   */
  animOffset?: number;
  itemStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** Rendered after the items. */
  children?: ReactNode;
}

/** A row of buttons over the bottom of a list, which hides while the user scrolls down. */
export function FloatingBar({ ref, items = [], animOffset, itemStyle, style, children, ...props }: Props) {
  const { onScrollY, style: slide } = useHideOnScroll({ animOffset, staysOnFirstStep: true });
  // Exposes just this one function and not the view itself. There is no dependency list, so the
  // handle is renewed on each render and holds the current `onScrollY`.
  useImperativeHandle(ref, () => ({ onScrollY }));

  const roundButton = ({ title, icon, onPress }: Item) => (
    <Touchable accessibilityRole="button" activeOpacity={0.7} style={[styles.button, itemStyle]} onPress={onPress}>
      <PictureView source={icon} style={styles.icon} />
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  );
  // The round button is the default for an undefined `renderItem`. `itemStyle` is applied in
  // `roundButton` alone, so it has no effect on a custom item.
  const { renderItem = roundButton } = props;
  // `slide` comes last, so a caller's `style` cannot override the animated values. The `Fragment`
  // carries the key, which frees `renderItem` from setting one.
  return (
    <Animated.View style={[styles.bar, style, slide]}>
      {items.map((item) => (
        <Fragment key={item.title}>{renderItem(item)}</Fragment>
      ))}
      {children}
    </Animated.View>
  );
}

/**
 * `box-none` lets touches between the buttons through to the list below, while the buttons still
 * take their own. A radius of 25 on a 50 by 50 button makes a circle.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 16, alignSelf: 'center', flexDirection: 'row', pointerEvents: 'box-none' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    marginHorizontal: 6,
    borderRadius: 25,
    backgroundColor: J6Colors.nivoGreen,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)',
  },
  icon: { width: 20, height: 20, tintColor: 'white' },
  title: { fontSize: 11, color: 'white' },
});
