/*
 * Chooses between a photo, initials and the empty-profile picture, and draws the choice in a
 * bordered circle with an optional frame. A photo wins over initials, and the empty picture is
 * left for users with neither.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { circle } from '#components/base/circle.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { letterColor } from '#components/j6/J6Letter.tsx';
import { getAvatarFrame } from '#utils/UserUtil.ts';
import { J6LetterV2 } from './J6LetterV2.tsx';
import { ProfilePhoto, photoOf } from './ProfilePhoto.tsx';

export interface ProfileImageV2Props {
  user?: UserRecord | null;
  /** The diameter without the border. */
  innerCycleSize?: number;
  borderWidth?: number;
  borderColor?: string;
  /** Shows any user's frame, and leaves room for it around the border. */
  showOutline?: boolean;
  anonymous?: boolean;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
}

/**
 * Used both for the padding and for the frame's size, which must agree for the frame to surround
 * the circle evenly.
 */
const OUTLINE_WIDTH = 2;

/** A user's photo in a circle, or her initials. */
export function ProfileImageV2(props: ProfileImageV2Props): ReactNode {
  const { user, innerCycleSize = 32, borderWidth = 2, borderColor = 'white', showOutline, anonymous } = props;
  // An anonymous user is treated like a missing one here, so neither photo nor initials can give
  // the person away.
  const known = anonymous ? undefined : user;
  const photo = photoOf(known);
  const frame = getAvatarFrame(user, showOutline);
  // The defaults give 32 + 2 * 2 = 36.
  const size = innerCycleSize + 2 * borderWidth;
  // With the outline the frame measures 36 + 2 * 2 = 40 and fills the padding; without it, it is
  // as large as the circle.
  const frameSize = showOutline ? size + 2 * OUTLINE_WIDTH : size;
  return (
    <View style={[showOutline && styles.outlined, props.style]}>
      {frame && <PictureView source={frame} style={[styles.frame, { width: frameSize, height: frameSize }]} />}
      {!photo && known?.first_name ? (
        <J6LetterV2
          text={known.first_name}
          innerCycleSize={innerCycleSize}
          borderWidth={borderWidth}
          borderColor={borderColor}
          color={letterColor(known.id)}
        />
      ) : (
        <View style={[circle(size), styles.photo, { borderWidth, borderColor }]}>
          <ProfilePhoto uri={photo} size={innerCycleSize} imageStyle={props.imageStyle} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outlined: { padding: OUTLINE_WIDTH },
  frame: { position: 'absolute', top: 0, left: 0 },
  photo: { overflow: 'hidden' },
});
