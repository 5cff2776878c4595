/*
 * Shows a report's reviews as cards that turn by themselves in an endless loop. Each card names
 * the reviewer, gives the date if there is one, and quotes the review as plain text, cut off after
 * four lines.
 */
import { StyleSheet, View } from 'react-native';
import type { ReplyRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Strings } from '#components/j6/J6Strings.ts';
import { Text } from '#components/j6/Text.tsx';
import { Swiper } from '#components/Swiper.tsx';
import { getDateStringWithoutYear } from '#utils/dates.ts';
import { stripHtmlTags } from '#utils/html.ts';

export const ReviewSwiper = ({ reviews }: { reviews: ReplyRecord[] }) => (
  <Swiper height={180} autoplay autoplayTimeout={12} loop>
    {reviews.map((review) => (
      <ReviewCard key={review.id} review={review} />
    ))}
  </Swiper>
);

function ReviewCard({ review: { author, time_created, content } }: { review: ReplyRecord }) {
  // With || a first name that is missing, empty or only spaces becomes the general name; ?? would
  // let the empty string through. The author is undefined when the report has no record of the
  // user.
  const name = author?.first_name?.trim() || J6Strings.nivoFriend;
  return (
    <View style={styles.card}>
      <View style={styles.author}>
        <ProfileImage user={author} size={28} showBadge={false} />
        <Text numberOfLines={2} style={styles.byline}>
          {time_created ? `${name} • ${getDateStringWithoutYear(time_created)}` : name}
        </Text>
      </View>
      <Text numberOfLines={4} style={styles.quote}>{`“${stripHtmlTags(content).trim()}”`}</Text>
    </View>
  );
}

/**
 * The card is 22 lower than the swiper's 180, so some of the height stays free.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    gap: 8,
    height: 158,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: J6Colors.nivoPurple3,
  },
  author: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  byline: { flexShrink: 1, fontSize: 14, color: J6Colors.lightText },
  quote: { fontSize: 16, lineHeight: 22, color: J6Colors.darkText, textAlign: 'center' },
});
