/*
 * Draws a pill with an optional picture on one side of its label, and derives a set of ready-made
 * buttons from it. One `color` drives the fill, the border and the label, and `mode` decides which
 * of them receive it. The variants fix some props by placing them after the caller's spread, or
 * merely suggest them by placing them before it. Caller styles are added last where a variant
 * accepts them, so they win over the built-in ones.
 */
import type { Ref } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchAreaOf } from '#components/base/touchArea.ts';
import { Color } from './Color.ts';
import { SemiboldText } from './Text.tsx';
import { TextStyles } from './TextStyles.ts';

interface PillButtonProps {
  /**
   * The fill of a solid pill, whose label is white; for a stroked pill, the label and border over
   * a white fill.
   */
  color: string;
  mode: 'solid' | 'stroke';
  /** Any other value means no shadow. */
  shadow?: 'small' | 'regular' | 'no';
  image?: PictureSource;
  imagePos?: 'left' | 'right';
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * Overrides the border of either mode; without it a solid pill has a transparent border, which
   * still takes up its one point of width.
   */
  strokeColor?: string;
  accessibilityLabel?: string;
  disabled?: boolean;
  onPress?: () => void;
  ref?: Ref<View>;
}

/** The kit's older pill button, the base of nine fixed variants. */
export function PillButton({ color, mode, shadow, image, imagePos = 'left', strokeColor, ...props }: PillButtonProps) {
  const isSolid = mode === 'solid';
  // Flattened into one object because the picture needs the final text colour: a `textStyle` with
  // its own `color` recolours the icon as well, not just the label.
  const label = StyleSheet.flatten<TextStyle>([styles.text, { color: isSolid ? Color.White : color }, props.textStyle]);
  const picture = image && (
    <PictureView source={image} style={[styles.image, props.imageStyle]} iconColor={label.color} />
  );
  return (
    <Touchable
      ref={props.ref}
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      hitSlop={touchAreaOf(props.style, { height: styles.pill.height })}
      disabled={props.disabled}
      onPress={props.onPress}
      style={[
        styles.pill,
        {
          backgroundColor: isSolid ? color : Color.White,
          borderColor: strokeColor ?? (isSolid ? Color.Transparent : color),
        },
        shadow === 'small' && styles.smallShadow,
        shadow === 'regular' && styles.regularShadow,
        props.style,
      ]}
    >
      {imagePos === 'left' && picture}
      <SemiboldText style={label}>{props.text}</SemiboldText>
      {imagePos === 'right' && picture}
    </Touchable>
  );
}

type PlainProps = Pick<PillButtonProps, 'text' | 'textStyle' | 'style' | 'onPress'>;

/**
 * `mode` and `color` come after the spread, so a caller cannot replace them.
 */
export const ActionButton = (props: PlainProps) => <PillButton {...props} mode="solid" color={Color.Purple} />;
export const StrokeButton = (props: PlainProps) => <PillButton {...props} mode="stroke" color={Color.Purple} />;

/** The small variants keep their own text style. */
const small = (props: PlainProps) => ({
  ...props,
  textStyle: styles.smallText,
  style: [styles.smallPill, props.style],
});
/**
 * Goes through the full-size variant, so the colour is set in one place; the 36-point height
 * overrides the pill's 56, and the caller's `style` can still override that.
 */
export const SmallActionButton = (props: PlainProps) => <ActionButton {...small(props)} />;
export const SmallStrokeButton = (props: PlainProps) => <StrokeButton {...small(props)} />;

/**
 * Here `mode` and `color` are only defaults, since the spread follows them. The two style props
 * come after the spread because they already include the caller's values. The dark text preset
 * overrides the white label that solid mode would give.
 */
export function FlatButton(props: Partial<PillButtonProps>) {
  return (
    <PillButton
      mode="solid"
      color={Color.Transparent}
      {...props}
      textStyle={[TextStyles.black_14_16, props.textStyle]}
      style={[styles.flat, props.style]}
    />
  );
}

/**
 * The pale `color` ends up on the border only, as `darkText` replaces it on the label.
 */
export function DefaultButton(props: Omit<PlainProps, 'textStyle'>) {
  return <PillButton {...props} mode="stroke" color="#eeeeee" textStyle={[styles.smallText, styles.darkText]} />;
}

type IconButtonProps = Pick<PillButtonProps, 'color' | 'image' | 'text' | 'style' | 'accessibilityLabel' | 'onPress'>;

export const IconButton = (props: IconButtonProps) => <PillButton {...props} mode="stroke" imagePos="left" />;
export const IconRightButton = (props: IconButtonProps) => <PillButton {...props} mode="stroke" imagePos="right" />;

interface HighlightButtonProps extends Partial<PillButtonProps> {
  highlight?: boolean;
  highlightColor?: string;
  highlightBorderWidth?: number;
}

/** A stroked pill in a ring that shows while `highlight` is set. */
export function HighlightButton(props: HighlightButtonProps) {
  const { highlight, highlightColor = Color.LightPurple2, highlightBorderWidth, ...pill } = props;
  // The padding stays when the highlight is off, so the pill does not move as the ring appears. A
  // width of 0 counts as unset and gives 3; with that width the ring's radius of 31 is the pill's
  // 28 plus 3, which keeps the two curves parallel.
  const ring = { padding: highlightBorderWidth || 3, backgroundColor: highlight ? highlightColor : Color.Transparent };
  return (
    <View style={[styles.ring, ring]}>
      <PillButton mode="stroke" color={Color.Purple} {...pill} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 56,
    borderRadius: 28,
    borderWidth: 1,
  },
  smallShadow: { boxShadow: `0 0 12px ${Color.Dusk}` },
  regularShadow: { boxShadow: `0 0 24px ${Color.Dusk}` },
  text: { fontSize: 18, lineHeight: 16, letterSpacing: 1.61 },
  image: { width: 16, height: 16 },
  smallPill: { height: 36, borderRadius: 18 },
  smallText: { fontSize: 14, lineHeight: 16, letterSpacing: 0.8 },
  darkText: { color: Color.DarkText },
  flat: { height: 'auto', borderRadius: 0 },
  ring: { borderRadius: 31 },
});
