/*
 * Makes the sample users, interests and groups, and the ids by which other sample data refers to a
 * user's registry and gifts. Short seed rows hold what is particular to a person or group, and the
 * position in the list supplies the rest, such as age, pictures and colors. The results are
 * therefore the same on each call, apart from times, which are counted back from the present.
 * Because ids also follow from positions, the order of the seed rows matters.
 */
import type { InterestRecord } from '#api/groups.ts';
import type { GroupRecord, Id, UserRecord } from '#api/records.ts';
import { UserTypes } from '#utils/recordValues.ts';
import { accounts } from '../../host/modules/accounts.ts';
import { picture } from './pictures.ts';
import { DAY, inTurn, now } from './tools.ts';

/**
 * In seconds, as 365.25 days, so that leap years do not shift the ages worked out from it.
 */
const YEAR = 31_557_600;
/**
 * User 101 has the registry `br-of-101`, and its first gift, at place 0, is `br-of-101-gift-1`.
 * Both can be worked out from the user id without looking up a record.
 */
export const registryOf = (userId: Id) => `br-of-${userId}`;
/** The uuid of a gift that was bought from a registry. */
export const giftOf = (brUuid: string, place: number) => `${brUuid}-gift-${place + 1}`;

/** The users without an account in the stand-in host, from id 103 on. */
const PEOPLE: [name: string, bio: string, more?: Partial<UserRecord>][] = [
  ['Odile', 'Midwife for 19 years. Ask me anything, twice if you like.', { type: UserTypes.Expert, signature_on: 1 }],
  ['Nivo Team', 'We keep this place kind.', { type: UserTypes.Staff }],
  ['Farah', 'Two under three and a very patient cat', { is_gifter: 1 }],
  ['Juno', 'TTC since spring. Gardener, optimist.'],
  ['Tamsin', 'Mum of Wren. Runs on toast.', { is_ambassador: 1 }],
  ['Adaeze', 'Endo warrior, four surgeries, still dancing', { signature_on: 1 }],
  ['Birgit', ''],
  ['Noor', 'First baby due in April!'],
  ['Carmen', 'Pelvic floor physio', { type: UserTypes.Verified }],
  ['Lotte', 'Twins. Yes, both of them.', { is_gifter: 1 }],
  ['Priya', 'PCOS, pottery and long walks'],
  ['Hazel', 'Night shift nurse, day shift mum'],
  ['Marisol', 'Solo mum by choice', { is_gifter: 1 }],
  ['Wanjiru', 'Perimenopause, please be gentle'],
  ['Elin', 'Breastfeeding number three', { website: 'www.elin-bakes.example' }],
  ['Saoirse', 'Rainbow baby on the way'],
  ['Yuki', 'Cycle nerd. I chart therefore I am.'],
  ['Dana', ''],
  ['Imke', 'Vegetable patch, newborn, no sleep', { type: UserTypes.ForumAdmin }],
  ['Rosalind', 'Grandmother of five and learning every day'],
  ['Thandi', 'Trying again after a loss'],
  ['Greta', 'Bike to work, bump and all'],
  ['Leila', 'IVF round two. Sticky thoughts welcome.'],
  ['Maeve', 'Pumps at work, cries at adverts', { is_ambassador: 1 }],
  ['Ximena', 'Mamá de Nico', { hide_posts: 1 }],
  ['Ottilie', 'Here for the name lists'],
  ['Zofia', 'Gestational diabetes cook book in progress'],
];

/**
 * The empty entry leaves some people without a location.
 */
const LOCATIONS = ['Portland', 'Leeds', '', 'Cork', 'Austin', 'Utrecht'];

/**
 * Fills the gaps in a user record with values derived from its place in the list. `given` is
 * spread last, so whatever the seed states wins over the defaults, even an empty string. Ages run
 * from 17 to 48: place 5 gives 17 + 35 % 32 = 20 years. Places 5, 12, 19 and so on have no profile
 * image, and a later place means an earlier joining date.
 */
