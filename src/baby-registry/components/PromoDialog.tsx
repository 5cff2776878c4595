/*
 * Provides the shared frame for the registry's dialogs: artwork or a remote image on top, then
 * title, text, custom children and buttons. Each part appears only if its prop is given. The
 * component holds no state and closes nothing itself, so `onPress` and `onNotNow` must do that.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import type { Picture } from '#img/picture.tsx';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';

/**
 * Width divided by height: a box 320 wide gets a picture 160 high. It also serves remote images
 * that come without a usable size.
 */
const PICTURE_RATIO = 2;

interface Props {
  /** The artwork, which fills the dialog's width. */
  Picture?: Picture;
  /** A remote image that replaces the artwork. */
  image?: { uri: string; height?: number; aspectRatio?: number };
  /** Without a text there is no button. */
  buttonText?: string;
  /**
   * Defaults to 17 and is applied after the button's base style.
   */
  buttonTextSize?: number;
  /**
   * Required by the type even for a dialog without `buttonText`, where it is not called.
   */
  onPress: () => void;
  /** When set, the dialog shows a button to decline. */
  onNotNow?: () => void;
  title?: string;
  text?: string;
  /**
   * Placed between the text and the button, for content that needs its own styling.
   */
  children?: ReactNode;
}

/** The white box of the registry's invitations and notices. */
export function PromoDialog(props: Props) {
  const { Picture, image, title, text, buttonText, buttonTextSize = 17, onPress, onNotNow, children } = props;
  // A remote image has no size until it is given one, so a fixed height is tried first, then the
  // ratio. A ratio of 0 counts as missing and becomes 2. Title, text and button use a ternary with
  // null because `&&` would pass an empty string on as a child of a `View`, which React Native
  // does not accept outside a text element.
  return (
    <View style={styles.box}>
      {Picture && (
        <View style={styles.picture}>
          <Picture width="100%" height="100%" />
        </View>
      )}
      {image && (
        <Image
          source={{ uri: image.uri }}
          resizeMode="stretch"
          style={image.height ? { height: image.height } : { aspectRatio: image.aspectRatio || PICTURE_RATIO }}
        />
      )}
      <View style={styles.content}>
        {title ? (
          <SemiboldText accessibilityRole="header" style={styles.title}>
            {title}
          </SemiboldText>
        ) : null}
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {children}
        {buttonText ? (
          <ButtonV2
            type="contained"
            text={buttonText}
            upperCase={false}
            textStyle={[styles.buttonText, { fontSize: buttonTextSize }]}
            onPress={onPress}
          />
        ) : null}
        {onNotNow && (
          <Touchable accessibilityRole="button" hitSlop={touchArea(64, 28)} onPress={onNotNow}>
            <SemiboldText style={styles.notNow}>Not now</SemiboldText>
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the picture to the box's rounded corners. The `gap` in `content` sets
 * the spacing, so a part that is left out leaves no hole.
 */
const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: 14, backgroundColor: 'white', overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: PICTURE_RATIO },
  content: { padding: 24, gap: 16 },
  title: { fontSize: 18, lineHeight: 24, textAlign: 'center', color: Color.DarkText },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: Color.DarkText },
  buttonText: { letterSpacing: 0 },
  notNow: { paddingVertical: 4, fontSize: 16, textAlign: 'center', color: Color.Purple },
});
