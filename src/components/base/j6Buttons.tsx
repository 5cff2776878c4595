/*
 * Builds a family of buttons, a base `J6Button` and four presets, around the text component and
 * press rules that the caller passes in. A preset works out its own text, image and styles, merges
 * the caller's props over them and renders `J6Button`, which sizes the touch area and picks the
 * pressable for the platform. Call `j6Buttons` once per family, outside rendering: each call
 * creates new component types, and React would remount buttons whose type changed.
 */
import { type ComponentType, type Ref, useRef } from 'react';
import {
  type ImageStyle,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { appStyles } from './appStyles.ts';
import { fontFace, MAX_LABEL_SCALE } from './fonts.ts';
import { type PictureSource, PictureView, pictureSize } from './PictureView.tsx';
import type { TextElement } from './styledText.tsx';
import { Touchable } from './Touchable.tsx';
import { labelWidth, touchAreaOf } from './touchArea.ts';

export interface J6ButtonBaseProps {
  text?: string;
  /** Shown before the label. */
  image?: PictureSource;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Colours the label and the image. */
  tintColor?: string;
  /**
   * Applied on iOS only, beneath `style`; without it the background there is transparent.
   */
  backgroundColorIOS?: string;
  numberOfLines?: number;
  /** The accessibility label of a button without text. */
  accessibilityLabel?: string;
  /** False for a button that only repeats what the pressable around it does. */
  accessible?: boolean;
  disabled?: boolean;
  /** The state of a toggle, or of one choice among several, for screen readers. */
  selected?: boolean;
  ref?: Ref<View>;
  onPress?: () => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
}

/**
 * What differs between the families. `singleClick` gets an object that identifies the button and
 * returns the handler to attach.
 */
interface Family<Props> {
  SemiboldText: TextElement;
  /** Drops the second of two quick presses on one button. */
  singleClick: (button: object, press: () => void) => () => void;
  /** Whether `tintColor` overrides the colours of `textStyle` and `imageStyle`. */
  tintWins?: boolean;
  /** Runs after `onPress`. */
  afterPress?: (props: Props) => void;
}

/** `J6Button` and its presets, for the community library and for the kit. */
export function j6Buttons<Props extends J6ButtonBaseProps>(family: Family<Props>) {
  const { SemiboldText, singleClick, tintWins, afterPress } = family;
  // The later style wins. Without `tintWins`, a colour in `textStyle` beats `tintColor`, and that
  // includes a preset's own: `BarButton` then keeps its white label whatever the tint.
  const withTint = <Style,>(tint: StyleProp<Style>, style: StyleProp<Style>): StyleProp<Style> =>
    tintWins ? [style, tint] : [tint, style];

  function J6Button(props: Props) {
    const { text = '', image, tintColor, accessibilityLabel, disabled, onPressIn, onPressOut } = props;
    // Never attached to a view. The ref object stays the same across renders, so it serves as the
    // button's identity for `singleClick`, while `press` is a new function at each render.
    const button = useRef(null);
    // `afterPress` runs even when the button has no `onPress`.
    const press = () => {
      props.onPress?.();
      afterPress?.(props);
    };
    // Flattened because `fontSize` is needed for the touch area and `color` for an icon whose
    // style sets no tint.
    const textStyle = StyleSheet.flatten([
      styles.label,
      withTint<TextStyle>(tintColor ? { color: tintColor } : null, props.textStyle),
    ]);
    const imageStyle = withTint<ImageStyle>(tintColor ? { tintColor } : null, props.imageStyle);
    const { fontSize = 0 } = textStyle;
    // The content's estimated size, for the touch area. Without an image it is as high as the font
    // size and as wide as the label; with one, the image sets the height and adds its width.
    const picture = image ? pictureSize(imageStyle) : { width: 0, height: fontSize };
    const touch = {
      ref: props.ref,
      accessible: props.accessible,
      accessibilityRole: 'button',
      accessibilityLabel,
      'aria-selected': props.selected,
      hitSlop: touchAreaOf(props.style, { ...picture, width: picture.width + labelWidth(text, fontSize) }),
      disabled,
      onPressIn,
      onPressOut,
    } as const;
    const content = (
      <>
        {image && <PictureView source={image} style={imageStyle} iconColor={textStyle.color} />}
        <SemiboldText
          maxFontSizeMultiplier={MAX_LABEL_SCALE}
          numberOfLines={props.numberOfLines ?? 1}
          style={textStyle}
        >
          {text}
        </SemiboldText>
      </>
    );
    // iOS dims the pressed button; the other platforms use the ripple setting and pass the press
    // through `singleClick`, which the iOS branch does not use.
    return Platform.OS === 'ios' ? (
      <Touchable
        {...touch}
        onPress={press}
        style={[styles.row, { backgroundColor: props.backgroundColorIOS ?? 'transparent' }, props.style]}
      >
        {content}
      </Touchable>
    ) : (
      <Pressable
        {...touch}
        android_ripple={{ borderless: false }}
        onPress={singleClick(button, press)}
        style={[styles.row, props.style]}
      >
        {content}
      </Pressable>
    );
  }

  type Preset = Pick<J6ButtonBaseProps, 'accessibilityLabel' | 'text' | 'image' | 'style' | 'textStyle' | 'imageStyle'>;
  // `settings` runs at each render, so it can depend on props such as `highlighted` and may read
  // `phoneStyles()`, which must not be called while the module loads.
  const preset = <More = unknown>(settings: (props: Props & More) => Preset): ComponentType<Props & More> =>
    function PresetButton(props) {
      const own = settings(props);
      // `??` keeps an empty string from the caller: `text=""` on a `BackButton` hides the word,
      // and the preset's accessibility label 'Back' takes over. With visible text that label is
      // dropped, as the text names the button.
      const text = props.text ?? own.text;
      return (
        <J6Button
          accessibilityLabel={text ? undefined : own.accessibilityLabel}
          {...props}
          text={text}
          image={props.image ?? own.image}
          style={[own.style, props.style]}
          textStyle={[own.textStyle, props.textStyle]}
          imageStyle={[own.imageStyle, props.imageStyle]}
        />
      );
    };

  // The presets differ in nothing but their settings. `CloseButton` has empty text, so screen
  // readers get its label 'Close'.
  return {
    J6Button,
    BarButton: preset(() => ({ style: styles.bar, textStyle: styles.onPurple })),
    PillButton: preset<{ highlighted?: boolean }>(({ highlighted }) => ({
      style: [phoneStyles().pill, highlighted && styles.highlighted],
      textStyle: highlighted && styles.onPurple,
      imageStyle: highlighted && styles.pictureOnPurple,
    })),
    BackButton: preset(() => ({
      accessibilityLabel: 'Back',
      text: 'Back',
      image: Platform.OS === 'ios' ? 'back' : 'back-android',
      style: phoneStyles().back,
      textStyle: phoneStyles().navigationLabel,
    })),
    CloseButton: preset(() => ({
      accessibilityLabel: 'Close',
      text: '',
      image: 'close',
      style: phoneStyles().close,
      textStyle: phoneStyles().navigationLabel,
    })),
  };
}

/**
 * Styles that are the same on every platform, and so can be created as the module loads.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 13, color: J6Colors.nivoPurple, flexShrink: 1 },
  bar: { height: 50, borderRadius: 4, backgroundColor: J6Colors.nivoPurple },
  highlighted: { backgroundColor: J6Colors.nivoPurple },
  onPurple: { color: 'white' },
  pictureOnPurple: { tintColor: 'white' },
});

/**
 * Built at the first call and cached by `appStyles`. Call it while rendering, because the platform
 * and the font are read inside.
 */
const phoneStyles = appStyles(() => {
  const isIos = Platform.OS === 'ios';
  const pill: ViewStyle = { height: 32, paddingHorizontal: 16, backgroundColor: 'white' };
  const navigationAndroid: ViewStyle = { paddingVertical: 8, paddingHorizontal: 16 };
  // On iOS the pill's radius of 16 is half its height of 32, which makes the ends fully round;
  // elsewhere it has nearly square corners and a raised look.
  return {
    pill: { ...pill, ...(isIos ? { borderRadius: 16 } : { borderRadius: 2, elevation: 2 }) },
    back: isIos ? {} : navigationAndroid,
    close: isIos ? { paddingHorizontal: 8 } : navigationAndroid,
    navigationLabel: { ...fontFace('regular'), fontSize: 17 },
  };
});
