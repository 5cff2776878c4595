/*
 * Draws a question on the theme colour and, when there is something to show, a white part with the
 * recommended product and a reply. The whole card is one touchable that opens the question's
 * topic. Product and reply are independent of each other: either may be missing, and its rows are
 * then left out.
 */
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { stripHtmlTags } from '#utils/html.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { productTitle } from '#utils/productTitle.ts';
import { AvatarStrip } from './AvatarStrip.tsx';
import { cardFrame } from './cardFrame.ts';
import { REPORT_PAGE_SOURCE } from './reportPageSource.ts';
import type { WeeklyReport } from './resolveReport.ts';

interface Props {
  /**
   * The resolved entry of the report, in which ids have already been replaced by records.
   */
  question: WeeklyReport['questions'][number];
  /**
   * Used for the upper part's background, the rings around the avatars and the arrow, so that the
   * rings blend into the background and the arrow looks cut out of its white disc.
   */
  themeColor: string;
}

/** A popular question, and under it the product that answers it. */
export function QuestionCard({ question: { topic, goods, reply, repliers }, themeColor }: Props) {
  // Counts that are zero or missing format to an empty text. Filtering before the join keeps the
  // bullet from standing alone: 2 upvotes without recommendations give "2 Upvotes", and a topic
  // with neither gets no line at all.
  const stats = [
    formatCountWithUnit(topic.count_likes, 'Upvote'),
    formatCountWithUnit(topic.count_recomm, 'Recommendation'),
  ]
    .filter(Boolean)
    .join(' • ');
  // Reply contents are HTML, while the card shows plain text: "<p>So <b>sturdy</b></p>" becomes
  // "So sturdy". A missing reply, or one that holds nothing but markup, ends up empty here and its
  // row is skipped.
  const answer = stripHtmlTags(reply?.content).trim();
  // The lower part needs a product or a reply to appear. With a reply alone, the texts take the
  // full width because no picture is drawn. The strip's total is the number of repliers at hand,
  // so 8 of them show as six avatars and "+2".
  return (
    <Touchable
      accessibilityRole="button"
      style={[cardFrame, styles.card]}
      onPress={() => PageNav.openTopicById(topic.id, undefined, { page_source: REPORT_PAGE_SOURCE })}
    >
      <View style={[styles.part, { backgroundColor: themeColor }]}>
        <View style={styles.texts}>
          <SemiboldText numberOfLines={2} style={styles.question}>
            {topic.title}
          </SemiboldText>
          {stats ? <Text style={styles.stats}>{stats}</Text> : null}
          <AvatarStrip users={repliers} total={repliers.length} ringColor={themeColor} chipColor="white" />
        </View>
        <View style={styles.arrow}>
          <Icon name="arrow-right" size={16} color={themeColor} />
        </View>
      </View>
      {(goods || reply) && (
        <View style={styles.part}>
          {goods && <GoodsImage uri={goods.main_image} />}
          <View style={styles.texts}>
            {goods && (
              <SemiboldText numberOfLines={2} style={styles.product}>
                {productTitle(goods)}
              </SemiboldText>
            )}
            {reply && (
              <Text style={styles.replyStats}>
                {`${formatCountWithUnit(reply.count_likes, 'Upvote')} • ${formatCountWithUnit(reply.count_replies, 'Replie')}`}
              </Text>
            )}
            {answer ? (
              <Text numberOfLines={3} style={styles.answer}>
                {answer}
              </Text>
            ) : null}
          </View>
        </View>
      )}
    </Touchable>
  );
}

/**
 * Hiding the overflow clips the coloured part to the card's outline.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  part: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 6 },
  question: { fontSize: 18, color: 'white' },
  stats: { fontSize: 13, color: 'white' },
  arrow: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: 'white',
  },
  product: { fontSize: 16, color: J6Colors.darkText },
  replyStats: { fontSize: 13, color: J6Colors.lightText },
  answer: { fontSize: 14, lineHeight: 19, color: J6Colors.darkText },
});
