/*
 * Shows group headers, group cells, like buttons and comment cells in the states that their
 * records can bring about. Small builders and spreads derive each record from a common base, so
 * that a variant names only what is special about it. Everything sits in the sample store, whose
 * current user is the viewer: a record counts as the viewer's own when its `user_id` is 1.
 */
import type { ReplyRecord, TopicRecord, UserRecord } from '#api/records.ts';
import { ReplyCell } from '#community/cells/comments/ReplyCell.tsx';
import { ReplySummaryCell } from '#community/cells/comments/ReplySummaryCell.tsx';
import { TopicGroupCell } from '#community/cells/groups/TopicGroupCell.tsx';
import { LikeCountAction, TopicLikeAction } from '#community/cells/LikeCountAction.tsx';
import { GroupHeaderView } from '#community/cells/topics/GroupHeaderView.tsx';
import { Flag } from '#utils/recordValues.ts';
import { people, picture, SampleStore } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Topic and comment cells';

const { viewer, stranger, friend, expert, nameless } = people;
/**
 * In seconds, as the records count time. It is taken once at import, so all ages on the page refer
 * to the same moment.
 */
const now = Math.floor(Date.now() / 1000);

const group = { id: 11, name: 'First Trimester', image: picture('park'), description: 'Crackers, naps and secrets.' };
/**
 * Has a colour in place of a picture, and texts long enough to wrap or be cut.
 */
const longGroup = {
  id: 12,
  name: 'A quiet room for everybody who is awake at three in the morning',
  color: '#ff8b66',
  description:
    'Come as you are, stay as long as you need, and bring a blanket. There is tea, and nobody asks for anything.',
};
/**
 * Written by user 2, the stranger, so that the viewer is not its writer. The header for the
 * writer's own topic replaces `user_id`.
 */
const topic: TopicRecord = { id: 1, user_id: 2, group };
const joined: TopicRecord = { ...topic, group: { ...group, subscribed: 1 } };

/**
 * The id also sets the age, at 9000 seconds each: reply 1 is 2.5 hours old, reply 21 is 52.5 hours
 * old. `more` is spread last, so it can replace any default, even with undefined.
 */
const reply = (id: number, author: UserRecord, more: Partial<ReplyRecord> = {}): ReplyRecord => ({
  id,
  topic_id: 1,
  user_id: author.id,
  author,
  time_created: now - id * 9000,
  content: '<p>Same here, week 30 and counting.</p>',
  ...more,
});
/**
 * A reply that mentions somebody, a gift from the viewer, and a reply without an author record.
 * The last one keeps `user_id` 7, and the sample store lists that user.
 */
const answers = [
  reply(21, friend, { mention_user: 2, mention_user_info: stranger }),
  reply(22, viewer, { br_purchase_uuid: 'gift', content: '<p>A little something for you!</p>' }),
  reply(23, nameless, {
    author: undefined,
    content: '<p>Thank you for writing it down. I laughed, and then I cried a bit.</p>',
  }),
];

/**
 * The second `ReplyCell` claims 9 replies but carries only these three answers, so that some
 * remain to be fetched. The picture in a summary gets the page's origin in front, because
 * `picture` gives only a path and the content of a comment holds a full URL. The negative margin
 * lets the comment cells reach 16 pixels further on both sides.
 */
export function Section() {
  return (
    <SampleStore>
      <Specimen
        name="GroupHeaderView: to join, joined, sponsored, without a picture, the writer's, a contest, only sponsored"
        wide
      >
        <GroupHeaderView topic={topic} group={group} />
        <GroupHeaderView topic={joined} group={group} />
        <GroupHeaderView topic={{ ...topic, flags: Flag.Promotion }} group={group} />
        <GroupHeaderView topic={topic} group={longGroup} />
        <GroupHeaderView topic={{ ...joined, user_id: viewer.id }} group={group} />
        <GroupHeaderView topic={{ ...topic, flags: Flag.Video, contest: { name: 'Bump dance' } }} />
        <GroupHeaderView topic={{ ...topic, flags: Flag.Promotion }} />
      </Specimen>
      <Specimen name="TopicGroupCell" wide>
        <TopicGroupCell group={group} />
        <TopicGroupCell group={longGroup} />
        <TopicGroupCell group={{ id: 13, name: 'No description' }} />
      </Specimen>
      <Specimen name="LikeCountAction: none, one, 1,000, with a noun; TopicLikeAction">
        <LikeCountAction topic={{ id: 1 }} />
        <LikeCountAction topic={{ id: 2, liked: 1, count_likes: 1 }} />
        <LikeCountAction topic={{ id: 3, count_likes: 1000 }} />
        <LikeCountAction topic={{ id: 4, count_likes: 1 }} singularNoun="Upvote" />
        <TopicLikeAction topic={{ id: 5, count_likes: 1234 }} fontSize={18} />
      </Specimen>
      <Specimen name="ReplySummaryCell: text, picture, without counts" wide>
        <ReplySummaryCell reply={reply(31, stranger, { count_likes: 2 })} />
        <ReplySummaryCell
          reply={reply(32, friend, {
            liked: 1,
            count_likes: 1,
            content: `<img src="${window.location.origin}${picture('park')}">`,
          })}
        />
        <ReplySummaryCell reply={reply(33, expert)} showAuthorMeta={false} />
      </Specimen>
      <Specimen
        name="ReplyCell: 0 upvotes and the viewer's own, 1,000 and answers, signed by a long name, signed without a picture"
        wide
      >
        <div style={{ margin: '0 -16px' }}>
          <ReplyCell reply={reply(1, viewer)} />
          <ReplyCell
            reply={reply(2, stranger, { liked: 1, count_likes: 1000, count_replies: 9, replies: answers })}
            fetchSubreplies
          />
          <ReplyCell
            reply={reply(3, expert, { mention_user: 2, mention_user_info: stranger, disliked: 1, count_likes: 1 })}
          />
          <ReplyCell reply={reply(4, nameless)} showInSearch hideMoreMenu showBottomLine={false} />
        </div>
      </Specimen>
    </SampleStore>
  );
}
