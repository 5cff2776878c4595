/*
 * Turns topic seeds from several sources into one sorted list of full records. A seed's place
 * drives its age, author, votes and counts, and whatever else the seed states overrides these.
 */
import type { TopicRecord } from '#api/records.ts';
import { articleTopics } from './articles.ts';
import { album, checkIns, plainTopics } from './everydayTopics.ts';
import { goodsId, tagNamed } from './goods.ts';
import type { TopicSeed } from './TopicSeed.ts';
import { now } from './tools.ts';
import { topicKinds } from './topicKinds.ts';

/**
 * Ids stay distinct between topics as long as a poll has at most ten options.
 */
const pollOptions = (labels: string[], at: number) =>
  labels.map((label, place) => ({
    id: at * 10 + place,
    option_index: place + 1,
    option: label,
    option_text: label,
    votes: (at * 7 + place * 11) % 40,
  }));

/**
 * Id 5012 gives place 12. A seed without a place needs a numeric id, or its dates become NaN.
 */
const placeOf = ({ id, place }: TopicSeed) => place ?? Number(id) - 5000;

export function makeTopic(seed: TopicSeed): TopicRecord {
  const { choices, products, tags, comments, place: _place, ...given } = seed;
  const at = placeOf(seed);
  // Age grows with the square of the place: 10 minutes at 0, 25 at 1, about 25 hours at 10.
  const time = now() - 600 - at * at * 900;
  const options = pollOptions(choices ?? products ?? [], at);
  return {
    user_id: 105 + (at % 24),
    flags: 0,
    content: '',
    time_created: time,
    time_modified: time,
    count_likes: (at * 53) % 140,
    views: 200 + at * 97,
    options,
    rich_options:
      products &&
      options.map((option, place) => ({ ...option, goods: { goods_uuid: goodsId(products[place] as string) } })),
    tags_v2: tags?.map(tagNamed),
    count_replies: comments ?? at % 9,
    ...given,
  };
}

/** All topics, newest first. `count_replies` is the number of comments to generate. */
export function makeTopics(): TopicRecord[] {
  // Sorts before mapping, because `makeTopic` drops `place`.
  return [...topicKinds(), ...plainTopics(), ...articleTopics(), ...checkIns(), ...album()]
    .sort((a, b) => placeOf(a) - placeOf(b))
    .map(makeTopic);
}
