/*
 * Lists the offer pages, from single offers of different kinds to the user's own offers, the lucky
 * spin and the ambassador invitation.
 */
import type { Sample } from './Sample.ts';

/**
 * Launch prop for the partner browser, whose URL names no offer. The sample looks for
 * `coupon_code`, so the two must stay equal.
 */
const offer = {
  id: 1,
  title: 'A third off warm things',
  coupon_code: 'COSY30',
  target_url: 'https://partners.nivo.example/1',
};

export const offerSamples: Sample[] = [
  { name: 'Offer with a code', url: '/offers/1/detail', shows: 'COSY30' },
  { name: 'Offer without a code or images', url: '/offers/2/detail', shows: 'Click Get my box' },
  { name: 'Offer of a product list', url: '/offers/4/detail', shows: 'Ripple bottle set' },
  { name: 'Offer of life insurance', url: '/offers/5/detail', shows: 'Ten questions, no phone calls' },
  { name: 'Partner browser', url: '/offers/partner_website_view', props: { offer }, shows: 'COSY30' },
  { name: 'My offers', url: '/offers/my_coupons', shows: 'Two for one bottles' },
  { name: 'Business contact', url: '/offers/business_contact', shows: 'maya@example.org' },
  { name: 'Lucky spin', url: '/offers/lucky_spin', shows: 'Hazel just won' },
  { name: 'Ambassador invitation', url: '/ambassador/ig-ambassador-step1', shows: 'PRIVILEGES' },
];
