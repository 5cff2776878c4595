/*
 * Lists gifts that have been loaded elsewhere and draws each as a giver, a receiver and the
 * comment between them. The tab passes no paging to ProfileList, so it can't be refreshed or
 * extended. A gift record names only the other party; GiftRow fills in the profile's user, who may
 * arrive after the gifts.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { UserRecord } from '#api/records.ts';
import { Loaded } from '#common/Loaded.tsx';
import { subreplyContent } from '#community/cells/comments/replyContent.ts';
import { J6RichView } from '#community/content/J6RichView.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { GiftExchangeBar } from '#recommendations/cards/stories/GiftExchangeBar.tsx';
import type { Load } from '#utils/hooks/useLoad.ts';
import type { Gift, GiftFeeds } from '../useGiftFeeds.ts';
import { NoGifts } from './emptyTabs.tsx';
import { ProfileList, type ProfileTabProps } from './ProfileList.tsx';

/** The comments that carry the gifts which the user sent or received. */
export function GiftsTab({ user, isOwn, frame, gifts }: ProfileTabProps & { gifts: Load<GiftFeeds> }) {
  // The spinner covers the shared load as well as the gifts' own. Without paging, ProfileList
  // shows the empty part whenever there are no rows, so Loaded has to hold NoGifts back while the
  // gifts are still loading. Rows are keyed by position, which holds as long as the list is not
  // reordered. The user is in extraData because the rows depend on it.
  return (
    <ProfileList
      {...frame}
      loading={frame.loading || gifts.status === 'loading'}
      data={gifts.data?.gifts}
      keyExtractor={(_gift, index) => String(index)}
      renderItem={({ item }) => <GiftRow gift={item} user={user} />}
      extraData={user}
      ItemSeparatorComponent={SectionSeparator}
      empty={
        <Loaded load={gifts} loading={null}>
          {() => <NoGifts user={user} isOwn={isOwn} />}
        </Loaded>
      }
    />
  );
}

function GiftRow({ gift: { isSent, reply, receiver }, user }: { gift: Gift; user?: UserRecord }) {
  // For a sent gift the profile's user is the giver and the record has the receiver. For a
  // received one the comment's author is the giver and the user is the receiver. The bar is left
  // out while either is unknown.
  const [sentUser, receiveUser] = isSent ? [user, receiver] : [reply.author, user];
  const { id, topic_id } = reply;
  // A press opens the topic with this comment's id; without a topic id it does nothing.
  const open = () => topic_id && PageNav.openTopicById(topic_id, {}, { reply_id: id });
  return (
    <Pressable accessible={false} style={styles.row} onPress={open}>
      {sentUser && receiveUser && <GiftExchangeBar sentUser={sentUser} receiveUser={receiveUser} />}
      <J6RichView
        text={subreplyContent(reply)}
        reply={reply}
        topicId={topic_id}
        showGiftStatus
        showGoodsCardLowSection={false}
        textStyle={styles.text}
        style={styles.content}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { backgroundColor: 'white' },
  content: { paddingHorizontal: 16, paddingVertical: 12 },
  text: { fontSize: 16, lineHeight: 22 },
});
