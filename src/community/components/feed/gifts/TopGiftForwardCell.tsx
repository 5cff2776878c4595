/*
 * Shows a strip of topic cards with the number of gifts sent through each. GiftStrip runs the
 * request and calls back for each card, and pressing a card opens its topic.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BR_APIClient, type GiftingTopicInfo } from '#baby-registry/data/BR_APIClient.ts';
import { cardStyles } from '#community/cells/Strip.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { GiftCount, GiftStrip } from './GiftStrip.tsx';

/** The topics through which members have sent gifts. */
export const TopGiftForwardCell = memo(function TopGiftForwardCell() {
  return (
    <GiftStrip
      title="START GIFTING AND RECEIVING HERE"
      load={() => BR_APIClient.getGiftingTopicCard()}
      renderCard={(info) => <GiftingTopicCard key={info.topic_id} info={info} />}
    />
  );
});

function GiftingTopicCard({ info }: { info: GiftingTopicInfo }) {
  // Takes the first value of the image map, whatever its key: { a: 'x', b: 'y' } gives 'x'. A
  // missing or empty map gives undefined, and the card then shows just the gray box at the same
  // height.
  const [uri] = Object.values(info.topic_image ?? {});
  return (
    <Touchable
      accessibilityRole="link"
      activeOpacity={0.8}
      style={[cardStyles.card, styles.card]}
      onPress={() => PageNav.openTopicById(info.topic_id)}
    >
      <View style={styles.image}>
        {uri ? <ResizeImage source={{ uri }} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
      </View>
      <View style={styles.texts}>
        <SemiboldText numberOfLines={2} style={styles.title}>
          {info.topic_title}
        </SemiboldText>
        <GiftCount count={info.gifting_count} verb="Sent" />
      </View>
    </Touchable>
  );
}

/**
 * The image leaves 82 of the 210. Two title lines (38), the gap (4), the count (17) and the
 * padding (20) need 79, so titles of one and two lines give cards of equal height. The spare room
 * goes between title and count, which keeps the counts aligned.
 */
const styles = StyleSheet.create({
  card: { minHeight: 210 },
  image: { height: 128, backgroundColor: J6Colors.gray },
  texts: { flexGrow: 1, justifyContent: 'space-between', gap: 4, padding: 10 },
  title: { fontSize: 15, lineHeight: 19 },
});
