/*
 * Renders the body of a story topic from top to bottom: the description with its markup stripped
 * beside the thumbnail, then the products, then a footer with counters and the posting date.
 * `StoryGoods` picks between one registry card and a sideways scrolling carousel, going by fields
 * of the record. The carousel keeps the one piece of state here, its own measured width, and its
 * cards wait for that measurement.
 */
import { memo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { BRStoryCard } from '#community/cards/BRStoryCard.tsx';
import { GoodsElementContainerCard } from '#community/cards/GoodsElementContainerCard.tsx';
import { CommentCount } from '#community/cells/CommentCount.tsx';
import { HighlightSearchText } from '#community/cells/HighlightSearchText.tsx';
import { LikeCountAction } from '#community/cells/LikeCountAction.tsx';
import { TopicThumbnailView } from '#community/cells/TopicThumbnailView.tsx';
import { Text } from '#components/j6/Text.tsx';
import { stripHtmlTags } from '#utils/html.ts';
import { formatCount } from '#utils/numbers.ts';
import { getDateString } from '#utils/TopicUtils.ts';
import { COUNTER_FONT_SIZE, topicCellStyles } from './topicCellStyles.ts';

/** A card is this much narrower than the carousel, so that the next one peeks in. */
const PEEK = 62;

interface Props {
  topic: TopicRecord;
  showActions?: boolean;
}

export const StoryContent = memo(function StoryContent({ topic, showActions = true }: Props) {
  // Without a description the text element is still rendered if the topic has a thumbnail; with
  // neither, the flexible column beside the thumbnail stays empty.
  const description = stripHtmlTags(topic.desc);
  return (
    <View style={styles.content}>
      <View style={topicCellStyles.besideThumbnail}>
        <View style={topicCellStyles.fill}>
          {description || topic.thumbnail ? (
            <HighlightSearchText
              text={description}
              highlight={topic.highlight?.content}
              fontFamily="regular"
              numberOfLines={3}
              textStyle={topicCellStyles.description}
            />
          ) : null}
        </View>
        <TopicThumbnailView topic={topic} />
      </View>
      <StoryGoods topic={topic} />
      <View style={topicCellStyles.footer}>
        {showActions && <LikeCountAction topic={topic} fontSize={COUNTER_FONT_SIZE} />}
        {showActions && <CommentCount text={formatCount(topic.count_replies)} />}
        <Text style={topicCellStyles.footerText}>{`Posted ${getDateString(topic)}`}</Text>
      </View>
    </View>
  );
});

/**
 * The 'STORY' mark decides first. A topic marked so but without a `br_uuid` shows nothing here,
 * even if it also has a `goods_uuid_list`.
 */
function StoryGoods({ topic }: { topic: TopicRecord }) {
  if (topic.show_as_br_story === 'STORY') {
    return topic.br_uuid ? <BRStoryCard registry={topic.br_uuid} topicId={topic.id} /> : null;
  }
  return topic.goods_uuid_list ? <Carousel goodsUuids={topic.goods_uuid_list} /> : null;
}

function Carousel({ goodsUuids }: { goodsUuids: string[] }) {
  // Zero means "not measured yet". Cards rendered at that point would get a width of 0 - 62 = -62,
  // so they wait for `onLayout`; a carousel 390 wide then gives cards of 328.
  const [width, setWidth] = useState(0);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.cards}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 &&
        goodsUuids.map((uuid, index) => (
          <GoodsElementContainerCard
            // biome-ignore lint/suspicious/noArrayIndexKey: a product may be listed twice
            key={`${uuid}-${index}`}
            goodsUuid={uuid}
            hideBorder
            style={{ width: width - PEEK }}
          />
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8 },
  cards: { gap: 16 },
});
