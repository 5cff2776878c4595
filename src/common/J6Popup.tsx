/*
 * Gives DropInPopup its usual content: a rounded white panel with an image, a title, paragraphs
 * and a call to action. DropInPopup decides whether and when the data is shown, and passes it here
 * with a hide function. The button and the title image share one handler, which notifies the page,
 * closes the popup and follows the link.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Image } from '#components/j6/J6Image.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';
import {
  DropInPopup,
  POPUP_SHADOW,
  type PopupData,
  PopupLines,
  type PopupProps,
  PopupText,
  popupRadius,
} from './DropInPopup.tsx';

export interface J6PopupData extends PopupData {
  /** A URL, or an image of the app. */
  titleImage?: string | Exclude<PictureSource, string>;
  extraImageStyle?: StyleProp<ImageStyle>;
  /** Title and content may hold runs marked with "**". */
  title?: string;
  content?: string;
  /**
   * Applies to the content's lines only; the title keeps its own style.
   */
  extraTextStyle?: StyleProp<TextStyle>;
  /**
   * Also decides whether the title image reacts to a tap.
   */
  ctaButton?: boolean;
  ctaTitle?: string;
  ctaLink?: string;
}

interface Props extends PopupProps<J6PopupData> {
  onClickCTA?: () => void;
}

/** The popup that every container mounts. Its call to action follows a link. */
export function J6Popup({ onClickCTA, ...props }: Props): ReactNode {
  // The remaining props include the ref, so a page's show and hide calls go straight to
  // DropInPopup.
  return (
    <DropInPopup {...props}>
      {(data, hide) => {
        // The page's callback comes first, while the popup is still up. Hiding then marks the
        // popup as seen before the link opens another page. The link can still be read after
        // hiding, because this closure holds the data it was rendered with. onClickClose is not
        // called on this path.
        const onCallToAction = () => {
          onClickCTA?.();
          hide();
          followLink(data.ctaLink, NativeNavigator.safePresentURL);
        };
        // A caller's own render replaces the whole body, including the button, and is given no
        // hide function; such content closes the popup through the ref.
        return (
          <View style={[styles.panel, { borderRadius: popupRadius() }]}>
            {data.render ? data.render() : <PopupBody data={data} onCallToAction={onCallToAction} />}
          </View>
        );
      }}
    </DropInPopup>
  );
}

/**
 * Without an image, a spacer 20 points high keeps the text off the panel's top edge. A string is
 * loaded as a URL at full width, with an aspect ratio of 2 as the default, while any other source
 * is drawn centred by PictureView.
 */
function PopupBody({ data, onCallToAction }: { data: J6PopupData; onCallToAction: () => void }): ReactNode {
  const { titleImage, title, content } = data;
  return (
    <>
      {titleImage ? (
        <Pressable accessible={false} disabled={!data.ctaButton} onPress={onCallToAction}>
          {typeof titleImage === 'string' ? (
            <J6Image source={{ uri: titleImage }} defaultAspectRatio={2} style={[styles.image, data.extraImageStyle]} />
          ) : (
            <PictureView source={titleImage} style={[styles.picture, data.extraImageStyle]} />
          )}
        </Pressable>
      ) : (
        <View style={styles.noImage} />
      )}
      {title ? <PopupText text={title} style={styles.title} /> : null}
      <PopupLines content={content} style={[styles.paragraph, data.extraTextStyle]} />
      {data.ctaButton && (
        <J6Button text={data.ctaTitle} style={styles.cta} textStyle={styles.ctaText} onPress={onCallToAction} />
      )}
    </>
  );
}

/**
 * The panel clips its content, so a full-width image follows the rounded corners.
 */
const styles = StyleSheet.create({
  panel: { overflow: 'hidden', backgroundColor: 'white', boxShadow: POPUP_SHADOW },
  image: { width: '100%', marginBottom: 12 },
  picture: { alignSelf: 'center', marginBottom: 12 },
  noImage: { height: 20 },
  title: { fontSize: 18, lineHeight: 24, textAlign: 'center', marginBottom: 12 },
  paragraph: { fontSize: 14, lineHeight: 20, textAlign: 'left', paddingHorizontal: 20, marginBottom: 12 },
  cta: { height: 45, marginTop: 12, backgroundColor: J6Colors.nivoPurple },
  ctaText: { color: 'white', fontSize: 18 },
});
