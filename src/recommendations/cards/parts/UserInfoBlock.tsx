/*
 * Shows a user as an avatar beside up to two lines of text, the first name and then the bio.
 * `UserInfoBlock` decides the sizes and whether the profile may be opened, and passes that
 * decision to `CardAvatar` as the presence or absence of a page source.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { PageNav } from '#native-modules/PageNav.ts';

interface AvatarProps {
  user?: UserRecord;
  size: number;
  fontSize: number;
  /** The page source of the profile. Without it, or without a user, the avatar is not pressable. */
  profileSource?: string;
}

export function CardAvatar({ user, size, fontSize, profileSource }: AvatarProps) {
  const avatar = <ProfileImage user={user} size={size} fontSize={fontSize} showBadge={false} />;
  // The id is needed to open the profile. An empty `profileSource` counts as missing here, so it
  // also gives the plain image.
  if (!user?.id || !profileSource) return avatar;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`Profile of ${user.first_name ?? 'the author'}`}
      hitSlop={touchArea(size)}
      onPress={() => PageNav.openProfile(user.id, profileSource)}
    >
      {avatar}
    </Touchable>
  );
}

interface Props {
  user?: UserRecord;
  isSmallSize?: boolean;
  avatarSize?: number;
  hideBio?: boolean;
  disableUserClick?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * `avatarSize` replaces only the 28 or 36 points of the image, while the font sizes still follow
 * `isSmallSize`. A name "Ann" with the bio "Mum" gives the parts '', 'Ann' and '\nMum', so the bio
 * starts the second line; a missing or hidden bio leaves no line break behind.
 */
export function UserInfoBlock({ user, isSmallSize, avatarSize, hideBio, disableUserClick, style, textStyle }: Props) {
  if (!user) return null;
  return (
    <View style={[styles.row, style]}>
      <CardAvatar
        user={user}
        size={avatarSize ?? (isSmallSize ? 28 : 36)}
        fontSize={isSmallSize ? 14 : 16}
        profileSource={disableUserClick ? undefined : 'br-ideas-user-info-card'}
      />
      <MarkdownText
        lightFont
        numberOfLines={2}
        markdown={['', user.first_name ?? '', user.bio && !hideBio ? `\n${user.bio}` : '']}
        style={styles.lines}
        textStyle={[styles.text, isSmallSize && styles.smallText, textStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { flex: 1 },
  text: { fontSize: 16, lineHeight: 20, color: J6Colors.darkText },
  smallText: { fontSize: 14, lineHeight: 16 },
});
