import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { UserRecord } from '../../api/records';
import { PictureView } from '../../components/base/PictureView';
import { ResizeImage } from '../../components/j6/J6Image';
import { J6Letter, type J6LetterProps, letterColor } from '../../components/j6/J6Letter';
import { EmptyProfile } from '../../img/empty_profile';
import { getAvatarBadge, getBadgeFrame, isAmbassador } from '../../utils/UserUtil';

/** What the letters are given besides, as a size of their own, goes over what they would have. */
export interface ProfileImageProps extends Omit<J6LetterProps, 'text' | 'style'> {
  user?: UserRecord | null;
  size?: number;
  /** Hides the photo, not the letters. */
  anonymous?: boolean;
  showBadge?: boolean;
  /** Gifters and ambassadors have their frame anyway. */
  showFrame?: boolean;
  showLetter?: boolean;
  borderWidth?: number;
  borderColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Of the round picture. */
  imageStyle?: StyleProp<ViewStyle>;
}

/** The width of the ring that a frame leaves around the picture. */
const RING = 2;

/** The back end writes a missing photo as "null" too. */
const photoOf = (user: UserRecord) => (user.profile_image === 'null' ? '' : user.profile_image);

/** The empty-profile picture shows until the photo has loaded. */
function Photo({ uri, size }: { uri?: string; size: number }) {
  const [loadedUri, setLoadedUri] = useState<string>();
  return (
    <>
      {uri && <ResizeImage source={{ uri }} style={StyleSheet.absoluteFill} onLoad={() => setLoadedUri(uri)} />}
      {(!uri || loadedUri !== uri) && <EmptyProfile width={size} height={size} />}
    </>
  );
}

/** A user's round avatar: her photo or first letters, with the signs of what she is in the community. */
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
  const round = [
    styles.round,
    { width: diameter, height: diameter, borderRadius: diameter / 2, borderWidth, borderColor },
    imageStyle,
  ];
  const photo = user && !anonymous ? photoOf(user) : undefined;
  const name = showLetter && user?.first_name;
  const badge = showBadge && user && getAvatarBadge(user);
  const badgeHeight = Math.round((size || 32) / 2.6);
  const frame = (showFrame || isAmbassador(user) || user?.is_gifter) && getBadgeFrame(user);
  return (
    <View style={[styles.box, { width: size, height: size }, style]}>
      {frame && <PictureView source={frame} style={{ position: 'absolute', width: size, height: size }} />}
      {!photo && name ? (
        <J6Letter text={name} color={letterColor(user.id)} fontSize={diameter / 2} {...letters} style={round} />
      ) : (
        <View style={round}>
          <Photo uri={photo} size={diameter - 2 * borderWidth} />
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
