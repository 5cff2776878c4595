/*
 * Wraps the avatar and lays the badge over its bottom right corner, sized in proportion to the
 * avatar.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PictureView } from '#components/base/PictureView.tsx';
import { getAvatarBadge } from '#utils/UserUtil.ts';
import { ProfileImageV2, type ProfileImageV2Props } from './ProfileImageV2.tsx';

/** An avatar with the badge of the user's role. */
export function ProfileImageV2WithBadge({ style, ...props }: ProfileImageV2Props): ReactNode {
  // The default must match the one in `ProfileImageV2`, which gets the props unchanged and applies
  // its own.
  const { user, anonymous, innerCycleSize = 32 } = props;
  // A diameter of 32 gives a badge 15 high and vertical padding of 5.
  const height = Math.round(innerCycleSize * 0.464);
  const badge = anonymous || !user ? null : getAvatarBadge(user);
  return (
    <View style={[{ paddingVertical: Math.round(height / 3) }, style]}>
      <ProfileImageV2 {...props} />
      {badge && <PictureView source={badge} style={[styles.badge, { width: 0.95 * height, height }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { position: 'absolute', right: 0, bottom: 0 },
});
