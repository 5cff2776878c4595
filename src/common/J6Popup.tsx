import AsyncStorage from '@react-native-async-storage/async-storage';
import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';
import {
  Animated,
  type ImageStyle,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import type { GlobalPopup } from '#app/contexts.ts';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Image } from '#components/j6/J6Image.tsx';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { CloseBtn } from '#img/close_btn.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

export interface J6PopupData {
  /** A user who has closed the popup of this id does not see it again. */
  id?: string;
  alwaysShow?: boolean;
  /** Called just before the popup is rendered. */
  onDidShow?: () => void;
  /** A URL, or an image of the app. */
  titleImage?: string | Exclude<PictureSource, string>;
  extraImageStyle?: StyleProp<ImageStyle>;
  /** Title and content may hold runs marked with "**". */
  title?: string;
  content?: string;
  extraTextStyle?: StyleProp<TextStyle>;
  ctaButton?: boolean;
  ctaTitle?: string;
  ctaLink?: string;
  /** Shows a close button in addition to the call to action. */
  closeButton?: boolean;
  /** In points; without it the card spans the screen. */
  fixedWidth?: number;
  /** Replaces the card's default body. */
  render?: () => ReactNode;
}

interface Props {
  ref?: Ref<GlobalPopup>;
  androidBackClosable?: boolean;
  onAndroidBackPressed?: () => void;
  onClickClose?: () => void;
  onClickCTA?: () => void;
}

async function markKey(id: string | undefined): Promise<string> {
  const user = await AppInfo.getCurrentUser();
  return `kPopUpShownForUser-${user.id}-${id}`;
}

async function mayShow({ id, alwaysShow }: J6PopupData): Promise<boolean> {
  return alwaysShow || (await AsyncStorage.getItem(await markKey(id))) === null;
}

async function mark(id: string): Promise<void> {
  await AsyncStorage.setItem(await markKey(id), 'shown');
}

/** A card that drops in over the dimmed page; shown and hidden through its ref. */
export function J6Popup({ ref, androidBackClosable = true, ...props }: Props): ReactNode {
  const [data, setData] = useState<J6PopupData | null>(null);

  // Callers may keep the handle that they got before the popup was shown.
  const shown = useLatest(data);

  const hide = () => {
    // Marked as seen only on closing: a user who never closed the popup sees it again.
    if (shown.current?.id) mark(shown.current.id).catch(() => {});
    setData(null);
  };
  useImperativeHandle(ref, () => ({
    async show(next) {
      const shows = await mayShow(next).catch(() => false);
      if (shows) setData({ ...next });
    },
    hide,
  }));

  if (!data) return null;
  return (
    <PopupCard
      data={data}
      onClose={() => {
        hide();
        props.onClickClose?.();
      }}
      onCallToAction={() => {
        props.onClickCTA?.();
        hide();
        followLink(data.ctaLink, NativeNavigator.safePresentURL);
      }}
      onBack={() => {
        props.onAndroidBackPressed?.();
        if (androidBackClosable) hide();
      }}
    />
  );
}

interface CardProps {
  data: J6PopupData;
  onClose: () => void;
  onCallToAction: () => void;
  onBack: () => void;
}

function PopupCard({ data, onClose, onCallToAction, onBack }: CardProps): ReactNode {
  const { height } = useWindowDimensions();
  const [drop] = useState(() => new Animated.Value(0));
  useLayoutEffect(() => {
    data.onDidShow?.();
    drop.setValue(0);
    Animated.spring(drop, { toValue: 1, useNativeDriver: true }).start();
  }, [data, drop]);
  const latestOnBack = useLatest(onBack);
  useBackButton(() => {
    latestOnBack.current();
    return true;
  });

  const translateY = drop.interpolate({ inputRange: [0, 1], outputRange: [-height, 0] });
  const width = data.fixedWidth && { width: data.fixedWidth + 2 * PANEL_INSET };
  return (
    <View style={styles.layer} aria-modal accessibilityViewIsModal>
      <Pressable style={StyleSheet.absoluteFill} accessible={false} onPress={data.closeButton ? onClose : undefined} />
      <Animated.View style={[styles.card, width || styles.wide, { transform: [{ translateY }] }]}>
        <View style={[styles.panel, { borderRadius: Platform.OS === 'ios' ? 8 : 4 }]}>
          {data.render ? data.render() : <PopupBody data={data} onCallToAction={onCallToAction} />}
        </View>
        {data.closeButton && Platform.OS === 'ios' && (
          <Pressable
            style={styles.close}
            hitSlop={touchArea(25)}
            accessibilityRole="button"
            accessibilityLabel="Close"
            onPress={onClose}
          >
            <CloseBtn />
          </Pressable>
        )}
      </Animated.View>
    </View>
  );
}

function PopupBody({ data, onCallToAction }: Pick<CardProps, 'data' | 'onCallToAction'>): ReactNode {
  const { titleImage, title, content } = data;
  return (
    <>
      {titleImage ? (
        <Pressable disabled={!data.ctaButton} onPress={onCallToAction}>
          {typeof titleImage === 'string' ? (
            <J6Image source={{ uri: titleImage }} defaultAspectRatio={2} style={[styles.image, data.extraImageStyle]} />
          ) : (
            <PictureView source={titleImage} style={[styles.picture, data.extraImageStyle]} />
          )}
        </Pressable>
      ) : (
        <View style={styles.noImage} />
      )}
      {title ? <MarkdownText markdown={title} style={styles.title} boldTextStyle={styles.marked} /> : null}
      {content?.split('\n').map((line, index) => (
        <MarkdownText
          // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph is its place
          key={index}
          markdown={line.trim()}
          style={[styles.paragraph, data.extraTextStyle]}
          boldTextStyle={styles.marked}
        />
      ))}
      {data.ctaButton && (
        <J6Button text={data.ctaTitle} style={styles.cta} textStyle={styles.ctaText} onPress={onCallToAction} />
      )}
    </>
  );
}

const PANEL_INSET = 12.5;

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    zIndex: 100,
    elevation: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000055',
  },
  card: { paddingHorizontal: PANEL_INSET, paddingTop: 25, paddingBottom: 20 },
  wide: { alignSelf: 'stretch', marginHorizontal: 20 },
  panel: { overflow: 'hidden', backgroundColor: 'white', boxShadow: '0 1px 5px rgba(0, 0, 0, 0.4)' },
  close: { position: 'absolute', left: 0, top: 25 - PANEL_INSET },
  image: { width: '100%', marginBottom: 12 },
  picture: { alignSelf: 'center', marginBottom: 12 },
  noImage: { height: 20 },
  title: { fontSize: 18, lineHeight: 24, textAlign: 'center', marginBottom: 12 },
  paragraph: { fontSize: 14, lineHeight: 20, textAlign: 'left', paddingHorizontal: 20, marginBottom: 12 },
  marked: { color: J6Colors.darkText },
  cta: { height: 45, marginTop: 12, backgroundColor: J6Colors.nivoPurple },
  ctaText: { color: 'white', fontSize: 18 },
});
