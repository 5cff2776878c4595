import type { Id, TopicRecord } from '#api/records.ts';
import { Flag } from '#utils/recordValues.ts';
import { block, body } from './content.ts';
import { goodsId, tagNamed } from './goods.ts';
import { registryOf } from './people.ts';
import { PICTURES, picture } from './pictures.ts';
import { inTurn, now } from './tools.ts';

/** The seed of a sample topic; its options and products become a poll. */
interface TopicSeed extends Partial<TopicRecord> {
  /** Samples and tests open topics by id: a new topic takes a free one from 5000 to 5999. */
  id: Id;
  /** Position in the feed, from which the age and the counts follow; by default the id minus 5000. */
  place?: number;
  title: string;
  choices?: string[];
  products?: string[];
  tags?: string[];
  /** The initial number of comments. */
  comments?: number;
}

const VIDEO = `${PICTURES}/video/wave.webm`;
/** One topic of each kind that the pages distinguish. */
const kinds = (): TopicSeed[] => [
  {
    id: 149741,
    place: 0,
    group_id: 15,
    user_id: 104,
    flags: Flag.Announcement | Flag.System,
    title: 'How we are with each other here',
    content: body(
      'This is a place for hard questions and good news. A few things keep it that way:',
      block.list(
        'ol',
        'Be kind. There is a tired person on the other side.',
        'Speak for yourself: “this helped me”, not “you must”.',
        'What is told here stays here.',
      ),
      block.heading('Selling and links'),
      `Please keep shops out of posts. Products have ${block.appLink('a place of their own', '/daily_essential/tags')}.`,
      'If something worries you, use <strong>Report</strong>. A person reads every single one.',
    ),
  },
  {
    id: 5003,
    group_id: 14,
    user_id: 105,
    title: 'The hospital bag list that three of us wrote at 2 a.m.',
    comments: 45,
    count_likes: 312,
    content: body(
      'Noor, Elin and I compared our bags. Here is what <strong>really</strong> got used.',
      block.image('nursery', 'bag'),
      block.heading('For you'),
      block.list('ul', 'Long charging cable', 'Slippers that you don’t love', 'Snacks. <strong>More snacks.</strong>'),
      block.heading('For the little one'),
      block.list('ol', 'Two sleep suits', 'One hat', 'The going-home outfit, in two sizes'),
      block.goods('Tuck-in sleep sack'),
      block.terms({
        Colostrum: 'The first milk. It looks like nothing much and is exactly enough.',
        Meconium: 'The first nappy. You will remember it.',
        'Skin to skin': 'Baby on your chest, blanket over both. That is the whole method.',
      }),
      block.poll('What our group forgot', {
        'A pillow from home': 58.3,
        'The camera': 25,
        'Socks for the partner': 16.7,
      }),
      `The ward’s own list is ${block.link('on its site', 'https://www.stbrigid-maternity.example/bag')}.`,
      '<p style="font-style:italic;color:#5b62d2">Print it, tick it, lose it in the car.</p>',
      block.sticker('packed'),
    ),
  },
  {
    id: 5005,
    group_id: 16,
    user_id: 103,
    title: 'Ask the midwife: one question each, I answer all of them',
    comments: 1000,
    count_likes: 2204,
    content: body(
      'I have tea and a free weekend. One question each, please, so that everybody gets a turn.',
      block.image('kitchen', 'tea'),
    ),
  },
  {
    id: 5007,
    group_id: 14,
    user_id: 110,
    flags: Flag.Poll,
    title: 'How did you tell your partner?',
    choices: ['A tiny pair of socks', 'I shouted from the bathroom', 'Over breakfast', 'They guessed'],
    content: body('I had a speech ready. I cried into the cereal instead.'),
  },
  {
    id: 5009,
    group_id: 17,
    user_id: 101,
    flags: Flag.Poll,
    title: 'Where does your baby sleep right now?',
    choices: ['Own cot', 'Beside us', 'On me. Only on me.'],
  },
  {
    id: 5011,
    group_id: 22,
    user_id: 107,
    flags: Flag.ProductPoll,
    title: 'Light or sturdy: which stroller would you take?',
    products: ['Trail stroller', 'Featherweight stroller'],
    tags: ['Travel', 'Play'],
    content: body('Third floor, no lift, cobbled street. Help!'),
  },
  {
    id: 5014,
    group_id: 22,
    user_id: 101,
    flags: Flag.ProductPoll,
    title: 'Which of these two would you pack for a night out with a newborn?',
    products: ['Day-out changing bag', 'Snug wrap carrier'],
    tags: ['Travel'],
  },
  {
    id: 5016,
    group_id: 22,
    user_id: 113,
    flags: Flag.ProductPoll | Flag.Poll,
    title: 'One present for a friend on bed rest',
    products: ['C-curve body pillow', 'Warm wheat cushion', 'Forty weeks journal'],
    tags: ['Pregnancy', 'Self care', 'Nivo'],
    content: body('She says she needs nothing. She does.'),
  },
  {
    id: 5019,
    group_id: 22,
    user_id: 111,
    flags: Flag.ProductQuestion,
    title: 'A bottle for a baby who refuses every bottle?',
    tags: ['Feeding'],
    comments: 6,
    content: body('Back to work in three weeks, and he looks at them as if I had insulted him.'),
  },
  {
    id: 5021,
    group_id: 22,
    user_id: 112,
    flags: Flag.ProductQuestion,
    title: 'What do you put on sore, stretched skin?',
    tags: ['Pregnancy', 'Bath', 'Self care', 'Skin', 'Third trimester'],
    comments: 4,
  },
  {
    id: 5023,
    group_id: 20,
    user_id: 104,
    flags: Flag.URL,
    title: 'Ten quiet minutes: a walk for hot days',
    url_path: 'https://www.nivo.example/read/ten-quiet-minutes',
  },
  {
    id: 5025,
    group_id: 14,
    user_id: 118,
    flags: Flag.Photo,
    title: 'Week 30 and I can balance a cup on it',
    image: picture('kitchen', 'cup'),
    thumbnail: picture('kitchen', 'cup'),
    content: body(block.image('kitchen', 'cup')),
  },
  {
    id: 5027,
    group_id: 15,
    user_id: 107,
    flags: Flag.Video,
    title: 'First wave at the camera!',
    video_url: VIDEO,
    image: picture('sea', 'wave'),
    thumbnail: picture('sea', 'wave'),
    video_length: 3,
    video_ad_tag: 'https://ads.nivo.example/video/preroll',
    video_aps_slot_uuid: 'aps-video-feed',
    views: 12_345,
    contest: { tag: 'firsts', name: 'The first time', logo: '' },
  },
  ...[101, 121].map((user_id) => ({
    id: user_id === 101 ? 5029 : 5031,
    group_id: 15,
    user_id,
    flags: Flag.Video | Flag.Pending,
    title: user_id === 101 ? 'Our nursery in twenty seconds' : 'How I fold the carrier with one hand',
    video_url: VIDEO,
    image: picture('nursery', user_id),
  })),
  {
    id: 5034,
    group_id: 19,
    user_id: 104,
    flags: Flag.Promotion,
    title: 'A cushion that remembers where it hurts',
    banner_config: {
      backgroundColor: '#3b3f6b',
      foregroundColor: '#ffffff',
      backgroundImage: picture('night', 'warm'),
      backgroundImageAspectRatio: 1.5,
      showNivoLogo: true,
      title: 'Warm evenings',
      disclaimer: 'Paid partnership',
      description: 'With **20 % off** for this community',
      hideAuthor: true,
    },
    content: body(
      'Wheat, linen and nothing else. Two minutes in the oven, forty on your belly.',
      block.ad({
        headline: 'Warm wheat cushion',
        'target-url': 'https://www.quillow.example/wheat',
        price: '$24.00',
        'main-image': picture('pillow', 'warm-wheat-cushion'),
        'star-rating': 4.5,
        'call-to-action-text': 'Shop now',
      }),
      block.adComment({
        content: 'The only thing that got me through finals week.',
        username: 'Yuki',
        'avatar-url': picture('face', 119),
      }),
      block.button('See all cushions', 'https://www.quillow.example'),
      block.pixel(),
    ),
  },
  {
    id: 5036,
    group_id: 18,
    user_id: 104,
    flags: Flag.Promotion,
    title: 'Life insurance in ten calm questions',
    content: body('For everybody who has somebody small at home.', block.form('life-insurance')),
  },
  {
    id: 5038,
    group_id: 21,
    user_id: 104,
    flags: Flag.Announcement,
    title: 'Sunday circle: breathing, tea, no advice',
    content: body('Every Sunday at six. Cameras off is fine, crying is fine, cats are very welcome.'),
  },
  {
    id: 5040,
    group_id: 21,
    user_id: 116,
    flags: Flag.Anonymous,
    title: 'I love him and I miss my old life',
    content: body('There. I said it. Both are true on the same afternoon.', 'Does the second one get quieter?'),
    count_likes: 861,
  },
  {
    id: 5042,
    group_id: 15,
    user_id: 122,
    flags: Flag.Warning,
    title: 'My scar at six weeks (picture)',
    content: body('It looks angry, and the nurse says that it is doing fine.', block.image('park', 'scar')),
  },
  {
    id: 5044,
    group_id: 12,
    user_id: 104,
    flags: Flag.NoComment,
    title: 'Whom to call at night',
    content: body(
      'Comments are closed here, the phones are not.',
      block.list('ul', 'Nivo night line: 555-0142', 'Emergency: your local number'),
    ),
  },
  {
    id: 5046,
    group_id: 22,
    user_id: 106,
    flags: Flag.GiftForward,
    title: 'Got one, give one: the gift chain',
    comments: 12,
    content: body('Somebody you don’t know sent you a present. Now it is your turn.', block.gift('Pip the bear')),
  },
  {
    id: 5049,
    group_id: 22,
    user_id: 104,
    title: 'Gift exchange: bumps of spring',
    comments: 9,
    content: body('Share your list, pick somebody else’s, send one small thing.', block.registry(registryOf(102))),
  },
  {
    id: 5051,
    group_id: 13,
    user_id: 103,
    title: 'What your midwife writes down, and why',
    url_path: '/community/article/chapter/1',
    url_title: 'Read the first chapter',
    url_abstract: 'Free for members this week',
    url_icon: '',
    content: body('Numbers, arrows, a smiley if you are lucky. Here is how to read your own notes.'),
  },
  {
    id: 5053,
    group_id: 15,
    user_id: 104,
    flags: Flag.IsEvent,
    event_id: 7,
    title: 'Tonight: birth stories, live',
    content: body('Bring a blanket. Carmen answers questions about pelvic floors afterwards.'),
  },
  {
    id: 5055,
    group_id: 16,
    user_id: 117,
    flags: Flag.ProductReview,
    title: 'Six weeks with the quiet pump',
    content: body('Quiet is a big word, but my meetings did not notice.', block.goods('Quiet double pump')),
  },
  {
    id: 5057,
    group_id: 22,
    user_id: 108,
    show_as_br_story: 'LISTICLE',
    title: 'Five things that lived on our kitchen table',
    goods_uuid_list: ['Ripple bottle set', 'Milk storage jars', 'First spoons', 'Muslin bibs, pack of six'].map(
      goodsId,
    ),
    content: body('The table has never recovered.'),
  },
  {
    id: 5059,
    group_id: 22,
    user_id: 102,
    show_as_br_story: 'STORY',
    br_uuid: registryOf(102),
    title: 'Teo gets a sister, and we kept nothing',
    content: body(
      'We gave everything away. So here we are again, with a list and red ears.',
      block.registry(registryOf(102)),
    ),
  },
  {
    id: 5061,
    group_id: 11,
    user_id: 125,
    title: 'Two lines. TWO LINES.',
    is_countable: 1,
    count: 1204,
    count_hint: 'positive tests in this group **this month**',
    content: body(
      'Eleven months, one more before we would have stopped counting.',
      block.image('park', 'lines'),
      block.image('sea', 'lines'),
    ),
  },
  {
    id: '90071992547409931234',
    place: 64,
    group_id: 11,
    user_id: '90071992547409930017',
    title: 'New here, hello!',
    content: body('My sister sent me. She says you are better than the leaflet.'),
  },
  {
    id: 5170,
    place: 64,
    group_id: 22,
    user_id: 119,
    flags: Flag.ProductQuestion,
    title: 'Is there a night light that a toddler cannot switch off?',
    tags: ['Nursery'],
    comments: 0,
    content: body('He turns it off, and then he is afraid of the dark.', block.image('nursery', 'light')),
  },
];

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

