/*
 * Draws one sub-comment as a row: the author's picture, then a line with name and date above the
 * comment's rich text. The body comes from subreplyContent, which writes a mention as plain text
 * and not as a link. A record with a br_purchase_uuid is also tinted and gets a gift picture
 * behind its content.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReplyRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { J6RichView } from '#community/content/J6RichView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { J6Strings } from '#components/j6/J6Strings.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { GiftReply } from '#img/gift_reply.tsx';
import { getDateString } from '#utils/TopicUtils.ts';
import { subreplyContent } from './replyContent.ts';

/** A sub-comment in the preview under its comment. */
export const SubreplyCell = memo(function SubreplyCell({ reply }: { reply: ReplyRecord }) {
  // The author can be missing. The name then falls back to a general string, as it does for an
  // empty first name.
  const { author } = reply;
  // The gift picture is positioned absolutely and rendered first, so it takes no room in the row
  // and the later elements are painted over it.
  const isGift = Boolean(reply.br_purchase_uuid);
  return (
    <View style={[styles.cell, isGift && styles.gift]}>
      {isGift && (
        <View style={styles.giftPicture}>
          <GiftReply width="100%" resizeMode="cover" />
        </View>
      )}
      <ProfileImage user={author} size={28} fontSize={10} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.head}>
          <SemiboldText style={styles.name}>{author?.first_name || J6Strings.nivoFriend}</SemiboldText>
          {` • ${getDateString(reply)}`}
        </Text>
        <J6RichView
          text={subreplyContent(reply)}
          topicId={reply.topic_id}
          reply={reply}
          showGiftStatus
          showGoodsCardLowSection={false}
          transparent
          cardStyle={styles.card}
          textStyle={styles.text}
        />
      </View>
    </View>
  );
});

/**
 * The gift picture is pinned to the top and sides but has no set bottom, so the cell's hidden
 * overflow is what cuts it off at the row's edge.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row', paddingHorizontal: 12, paddingVertical: 10, overflow: 'hidden' },
  gift: { backgroundColor: '#FFFAE9' },
  giftPicture: { position: 'absolute', top: 0, left: 0, right: 0 },
  texts: { flex: 1, marginLeft: 8 },
  head: { fontSize: 13, color: J6Colors.lightText },
  name: { fontSize: 14 },
  card: { backgroundColor: 'white' },
  text: { fontSize: 16, lineHeight: 22 },
});
