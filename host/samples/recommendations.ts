/*
 * Lists the recommendation pages: products, questions, reviews, categories and the weekly report.
 * Many differ only in the query or the account, which choose what one and the same page shows.
 */
import type { Sample } from './Sample.ts';

/**
 * Routes are matched by path alone, so the two `create_recommendation` samples count as one route:
 * `goods_uuid` makes it a review, `topic_id` an answer to a question. The text "6 Products" is a
 * count, so it changes with the number of products in a category.
 */
export const recommendationSamples: Sample[] = [
  { name: 'Recommendation home', url: '/offers', shows: 'Picked for today' },
  {
    name: 'Recommendation home, as a guest',
    url: '/offers?is_root=0',
    settings: { account: 'guest' },
    shows: 'Picked for today',
  },
  { name: 'Product', url: '/daily_essential/products/goods-harbour-infant-car-seat', shows: 'Elin' },
  {
    name: 'Product, as a guest, at a review',
    url: '/daily_essential/products/goods-trail-stroller?highlightedReplyId=800060010',
    settings: { account: 'guest' },
    shows: 'Yuki',
  },
  { name: 'Ask a product question', url: '/daily_essential/ask_question', shows: 'Add tags (←required)' },
  {
    name: 'Review a product',
    url: '/daily_essential/create_recommendation?goods_uuid=goods-trail-stroller',
    shows: 'Trail stroller',
  },
  {
    name: 'Answer a product question',
    url: '/daily_essential/create_recommendation?topic_id=5019',
    shows: 'Milk storage jars',
  },
  { name: 'Start a product poll', url: '/daily_essential/create_product_poll', shows: 'Create a Poll' },
  {
    name: 'Recommendation onboarding',
    url: '/daily_essential/onboarding',
    settings: { account: 'other' },
    shows: 'Nursery',
  },
  { name: 'Daily essentials', url: '/daily_essential', shows: 'Cycle comfort tea' },
  { name: 'Daily essentials, as the offer list', url: '/offers/list', shows: 'Cycle comfort tea' },
  { name: 'Categories', url: '/daily_essential/tags', shows: '6 Products' },
  { name: 'Category, top products', url: '/daily_essential/tags/travel', shows: 'Trail stroller' },
  {
    name: 'Category, top questions',
    url: '/daily_essential/tags/feeding?tab=top-questions',
    shows: 'refuses every bottle',
  },
  { name: 'Weekly report', url: '/daily_essential/weekly-report?report_type=osma', shows: 'Quiet double pump' },
];
