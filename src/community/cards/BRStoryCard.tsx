/*
 * Shows a registry as a card with its title, pictures and gift count. The registry comes either
 * complete or as a uuid, which is looked up first, with placeholder cards for loading and for
 * failure. A tap on the card opens the gift page, while users without a registry also get a text
 * button that leads to the registry site.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Id } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient, type BrCardInfo } from '#baby-registry/data/BR_APIClient.ts';
import { RegistryStr, useRegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { giftPageSource } from '#community/components/giftPageSource.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { hasRegistry } from '#utils/apps.ts';
import { cardFrame, LoadingCard, UnavailableCard } from './CardFrame.tsx';
import { RegistryPictures } from './RegistryPictures.tsx';
import { showBatchError, useLookUp } from './useLookUp.ts';

interface Props {
  /** The registry, or the uuid to load it by. */
  registry: string | BrCardInfo;
  /** The topic and comment that contain the card. */
  topicId?: Id;
  /**
   * Both ids only travel with the gift page's parameters, to tell where the gift was started; the
   * card looks the same without them.
   */
  replyId?: Id;
  style?: StyleProp<ViewStyle>;
}

/**
 * Needs nothing from the card, so it stays outside the component.
 */
function onPressStartRegistry(): void {
  AppInfo.log(LoggingData.BTN_CLK_BR_STORY_CARD_CREATE_MY_OWN);
  NativeNavigator.openURL(`https://${RegistryStr.registrySiteHost}`);
}

/** Another user's registry, with a button to send her a gift. */
export function BRStoryCard({ registry, topicId, replyId, style }: Props) {
  const component = useAnalyticsComponent();
  // Concerns the person looking at the card, not the registry's owner: it hides "GET YOURS" from
  // those who have a registry already.
  const isOwner = useAppSelector(hasRegistry);
  const { BabyRegistry } = useRegistryStr();
  // Tells the two forms of the prop apart: a string is a uuid, anything else is the registry
  // itself.
  const isLoaded = typeof registry !== 'string';
  // Hooks must run in the same order on every render, so this one is called for a complete
  // registry too, with undefined in place of the uuid.
  const found = useLookUp(BR_APIClient.batchRequestRegistry, isLoaded ? undefined : registry, showBatchError);
  const card = isLoaded ? registry : found;
  // Null means that the lookup ended without a registry, and undefined that it is still going on.
  // This test must come before the next one, which would take null for loading and show the
  // placeholder for good.
  if (card === null) return <UnavailableCard what={BabyRegistry} style={style} />;
  // The caller's style comes last, so it can replace the placeholder's height of 160.
  if (!card) return <LoadingCard style={[styles.loading, style]} />;

  // Handles taps on the whole card. The "SEND GIFTS" pill is a plain view without a handler of its
  // own, so a tap on it ends up here, whereas "GET YOURS" takes its own taps.
  const onPressSendGift = () => {
    PageNav.buyGift({
      br_uuid: card.uuid,
      topic_id: topicId,
      reply_id: replyId,
      page_source: giftPageSource(component, 'community-gift'),
    });
    AppInfo.log(LoggingData.BTN_CLK_BR_STORY_CARD_BUY_GIFT_FOR, { br_uuid: card.uuid });
  };
  // With 3 items bought out of 12 this reads "3/12"; a missing count is taken as 0.
  const gifted = `${card.count_item_purchased ?? 0}/${card.count_item_added ?? 0}`;
  return (
    // As one accessible element, the card would hide its button from screen readers.
    <Touchable accessible={false} activeOpacity={0.7} style={[cardFrame, style]} onPress={onPressSendGift}>
      <View style={styles.row}>
        <SemiboldText numberOfLines={1} style={styles.title}>
          {card.title || `${card.owner_name ?? ''}’s ${BabyRegistry}`}
        </SemiboldText>
        {!isOwner && (
          <SemiboldText accessibilityRole="button" style={styles.start} onPress={onPressStartRegistry}>
            GET YOURS
          </SemiboldText>
        )}
      </View>
      <RegistryPictures images={card.br_item_images ?? []} />
      <View style={[styles.row, styles.lower]}>
        <HighlightText
          text={['', gifted, ' Gifted']}
          highlightFont="bold"
          highlightColor={J6Colors.darkText}
          textStyle={styles.gifted}
        />
        <View style={styles.pill}>
          <Icon name="gift" size={16} color={J6Colors.nivoPurple} />
          <SemiboldText style={styles.pillText}>SEND GIFTS</SemiboldText>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * `title` and `start` share a line height of 44, which keeps them level and makes the text button
 * tall enough to tap. The pill's radius of 15 is half its height of 30, so its ends are fully
 * round.
 */
const styles = StyleSheet.create({
  loading: { height: 160 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  title: { flex: 1, fontSize: 16, lineHeight: 44 },
  start: { marginLeft: 12, fontSize: 14, lineHeight: 44, color: J6Colors.nivoPurple },
  lower: {
    height: 51,
    marginTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: J6Colors.border,
  },
  gifted: { fontSize: 16 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 126,
    height: 30,
    borderRadius: 15,
    backgroundColor: J6Colors.nivoPurple2,
  },
  pillText: { marginLeft: 6, fontSize: 14, color: J6Colors.nivoPurple },
});
