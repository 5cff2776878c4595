/*
 * Shows a floating list of check rows that stays open while rows are pressed and closes on a press
 * outside them or through the handle. The parent opens it with `show` on the ref, which first
 * works out the position and then makes the modal visible. A press on a row goes through `flip`,
 * which changes the caller's own record, redraws the list and reports the change. `hide` is the
 * common way out for the handle, the backdrop and the system's close request, and it hands the
 * list to `onClosed`.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Modal, Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { preventTouchThrough } from '#nivo-ui/preventTouchThrough.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { RadioMark } from './RadioMark.tsx';

/**
 * `name` is also the React key of the row, so names must be unique within a list.
 */
interface MenuOption {
  name: string;
  selected?: boolean;
}

export interface MultiSelectMenuHandle {
  /** Shows the menu under the anchor, or in the middle of the screen. */
  show(anchor?: Pick<View, 'measureInWindow'> | null): void;
  hide(): void;
}

interface Props<Option> {
  /** A press toggles `selected` on these objects in place. */
  options: Option[];
  /** The distance from the anchor. */
  offset?: number;
  /**
   * Applied after the computed position, so `left` or `top` given here override the anchor's.
   */
  style?: StyleProp<ViewStyle>;
  optionTextStyle?: StyleProp<TextStyle>;
  onOptionSelectChanged?: (index: number, option: Option, options: Option[]) => void;
  /**
   * Receives the array on display. After a press that is a copy made by `flip`, though its records
   * are still the caller's objects.
   */
  onClosed?: (options: Option[]) => void;
  ref?: Ref<MultiSelectMenuHandle>;
}

/**
 * Made once at module level: a component type created during render would be new each time, and
 * React would remount the whole menu.
 */
const TouchBarrier = preventTouchThrough(View);

export function MultiSelectMenu<Option extends MenuOption>({ offset = 10, ref, ...props }: Props<Option>) {
  const [visible, setVisible] = useState(false);
  // Read from the props on the first render only. A different array passed later reaches the
  // screen at the next press, when `flip` copies it.
  const [options, setOptions] = useState(props.options);
  // Undefined means no anchor, and the layer's centring then places the menu.
  const [origin, setOrigin] = useState<{ left: number; top: number }>();

  const showAt = (point: typeof origin) => {
    setOrigin(point);
    setVisible(true);
  };
  const hide = () => {
    setVisible(false);
    props.onClosed?.(options);
  };
  // There is no dependency list, so the handle is rebuilt on each render and its `hide` reports
  // the current `options`, not those of the first render.
  useImperativeHandle(ref, () => ({
    show(anchor) {
      // The measurement arrives in a callback, so the menu becomes visible only once the position
      // is known.
      if (anchor) anchor.measureInWindow((x, y, _width, height) => showAt({ left: x, top: y + height }));
      else showAt(undefined);
    },
    hide,
  }));

  const flip = (index: number) => {
    // The copy gives React a new array to notice. The records are changed in place, so setting the
    // same array again would not count as a change.
    const next = [...props.options];
    setOptions(next);
    const option = next[index];
    // The caller's list may have become shorter than the one shown.
    if (!option) return;
    option.selected = !option.selected;
    props.onOptionSelectChanged?.(index, option, next);
  };

  // An anchor at x 20, y 100 with a height of 30 gives an origin of 20 and 130. With the default
  // offset the menu's top is then 140.
  const place = origin && ({ position: 'absolute', left: origin.left, top: origin.top + offset } as const);
  return (
    <Modal transparent animationType="fade" visible={visible} onRequestClose={hide}>
      <TouchBarrier style={StyleSheet.absoluteFill}>
        <Pressable accessible={false} style={styles.layer} onPress={hide}>
          <View style={[styles.menu, place, props.style]}>
            {options.map(({ name, selected = false }, index) => (
              <Touchable
                key={name}
                accessibilityRole="checkbox"
                aria-checked={selected}
                style={styles.row}
                onPress={() => flip(index)}
              >
                <RadioMark checked={selected} />
                <Text style={[styles.name, props.optionTextStyle]}>{name}</Text>
              </Touchable>
            ))}
          </View>
        </Pressable>
      </TouchBarrier>
    </Modal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  menu: {
    paddingVertical: 8,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Color.Border,
    backgroundColor: Color.White,
  },
  row: { flexDirection: 'row', alignItems: 'center', height: 36, paddingHorizontal: 15 },
  name: { marginLeft: 10, fontSize: 14, color: Color.DarkText },
});
