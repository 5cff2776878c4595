/*
 * Draws a mixed feed in which each entry holds only ids, and the records come from a shared
 * lookup. recordsOf joins the two, and the filter, the rows and extraData all use it, so they
 * agree on what an entry shows. An entry becomes a product answer if it has a product and a reply,
 * and otherwise a topic cell. Entries with neither a product nor a topic are dropped before they
 * reach the list.
 */
import { useMemo } from 'react';
import type { GraphEntry } from '#api/records.ts';
import { TopicCell } from '#community/cells/topics/TopicCell.tsx';
import { entryKey } from '#community/components/feed/graphEntries.ts';
import type { GraphLookup } from '#community/components/feed/useGraphLookup.ts';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { ProductReviewReplyCard } from '#recommendations/cards/reviews/ProductReviewReplyCard.tsx';
import { isAnonymous } from '#utils/TopicUtils.ts';
import type { ProfileFeeds } from '../useProfileFeeds.ts';
import { NoPosts } from './emptyTabs.tsx';
import { ProfileList, type ProfileTabProps } from './ProfileList.tsx';

const LOG_INFO = { page_source: 'forum_profile' };

/**
 * A record that the lookup doesn't hold comes back as undefined, so callers must check. A product
 * is returned only for a comment whose reply is there too, which means that goods implies reply.
 */
function recordsOf({ action, topic = '', group = '', reply = '', goods = '' }: GraphEntry, lookup: GraphLookup) {
  const isComment = action === 'comment';
  return {
    isComment,
    topic: lookup.topics[topic],
    group: lookup.groups[group],
    reply: lookup.replies[reply],
    /** The product that a comment recommends. */
    goods: isComment && lookup.replies[reply] ? lookup.goods[goods] : undefined,
  };
}

/** The user's topics, comments and product answers. */
export function PostsTab({
  user,
  isOwn,
  frame,
  posts,
  lookup,
}: ProfileTabProps & Pick<ProfileFeeds, 'posts' | 'lookup'>) {
  // Filtering here, and not just drawing nothing, keeps separators from piling up around blank
  // rows and lets the list count as empty. It runs again only when the rows or the lookup are
  // replaced, so a change inside the same lookup object would go unnoticed.
  const rows = useMemo(
    () =>
      posts.rows.filter((entry) => {
        const { topic, goods } = recordsOf(entry, lookup);
        return topic || goods;
      }),
    [posts.rows, lookup],
  );

  const renderRow = ({ item }: { item: GraphEntry }) => {
    const { isComment, topic, group, reply, goods } = recordsOf(item, lookup);
    // The profile's user replaces the reply's author once it is loaded; until then the author from
    // the reply stands in.
    if (goods && reply) {
      return (
        <ProductReviewReplyCard goods={goods} reply={{ ...reply, author: user ?? reply.author }} logInfo={LOG_INFO} />
      );
    }
    // The filter has let through only entries with a topic or a product, so this mainly narrows
    // the type for the cell below.
    if (!topic) return null;
    // A comment shows the reply and its time, while a post shows its author and the topic's time.
    // The anonymous badge is limited to the user's own posts on the own profile, so other visitors
    // don't learn who wrote them.
    return (
      <TopicCell
        topic={topic}
        group={group}
        reply={reply}
        reason={item.reason}
        showReason
        showAuthor={!isComment}
        showTopicTime={!isComment}
        showReply={isComment}
        showReplyTime={isComment}
        showAnonymousBadge={isOwn && item.action === 'post' && isAnonymous(topic)}
        showActions
        expandVideo
        showBadge={false}
        showGroup={false}
        isFocused={false}
        isVisible={false}
        showsFollowButton={false}
        keepsFollowButton={false}
        shouldClickIntoProfile={false}
        showAuthorMeta={false}
      />
    );
  };

  // extraData is a function of the entry here. It names everything that a row draws from besides
  // the entry itself, so a new input to renderRow belongs in it as well.
  return (
    <ProfileList
      {...frame}
      paging={posts}
      data={rows}
      keyExtractor={entryKey}
      renderItem={renderRow}
      extraData={(entry: GraphEntry) => ({ ...recordsOf(entry, lookup), user, isOwn })}
      ItemSeparatorComponent={SectionSeparator}
      empty={<NoPosts user={user} isOwn={isOwn} />}
    />
  );
}
