/*
 * Shows a top brand or a top category in one layout. `groupOf` turns the feed item into a common
 * shape with a name, texts, a ribbon and a function that opens the right page, so the card needs
 * no further checks on the type. The card and its VIEW MORE button share one handler, which opens
 * the page and then reports the click.
 */
import { Image, StyleSheet } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { GridView } from '#components/GridView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { TopBrandRibbon, TopCategoryRibbon } from '#recommendations/img/ribbons.tsx';
import type { FeedCardProps } from '../feedCard.ts';
import { FeaturedCard } from './FeaturedCard.tsx';

/**
 * Both the type and the matching record must be present. A `TOP_BRAND` item without a `brand`
 * gives undefined, even if it has a `category`.
 */
function groupOf({ type, brand, category, description }: RecommendFeedItem, pageSource: string) {
  if (type === 'TOP_BRAND' && brand) {
    // A brand keeps its own description, as the one of the feed item isn't used here.
    return { ...brand, Ribbon: TopBrandRibbon, open: () => PageNav.openBrandPage(brand.uuid, pageSource) };
  }
  if (type === 'TOP_CATEGORY' && category) {
    const open = () => PageNav.openCategoryPage(category, pageSource);
    // `description` is that of the feed item. It follows the spread and replaces one in
    // `category`, even when it is undefined.
    return { ...category, description, Ribbon: TopCategoryRibbon, open };
  }
  return undefined;
}

/** A brand or a category, with images of its products. */
export function TopGroupCard({ feed, pageSource, onLogCardClick }: FeedCardProps) {
  const group = groupOf(feed, pageSource);
  if (!group) return null;
  // Wraps the opener of the group, so that both places to press report the click in the same way.
  const open = () => {
    group.open();
    onLogCardClick?.(feed);
  };
  // At most four images go into the grid, and a missing list gives an empty one. A missing
  // `goods_count` is shown as "0 Products".
  return (
    <FeaturedCard
      feedStyle={feed.styles}
      Ribbon={group.Ribbon}
      onPress={open}
      texts={
        <>
          <SemiboldText numberOfLines={1} style={styles.large}>
            {group.name}
          </SemiboldText>
          <Text numberOfLines={3} style={styles.description}>
            {group.description}
          </Text>
        </>
      }
      image={
        <GridView
          data={feed.summary_goods_images?.slice(0, 4) ?? []}
          rowCount={2}
          rowSpace={8}
          columnSpace={8}
          style={styles.grid}
          renderItem={(uri, _, size) => (
            <Image source={{ uri }} resizeMode="contain" style={{ width: size, height: size, borderRadius: 4 }} />
          )}
        />
      }
      bottomRow={
        <>
          <SemiboldText style={styles.large}>{`${group.goods_count ?? 0} Products`}</SemiboldText>
          <ButtonV2
            type="outlined"
            text="VIEW MORE"
            color={J6Colors.darkText}
            style={styles.button}
            textStyle={styles.buttonText}
            onPress={open}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  large: { fontSize: 18, color: J6Colors.darkText },
  description: { fontSize: 14, lineHeight: 20, color: J6Colors.darkText },
  grid: { padding: 18 },
  button: { height: 30, paddingHorizontal: 14, backgroundColor: 'transparent' },
  buttonText: { fontSize: 14, letterSpacing: 0 },
});
