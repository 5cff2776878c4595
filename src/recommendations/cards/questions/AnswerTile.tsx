/*
 * Draws one answer to a question as a tile with the product's picture and title, the vote and
 * reply counts and a registry button. One flag, is_popular_answer, decides the tile's height, the
 * picture's size, the width of the text and whether the answer's words and the popular label
 * appear. The tile does not navigate by itself: a tap is passed to the caller's onPress.
 */
import { StyleSheet, View } from 'react-native';
import type { ReplyRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { RegistryIconButton } from '#recommendations/cards/parts/RegistryIconButton.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { LabelPopular } from '#recommendations/img/label_popular.tsx';
import { stripHtmlTags } from '#utils/html.ts';
import { formatCountWithUnit } from '#utils/numbers.ts';
import { productTitle } from '#utils/productTitle.ts';

/** The height of a popular answer and of its image. */
const TALL = 148;

interface Props {
  answer: ReplyRecord;
  brPageSource: string;
  onPress: () => void;
}

/**
 * Empty texts are filtered out before joining, so a missing count leaves no stray dot behind.
 */
const countText = ({ count_likes, count_replies }: ReplyRecord) =>
  [formatCountWithUnit(count_likes, 'Upvote'), formatCountWithUnit(count_replies, 'Reply', 'Replies')]
    .filter(Boolean)
    .join(' • ');

export function AnswerTile({ answer, brPageSource, onPress }: Props) {
  // An answer may come without a product; the picture and the registry button are then left out,
  // while productTitle is called all the same.
  const { goods } = answer;
  const isPopular = Boolean(answer.is_popular_answer);
  // Becomes false for an ordinary answer and an empty string for a popular one whose HTML holds no
  // text; both skip the text block below.
  const text = isPopular && stripHtmlTags(answer.content);
  // The heights are minimums, so longer contents can stretch a tile. Two ordinary tiles stacked
  // with their column's gap of 14 take 72 + 14 + 72 = 158, close to the 148 of one popular tile
  // beside them.
  return (
    <TapArea style={[styles.tile, { minHeight: isPopular ? TALL : 72 }]} onPress={onPress}>
      {goods?.main_image ? (
        <GoodsImage goods={goods} imageStyle={isPopular ? styles.tall : styles.square} containerStyle={styles.image} />
      ) : null}
      <View style={{ width: isPopular ? 180 : 210 }}>
        <SemiboldText numberOfLines={2} style={styles.title}>
          {productTitle(goods)}
        </SemiboldText>
        {text ? (
          <Text numberOfLines={3} style={styles.text}>
            {text}
          </Text>
        ) : null}
        <View style={styles.bottomLine}>
          <Text numberOfLines={1} style={styles.counts}>
            {countText(answer)}
          </Text>
          {goods && <RegistryIconButton goods={goods} pageSource={brPageSource} />}
        </View>
      </View>
      {isPopular && <LabelPopular style={styles.label} />}
    </TapArea>
  );
}

/**
 * The text column stretches to the tile's height, and marginTop: 'auto' pushes the counts to its
 * bottom. The picture opts out of that stretch with alignSelf.
 */
const styles = StyleSheet.create({
  tile: { flexDirection: 'row', gap: 10 },
  image: { alignSelf: 'flex-start', maxHeight: TALL, borderRadius: 8, borderWidth: StyleSheet.hairlineWidth },
  tall: { width: 110, height: TALL },
  square: { width: 64, height: 64 },
  title: { fontSize: 16, lineHeight: 20, color: J6Colors.darkText },
  text: { marginTop: 6, fontSize: 14, lineHeight: 20, color: J6Colors.darkText },
  bottomLine: { flexDirection: 'row', alignItems: 'center', minHeight: 24, marginTop: 'auto' },
  counts: { flex: 1, fontSize: 13, color: J6Colors.lightText },
  label: { position: 'absolute', top: 6, left: 9 },
});
