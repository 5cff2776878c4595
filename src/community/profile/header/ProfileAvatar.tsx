/*
 * Draws the avatar at the top of the profile header, with a frame and a label where the user's
 * role has them. A white panel begins partway down the avatar and covers the rest of the block, so
 * the page's cover shows behind the upper part. The label is placed from the same edge, and
 * becomes a button for an ambassador on her own page.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { getBadgeFrame, getBadgeLabel, isAmbassador } from '#utils/UserUtil.ts';

const SIZE = 111;
const TOP = 24;
/**
 * 24 + 0.4 * 111 = 68.4, so the upper 44.4 of the avatar box lie above the white panel.
 */
const WHITE_TOP = TOP + 0.4 * SIZE;

/** The top of the header: the avatar in its frame, half over the cover, and the label of the user's role. */
export function ProfileAvatar({ user, isOwn }: { user?: UserRecord; isOwn: boolean }) {
  const component = useAnalyticsComponent();
  // Below a width of 375 the avatar is drawn at 0.75, about 83 across. A transform leaves the
  // layout alone, so the block keeps its height.
  const isNarrow = useWindowDimensions().width < 375;
  const Frame = getBadgeFrame(user);
  const Label = getBadgeLabel(user);
  const connect = () => PageNav.connectSocialMedia({ pageSource: AppInfo.currentPageName(component) });
  // The image of 105 is centred in the box of 111, which leaves 3 on each side for the frame.
  return (
    <BoxNoneView style={styles.block}>
      <View style={styles.white} />
      <View style={[styles.avatar, isNarrow && styles.small]}>
        {Frame && <Frame width={SIZE} height={SIZE} style={StyleSheet.absoluteFill} />}
        <ProfileImage user={user} size={105} showBadge={false} borderWidth={3} />
      </View>
      {Label && (
        <View style={styles.label}>
          {isOwn && isAmbassador(user) ? (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="Connect social media"
              hitSlop={touchArea(16)}
              onPress={connect}
            >
              <Label />
            </Touchable>
          ) : (
            <Label />
          )}
        </View>
      )}
    </BoxNoneView>
  );
}

/**
 * The panel reaches 1 below the block and so overlaps what follows, leaving no gap at the seam.
 * The panel and the avatar take no touches themselves.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', paddingTop: TOP },
  white: {
    position: 'absolute',
    top: WHITE_TOP,
    left: 0,
    right: 0,
    bottom: -1,
    backgroundColor: 'white',
    pointerEvents: 'none',
  },
  avatar: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  small: { transform: [{ scale: 0.75 }] },
  label: { position: 'absolute', top: WHITE_TOP + 8, left: 15 },
});
