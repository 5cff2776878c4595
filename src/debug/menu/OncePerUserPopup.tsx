/*
 * Draws a popup card with a picture on top, a title, text lines and up to two buttons. DropInPopup
 * supplies the data to a render function, which chooses between the caller's own render and the
 * standard Body. The picture is a separate layer over the card, so it is shown in both cases. This
 * component navigates nowhere itself: the data carries the button handlers.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import {
  DropInPopup,
  POPUP_SHADOW,
  PopupLines,
  type PopupProps,
  PopupText,
  popupRadius,
  shownKeyForUser,
} from '#common/DropInPopup.tsx';
import type { J6PopupData } from '#common/J6Popup.tsx';
import { PictureView } from '#components/base/PictureView.tsx';
import { FontStyles } from '#components/j6/FontStyles.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Image } from '#components/j6/J6Image.tsx';

/**
 * The link is left out of the type because the positive button calls handlePositiveCta instead of
 * opening a URL.
 */
export interface OncePerUserPopupData extends Omit<J6PopupData, 'ctaLink'> {
  /**
   * Applied after the built-in title style, so its values win.
   */
  extraTitleStyle?: StyleProp<TextStyle>;
  /**
   * Has an effect only when ctaButton is set, since the button is not drawn otherwise.
   */
  handlePositiveCta?: () => void;
  /** Shows the decline button. */
  ctaButtonNeg?: boolean;
  /**
   * Needs ctaButtonNeg in the same way. The decline button's label is fixed, so the data cannot
   * change it.
   */
  handleNegativeCta?: () => void;
}

/** Shares its "seen" flags with `J6Popup`. Its buttons only call their handlers, which must hide it. */
export function OncePerUserPopup(props: PopupProps<OncePerUserPopupData>) {
  // The picture must stay outside the box, which clips its children to round the corners. The box
  // starts 32 units down while the picture starts at 0, so the picture rises 32 units above the
  // card; coming later in the tree, it is also painted over it.
  return (
    <DropInPopup {...props}>
      {(data) => (
        <>
          <View style={[styles.box, { borderRadius: popupRadius() }]}>
            {data.render ? data.render() : <Body {...data} />}
          </View>
          <TitleImage {...data} />
        </>
      )}
    </DropInPopup>
  );
}

// Attached to the component so that code holding only the component can work out the key of a
// user's "seen" flag.
OncePerUserPopup.shownKeyForUser = shownKeyForUser;

/**
 * A string is treated as the address of an image, and anything else goes to PictureView as a
 * source. In both branches extraImageStyle is the last style, so callers can override the size,
 * but the rounded corners are given only to the string form.
 */
function TitleImage({ titleImage, extraImageStyle }: OncePerUserPopupData) {
  if (!titleImage) return null;
  const corners = { borderTopLeftRadius: popupRadius(), borderTopRightRadius: popupRadius() };
  return (
    <View style={styles.band}>
      {typeof titleImage === 'string' ? (
        <J6Image
          source={{ uri: titleImage }}
          defaultAspectRatio={2}
          restrictAspectRatio={false}
          resizeMode="contain"
          style={[styles.image, corners, extraImageStyle]}
        />
      ) : (
        <PictureView source={titleImage} style={extraImageStyle} />
      )}
    </View>
  );
}

/**
 * A missing or empty title takes no space. The two buttons are independent, so a popup may have
 * either, both or none; with none, the caller has to offer another way to close it.
 */
function Body(data: OncePerUserPopupData) {
  return (
    <View style={styles.body}>
      {data.title ? <PopupText text={data.title} style={[styles.title, data.extraTitleStyle]} /> : null}
      <PopupLines content={data.content} style={[styles.line, data.extraTextStyle]} />
      {data.ctaButton && (
        <J6Button
          text={data.ctaTitle}
          numberOfLines={2}
          style={styles.positive}
          textStyle={styles.positiveText}
          onPress={data.handlePositiveCta}
        />
      )}
      {data.ctaButtonNeg && (
        <J6Button
          text="I’ll come back later."
          numberOfLines={2}
          style={styles.negative}
          textStyle={[FontStyles.regularFont, styles.negativeText]}
          onPress={data.handleNegativeCta}
        />
      )}
    </View>
  );
}

/**
 * Shared by the text lines and the decline label, which keeps the secondary text in one tone.
 */
const GREY = '#999';

/**
 * The band spans the full width to centre the picture, so it ignores touches; otherwise it would
 * block whatever lies beneath its empty sides. Equal minimum and maximum heights pin the image at
 * 140.
 */
const styles = StyleSheet.create({
  box: { marginTop: 32, overflow: 'hidden', boxShadow: POPUP_SHADOW },
  body: { backgroundColor: 'white', paddingBottom: 20 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  // `J6Image` ignores a height, and a tall image would cover the title.
  image: { width: 192, minHeight: 140, maxHeight: 140, overflow: 'hidden', backgroundColor: 'transparent' },
  title: { fontSize: 22, lineHeight: 24, textAlign: 'center', marginTop: 92, marginBottom: 4 },
  line: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: GREY, marginHorizontal: 20, marginBottom: 16 },
  positive: { height: 48, borderRadius: 24, backgroundColor: J6Colors.nivoGreen, marginTop: 32, marginHorizontal: 20 },
  positiveText: { color: 'white', fontSize: 18, textAlign: 'center' },
  negative: { height: 20, marginTop: 12 },
  negativeText: { color: GREY, fontSize: 15, textAlign: 'center' },
});
