import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { ProfilePhoto, photoOf } from '#common/avatar/ProfilePhoto.tsx';
import { circle } from '#components/base/circle.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { J6Letter, type J6LetterProps, letterColor } from '#components/j6/J6Letter.tsx';
import { getAvatarBadge, getAvatarFrame } from '#utils/UserUtil.ts';

/** The inherited `J6Letter` props, such as a font size, override the defaults of the initials. */
interface ProfileImageProps extends Omit<J6LetterProps, 'text' | 'style'> {
  user?: UserRecord | null;
  size?: number;
  /** Hides the photo, but not the initials. */
  anonymous?: boolean;
  showBadge?: boolean;
  /** Gifters and ambassadors always have a frame. */
  showFrame?: boolean;
  showLetter?: boolean;
  borderWidth?: number;
  borderColor?: string;
  style?: StyleProp<ViewStyle>;
  /** The style of the round image. */
  imageStyle?: StyleProp<ViewStyle>;
}

/** The width of the ring that a frame leaves around the image. */
const RING = 2;

/** A user's round avatar: her photo or initials, with the badge and frame of her role. */
export const ProfileImage = memo(function ProfileImage({
  user,
  size = 32,
  anonymous = false,
  showBadge = true,
  showFrame = false,
  showLetter = true,
  borderWidth = 1,
  borderColor = 'white',
  style,
  imageStyle,
  ...letters
}: ProfileImageProps) {
  const diameter = size - 2 * RING;
  const round = [styles.round, circle(diameter), { borderWidth, borderColor }, imageStyle];
  const photo = anonymous ? undefined : photoOf(user);
  const name = showLetter && user?.first_name;
  const badge = showBadge && user && getAvatarBadge(user);
  const badgeHeight = Math.round((size || 32) / 2.6);
  const frame = getAvatarFrame(user, showFrame);
  return (
    <View style={[styles.box, { width: size, height: size }, style]}>
      {frame && <PictureView source={frame} style={{ position: 'absolute', width: size, height: size }} />}
      {!photo && name ? (
        <J6Letter text={name} color={letterColor(user.id)} fontSize={diameter / 2} {...letters} style={round} />
      ) : (
        <View style={round}>
          <ProfilePhoto uri={photo} size={diameter - 2 * borderWidth} />
        </View>
      )}
      {badge && (
        <PictureView source={badge} style={[styles.badge, { width: 0.95 * badgeHeight, height: badgeHeight }]} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  round: { overflow: 'hidden' },
  badge: { position: 'absolute', right: 0, bottom: 0 },
});
