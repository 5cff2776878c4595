/*
 * Serves partner offers, each user's coupons, the daily spin and the beta bundles. The offers are
 * built once per call of `offers` and then changed in place, so claims and likes show up in later
 * lists. Coupons and spins are kept in maps by user id, and a user's sample coupons are made when
 * they are first needed. A spin reads the remaining chances, picks a prize, counts the spin and
 * puts the new coupon at the head of the list; a reset starts all of this again.
 */
import type { CouponRecord, OfferRecord } from '#api/DorxAPIClient.ts';
import { CouponType, OfferType } from '#utils/recordValues.ts';
import type { Community } from './community.ts';
import { betaBundles } from './data/betaBundles.ts';
import { block, body } from './data/content.ts';
import { picture } from './data/pictures.ts';
import { DAY, inTurn, now } from './data/tools.ts';
import { type Fields, refuse, serve } from './endpoints.ts';

/**
 * The last element of a row overrides the fields that `makeOffers` generates.
 */
const OFFERS: [title: string, subtitle: string, type: number, more: Partial<OfferRecord>][] = [
  [
    'A third off warm things',
    'Cushions, socks and slow evenings',
    OfferType.General,
    { coupon_code: 'COSY30', original_price: '$24.00', discount_price: '$16.00' },
  ],
  [
    'First box of folate free',
    'You pay for the stamp',
    OfferType.General,
    { call_to_action: 'Get my box', media: undefined },
  ],
  ['Spin for a treat', 'One try a day', OfferType.LuckySpin, {}],
  [
    'The ten-things list',
    'What new parents bought twice',
    OfferType.ProductList,
    { add_to_cart_link: 'https://www.amazon.example/cart/ten-things' },
  ],
  ['Cover for the two of you', 'Ten questions, no phone calls', OfferType.ConsumerAdvocateLifeInsurance, {}],
];

/**
 * Numbers follow from the position: the third row (`at` 2) gets id 3, 1280 + 2 × 417 = 2114 claims
 * and 24 likes. `more` is spread last so that a row can replace a generated field; the explicit
 * `media: undefined` of the folate offer thereby takes away its two images.
 */
const makeOffers = () =>
  OFFERS.map(([title, subtitle, type, more], at): OfferRecord & { claims: number; likes: number } => ({
    id: at + 1,
    type,
    title,
    subtitle,
    content: body(
      'Made for this community by people who read along.',
      type === OfferType.ProductList ? block.goods('Ripple bottle set') : block.image('desk', title),
      type === OfferType.ConsumerAdvocateLifeInsurance
        ? block.form('life-insurance')
        : block.button('Read the small print', 'https://www.nivo.example/terms'),
    ),
    media: [1, 2].map((view) => ({ type: 'image', url: picture('sea', `${title}-${view}`) })),
    claims: 1280 + at * 417,
    likes: at * 12,
    target_url: `https://partners.nivo.example/${at + 1}`,
    start_time: now() - 3 * DAY,
    end_time: now() + (at === 0 ? DAY / 2 : 20 * DAY),
    cover_image: picture(inTurn(['sea', 'kitchen', 'night', 'nursery', 'park'], at), title),
    portrait_cover_image: picture('book', title),
    author: { first_name: 'Nivo Team', bio: 'We try everything first', profile_image: picture('face', 104) },
    ...more,
  }));

const PRIZES = ['A cup of cycle tea', 'Free shipping', 'Half a night’s sleep (earplugs)', '10 % off strollers'];

/**
 * Passed as `more` to `makeCoupon`. The two `undefined` values matter: they overwrite the
 * generated code and type, which leaving the keys out would not do.
 */
const SECOND_CHANCE = {
  icon_name: '2nd-chance',
  coupon_description: 'This spin was free',
  coupon_code: undefined,
  type: undefined,
};

