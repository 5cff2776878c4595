/*
 * Builds a banner from a single feed item, which supplies the colours, the background picture, the
 * pairs of giver and receiver and the id of the topic to open. The pairs go to RollingBar, which
 * reads them once on mount and calls renderItem for the few entries it keeps rendered. Sizes given
 * in the JSX mostly pass through MSize, while the banner's own height follows from its width.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { UserRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MSemiBoldText, MSize, MView } from '#components/scaling/MSize375.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { RollingBar } from './RollingBar.tsx';

/** A banner that leads to the gift-exchange topic, with a ticker of the latest exchanges. */
export function GiftExchangeEntryCard({
  feed: { id, styles: cardStyles, gift_exchanges },
}: {
  feed: RecommendFeedItem;
}) {
  // A feed item may lack styles; the empty object then leaves all four values undefined, and the
  // banner has neither a colour nor a picture. The rename to cardStyles keeps the module's own
  // styles reachable.
  const {
    background_color,
    background_img: uri,
    background_img_width: width,
    background_img_height: height,
  } = cardStyles ?? {};
  // The picture needs a width and a height other than zero, because its shape comes from their
  // quotient: 686 by 128 gives about 5.36, the same as the banner's 343 / 64, and fills it
  // exactly. The ticker moves by MSize(36) + MSize(8) at each step. Its alignSelf: 'stretch' gives
  // it the banner's height, which RollingBar must measure before it starts to roll. A tap does
  // nothing when the item has no id.
  return (
    <CardContainer>
      <Touchable
        accessibilityRole="link"
        accessibilityLabel="Gift exchange"
        style={[styles.banner, { backgroundColor: background_color }]}
        onPress={() => id && PageNav.openTopicWithProps(id, 'gift_exchange_entry_card')}
      >
        {uri && width && height ? (
          <Image source={{ uri }} resizeMode="contain" style={[styles.background, { aspectRatio: width / height }]} />
        ) : null}
        {gift_exchanges && (
          <RollingBar
            data={gift_exchanges}
            itemHeight={MSize(36)}
            dividerHeight={MSize(8)}
            style={{ width: MSize(170), alignSelf: 'stretch' }}
            renderItem={({ giver, receiver }) => (
              <MView style={styles.pill}>
                <Person user={giver} nameWidth={40} />
                <Icon name="arrow-right" size={12} color={J6Colors.nivoPurple} style={{ marginLeft: MSize(6) }} />
                <Person user={receiver} nameWidth={42} />
              </MView>
            )}
          />
        )}
        <MView style={styles.arrow}>
          <Icon name="chevron-right" size={MSize(16)} color="white" />
        </MView>
      </Touchable>
    </CardContainer>
  );
}

/**
 * The name has a fixed width and is cut to one line, so the arrow between two people stays in
 * place from pill to pill, even when a user or a first name is missing.
 */
function Person({ user, nameWidth }: { user?: UserRecord; nameWidth: number }) {
  return (
    <View style={styles.person}>
      <ProfileImage user={user} size={MSize(28)} showBadge={false} style={{ marginLeft: MSize(4) }} />
      <MSemiBoldText numberOfLines={1} style={[styles.name, { width: nameWidth }]}>
        {user?.first_name}
      </MSemiBoldText>
    </View>
  );
}

/**
 * The background is pinned to the left at full height and takes its width from its aspect ratio;
 * overflow: 'hidden' cuts off what reaches beyond the banner. The ticker and the arrow gather at
 * the right end.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: '100%',
    aspectRatio: 343 / 64,
    overflow: 'hidden',
  },
  background: { position: 'absolute', left: 0, height: '100%' },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  person: { flexDirection: 'row', alignItems: 'center' },
  name: { marginLeft: 2, fontSize: 12, lineHeight: 14, color: J6Colors.darkText },
  arrow: { marginHorizontal: 20 },
});
