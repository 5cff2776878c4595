/*
 * Lays out one scrolling page that presents the ambassador role: a header with a medal, a close
 * button and a title, then the introduction, the privileges, the next steps and the terms. The
 * texts are fixed, and the one piece of live data is the current user's photo, read from the store
 * for the avatar card. Bulleted and numbered lines share one row component, and the large pictures
 * share one wrapper that keeps their proportions at the width of the column.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { ProfilePhoto, photoOf } from '#common/avatar/ProfilePhoto.tsx';
import { circle } from '#components/base/circle.ts';
import { CloseButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, Text } from '#components/j6/Text.tsx';
import type { SizedPicture } from '#img/picture.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { Heading } from './ambassadorParts.tsx';
import { AMBASSADOR_PINK } from './ambassadorPink.ts';
import {
  AmbaBadge,
  AmbaFeatures,
  AmbaOrder1,
  AmbaOrder2,
  AmbaPrivilege,
  AmbaPromotion,
  AmbaUserBg,
} from './img/invitation.tsx';

const INTRODUCTION =
  "Nivo Ambassador is an invite-only role for people who exemplify the values of the Nivo Community and can help share Nivo's mission with others around the world.";
const TERMS =
  'The initial term for Nivo Ambassador is 6 months. Term extensions are determined based on your activity level. During your term as a Nivo Ambassador, you agree to comply with Nivo Community rules. If any rules are violated, Nivo may choose to revoke Ambassador status at any time.';

/** What an ambassador gets, and what she must do. */
export function Invitation() {
  // The inset is a margin of the scroll view itself, not padding of its content, so text that is
  // scrolled up does not pass under the status bar.
  const marginTop = useStatusBarInset();
  return (
    <ScrollView style={{ marginTop }} contentContainerStyle={styles.column}>
      <View style={styles.header}>
        <AmbaPrivilege style={styles.medal} />
        <CloseButton tintColor={J6Colors.darkText} style={styles.close} onPress={NativeNavigator.popOrDismiss} />
        <BoldText accessibilityRole="header" style={styles.title}>
          {'NIVO\nAMBASSADOR'}
        </BoldText>
      </View>
      <Text style={styles.body}>{INTRODUCTION}</Text>
      <Heading text="PRIVILEGES" />
      <Item text="A distinctive Ambassador badge on your profile" />
      <UserCard />
      <Item text="Sneak peek at new features before they're released to the Community" />
      <WideImage image={AmbaFeatures} />
      <Item text="Profile promotion in the “Top Contribution” section" />
      <WideImage image={AmbaPromotion} />
      <Heading text="NEXT STEPS" />
      <Item mark={<AmbaOrder1 />} text="Verify your identity by connecting your Instagram account" />
      <Item mark={<AmbaOrder2 />} text="Post your Nivo Ambassador certificate on Instagram and tag our account" />
      <Heading text="TERMS" />
      <Text style={styles.body}>{TERMS}</Text>
    </ScrollView>
  );
}

/**
 * Without a mark the row gets the pink dot; the numbered steps pass a picture instead. The text
 * takes the width that the mark leaves, so long lines wrap inside the row.
 */
function Item({ mark = <View style={styles.bullet} />, text }: { mark?: ReactNode; text: string }) {
  return (
    <View style={styles.item}>
      {mark}
      <Text style={[styles.body, styles.itemText]}>{text}</Text>
    </View>
  );
}

/**
 * The height follows from the picture's own size: AmbaUserBg is 340 by 340 / 2.658, so a column
 * 300 wide makes the box about 113 high. The picture is laid out absolutely and takes no room in
 * the row; the children come after it and are drawn on top.
 */
function WideImage({ image: Image, children }: { image: SizedPicture; children?: ReactNode }) {
  return (
    <View style={[styles.wide, { aspectRatio: Image.size.width / Image.size.height }]}>
      <Image width="100%" height="100%" style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

/**
 * Fits the ring of AmbaBadge, whose radius of 38 and stroke of 4 put its inner edge at 36, half of
 * this size.
 */
const PHOTO_SIZE = 72;

/** The user's avatar before and after it gets the badge. */
function UserCard() {
  const uri = useAppSelector((state) => photoOf(state.currentUser));
  // An empty address is passed on as undefined. The one element is placed twice below, and React
  // mounts a separate instance in both places.
  const photo = (
    <View style={[circle(PHOTO_SIZE), styles.photo]}>
      <ProfilePhoto uri={uri || undefined} size={PHOTO_SIZE} />
    </View>
  );
  // Both photos sit in boxes of the badge's size, so they line up although just the second one
  // wears the badge, and the arrow of the background falls between them.
  return (
    <WideImage image={AmbaUserBg}>
      <View style={styles.avatar}>{photo}</View>
      <View style={styles.avatar}>
        {photo}
        <AmbaBadge style={StyleSheet.absoluteFill} />
      </View>
    </WideImage>
  );
}

/**
 * The medal is out of the layout flow, so the header needs its minimum height: 16 from the top
 * plus 130 of medal makes 146. The bullet's top margin centres it on the first text line: (22 - 8)
 * / 2 = 7.
 */
const styles = StyleSheet.create({
  column: { gap: 14, paddingHorizontal: 24, paddingBottom: 24 },
  header: { minHeight: 150, justifyContent: 'space-between' },
  medal: { position: 'absolute', top: 16, right: -12 },
  close: { alignSelf: 'flex-start', width: 56, height: 48, marginLeft: -18 },
  title: { fontSize: 28, lineHeight: 34, color: AMBASSADOR_PINK },
  body: { fontSize: 16, lineHeight: 22, color: J6Colors.darkText },
  item: { flexDirection: 'row', gap: 10 },
  itemText: { flex: 1 },
  bullet: { ...circle(8), marginTop: 7, backgroundColor: AMBASSADOR_PINK },
  wide: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  avatar: { ...AmbaBadge.size, alignItems: 'center', justifyContent: 'center' },
  photo: { overflow: 'hidden' },
});
