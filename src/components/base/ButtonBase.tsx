/*
 * Draws a pressable row of spinner, icon, label and icon, coloured according to the button's type
 * and state. One key colour is derived from `color` and feeds the box and the label; the label's
 * final colour then feeds the spinner and the named icons. The caller's styles come last in each
 * style list and so override the rest.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ImageStyle,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { opacityColor } from '#utils/colors.ts';
import { MAX_LABEL_SCALE } from './fonts.ts';
import { type PictureSource, PictureView } from './PictureView.tsx';
import { touchAreaOf } from './touchArea.ts';

type ButtonType = 'contained' | 'outlined' | 'text' | 'plain';

export interface ButtonBaseProps {
  text?: string;
  type?: ButtonType;
  /** The button's main colour. */
  color: string;
  disabled?: boolean;
  /**
   * Blocks presses as `disabled` does, but adds the spinner, swaps the label for `loadingText` and
   * is announced as busy, not as disabled.
   */
  loading?: boolean;
  loadingText?: string;
  upperCase?: boolean;
  showShadow?: boolean;
  numberOfLines?: number;
  startIcon?: PictureSource;
  endIcon?: PictureSource;
  /** Elements that replace the icons. */
  startIconEl?: ReactNode;
  endIconEl?: ReactNode;
  iconStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  onPress?: () => void;
}

/**
 * What a button family brings along. `box` is overridden by the colours and border width of the
 * type, and the colour in `label` by `labelColor`.
 */
interface Appearance {
  box: ViewStyle;
  label: StyleProp<TextStyle>;
  /** The label's colour on an outlined button, where it differs from `color`. */
  outlinedLabel?: string;
}

function boxOf(type: ButtonType, key: string): ViewStyle {
  switch (type) {
    case 'contained':
      // The border has a colour despite its zero width, so a caller's style that sets just a
      // `borderWidth` gets a matching border.
      return { backgroundColor: key, borderColor: key, borderWidth: 0 };
    case 'outlined':
      return { backgroundColor: 'white', borderColor: key, borderWidth: 1 };
    case 'text':
      return { backgroundColor: 'white', borderColor: 'white', borderWidth: 0 };
    case 'plain':
      return { backgroundColor: 'transparent', borderWidth: 0 };
  }
}

/**
 * Without an `outlinedLabel`, an outlined button's label takes the key colour, like the `text` and
 * `plain` types.
 */
function labelColor(type: ButtonType, key: string, outlinedLabel = key): string {
  if (type === 'contained') return 'white';
  return type === 'outlined' ? outlinedLabel : key;
}

/** The base of `VariantButton` and the kit's `ButtonV2`: four types, and the disabled and loading states. */
export function ButtonBase({ appearance, ...props }: ButtonBaseProps & { appearance: Appearance }) {
  const { type = 'contained', disabled = false, loading = false, loadingText = 'Submitting', onPress } = props;
  const blocked = disabled || loading;
  // The weakened colour reaches everything derived from `key`: background, border and label.
  const key = blocked ? opacityColor(props.color, 0.4) : props.color;
  const text = loading ? loadingText : props.text;
  // The cursor exists on the web only; elsewhere this is `false`, which style lists skip.
  // `disabled` comes before `loading` when both are set. The cast is there because React Native's
  // types do not list the other cursor names.
  const cursor = Platform.OS === 'web' && {
    cursor: (disabled ? 'not-allowed' : loading ? 'progress' : 'pointer') as 'pointer',
  };
  // Flattened because single values are read from it below: `color` for the spinner and icons,
  // `fontSize` for the touch area. A colour in the caller's `textStyle` therefore recolours those
  // too.
  const textStyle = StyleSheet.flatten<TextStyle>([
    appearance.label,
    { color: labelColor(type, key, appearance.outlinedLabel) },
    cursor,
    props.textStyle,
  ]);
  // The order matters: `boxOf` must follow `appearance.box` for the type to decide the colours,
  // and `props.style` must stay last.
  const style = [styles.row, appearance.box, boxOf(type, key), props.showShadow && styles.shadow, cursor, props.style];
  const icon = (source: PictureSource | undefined, gap: ImageStyle) =>
    source && <PictureView source={source} style={[gap, props.iconStyle]} iconColor={textStyle.color} />;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      hitSlop={touchAreaOf(style, { height: textStyle.fontSize ?? 0 })}
      aria-disabled={disabled}
      aria-busy={loading}
      // `disabled` is not used: a blocked button must still catch the touch, or a card behind it would get the press.
      onPress={() => {
        // The press ends here while the button is blocked; the pressable itself stays active.
        if (!blocked) onPress?.();
      }}
      style={style}
    >
      {loading && <ActivityIndicator color={textStyle.color} style={styles.spinner} />}
      {props.startIconEl ?? icon(props.startIcon, styles.before)}
      {text ? (
        <Text maxFontSizeMultiplier={MAX_LABEL_SCALE} numberOfLines={props.numberOfLines ?? 1} style={textStyle}>
          {props.upperCase ? text.toUpperCase() : text}
        </Text>
      ) : null}
      {props.endIconEl ?? icon(props.endIcon, styles.after)}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  shadow: { boxShadow: '0 0 10px rgba(69, 64, 112, 0.1)' },
  /** The spinner is taller than the label: without the margins the button would grow while loading. */
  spinner: { marginRight: 4, marginVertical: -4 },
  before: { marginRight: 4 },
  after: { marginLeft: 4 },
});