const CHAPTERS = ['Before you start', 'Thirteen first weeks', 'The long middle', 'Weeks that count double'];
const INTRODUCTIONS = [
  'What midwives tell their own sisters, in the time that a cup of tea takes.',
  'Read it together, or leave it open on the kitchen table.',
  'Nothing to buy, nothing to count. A few things to try this week.',
  'Written with parents who have just been there.',
  'Five minutes now, a calmer evening later.',
];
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

/** The articles of the four chapters. Each is a topic, so it can have comments. */
export const chapters = CHAPTERS.map((title, at) => ({
  chapter: at + 1,
  title,
  portrait_cover: picture('book', title),
  thumbnail: picture('park', title),
  article_count: QUESTIONS.length,
}));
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

const discussions = (): TopicSeed[] =>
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

/** Old topics that make one group's feed longer than a page. */
const checkIns = (): TopicSeed[] =>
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
const album = (): TopicSeed[] =>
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

const pollOptions = (labels: string[], at: number) =>
  labels.map((label, place) => ({
    id: at * 10 + place,
    option_index: place + 1,
    option: label,
    option_text: label,
    votes: (at * 7 + place * 11) % 40,
  }));

const placeOf = ({ id, place }: TopicSeed) => place ?? Number(id) - 5000;

export function makeTopic(seed: TopicSeed): TopicRecord {
  const { choices, products, tags, comments, place: _place, ...given } = seed;
  const at = placeOf(seed);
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
  const plain = PLAIN.map(([id, group_id, title, text]) => ({ id, group_id, title, content: body(text) }));
  return [...kinds(), ...plain, ...discussions(), ...checkIns(), ...album()]
    .sort((a, b) => placeOf(a) - placeOf(b))
    .map(makeTopic);
}
