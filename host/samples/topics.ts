/*
 * Lists topic, article and photo pages as samples. The photo viewer's URL names no picture:
 * `props` brings three paths, such as `/pictures/park/1.svg`, and an index.
 */
import type { Sample } from './Sample.ts';

export const topicSamples: Sample[] = [
  { name: 'Topic', url: '/community/topic/5003', shows: 'Upvote' },
  { name: 'Poll, by a link with a slug', url: '/community/topic/5009/where-does-your-baby-sleep', shows: 'Where does' },
  { name: 'Article chapter', url: '/community/article/chapter/1', shows: 'Back' },
  {
    name: 'Photo viewer',
    url: '/community/photo_viewer',
    props: { imgList: ['park', 'sea', 'night'].map((scene) => `/pictures/${scene}/1.svg`), index: 1 },
    shows: 'Close',
  },
];
