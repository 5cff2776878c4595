/*
 * Supplies what a profile tab shows in place of rows, for posts and for gifts. Both vary with
 * whose profile it is: the owner gets a button that helps to fill the tab, and a visitor can send
 * a gift but has no action for posts. The user may still be missing, so the texts and the gift
 * action allow for that.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { sendGift } from '#baby-registry/data/sendGift.ts';
import { StartDiscussion } from '#community/components/feed/img/start_discussion.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { EmptyGift } from '../img/empty_gift.tsx';
import type { ProfileTabProps } from './ProfileList.tsx';

type Props = Pick<ProfileTabProps, 'user' | 'isOwn'>;

export function NoPosts({ user, isOwn }: Props) {
  // Takes precedence over isOwn: an owner with hidden posts also sees the private text and gets no
  // button to create a topic. A user who is not loaded counts as not private.
  const isPrivate = Boolean(user?.hide_posts);
  const text = isOwn ? 'You don’t have any post yet' : 'The user does not have any post yet';
  return (
    <View style={styles.empty}>
      <StartDiscussion />
      <Text style={styles.text}>
        {isPrivate ? 'This account is private.\nAll posts are hidden from profile.' : text}
      </Text>
      {isOwn && !isPrivate && (
        <PillButton
          text="CREATE A TOPIC"
          style={styles.create}
          onPress={() => PageNav.createTopic({}, 'profile page')}
        />
      )}
    </View>
  );
}

export function NoGifts({ user, isOwn }: Props) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  // Without a user the action ends at once and sends nothing. Both this and review are set up on
  // every render, since a hook can't depend on isOwn; the button then picks one.
  const [send] = useAction(() => user && sendGift(user.id, page, 'user-profile-empty', user.first_name));
  const review = () => PageNav.openMyRegistry({ pageSource: AppInfo.currentPageName(component) });
  // Falls back to "They" while the user or the first name is missing.
  const subject = isOwn ? 'You' : (user?.first_name ?? 'They');
  return (
    <View style={styles.empty}>
      <EmptyGift />
      <Text style={styles.text}>{`${subject} haven't received any gifts yet ☹\uFE0F`}</Text>
      <ButtonV2
        text={isOwn ? 'Review my registry' : 'Send a gift'}
        upperCase={false}
        color={Color.LightPurple2}
        style={styles.giftButton}
        textStyle={styles.giftLabel}
        onPress={isOwn ? review : send}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 14, paddingTop: 24, paddingHorizontal: 32 },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: J6Colors.lightText },
  create: { width: 160, backgroundColor: J6Colors.nivoPurple3 },
  giftButton: { height: 30, paddingHorizontal: 20 },
  giftLabel: { letterSpacing: 0, color: Color.Purple },
});
