/*
 * Tests the avatar, the two user bars and the profile header by the text they render, the pages
 * they open and the events they log. The bar tests put the same four users in the store and
 * compare one string per bar, in which name, bio, counts and button run together. The simulated
 * backend can fail or hold a request, which makes the states between press and response visible.
 */
import { fireEvent, render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import type { UserRecord } from '#api/records.ts';
import { ProfileImage } from '#community/components/ProfileImage.tsx';
import { UserTypes } from '#utils/recordValues.ts';
import { openCell, runOnPhone } from '../../../../host/testing.tsx';

const photo = 'https://pictures.nivo.example/1.png';
/** Grouped as the device does: a German one shows "1.234". */
const followers = (1234).toLocaleString();
/**
 * Each user stands for one case: the viewer, somebody not followed, somebody followed with a bio,
 * and somebody followed with neither a name nor a real bio. The spread comes last, so a user's own
 * picture would win over the shared one.
 */
const people: UserRecord[] = [
  { id: 101, first_name: 'Maya', bio: 'Me' },
  { id: 102, first_name: 'Ines', bio: 'Mum of Teo', followers_count: 1234 },
  { id: 3, first_name: 'Tamsin', bio: 'Mum of Wren', is_following: true },
  { id: 4, is_following: true, bio: ' ' },
].map((user) => ({ profile_image: photo, ...user }));

/** Renders the bars for Maya (101), with these users in the store. */
async function showBars(load: () => Promise<(user: UserRecord) => ReactElement>) {
  // The users must be in the store before the bars render, because a bar whose user is missing
  // renders nothing.
  const phone = await openCell(async () => {
    const { mergeUsers } = await import('#api/mergeUsers.ts');
    mergeUsers(people);
    const ui = await load();
    return (
      <>
        {people.map((user) => (
          <View key={user.id} testID="bar">
            {ui(user)}
          </View>
        ))}
      </>
    );
  });
  // A function, so each call reads the screen as it is then. A bar's text joins its parts without
  // spaces: "Maya • Me" and three zero counts give "Maya • Me000".
  const texts = () => phone.screen.getAllByTestId('bar').map(({ textContent }) => textContent);
  return { ...phone, texts };
}

// The last two columns are the letters shown and the number of svg elements. A picture address of
// "null" counts as no photo, so the letters appear instead.
test.each<[what: string, props: Parameters<typeof ProfileImage>[0], text: string, pictures: number]>([
  ['a photo', { user: { id: 1, first_name: 'Ann', profile_image: photo } }, '', 1],
  ['a photo called "null"', { user: { id: 1, first_name: 'Ann', profile_image: 'null' } }, 'AN', 0],
  ['somebody anonymous', { user: { id: 1, first_name: 'Ann', profile_image: photo }, anonymous: true }, 'AN', 0],
  ['no letters wanted', { user: { id: 1, first_name: 'Ann' }, showLetter: false }, '', 1],
  ['nobody', {}, '', 1],
  ['a gifter', { user: { id: 1, first_name: 'Ann', is_gifter: 1 } }, 'AN', 2],
  ['a gifter of an unknown type', { user: { id: 1, first_name: 'Ann', is_gifter: 1, type: 99 } }, 'AN', 1],
  ['an expert', { user: { id: 1, first_name: 'Ann', type: UserTypes.Expert } }, 'AN', 1],
  [
    'an expert with her frame',
    { user: { id: 1, first_name: 'Ann', type: UserTypes.Expert }, showFrame: true },
    'AN',
    2,
  ],
])('the avatar of %s', (_what, props, text, pictures) => {
  runOnPhone();
  const { container } = render(<ProfileImage {...props} />);
  expect([container.textContent, container.querySelectorAll('svg').length]).toEqual([text, pictures]);
});

// The first row checks the default size of the letters, the second that a given size replaces it.
test.each([
  [{}, '14px'],
  [{ fontSize: 10 }, '10px'],
])('the letters of an avatar given %j', (given, fontSize) => {
  runOnPhone();
  const { getByText } = render(<ProfileImage user={{ id: 1, first_name: 'Ann' }} {...given} />);
  expect(getByText('AN').style.fontSize).toBe(fontSize);
});

test('a follow shows in the bar after the response, and is offered again when it failed', async () => {
  const { press, texts, backend, host } = await showBars(async () => {
    const { UserInfoBar } = await import('./UserInfoBar.tsx');
    return ({ id }) => <UserInfoBar userID={id} />;
  });
  const others = ['Tamsin • Mum of Wren000Following', 'Nivo Friend000Following'];
  const before = ['Maya • Me000', `Ines • Mum of Teo${followers}00+ Follow`, ...others];
  expect(texts()).toEqual(before);
  backend.fault('POST /forum/user/:id/follow', { status: 500 });
  await press('+ Follow');
  // Waiting for the request comes first: the texts equal the old ones right after the press too,
  // so the next check alone could pass too early.
  await vi.waitFor(() => expect(backend.requests).toHaveLength(1));
  await vi.waitFor(() => expect(texts()).toEqual(before));
  backend.fault('POST /forum/user/:id/follow', null);
  // Holding the response keeps the follow pending, so the spinner state can be checked. The
  // spinner has no text, hence a string that ends after the counts.
  const release = backend.hold('POST /forum/user/:id/follow');
  await press('+ Follow');
  expect(texts()[1]).toBe(`Ines • Mum of Teo${followers}00`);
  release();
  // The follower count stays at 1234 after the follow; only the pill changes.
  await vi.waitFor(() => expect(texts()[1]).toBe(`Ines • Mum of Teo${followers}00Following`));
  await press('Ines');
  expect(host.containers.at(-1)?.url).toBe('/community/user/102?page_source=cell-page__user-info-bar');
});

test('a gift begins from the bar of anybody else', async () => {
  const { top, texts, host, eventsNamed } = await showBars(async () => {
    const { UserGiftBar } = await import('./UserGiftBar.tsx');
    return ({ id }) => <UserGiftBar userID={id} replyId={50} topicId={7} />;
  });
  // Maya is the viewer and gets no gift button. Ines isn't followed, so the link replaces her bio.
  // The last user is followed but has a blank bio, so "Following" stands in its place.
  expect(texts()).toEqual([
    'Maya • Me000',
    `Ines • Follow${followers}00Gift`,
    'Tamsin • Mum of Wren000Gift',
    'Nivo Friend • Following000Gift',
  ]);
  // The first "Gift" belongs to Ines, as the viewer's bar above hers has none.
  fireEvent.click(top().getAllByText('Gift')[0] as Element);
  await vi.waitFor(() => expect(host.containers.at(-1)?.url).toContain('&topic_id=7&reply_id=50&'));
  expect(eventsNamed('btn_clk_br_user_profile_buy_gift_for')).toMatchObject([
    { page_source: 'community-gift-user_cell-page_' },
  ]);
});

test('a profile header logs whose profile it opens', async () => {
  const phone = await openCell(async () => {
    const { ProfileHeader } = await import('./ProfileHeader.tsx');
    return <ProfileHeader user={{ id: 102, first_name: 'Ines' }} logCtx={{ topicId: 7 }} />;
  });
  // The pattern leaves the query open, while the event below must match in full and be logged
  // exactly once.
  await phone.press('Ines');
  expect(phone.host.containers.at(-1)?.url).toMatch(/^\/community\/user\/102\?/);
  expect(phone.eventsNamed('button_click_forum_topic_visit_user_profile')).toEqual([
    { tgt_user_id: 102, topic_id: 7, rn_version: expect.any(String) },
  ]);
});
