import AsyncStorage from '@react-native-async-storage/async-storage';
import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';
import {
  Animated,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { CloseBtn } from '#img/close_btn.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

export const shownKeyForUser = 'kPopUpShownForUser-';

export interface PopupData {
  /** A user who has closed the popup of this id does not see it again. */
  id?: string;
  alwaysShow?: boolean;
  /** Called just before the popup is rendered. */
  onDidShow?: () => void;
  /** Lets a tap outside close the popup, and adds a close button on iOS. */
  closeButton?: boolean;
  /** In points; without it the card spans the screen. */
  fixedWidth?: number;
  /** Replaces the card's default body. */
  render?: () => ReactNode;
}

export interface PopupHandle<Data> {
  show(data: Data): Promise<void>;
  hide(): void;
}

export interface PopupProps<Data> {
  ref?: Ref<PopupHandle<Data>>;
  androidBackClosable?: boolean;
  onAndroidBackPressed?: () => void;
  onClickClose?: () => void;
}

async function markKey(id: string | undefined): Promise<string> {
  const user = await AppInfo.getCurrentUser();
  return `${shownKeyForUser}${user.id}-${id}`;
}

async function mayShow({ id, alwaysShow }: PopupData): Promise<boolean> {
  return alwaysShow || (await AsyncStorage.getItem(await markKey(id))) === null;
}

async function mark(id: string): Promise<void> {
  await AsyncStorage.setItem(await markKey(id), 'shown');
}

interface Props<Data> extends PopupProps<Data> {
  children(data: Data, hide: () => void): ReactNode;
}

/** A card that drops in over the dimmed page, once for each user; shown and hidden through its ref. */
export function DropInPopup<Data extends PopupData>({ ref, androidBackClosable = true, ...props }: Props<Data>) {
  const [data, setData] = useState<Data | null>(null);
  // Read through a ref, because callers may keep a handle from before the popup was shown.
  const shown = useLatest(data);

  const hide = () => {
    // Marked as seen only on closing: a user who never closed the popup sees it again.
    if (shown.current?.id) mark(shown.current.id).catch(() => {});
    setData(null);
  };
  useImperativeHandle(ref, () => ({
    async show(next) {
      try {
        if (!(await mayShow(next))) return;
        next.onDidShow?.();
        setData({ ...next });
      } catch {
        // A popup is optional, so a failure leaves the page as it is.
      }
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
      onBack={() => {
        props.onAndroidBackPressed?.();
        if (androidBackClosable) hide();
      }}
    >
      {props.children(data, hide)}
    </PopupCard>
  );
}

interface CardProps {
  data: PopupData;
  onClose: () => void;
  onBack: () => void;
  children: ReactNode;
}

function PopupCard({ data, onClose, onBack, children }: CardProps): ReactNode {
  const { height } = useWindowDimensions();
  const [drop] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: new data replays the animation
  useLayoutEffect(() => {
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
        {children}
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

/** A popup's title or one of its lines. Runs marked with "**" are dark, whatever the text's own colour. */
export function PopupText({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  // Runs do not inherit a colour: each has its font's own.
  const color = StyleSheet.flatten(style)?.color ?? J6Colors.darkText;
  return <MarkdownText markdown={text} style={style} textStyle={{ color }} boldTextStyle={styles.marked} />;
}

export function PopupLines({ content, style }: { content?: string; style: StyleProp<TextStyle> }) {
  return inOrder(content?.toString().split('\n') ?? [], (line) => <PopupText text={line.trim()} style={style} />);
}

export const popupRadius = (): number => (Platform.OS === 'ios' ? 8 : 4);

export const POPUP_SHADOW = '0 1px 5px rgba(0, 0, 0, 0.4)';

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
  marked: { color: J6Colors.darkText },
  close: { position: 'absolute', left: 0, top: 25 - PANEL_INSET },
});
