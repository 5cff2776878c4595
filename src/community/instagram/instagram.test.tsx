import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import {
  bodiesTo,
  openPage,
  type Phone,
  recordNavigation,
  responded,
  startPhone,
  submitText,
} from '../../../host/testing.tsx';

const CONNECT = '/community/connect_social_media';
const BIND = 'POST /forum/user/bind_instagram_username';
const UPDATE = 'POST /forum/user/update_from_ig';
const IMPORT = 'POST /forum/user/create_topics_from_ig';
const NO_INFO = 'Failed to load info, please check the instagram handle and try again.';
const EVENTS = ['event_user_profile_updated', 'BATCH_IMPORTED_IG_POSTS'];

const published = ({ host }: Phone) => host.published.map(({ name }) => name).filter((name) => EVENTS.includes(name));

/** The import page of "maya.makes", reached without a change to the profile. */
async function openImport() {
  const page = await openPage(CONNECT);
  await submitText(page, 'maya.makes');
  await page.press('Profile Photo');
  await page.press('Profile Description');
  await page.press('Submit');
  await page.screen.findByText('Choose Group for Sharing');
  return page;
}

async function pick(page: Phone, group: string, posts: number[]) {
  await page.press(group);
  for (const post of posts) fireEvent.click(await page.top().findByLabelText(`Post ${post}`));
  await page.press('Cancel');
  await waitFor(() => expect(page.top().queryByText('Cancel')).toBeNull());
}

test('a handle is looked up, checked and bound, and nothing of an earlier account is copied', async () => {
  const page = await openPage(CONNECT, { account: 'other' });
  await page.top().findByText('ines.and.teo');
  expect(page.top().queryByLabelText('Use another account')).toBeNull();
  await act(async () => page.host.closeAll());

  page.backend.fault('GET /instagram_info', 'offline');
  await page.open(CONNECT);
  await page.top().findByDisplayValue('ines.and.teo');
  page.top().getByText('Next');
  expect(page.host.messages).toEqual([NO_INFO]);
  page.backend.fault('GET /instagram_info', null);

  await submitText(page, 'nobody');
  await page.screen.findByRole('dialog', { name: NO_INFO });
  await page.press('OK');
  await submitText(page, 'maya.makes');
  await page.top().findByLabelText('Verified');
  await page.press('Submit');
  await page.screen.findByText('Your social media ID does not match your account.');
  await page.press('OK');
  page.backend.fault(BIND, { innerRc: 1 });
  await page.press('Submit');
  await page.screen.findByText('Your social media ID does not match your account.');
  await page.press('OK');
  page.backend.fault(BIND, null);
  fireEvent.click(page.top().getByLabelText('Use another account'));
  expect(await page.top().findByRole('textbox')).toHaveProperty('value', '');

  await submitText(page, 'ines.and.teo');
  await page.press('Profile Photo');
  await page.press('Submit');
  await page.screen.findByText('Choose Group for Sharing');
  expect(bodiesTo(page, BIND)).toEqual([
    { username: 'maya.makes' },
    { username: 'maya.makes' },
    { username: 'ines.and.teo' },
  ]);
  expect(bodiesTo(page, UPDATE)).toEqual([{ bio: '', followers: 0 }]);
});

test.each([
  ['GET /instagram_info', 'maya.makes'],
  [BIND, 'ines.and.teo'],
])('a failure of %s after the page has closed says nothing', async (endpoint, handle) => {
  const page = await openPage(CONNECT);
  page.backend.fault(endpoint, { status: 500 });
  const release = page.backend.hold(endpoint);
  await submitText(page, handle);
  if (endpoint === BIND) await page.press('Submit');
  await act(async () => page.host.closeAll());
  release();
  await responded(page);
  expect([bodiesTo(page, BIND).length, page.host.messages]).toEqual([endpoint === BIND ? 1 : 0, []]);
});

test('a failed profile update keeps the binding, and "Next" changes only what is ticked', async () => {
  const page = await openPage(CONNECT);
  page.backend.fault(UPDATE, { innerRc: 1 });
  await submitText(page, 'maya.makes');
  await page.press('Profile Description');
  await page.press('Submit');
  await page.top().findByText('Next');
  expect(page.host.messages).toEqual(['Failed to update profile info. Please try again later.']);
  expect(published(page)).toEqual([]);

  page.backend.fault(UPDATE, null);
  const { reduxStore } = await import('#app/store.ts');
  const profile_image = 'https://pictures.nivo.example/face/maya.makes.svg';
  const updated = { ...reduxStore.getState().currentUser, profile_image };
  await page.press('Next');
  await page.screen.findByText('Choose Group for Sharing');
  expect(bodiesTo(page, BIND)).toHaveLength(1);
  expect(bodiesTo(page, UPDATE).at(-1)).toEqual({ profile_image, followers: 1840 });
  expect(reduxStore.getState()).toMatchObject({ currentUser: updated, editedUserInfo: { user: updated } });
  expect(page.host.published).toContainEqual({ name: EVENTS[0], data: updated });
});

test('each post goes to one group, with one request also after a double tap', async () => {
  const page = await openImport();
  expect(bodiesTo(page, UPDATE)).toEqual([]);
  await pick(page, 'Trying to Conceive', [3, 1]);
  await pick(page, 'Bumps of Spring', [1, 2]);
  await pick(page, 'Feeding Friends', [4, 4]);
  const calls = recordNavigation(page.host);
  const done = page.top().getByRole('button', { name: 'Done' });
  fireEvent.click(done);
  fireEvent.click(done);
  await waitFor(() => expect(published(page)).toEqual(EVENTS));
  await page.press('Done');
  const post = (n: number) => ({ iid: `maya-${n}`, caption: `Day ${n}`, display_url: expect.any(String) });
  expect(bodiesTo(page, IMPORT)).toEqual([{ data: { 11: [post(3), post(1)], 14: [post(2)] } }]);
  expect(calls).toEqual([['dismiss']]);
});

test('a failed import can be tried again, and a success after closing dismisses nothing', async () => {
  const page = await openImport();
  await pick(page, 'Bumps of Spring', [1]);
  page.backend.fault(IMPORT, { innerRc: 1 });
  await page.press('Done');
  await waitFor(() => expect(page.host.messages).toEqual(['Something went wrong, please try it again late.']));
  expect(published(page)).toEqual([]);

  page.backend.fault(IMPORT, null);
  const release = page.backend.hold(IMPORT);
  await page.press('Done');
  await act(async () => page.host.close());
  const calls = recordNavigation(page.host);
  release();
  await waitFor(() => expect(published(page)).toEqual(EVENTS));
  expect(calls).toEqual([]);
});

test('without an account there is nothing to import', async () => {
  const page = await startPhone();
  await page.open('/community/batch_import_media');
  await page.top().findByText('Bumps of Spring');
  expect(page.top().getByRole('button', { name: 'Done' }).ariaDisabled).toBe('true');
  await page.press('Bumps of Spring');
  expect(page.top().queryByRole('checkbox')).toBeNull();
});
