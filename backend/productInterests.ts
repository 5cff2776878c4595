/*
 * Keeps the product categories a user has chosen and uses them to pick her onboarding question.
 * Choices live in a map by user id, with a default for users who have saved nothing. A question
 * that was answered or skipped is marked in the community, so the next request moves on to another
 * one.
 */
import type { UserRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import type { Community } from './community.ts';
import { categories } from './data/goods.ts';
import { refuse, serve } from './endpoints.ts';

const WITHOUT_INTERESTS = 102;

/** The product categories that users are interested in, and the onboarding's question about them. */
export const productInterests = (community: Community) => {
  const known = categories.map(({ uuid }) => uuid);
  // The empty list is a real value: `??` in `interestsOf` keeps it, so this user has no interests,
  // while a user without an entry gets the first three categories.
  const saved = new Map<string, string[]>([[String(WITHOUT_INTERESTS), []]]);
  const interestsOf = (me: UserRecord) => saved.get(String(me.id)) ?? known.slice(0, 3);

  return serve(community.people, {
    'GET /forum/prod_recomm/user_interest_tags': (_fields, me) => ({
      rc: 0,
      result: { tag_uuids: interestsOf(me), default_tag_uuids: known.slice(0, 2) },
    }),
    'POST /forum/prod_recomm/user_update_interest_tags': ({ tag_uuids }, me) => {
      // One unknown category refuses the whole list and leaves the old choice in place. An empty
      // list is accepted.
      if (!Array.isArray(tag_uuids) || tag_uuids.some((uuid: string) => !known.includes(uuid)))
        refuse('Please choose from our categories.');
      saved.set(String(me.id), tag_uuids);
      return { rc: 0 };
    },
    'GET /forum/prod_recomm/onboarding_question': (_fields, me) => {
      const open = community
        .feed(me)
        .filter(
          ({ id, flags = 0 }) => flags & Flag.ProductQuestion && !community.marks.get(me.id, 'skip question', id),
        );
      // A question tagged with one of the user's interests wins; otherwise the first open one in
      // her feed is used. With none open, `result` is undefined.
      const question =
        open.find(({ tags_v2 }) => tags_v2?.some(({ uuid }) => interestsOf(me).includes(uuid))) ?? open[0];
      return { result: question && community.seeTopic(question, me) };
    },
    'POST /forum/prod_recomm/save_onboarding_question': ({ topic_id }, me) => {
      const { id } = community.topics.get(String(topic_id)) ?? refuse('This post has been removed.');
      community.marks.set(me.id, 'skip question', id);
      return { rc: 0 };
    },
  });
};
