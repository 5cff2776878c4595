/*
 * Drives the edit page against a simulated host and backend, and checks what is posted, logged,
 * announced and stored. The tests find controls by their labels, as a user would, then press Save
 * or go back. Holds and faults are set on the backend before the press they are meant to affect.
 * Waiting for the page to close, or for the response, comes before the final checks, because
 * saving is asynchronous.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { UserRecord } from '#api/records.ts';
import {
  eventsMatching,
  type Phone,
  pageClosed,
  postsOf,
  pushPage,
  requestsTo,
  responded,
  typeInto,
} from '../../../../host/testing.tsx';

const PAGE = '/community/edit_profile';
const SELF = 'GET /forum/user/self';
const UPDATE = 'POST /forum/user/update';

/**
 * Typing waits for the field, since the form appears after the fetch. The flip helper below does
 * not wait, so it needs a form that is already on screen.
 */
const type = async (phone: Phone, label: string, value: string) =>
  typeInto(await phone.top().findByLabelText(label), value);
const flip = (phone: Phone, label: string) => fireEvent.click(phone.top().getByLabelText(label));

test('only changed fields are sent, trimmed, once; two switches are inverted', async () => {
  const phone = await pushPage(PAGE);
  await type(phone, 'First name', ' Maya ');
  await type(phone, 'Location', 'Oslo');
  // Chat is flipped twice and ends where it began: both flips are logged, but chat_off must not be
  // among the fields sent.
  for (const label of ['Hide from discovery', 'Turn off Signature', 'Turn off Chat', 'Turn off Chat'])
    flip(phone, label);
  // Holding the response keeps the first save running while Save is pressed again. One post and
  // one save event below show that the second press did nothing.
  const release = phone.backend.hold(UPDATE);
  await phone.press('Save');
  await phone.press('Save');
  release();
  await pageClosed(phone);

  // ' Maya ' is sent as 'Maya'. For the inverted switches the log holds the position and the post
  // holds the field: 'Hide from discovery' turned on is logged as true and sent as discoverable:
  // false.
  expect(postsOf(phone)).toEqual([
    ['/forum/user/update', { first_name: 'Maya', location: 'Oslo', discoverable: false, signature_on: true }],
  ]);
  const flipped = (key: string, switch_on: boolean) => [
    'button_click_forum_profile_settings_switch',
    { key, switch_on },
  ];
  expect(eventsMatching(phone, /forum/)).toEqual([
    ['page_impression_forum_edit_profile_new', {}],
    flipped('discoverable', true),
    flipped('signature_on', false),
    flipped('chat_off', true),
    flipped('chat_off', false),
    ['button_click_forum_profile_settings_save', {}],
  ]);
  expect(phone.host.messages).toEqual(['Updated!']);
  const updated = phone.host.published.filter(({ name }) => name === 'event_user_profile_updated');
  expect(updated).toMatchObject([{ data: { id: 101, location: 'Oslo' } }]);
  const { reduxStore } = await import('#app/store.ts');
  expect(reduxStore.getState().currentUser?.location).toBe('Oslo');
});

test('a first name of blanks is not sent; a refused save keeps the edits and says nothing', async () => {
  const phone = await pushPage(PAGE);
  await type(phone, 'First name', '  ');
  await phone.press('Save');
  expect(postsOf(phone)).toEqual([]);
  // From here the service answers but refuses, which is a different path from a request that fails
  // outright.
  phone.backend.fault(UPDATE, { innerRc: 1, message: 'No' });
  await type(phone, 'First name', 'May');
  await phone.press('Save');
  await responded(phone);
  phone.top().getByDisplayValue('May');
  expect(phone.top().queryByLabelText('Loading')).toBeNull();
  // The one message comes from the first press, with the blank name. The refused save adds none.
  expect(phone.host.messages).toEqual(['First name cannot be empty!']);
});

test('a picked cover is sent without a profile photo', async () => {
  const phone = await pushPage(PAGE);
  const { Image } = await import('react-native');
  // The size lookup is replaced by one that reports 800 by 600 at once, so no real image has to be
  // decoded.
  vi.spyOn(Image, 'getSize').mockImplementation(((_uri: string, done: (...size: number[]) => void) =>
    done(800, 600)) as never);
  await phone.press('Cover photo');
  await phone.press('Save');
  await pageClosed(phone);
  const sent = requestsTo(phone, UPDATE)[0]?.sent;
  // The names of the form parts are picked out of the request body. The leading space in the
  // pattern keeps filename="..." from matching.
  expect(sent?.match(/ name="\w+"/g)).toEqual([' name="background_image"']);
});

test('what an earlier editor left in the store is neither shown nor sent', async () => {
  const phone = await pushPage('/profile/edit', {}, async () => {
    const { reduxStore } = await import('#app/store.ts');
    const { editUserInfo, profileImageSelected } = await import('#app/slices/editedUserInfo.ts');
    act(() => {
      // The leftovers belong to another user, so a website that leaked into the comparison would
      // show up as a change and be posted.
      reduxStore.dispatch(editUserInfo({ id: 102, first_name: 'Ines', website: 'ines.example' }));
      reduxStore.dispatch(profileImageSelected('file:///ines.jpg'));
    });
  });
  await phone.top().findByDisplayValue('Maya');
  await phone.press('Save');
  await pageClosed(phone);
  expect(postsOf(phone)).toEqual([]);
});

test('a failed fetch offers a retry and no form; the back key closes without saving', async () => {
  const phone = await pushPage(PAGE, { phone: 'android' }, ({ backend }) => backend.fault(SELF, 'empty'));
  await responded(phone);
  expect(phone.top().queryByLabelText('First name')).toBeNull();
  // No record has been loaded yet, so this press must not send anything.
  await phone.press('Save');
  // The fault has to be lifted before Reload, or the second fetch would fail as well.
  phone.backend.fault(SELF, null);
  await phone.press('Reload');
  await type(phone, 'First name', 'May');
  await phone.pressBack();
  await pageClosed(phone);
  expect(postsOf(phone)).toEqual([]);
});

test('a guest stays one, although the service does not say that she is', async () => {
  const phone = await pushPage(PAGE, { account: 'guest' }, ({ backend: { community } }) => {
    // The flag is taken out of the stored record, so neither the fetch nor the save response can
    // supply it.
    const { is_guest, ...person } = community.people.get('900') as UserRecord;
    community.people.set('900', person);
  });
  await type(phone, 'Location', 'Oslo');
  await phone.press('Save');
  await pageClosed(phone);
  const { reduxStore } = await import('#app/store.ts');
  expect(reduxStore.getState().currentUser).toMatchObject({ id: 900, is_guest: true, location: 'Oslo' });
  // Saving uses the record in its own response, and the store updates do not set off a second
  // fetch.
  expect(requestsTo(phone, SELF)).toHaveLength(1);
});
