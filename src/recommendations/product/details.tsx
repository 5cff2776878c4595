/*
 * Renders two sections of the product page: the description, cut short until it is pressed, and
 * the Amazon rating with its share for each star. Both render nothing when the product lacks their
 * data, so the page can place them without checks. A press on the rating logs the click first and
 * then opens the reviews of the product's Amazon offer.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { storeSites } from '#app/settings.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { RatingStar } from '#community/components/RatingStar.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PercentageBar } from '#recommendations/cards/polls/PercentageBar.tsx';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { stripHtmlTags } from '#utils/html.ts';
import { formatNumberWithCommas } from '#utils/numbers.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';
import { Section } from './Section.tsx';

/**
 * Counted in characters of the stripped text, not of the HTML. A text of exactly 200 is shown
 * whole.
 */
const SHORT_DESCRIPTION = 200;

export function Description({ html }: { html?: string }) {
  // Goes one way: nothing sets it back, so the text stays open as long as the section is mounted.
  const [readMore, setReadMore] = useState(false);
  // Stripping comes before the check, so HTML that leaves an empty string shows no section title
  // either.
  const text = stripHtmlTags(html);
  if (!text) return null;
  return (
    <Section title="Product Description">
      {readMore || text.length <= SHORT_DESCRIPTION ? (
        <Text style={[styles.body, styles.description]}>{text}</Text>
      ) : (
        // Line breaks can push "Read More" past the fifth line, so the whole text is pressable.
        <Text
          accessibilityRole="button"
          suppressHighlighting
          numberOfLines={5}
          style={[styles.body, styles.description]}
          onPress={() => setReadMore(true)}
        >
          {`${text.slice(0, SHORT_DESCRIPTION)}... `}
          <SemiboldText style={[styles.description, styles.readMore]}>Read More</SemiboldText>
        </Text>
      )}
    </Section>
  );
}

export function AmazonReviews({ product }: { product: GoodsRecord }) {
  // Has to stay above the early return, because hooks must run in the same order on every render.
  const component = useAnalyticsComponent();
  if (!product.tmp_car_seat_amazon_rating) return null;
  const { avg = 0, ratingCount = 0, stars } = product.tmp_car_seat_amazon_rating;

  const handlePressRating = () => {
    // Logged before the offer is looked up, so the press counts even when there is no link to
    // open.
    BrAppInfo.logV2(component, 'button_click_car_seat_result_product_review', {
      btn_text: 'Review',
      tgt_uuid: product.goods_uuid,
    });
    const offer = product.goods_items?.find(({ channel_type }) => channel_type === GoodsChannelTypes.TYPE_AMAZON);
    // Without an Amazon offer, or without an id on the first one found, the press ends here.
    if (!offer?.channel_goods_id) return;
    // The id becomes one segment of the path; encoding keeps a slash or question mark in it from
    // changing the URL.
    const id = encodeURIComponent(offer.channel_goods_id);
    followLinkOutside(`${storeSites.amazon}/gp/aw/reviews/${id}/ref=cm_cr_dp_mb_top?ie=UTF8`);
  };

  // Wraps the whole section, so the title and the bars can be pressed as well as the rating.
  return (
    <Touchable accessibilityRole="link" activeOpacity={0.6} onPress={handlePressRating}>
      <Section title="Review via Amazon">
        <View style={[styles.body, styles.ratings]}>
          <View style={styles.row}>
            <SemiboldText style={styles.average}>{avg}</SemiboldText>
            <RatingStar rating={avg} size={16} />
            <Text style={styles.total}>{`${formatNumberWithCommas(ratingCount)} global ratings`}</Text>
          </View>
          {[5, 4, 3, 2, 1].map((star) => {
            // A share is a percentage, while the bar takes a fraction: 62 prints "62%" and fills
            // 0.62 of the bar. A star without a share counts as 0.
            const share = stars?.[star] ?? 0;
            return (
              <View key={star} style={styles.row}>
                <Text style={styles.label}>{`${star} start`}</Text>
                <PercentageBar percentage={share / 100} color={J6Colors.nivoOrange} style={styles.bar} />
                <Text style={[styles.label, styles.share]}>{`${share}%`}</Text>
              </View>
            );
          })}
        </View>
      </Section>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  body: { marginHorizontal: 16, marginBottom: 16 },
  description: { fontSize: 15, lineHeight: 21 },
  readMore: { color: J6Colors.nivoPurple },
  ratings: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  average: { fontSize: 18 },
  total: { flex: 1, fontSize: 14, color: J6Colors.lightText, textAlign: 'right' },
  label: { minWidth: 48, fontSize: 14 },
  share: { minWidth: 40, textAlign: 'right' },
  bar: { flex: 1, height: 16, borderRadius: 8, overflow: 'hidden' },
});
