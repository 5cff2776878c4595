/*
 * Shows a feed item's products under a heading that depends on the item's type. Categories get the
 * common heading and a link to their tag page, and shops get a heading with an icon. The rows come
 * from `ProductItems`, which receives all the card's props and so reports clicks through the same
 * callbacks.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardBottomAction } from '#recommendations/cards/parts/CardBottomAction.tsx';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { CardHeading } from '#recommendations/cards/parts/CardHeading.tsx';
import { CARD_PAGE_SOURCE, cardLogInfo, type FeedCardProps } from '../feedCard.ts';
import { ProductItems } from './ProductItem.tsx';

/** The top products of a category or of a shop. */
export function ProductListCard(props: FeedCardProps) {
  const { feed, pageSource, onLogCardClick } = props;
  // Only a missing list hides the card. An empty one still renders the container and its heading.
  if (!feed.goods_list) return null;
  const isCategory = feed.type === 'TOP_PRODUCTS_IN_CATEGORY';
  const openTag = () => {
    // Without a tag there is no page to open, so the press does nothing and isn't reported as a
    // click either.
    if (!feed.tag_uuid) return;
    PageNav.openTagPage(feed.tag_uuid, { logInfo: cardLogInfo(feed), pageSource });
    onLogCardClick?.(feed);
  };
  // An item of another type would get the rows alone, with neither a heading nor the bottom link.
  return (
    <CardContainer>
      {isCategory && <CardHeading subtitle={feed.subtitle} title={feed.title} color={feed.styles?.title_color} />}
      {feed.type === 'TOP_PRODUCTS_IN_SHOP' && <ShopHeading feed={feed} />}
      <ProductItems {...props} itemPageSource={CARD_PAGE_SOURCE} likeType="product recommendation" />
      {isCategory && <CardBottomAction name="See all products" style={styles.action} onPress={openTag} />}
    </CardContainer>
  );
}

function ShopHeading({ feed }: { feed: RecommendFeedItem }) {
  // The default object lets an item without styles through: the icon is then left out and the name
  // has no colour of its own.
  const { icon_url_v2: uri, title_color: color } = feed.styles ?? {};
  return (
    <View style={styles.shop}>
      <Text style={styles.subtitle}>{feed.subtitle}</Text>
      {uri ? <Image source={{ uri }} style={styles.shopIcon} /> : null}
      <BoldText numberOfLines={1} style={[styles.shopName, { color }]}>
        {feed.title}
      </BoldText>
    </View>
  );
}

/**
 * `flexShrink` lets a long shop name give way and be cut to one line, so the subtitle and the icon
 * keep their place in the row.
 */
const styles = StyleSheet.create({
  shop: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 16, marginHorizontal: 16 },
  subtitle: { fontSize: 16, color: J6Colors.darkText },
  shopIcon: { width: 24, height: 24 },
  shopName: { flexShrink: 1, fontSize: 16 },
  action: { borderTopWidth: 0 },
});
