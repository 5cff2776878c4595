/*
 * Serves the car seat quiz: its questions, the saved answers and the seats scored from them.
 * Answers are kept per user in the community, and the scores are computed from them afresh at each
 * request. Asking for the matches also changes shared state, as it adds a discussion topic and the
 * seats' products to the community if they are not there yet.
 */
import { carSeatDiscussionTopicId } from '#app/settings.ts';
import type { CarSeatQuestionGroup } from '#baby-registry/data/carSeatRecords.ts';
import type { Community } from './community.ts';
import { body } from './data/content.ts';
import { makeGoods } from './data/goods.ts';
import { makeTopic } from './data/topics.ts';
import { membersOnly, registryResponse, serve } from './endpoints.ts';

/**
 * Option ids count from 1 within a question, so "Under a year" has id 2 in the first one.
 */
const question = (question_id: number, question_title: string, layout_type: string, options: string[]) => ({
  question_id,
  question_title,
  layout_type,
  options: options.map((option, place) => ({ option_id: place + 1, option })),
});

const QUESTIONS: CarSeatQuestionGroup[] = [
  {
    title: 'You and your car',
    desc: 'A few questions to narrow the choice.',
    questions: [
      question(1, 'How old is your baby?', 'list', ['Not born yet', 'Under a year', 'One to four']),
      question(2, 'How often will the seat change cars?', 'list', ['Never', 'Now and then', 'Every day']),
    ],
  },
  { questions: [question(3, 'What matters most?', 'grid', ['Safety', 'Weight', 'Price'])] },
];

const SEATS = ['Haven convertible', 'Juniper all-in-one', 'Pebble infant', 'Tide swivel', 'Wren travel'];

export const carSeats = (community: Community) => {
  const saved = community.carSeatAnswers;

  /** Adds the topic behind the result's "Join discussion". Like the seats, it exists only after the first match. */
  function addDiscussion() {
    // Table.add would replace a topic that is already there, along with any change made to it.
    if (community.topics.get(carSeatDiscussionTopicId)) return;
    const title = 'Which car seat? Ask our concierge';
    const content = body('Tell us about your baby and your car, and we will help you choose.');
    const id = Number(carSeatDiscussionTopicId);
    community.topics.add(makeTopic({ id, place: 130, group_id: 22, user_id: 104, title, content }));
  }

  /** The seats are added to the products at the first match, so that they appear in no other list before. */
  function seats() {
    const made = SEATS.map((name, at) =>
      makeGoods([`${name} car seat`, 'Wayfern', 'Travel', 149.99 + at * 40, 'seat', '23'], at),
    );
    // The products are made anew at each match, so those whose uuid is already listed are left
    // out; the caller still gets all five.
    community.goods.push(
      ...made.filter(({ goods_uuid }) => !community.goods.some((goods) => goods.goods_uuid === goods_uuid)),
    );
    return made;
  }

  return serve(community.people, {
    'GET /baby_registry/car_seat_questions': (_fields, me) =>
      registryResponse({ questions: QUESTIONS, answers: saved.get(String(me.id)) ?? [] }),
    'POST /baby_registry/batch_save_car_seat_answers': ({ answers }, me) => {
      membersOnly(me);
      saved.set(String(me.id), answers);
      return registryResponse({ answers });
    },
    'GET /baby_registry/matched_car_seat_products': (_fields, me) => {
      addDiscussion();
      const seed = (saved.get(String(me.id)) ?? []).reduce((sum, { answer }) => sum + (Number(answer) || 0), 0);
      // With whole answers from 0 up, a score lies between 55 and 99. Ines's three answers of 1
      // give the seed 3, so the first seat gets 55 + 21 % 45 = 76 for its age and weight.
      const score = (at: number, kind: number) => 55 + ((seed * 7 + at * 13 + kind * 17) % 45);
      const products = seats().map(({ goods_uuid }, at) => ({
        goods_uuid,
        prefer_total_score: 96 - at * 4.3,
        age_weight_score: score(at, 0),
        protection_score: score(at, 1),
        convenience_score: score(at, 2),
        price_weight_score: score(at, 3),
      }));
      return registryResponse({ products });
    },
  });
};
