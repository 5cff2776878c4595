/*
 * Shows an author as a small avatar with a name, a short fact and a bio, all in one text of at
 * most two lines. The fact is the caller's label if there is one, otherwise the visits or the
 * location from the record. A press first logs which profile is visited and from which topic, then
 * opens it through the native navigation.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { PageNav } from '#native-modules/PageNav.ts';

interface Props {
  user?: UserRecord | null;
  anonymous?: boolean;
  /** When set, this label follows the user's name instead of any other. */
  dateLabel?: string;
  /**
   * Without it the press is logged with topic 0.
   */
  logCtx?: LogCtx;
  style?: StyleProp<ViewStyle>;
}

/**
 * The count is a string, so the singular is found by comparing with '1': "1" gives "1 Visit", "12"
 * gives "12 Visits". A missing or empty count falls back to the location, which may be undefined
 * too.
 */
function userSummary({ visits_count_str: visits, location }: UserRecord): string | undefined {
  return visits ? `${visits} ${visits === '1' ? 'Visit' : 'Visits'}` : location;
}

/** An author in two short lines; a tap opens her profile. */
export const ProfileHeader = memo(function ProfileHeader(props: Props) {
  const { user, anonymous, dateLabel, logCtx = { topicId: 0 }, style } = props;
  const component = useAnalyticsComponent();
  // This return must stay below the hook, since hooks have to run in the same order on every
  // render.
  if (!user?.id || anonymous) return null;
  const about = dateLabel || userSummary(user);
  const open = () => {
    LoggingEvent.BTN_CLK_FORUM_TOPIC_VISIT_USER_PROFILE({ tgt_user_id: user.id, topic_id: logCtx.topicId });
    PageNav.openProfile(user.id, UnilogInfoManager.genPageSource(component, 'profile-header'));
  };
  return (
    <Touchable accessibilityRole="link" style={[styles.row, style]} onPress={open}>
      <ProfileImage user={user} size={28} />
      <Text numberOfLines={2} style={styles.text}>
        <SemiboldText>{user.first_name}</SemiboldText>
        {about ? ` • ${about}` : null}
        {user.bio ? <Text style={styles.bio}> • {user.bio}</Text> : null}
      </Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, marginLeft: 8, fontSize: 14, lineHeight: 18 },
  bio: { color: J6Colors.lightText },
});
