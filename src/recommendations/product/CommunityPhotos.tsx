/*
 * Shows the photos attached to a product's reviews and answers as a horizontal strip, with their
 * number in the title. A tap leads to the reply that holds the photo. Without photos the whole
 * section, title included, is left out.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import type { Id } from '#api/records.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { pluralize } from '#utils/numbers.ts';
import type { CommunityPhoto } from './mentions.ts';
import { Section } from './Section.tsx';

interface Props {
  photos: CommunityPhoto[];
  onPressReviewPhoto: (replyId: Id) => void;
}

export function CommunityPhotos({ photos, onPressReviewPhoto }: Props) {
  if (photos.length === 0) return null;
  // A photo from an answer opens that answer's topic at the reply. A photo from a review goes back
  // to the parent through `onPressReviewPhoto`, so this component needs to know nothing about
  // where or how reviews are displayed.
  const open = (photo: CommunityPhoto) =>
    photo.is_answer_review
      ? PageNav.openTopicById(photo.topic_id, undefined, { reply_id: photo.reply_id })
      : onPressReviewPhoto(photo.reply_id);
  return (
    <Section title={`${pluralize(photos.length, 'Community Photo')} (${photos.length})`}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {photos.map((photo, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: a reply may hold one photo twice
            key={index}
            accessibilityRole="imagebutton"
            accessibilityLabel="Community photo"
            activeOpacity={0.8}
            onPress={() => open(photo)}
          >
            <Image source={{ uri: photo.image_url }} style={styles.photo} />
          </Touchable>
        ))}
      </ScrollView>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  photo: { width: 120, height: 120, borderRadius: 3, backgroundColor: J6Colors.grayBg },
});
