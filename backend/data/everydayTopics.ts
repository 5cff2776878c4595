/*
 * Supplies three sets of sample topics that differ in how they get their position in the feed.
 * plainTopics leaves it to the id, while checkIns and album set it themselves, to 100 to 123 and
 * 124 to 128, which puts the photos straight after the check-ins. Check-in titles count down from
 * no. 24 to no. 1 as the place grows, so the topic nearest the top has the highest number. The
 * functions share no state and build new seeds on each call; their ids 5700 to 5723 and 5730 to
 * 5734 must stay clear of the table's.
 */
import { Flag } from '#utils/recordValues.ts';
import { block, body } from './content.ts';
import { picture } from './pictures.ts';
import type { TopicSeed } from './TopicSeed.ts';

/**
 * Rows are grouped by group_id, but the feed position follows the id: the second row, 5017, has
 * place 17, and 5002, near the end, has place 2. Each id must be unique; the unused numbers in
 * between can hold other topics. The highest id here is 5065, place 65, and the articles begin at
 * place 66, so a row with a higher id would share its place with an article.
 */
const PLAIN: [id: number, group_id: number, title: string, text: string][] = [
  [5001, 11, 'Day 12 and the test is still blank', 'I know it’s early. Tell me that it’s early.'],
  [5017, 11, 'Does anybody else name their follicles?', 'We have a Bruno and a Hortense. Bruno is in the lead.'],
  [
    5032,
    11,
    'Telling the in-laws that we are “not trying”',
    'Sunday lunch is a minefield. What do you say when they look at your glass?',
  ],
  [5047, 11, 'Thermometer lost in the duvet', 'Third one this year. Is there a clip? There should be a clip.'],
  [5062, 12, 'A year today', 'We planted a pear tree. It has eleven leaves, and I know each of them.'],
  [5012, 12, 'Going back to work on Monday', 'What did you tell colleagues who had seen the bump?'],
  [5028, 13, 'Everything smells of soup', 'Our bedroom, the bus, my own hair. When does it stop?'],
  [
    5043,
    13,
    'Ginger, crackers, cold apples: what else?',
    'I can’t look at another cracker. Give me your strangest trick.',
  ],
  [
    5058,
    13,
    'Heard the heartbeat!',
    'It sounded like a small horse in a hurry. I laughed so much that the doctor had to start again.',
  ],
  [5008, 13, 'Napping at work', 'Where? Asking for a friend who is under a desk.'],
  [5024, 14, 'Names that survive a playground', 'We stand at the window and shout them. The neighbours prefer Ida.'],
  [5039, 14, 'Swollen feet club', 'Bring your own bucket. Today’s guest star is my left ankle.'],
  [5054, 14, 'Did you make a birth plan?', 'Mine fits on a napkin: “Please be nice to me.”'],
  [5004, 14, 'April babies, say hello', 'I’ll start: due on the ninth, packed on the first, already bored.'],
  [5020, 15, 'Forty minutes, door to door', 'The taxi driver now sends us birthday cards.'],
  [5035, 15, 'Thirty-one hours and a playlist', 'By the end the whole room knew the words.'],
  [
    5050,
    15,
    'A calm caesarean',
    'They dimmed the lights and somebody hummed. I want everybody to know that it can be like that.',
  ],
  [5065, 16, 'Cluster feeding, evening six', 'Is this my life now? Is the sofa my life?'],
  [5015, 16, 'Mixed feeding and at peace with it', 'It took me two months to write this sentence without crying.'],
  [5030, 16, 'Pumping room has a window. To the canteen.', 'I hung up a towel. HR has hung up a better towel.'],
  [5045, 16, 'First bite: carrot', 'It’s on the ceiling. We are so proud.'],
  [5060, 17, 'He slept five hours', 'I woke up every thirty minutes to make sure that it was still happening.'],
  [5010, 17, 'Which song works for yours?', 'Ours wants the weather forecast, sung slowly.'],
  [5026, 17, 'Moving her to her own room', 'She is ready. I bought a chair for the corridor.'],
  [5041, 18, 'Who holds the baby while you shower?', 'Serious answers and silly ones, please.'],
  [5056, 18, 'First school form with one signature', 'I signed it in the best pen in the house.'],
  [5006, 19, 'Heat pads at the office', 'I look like a toaster and I don’t care. Which ones last a whole shift?'],
  [5022, 19, 'The doctor finally wrote it down', 'Nine years, and now it has a name. I’m angry and relieved in turns.'],
  [5037, 19, 'Dinner for insulin-resistant people who love bread', 'Show me your plates.'],
  [5052, 20, '3 a.m., window open, feet out', 'My husband sleeps in a ski hat. We make it work.'],
  [5002, 20, 'Forgot the word for “door”', 'Said “wall lid”. My daughter has adopted it.'],
  [5018, 20, 'Strength training at 51', 'Started with soup tins. Today it was the whole shopping bag.'],
  [5033, 21, 'Small wins of the week', 'Mine: answered a letter. Opened another one.'],
  [5048, 21, 'How do you ask for help?', 'I practise in the car. It comes out as “Do you like lasagne?”'],
  [5063, 22, 'Is it odd to put nappies on the list?', 'They are what we need. They are also very boring to wrap.'],
  [5013, 22, 'A stranger sent the blanket', 'There was a note: “We had a cold winter too.” I’m keeping both for ever.'],
];

/**
 * Sets just the id, group, title and content. As no place is given, the default applies, so
 * changing an id also moves the topic and alters the age and counts that follow from its place.
 * The author and the number of comments stay unset too, whereas checkIns and album fix both. body
 * puts each text into one paragraph, since none of them opens with a tag.
 */
export const plainTopics = (): TopicSeed[] =>
  PLAIN.map(([id, group_id, title, text]) => ({ id, group_id, title, content: body(text) }));

/** Old topics that make one group's feed longer than a page. */
export const checkIns = (): TopicSeed[] =>
  Array.from({ length: 24 }, (_, week) => ({
    id: 5700 + week,
    place: 100 + week,
    group_id: 16,
    user_id: 104,
    title: `Weekly check-in no. ${24 - week}`,
    content: body('One good thing, one hard thing. Who wants to start?'),
    count_likes: 0,
    comments: 0,
  }));

/** Old photo topics that fill the ambassador's grid of images. */
export const album = (): TopicSeed[] =>
  Object.entries({
    park: 'Ducks: 4, Wren: 0',
    kitchen: 'Toast, again',
    nursery: 'The mobile is up',
    night: 'Ours is the only lit window',
    sea: 'Sand in everything',
  }).map(([scene, title], at) => ({
    id: 5730 + at,
    place: 124 + at,
    group_id: 18,
    user_id: 107,
    flags: Flag.Photo,
    title,
    image: picture(scene, title),
    thumbnail: picture(scene, title),
    content: body(block.image(scene, title)),
    count_likes: 4 + at * 2,
    comments: 0,
  }));