/** The offers service: partners' offers, coupons and the daily spin; also the list of beta bundles. */
export const offers = (community: Community) => {
  const all = makeOffers();
  // Returns the stored offer itself, not a copy; the claim and like handlers rely on that. The id
  // is converted first, since one taken from a path is a string.
  const find = ({ offer_id }: Fields) =>
    all.find(({ id }) => id === Number(offer_id)) ?? refuse('This offer has ended.');

  // `days` counts from now and may be a fraction or negative. With 0.5 the coupon ends in half a
  // day and its code is `HELLO1`; with -20 it ended twenty days ago and its code is `HELLO20`.
  // `id` is new for each coupon, whereas `coupon_id` follows from the length of the name: "Autumn
  // leggings" has 15 characters, which gives 515.
  const makeCoupon = (coupon_name: string, days: number, more: Partial<CouponRecord> = {}): CouponRecord => ({
    id: community.newId(),
    coupon_id: 500 + coupon_name.length,
    coupon_name,
    coupon_description: 'With love from a partner of Nivo',
    coupon_code: `HELLO${Math.ceil(Math.abs(days))}`,
    type: CouponType.Partner,
    icon_url: picture('logo', coupon_name),
    card_image_url: picture('gif', coupon_name),
    start_time: now() - 30 * DAY,
    end_time: now() + days * DAY,
    time_created: now() - 2 * DAY,
    time_used: 0,
    target_url: 'https://partners.nivo.example/shop',
    ...more,
  });
  const coupons = new Map<unknown, CouponRecord[]>();
  // The samples are stored on the first call. Without that, each request would make new coupons
  // with new ids.
  const couponsOf = (id: unknown): CouponRecord[] => {
    const known = coupons.get(id) ?? [
      makeCoupon('Two for one bottles', 14),
      makeCoupon('Yoga from the sofa', 0.5),
      makeCoupon('Belly butter, small', 9, { time_used: now() - DAY }),
      makeCoupon('Autumn leggings', -20),
    ];
    coupons.set(id, known);
    return known;
  };
  const spins = new Map<unknown, number>();
  const hadSecondChance = new Set<unknown>();
  // Three counted spins per user; a user without an entry has all three left.
  const chances = (id: unknown) => 3 - (spins.get(id) ?? 0);

  return serve(community.people, {
    'GET /rn/get_beta_bundles': () => ({ result: { bundles: betaBundles() } }),
    'GET /offers/list/v2': () => ({ offers: all }),
    'GET /offers/:offer_id/detail': (fields) => {
      // Related offers are told apart by identity, which works because `find` returns an element
      // of `all`.
      const offer = find(fields);
      return { offer, related_offers: all.filter((other) => other !== offer) };
    },
    'POST /offers/claim': (fields) => {
      find(fields).claims += 1;
      return { rc: 0 };
    },
    'POST /offers/like': (fields) => {
      find(fields).likes += 1;
      return { rc: 0 };
    },
    'POST /offers/make_offer': ({ info }) => ({ rc: Array.isArray(info) ? 0 : 1 }),
    'POST /offers/ca_form': ({ lead_data }) =>
      /^\d{5}$/.test(lead_data?.zipcode) ? { rc: 0 } : { rc: 1, error_msg: 'Please check your zip code.' },

    'GET /offers/my_coupons': (_fields, me) => ({ my_coupons: couponsOf(me.id) }),
    'GET /offers/lucky_spin_config': (_fields, me) => ({
      remaining_chances: chances(me.id),
      next_spin_time: Math.ceil(now() / DAY) * DAY,
      broadcast_messages: ['Hazel just won a cup of tea', 'Priya won free shipping', 'Somebody in Cork got earplugs'],
    }),
    'POST /offers/lucky_spin': (_fields, me) => {
      if (chances(me.id) <= 0) return { error_code: 1, error_message: 'Come back tomorrow for another try!' };
      // Each user's second spin wins another spin.
      if (spins.get(me.id) === 1 && !hadSecondChance.has(me.id)) {
        // This spin is remembered but not counted, so `spins` stays at 1 and the user still has
        // two chances. The set keeps the next spin from landing here again, which makes four spins
        // in total. The reward is returned but not added to her coupons.
        hadSecondChance.add(me.id);
        return { error_code: 0, reward: makeCoupon('One more spin', 1, SECOND_CHANCE), my_coupons: couponsOf(me.id) };
      }
      // The prize depends on the chances before this spin is counted, so the counted spins ask for
      // positions 3, 2 and 1. Moving the count above this line would shift the prizes.
      const reward = makeCoupon(inTurn(PRIZES, chances(me.id)), 30);
      spins.set(me.id, (spins.get(me.id) ?? 0) + 1);
      // `couponsOf` is called while the new list is built, so a user who spins before opening her
      // coupons still gets the samples behind the reward.
      coupons.set(me.id, [reward, ...couponsOf(me.id)]);
      return { error_code: 0, reward, my_coupons: couponsOf(me.id) };
    },
  });
};
