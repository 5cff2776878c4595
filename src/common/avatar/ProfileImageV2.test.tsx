/*
 * Renders avatars for various users and checks what is drawn: the photo's address, the initials
 * with their colour and size, and the number of SVG pictures. A second table checks for which
 * users a badge is added, and its height.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { UserTypes } from '#utils/UserUtil.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { ProfileImageV2, type ProfileImageV2Props } from './ProfileImageV2.tsx';
import { ProfileImageV2WithBadge } from './ProfileImageV2WithBadge.tsx';

const photo = 'https://pictures.nivo.example/face/1.svg';
/**
 * The id is 2 ** 53 + 1, which a number cannot hold exactly, so it is a string.
 */
const person = { id: '9007199254740993', first_name: 'ann', profile_image: photo };

/**
 * Reduces the rendered avatar to three facts that a table row can state. A missing photo gives
 * undefined and missing initials give null.
 */
function renderAvatar(props: ProfileImageV2Props) {
  runOnPhone();
  const { container } = render(<ProfileImageV2 {...props} />);
  const letters = container.querySelector<HTMLElement>('[dir]');
  return {
    photo: container.querySelector('img')?.getAttribute('src'),
    letters: letters && [letters.textContent, letters.style.color, Math.round(parseFloat(letters.style.fontSize))],
    pictures: container.querySelectorAll('svg').length,
  };
}

// Both the empty-profile picture and the frame count as SVG pictures, so a framed photo that is
// still loading has two. Initials replace the empty picture and leave none. At the default
// diameter of 32 two letters are 16 points, and one letter is 16 * 1.41, rounded to 23.
test.each([
  { what: 'a photo, over the empty picture while it loads', props: { user: person }, photo, pictures: 1 },
  { what: 'nobody', props: {}, pictures: 1 },
  { what: 'somebody anonymous', props: { user: person, anonymous: true }, pictures: 1 },
  { what: 'neither photo nor name', props: { user: { id: 1, first_name: '', profile_image: '' } }, pictures: 1 },
  {
    what: 'a photo called "null"',
    props: { user: { ...person, profile_image: 'null' } },
    letters: ['AN', 'rgb(254, 68, 68)', 16],
  },
  {
    what: 'an emoji',
    props: { user: { id: 2, first_name: '😂😂😂' } },
    letters: ['😂', 'rgb(251, 188, 5)', 16],
  },
  {
    what: 'one letter',
    props: { user: { id: 4, first_name: 'G' } },
    letters: ['G', 'rgb(255, 139, 102)', 23],
  },
  {
    what: 'a frame that was asked for',
    props: { user: { ...person, type: 16 }, showOutline: true },
    photo,
    pictures: 2,
  },
  { what: 'no frame unasked', props: { user: { ...person, type: 16 } }, photo, pictures: 1 },
  { what: "a gifter's frame unasked", props: { user: { ...person, is_gifter: 1 as const } }, photo, pictures: 2 },
])('shows $what', ({ props, photo, letters = null, pictures = 0 }) => {
  // Rows leave out what they expect to be absent; the defaults above fill it in.
  expect(renderAvatar(props)).toEqual({ photo, letters, pictures });
});

// An anonymous expert must get no badge, nor a gifter whose type is 99.
test.each([
  { user: { ...person, is_gifter: true, is_ambassador: true }, badge: true },
  { user: { ...person, type: UserTypes.Expert }, badge: true },
  { user: { ...person, type: UserTypes.Expert }, anonymous: true, badge: false },
  { user: { ...person, type: 99, is_gifter: true }, badge: false },
  { user: person, badge: false },
])('a badge for $user, anonymous: $anonymous: $badge', ({ badge, ...props }) => {
  runOnPhone();
  const { container } = render(<ProfileImageV2WithBadge {...props} />);
  const last = container.firstElementChild?.lastElementChild;
  // The badge is drawn last, after the avatar. Its height is 32 * 0.464 = 14.848, rounded to 15.
  expect([last?.tagName === 'svg', last?.getAttribute('height')]).toEqual(badge ? [true, '15'] : [false, null]);
});