const makePerson = ({ id, ...given }: UserRecord, at: number): UserRecord => ({
  id,
  last_name: '',
  bio: '',
  location: inTurn(LOCATIONS, at),
  birthday: now() - (17 + ((at * 7) % 32)) * YEAR,
  type: UserTypes.Normal,
  // Some have no image, and are shown by their initial.
  profile_image: at % 7 === 5 ? '' : picture('face', id),
  background_image: at % 3 === 0 ? picture('sea', id) : '',
  discoverable: 1,
  time_created: now() - (at + 3) * 4_000_000,
  ...given,
});

/**
 * The `PEOPLE` rows get the ids 103 to 129. Sample reviews and topics pick their authors from
 * within that range by number, so append new people at the end: a row put in the middle changes
 * the id of everyone after it. The place passed to `makePerson` counts the whole list, so the
 * first `PEOPLE` row has id 103 but place 2.
 */
export const makePeople = (): UserRecord[] =>
  [
    { ...accounts.member.user, bio: 'Expecting our first in May', is_gifter: 1 as const },
    { ...accounts.other.user, bio: 'Mum of Teo' },
    ...PEOPLE.map(([first_name, bio, more], at) => ({ id: 103 + at, first_name, bio, ...more })),
    // Ids may be longer than a number can hold.
    { id: '90071992547409930017', first_name: 'Amparo', bio: 'Joined yesterday, already at home' },
    accounts.guest.user,
    { ...accounts.newcomer.user, time_created: now() - 8 * DAY },
  ].map(makePerson);

/** The guest and the newcomer start without groups, followers or posts. */
export const isRegular = ({ id, is_guest }: UserRecord) => !is_guest && id !== accounts.newcomer.user.id;

/**
 * Ids start at 1 and follow the order here. `makeGroups` finds an interest at index id - 1, so
 * moving an entry moves its groups to another interest.
 */
export const interests: InterestRecord[] = [
  'Trying to conceive',
  'Pregnancy',
  'Life with a baby',
  'Cycle and body',
  'Mind and mood',
  'Shopping',
].map((name, at) => ({
  id: at + 1,
  name,
  image: picture(inTurn(['park', 'nursery', 'kitchen', 'sea', 'night', 'desk'], at), name),
}));

/** A group's interest is the number of one of the interests above. */
const GROUPS: [name: string, description: string, interest: number, members: number][] = [
  ['Trying to Conceive', 'Charts, hopes and two-week waits. Sticky thoughts for everybody.', 1, 48_210],
  ['After a Loss', 'A quiet room. Come as you are, stay as long as you need.', 1, 9_870],
  ['First Trimester', 'Crackers, naps and secrets you can’t keep any longer.', 2, 36_404],
  ['Bumps of Spring', 'Due between March and May? These are your people.', 2, 5_120],
  ['Birth Stories', 'Long ones, short ones, funny ones. All of them end with a person.', 2, 22_019],
  ['Feeding Friends', 'Breast, bottle, both. No judging, plenty of burp cloths.', 3, 31_377],
  ['Sleep, Please', 'For those who are awake at 3 a.m. anyway.', 3, 27_655],
  ['Solo Mums', 'One pair of hands, a whole village online.', 3, 1],
  ['PCOS and Endo Circle', 'Pain days, good days, and what helped.', 4, 18_930],
  ['Perimenopause Talk', 'Is it hot in here? It’s not just you.', 4, 12_345],
  ['Mental Health Corner', 'Say it out loud. Somebody here knows the feeling.', 5, 15_008],
  ['Registry Stories', 'Share your list, send a gift, make a stranger’s day.', 6, 7_402],
];

/**
 * Ids run from 11 to 22 in the order of `GROUPS`. The groups at places 3 and 8, with ids 14 and
 * 19, have no image. Colors repeat after four groups. An interest number outside the list would
 * leave `category_name` undefined instead of failing.
 */
export const makeGroups = (): GroupRecord[] =>
  GROUPS.map(([name, description, interest, members], at) => ({
    id: 11 + at,
    name,
    description,
    members,
    image: at % 5 === 3 ? '' : picture(inTurn(['park', 'night', 'kitchen', 'nursery', 'sea'], at), name),
    color: inTurn(['#8f9aff', '#ff8b66', '#5bc4ab', '#ff9dbd'], at),
    category_id: interest,
    category_name: interests[interest - 1]?.name,
    category_color: '#5b62d2',
  }));
