/*
 * Draws a block of icon rows for one user, in which a value that is missing costs no space.
 * ProfileDetails passes each value to Detail as it comes, and Detail drops the row when its text
 * is empty. A row that is given a press handler is drawn as a link, and the others let touches
 * through. The registry row and the website row both leave through NativeNavigator, the first by
 * openRegistry and the second by followLink.
 */
import { StyleSheet, View } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { QXIcons } from '#components/QXIcons.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';
import { getDateString } from '#utils/dates.ts';
import { updateQueries } from '#utils/url.ts';
import type { ProfileFeeds } from '../useProfileFeeds.ts';

/**
 * The same uuid goes into the page's query and into the click event, so that the two can be
 * matched.
 */
function openRegistry(br_uuid: string): void {
  NativeNavigator.openURL(updateQueries('/baby-registry/buy-gift', { br_uuid, page_source: 'community-gift_profile' }));
  AppInfo.log(LoggingData.BTN_CLK_BR_STORY_CARD_BUY_GIFT_FOR, { br_uuid });
}

/** The user's registry, location, website and the date on which she joined. */
export function ProfileDetails({ user, brInfo }: { user: UserRecord; brInfo: ProfileFeeds['brInfo'] }) {
  const { location, website, time_created } = user;
  // A website without "://" gets the http scheme in front, because users may enter a bare host
  // name. A missing or empty one is kept as it is, and Detail then draws no row for it.
  const address = !website || website.includes('://') ? website : `http://${website}`;
  return (
    <BoxNoneView style={styles.block}>
      {brInfo ? (
        <Detail
          icon={QXIcons.Gift2}
          iconColor={J6Colors.nivoPurple}
          text={brInfo.title || brInfo.br_link}
          onPress={() => openRegistry(brInfo.uuid)}
        />
      ) : null}
      <Detail icon="location" text={location} />
      <Detail icon="link" text={address} onPress={() => followLink(address, NativeNavigator.openURL)} />
      {time_created ? <Detail icon="calendar" text={`Joined since ${getDateString(time_created)}`} /> : null}
    </BoxNoneView>
  );
}

interface DetailProps {
  icon: IconName;
  iconColor?: string;
  /**
   * When it is missing or empty, the whole row is left out, icon included.
   */
  text?: string;
  /**
   * Its presence alone decides between a link and a passive row.
   */
  onPress?: () => void;
}

function Detail({ icon, iconColor = J6Colors.lightText, text, onPress }: DetailProps) {
  if (!text) return null;
  const content = (
    <>
      <Icon name={icon} size={18} color={iconColor} />
      <Text numberOfLines={1} style={[styles.text, onPress && styles.link]}>
        {text}
      </Text>
    </>
  );
  // Only a link is a Touchable. The passive row has pointerEvents "none", so a touch on it reaches
  // whatever lies behind.
  return onPress ? (
    <Touchable accessibilityRole="link" style={styles.row} onPress={onPress}>
      {content}
    </Touchable>
  ) : (
    <View style={[styles.row, styles.passive]}>{content}</View>
  );
}

/**
 * The flex-start alignment keeps a row as wide as its content, so a press beside a short link
 * misses it. The maximum width and the shrinking text cut a long address to one line instead of
 * pushing it off the screen.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'flex-start',
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: 'white',
    borderTopWidth: 16,
    borderColor: J6Colors.lightBorder,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, maxWidth: '100%', paddingVertical: 5 },
  passive: { pointerEvents: 'none' },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  link: { color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
});
