/*
 * Crosses four chapters with twelve shared titles into 48 articles, once, when the module loads.
 * articleTopics then turns those articles into topic seeds on each call, so an article and its
 * comments stay joined by topic_id.
 */
import { Flag } from '#utils/recordValues.ts';
import { block, body } from './content.ts';
import { picture } from './pictures.ts';
import type { TopicSeed } from './TopicSeed.ts';
import { inTurn } from './tools.ts';

const CHAPTERS = ['Before you start', 'Thirteen first weeks', 'The long middle', 'Weeks that count double'];
const INTRODUCTIONS = [
  'What midwives tell their own sisters, in the time that a cup of tea takes.',
  'Read it together, or leave it open on the kitchen table.',
  'Nothing to buy, nothing to count. A few things to try this week.',
  'Written with parents who have just been there.',
  'Five minutes now, a calmer evening later.',
];
/**
 * These titles recur in every chapter, and article_count is this list's length. Keep it to 100
 * entries at most: ids are chapter * 100 + position, so a 101st title in chapter 1 would get 200,
 * the first id of chapter 2.
 */
const QUESTIONS = [
  'What is normal now',
  'What to ask at the next visit',
  'Eating well without a plan',
  'Moving when you don’t feel like it',
  'Sleep, and how to find some',
  'Work, and whom to tell',
  'Your partner’s homework',
  'Feelings that nobody mentions',
  'Myths to leave behind',
  'When to call',
  'One thing to buy, five to borrow',
  'A page for your own notes',
];

export const chapters = CHAPTERS.map((title, at) => ({
  chapter: at + 1,
  title,
  portrait_cover: picture('book', title),
  thumbnail: picture('park', title),
  article_count: QUESTIONS.length,
}));
/**
 * The second article of chapter 3 has at = 1, so it gets reference_id 301, topic_id 7301, 1131
 * views and 13 likes. The two ids differ by exactly 7000.
 */
export const articles = chapters.flatMap(({ chapter }) =>
  QUESTIONS.map((title, at) => ({
    reference_id: chapter * 100 + at,
    topic_id: 7000 + chapter * 100 + at,
    chapter,
    title,
    introduction: inTurn(INTRODUCTIONS, at * 2 + chapter),
    thumbnail_url: picture(inTurn(['kitchen', 'park', 'nursery', 'desk', 'sea', 'night'], at), chapter * 100 + at),
    count_views: 400 + at * 731,
    count_likes: at * 13,
  })),
);

/** Each article is also a topic, so that it can have comments. */
export const articleTopics = (): TopicSeed[] =>
  articles.map(({ topic_id, title, introduction, thumbnail_url }, at) => ({
    id: topic_id,
    place: 66 + at,
    user_id: 103,
    flags: Flag.ArticleTopic,
    title,
    comments: 2,
    thumbnail: thumbnail_url,
    content: body(
      introduction,
      block.image('kitchen', topic_id),
      'Write down what you want to know before you go. Take somebody along who remembers the answers. And if something feels wrong, call: nobody has ever been annoyed by a careful parent.',
    ),
  }));
