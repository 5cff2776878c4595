/*
 * Derives a topic's discussion by arithmetic on its id and each comment's place, so the same topic
 * gets the same authors, texts and ids again. The topic's flags decide whether the comments are
 * chat, product reviews or steps of a gift chain. Each comment is made together with its
 * sub-comments, and the nested lists are flattened at the end.
 */
import type { ReplyRecord, TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { block, body } from './content.ts';
import type { Goods } from './goods.ts';
import { giftOf, registryOf } from './people.ts';
import { picture } from './pictures.ts';
import { VERDICTS } from './reviews.ts';
import { inTurn, now } from './tools.ts';

const OPENERS = [
  'Oh, this.',
  'Same here, week 30 and counting.',
  'Thank you for writing it down.',
  'I laughed, and then I cried a bit.',
  'Sending you a big hug!',
  'Not a doctor, just a tired mum:',
  'My sister had exactly that.',
  'You are doing so well.',
  'Second child here.',
  'Reading this at 4 a.m.',
  'Hear, hear.',
];
const MIDDLES = [
  'It took me three weeks to get used to it, and then it was simply Tuesday.',
  'What helped was a warm shower and a very boring podcast.',
  'Write down the questions, I forget all of them at the door.',
  'We tried everything and then it stopped by itself.',
  'Ask for the second opinion. Nobody minds.',
  'I put a chair next to the window and it became my place.',
  'The first days are the longest ones.',
  'Lower the bar, then sit on it.',
  'Somebody told me “you can always start again at noon”, and I still do.',
  'My mum says it skips a generation, my mum says a lot.',
  'A walk around the block counts as a holiday.',
  'I keep a list of good moments on the fridge for such days.',
  'Freeze the soup. Future you will write a thank-you card.',
];
const CLOSERS = ['', 'Let us know how it goes!', '', 'You’ve got this.', 'Hugs from here.', '', 'How are you today?'];
const ANSWERS = [
  'So true!',
  'Thank you, I needed to hear that.',
  'Which one did you take in the end?',
  'Ha, the fridge list starts tonight.',
  'Can I come and sit with you?',
  'Trying it tomorrow, will report.',
  'This made my day.',
];

/** Marks the card of a gift that was passed on. */
const giftFlow = (step: number) => ({
  'gift-forward-flow-uuid': 'flow-1',
  'gift-forward-flow-node-uuid': `flow-1-step-${step}`,
});

/** Generates a topic's comments with their sub-comments, as many as each `count_replies` says. */
export function makeComments(topic: TopicRecord, goods: Goods[]): ReplyRecord[] {
  const isAboutProducts = ((topic.flags ?? 0) & (Flag.ProductQuestion | Flag.ProductPoll)) > 0;
  // A product topic needs a tag that equals a category's name, such as Bath. Without one this list
  // is empty and there is no product to attach.
  const fitting = goods.filter(({ category }) => topic.tags_v2?.some(({ tag_name }) => tag_name === category));
  const isGiftChain = ((topic.flags ?? 0) & Flag.GiftForward) > 0;
  // Six digits keep the comment ids, which multiply this by 10000, well within exact integers.
  // Topics whose ids end in the same six digits would get the same comment ids.
  const start = Number(String(topic.id).slice(-6));
  // Yields users 101 to 129. Topic 5001 opens with user 114, since 5001 % 29 is 13, and its next
  // comment is by 125. As 11 and 29 share no factor, 29 comments in a row have different authors.
  const person = (place: number) => 101 + ((start + place * 11) % 29);
  const total = topic.count_replies ?? 0;
  return Array.from({ length: total }, (_, place): ReplyRecord[] => {
    const seed = start + place;
    // Comments follow the topic at intervals of 500 seconds, but the cap keeps them at least a
    // minute in the past, even under a topic created just now.
    const time = Math.min((topic.time_created ?? 0) + (place + 1) * 500, now() - 60 - place);
    const chat = [inTurn(OPENERS, seed), inTurn(MIDDLES, seed * 3 + place), inTurn(CLOSERS, place)].join(' ').trim();
    const text = isAboutProducts ? inTurn(VERDICTS, seed) : chat;
    // The place decides the extras: 4, 13 and 22 get a photo, 6 and 17 a sticker, 9 and 22 a
    // product card. In a gift chain the odd places carry a flow, so place 3 is step 2.
    const extras = [
      place % 9 === 4 ? block.image('park', seed) : '',
      place % 11 === 6 ? block.sticker(seed) : '',
      place % 13 === 9 ? block.goods(inTurn(goods, seed).title) : '',
      isGiftChain ? block.gift(inTurn(goods, seed).title, place % 2 ? giftFlow((place + 1) / 2) : {}) : '',
    ];
    // Steps of ten leave room for the sub-comments' ids: the second comment of topic 5001 is
    // 50010010, and its answers would start at 50010011.
    const comment: ReplyRecord = {
      id: start * 10_000 + place * 10,
      topic_id: topic.id,
      reply_to: 0,
      user_id: person(place),
      content: body(text, ...extras.filter(Boolean)),
      time_created: time,
      time_modified: time,
      count_likes: (seed * 17 + place) % 40,
      goods: isAboutProducts ? inTurn(fitting, seed * 5) : undefined,
      br_purchase_uuid: isGiftChain ? giftOf(registryOf(101), place % 3) : undefined,
      review_images: place % 5 === 0 ? [picture('kitchen', seed)] : undefined,
    };
    // Every third comment gets place % 7 answers: three at place 3, six at place 6, none at 21.
    // Six is the maximum and fits the gap of ten between comment ids. Odd rows mention the author
    // of the answer just before, because person(place + row) also wrote row - 1.
    const answers = Array.from(
      { length: place % 3 === 0 ? place % 7 : 0 },
      (_answer, row): ReplyRecord => ({
        id: Number(comment.id) + row + 1,
        topic_id: topic.id,
        reply_to: comment.id,
        user_id: person(place + row + 1),
        mention_user: row % 2 ? person(place + row) : undefined,
        content: inTurn(ANSWERS, seed + row),
        time_created: time + row * 40,
        time_modified: time + row * 40,
        count_likes: row % 4,
      }),
    );
    return [comment, ...answers];
  }).flat();
}
