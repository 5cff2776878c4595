/*
 * Lists the pages for writing posts, polls and comments, and the pickers that go with them.
 * Several samples share a URL and differ in their launch props, which carry what a calling page
 * would hand over, such as a group, a topic or a picture.
 */
import { Flag } from '#utils/recordValues.ts';
import { SAMPLE_VIDEO } from '../modules/sampleMedia.ts';
import type { Sample } from './Sample.ts';

const group = { id: 14, name: 'Bumps of Spring', subscribed: true };
/**
 * Used twice as `topic`: as the poll to edit, where an option is the expected text, and as the
 * post to comment on, where the start of the title is. A change of either text must be made in the
 * samples too.
 */
const poll = {
  id: 5009,
  group_id: 17,
  flags: Flag.Poll,
  title: 'Where does your baby sleep right now?',
  options: ['Own cot', 'Beside us', 'On me. Only on me.'].map((option_text) => ({ option_text })),
};

/**
 * At `create_poll`, `group` starts a new poll and `topic` edits one. At `create_photo`,
 * `videoPath` beside `image` makes it a video post, with the image as its cover.
 */
export const composerSamples: Sample[] = [
  { name: 'Write a post', url: '/community/topic/create', shows: 'Feeding Friends' },
  {
    name: 'Write a registry story',
    url: '/community/topic/create',
    props: { group: null, forRegistryGroup: true, shareRegistry: true },
    shows: 'Maya’s wishes',
  },
  { name: 'Write a poll', url: '/community/topic/create_poll', props: { group }, shows: 'Feeding Friends' },
  { name: 'Write: edit a poll', url: '/community/topic/create_poll', props: { topic: poll }, shows: 'Beside us' },
  {
    name: 'Write a photo post',
    url: '/community/topic/create_photo',
    props: { group, image: { uri: '/pictures/park/0.svg', width: 600, height: 400 } },
    shows: 'Feeding Friends',
  },
  {
    name: 'Write a video post',
    url: '/community/topic/create_photo',
    props: { image: { uri: SAMPLE_VIDEO.cover }, videoPath: SAMPLE_VIDEO.path, tags: [] },
    shows: 'Birth Stories',
  },
  {
    name: 'Write a comment',
    url: '/community/reply/create',
    props: { topic: poll },
    shows: 'Where does your baby sleep',
  },
  { name: 'Comment thread', url: '/community/comment/50030060', shows: 'Here for the name lists' },
  { name: 'Pick a group', url: '/community/group_selector', shows: 'Feeding Friends' },
  { name: 'Pick a photo', url: '/community/image_picker', props: { selectSingleItem: true }, shows: 'Choose a Photo' },
  { name: 'Pick a GIF', url: '/community/search_gif', shows: 'Hugs' },
  {
    name: 'Pick video tags',
    url: '/community/topic_tag_selector',
    props: { selected: [{ tag: 'firsts' }] },
    shows: 'nursery tour',
  },
  {
    name: 'Video preview',
    url: '/community/video_preview',
    props: { source: { uri: SAMPLE_VIDEO.path } },
    shows: 'Preview',
  },
];
