import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { setPref } from '../../../../backend/data/registry.ts';
import type { HostSettings } from '../../../../host/modules/StandInHost.ts';
import { bodiesTo, openCell, openEmptyPage, type Phone, recordNavigation } from '../../../../host/testing.tsx';

const SHARED = 'https://registry.nivo.example/maya-101?page_source=self-share';
/**
 * The passcode has a space, "&" and "#" on purpose: unencoded, the last two would cut the message
 * short inside a URL.
 */
const ENDING = `${SHARED}\n\nAccess passcode: a&b #1`;
const MESSAGE = `I just registered my Baby Registry on Nivo, take a look!\n${ENDING}`;
const PREFS = 'PUT /baby_registry/prefs';

const shareEvents = (phone: Phone) => phone.eventsNamed('button_click_nivo_registry_share_link');

/**
 * `prepare` runs before the registry is fetched and the sheet opens, so a fault set there already
 * applies to the sheet's first requests.
 */
async function openSheet(settings?: Partial<HostSettings>, prepare?: (phone: Phone) => void) {
  const phone = await openEmptyPage({ app: 'brinet', ...settings });
  // Only registry 101 gets a passcode, which is why the wishlist message of the other account ends
  // with its link.
  const tables = phone.backend.community.registries.get('101');
  if (tables) setPref(tables, { question_id: 'passcode', answer: 'a&b #1' });
  prepare?.(phone);
  // Imported here rather than at the top, so that this file loads app modules only once the phone
  // is open.
  const { reduxStore } = await import('#app/store.ts');
  const { fetchBabyRegistry } = await import('#baby-registry/data/registryThunks.ts');
  const { Modal } = await import('#components/modal/Modal.tsx');
  await act(() => reduxStore.dispatch(fetchBabyRegistry()));
  act(() => Modal.showModal(phone.page, 'share-sheet-popup-page', {}, { pageSource: 'br_guest_view_share' }));
  // The options appear together, so finding this one means that the others have been decided too.
  await phone.top().findByText('More Options...');
  return phone;
}

test('hands encoded texts to each app, and saves the first share only', async () => {
  const phone = await openSheet();
  await phone.press('Send in SMS');
  // Lets the first share's change arrive before the next four shares, which then must not save the
  // mark again.
  await expect.poll(() => phone.host.published.map(({ name }) => name)).toContain('BR_CHANGED_GENERAL');
  for (const title of ['Send in Messenger', 'Send in WhatsApp', 'Send an email', 'More Options...'])
    await phone.press(title);
  const mail = `I am so excited to announce that our little one is on the way! Check out my baby registry here:\n\n${ENDING}`;
  // The passcode is in the SMS, WhatsApp and mail texts, while Messenger gets the link alone. The
  // mail has an opening of its own.
  expect(phone.host.opened).toEqual([
    `sms:&body=${encodeURIComponent(MESSAGE)}`,
    `fb-messenger://share?link=${encodeURIComponent(SHARED)}`,
    `whatsapp://send?text=${encodeURIComponent(MESSAGE)}`,
    `mailto:?subject=Check%20out%20my%20Baby%20Registry%20with%20Nivo&body=${encodeURIComponent(mail)}&cc=&bcc=`,
    `Share: ${SHARED}`,
  ]);
  // Taken from the event and compared with the saved preference, so both must name the same
  // registry.
  const br_uuid = shareEvents(phone)[0]?.br_uuid;
  expect(shareEvents(phone)[0]).toMatchObject({ page_source: 'br_guest_view_share', type: 'Send in SMS' });
  // `toMatchObject` also compares the length of an array, so five shares must have led to a single
  // request.
  expect(bodiesTo(phone, PREFS)).toMatchObject([
    { br_prefs: [{ br_uuid, question_id: 'have_click_share', type: 'single_input', answer: 'yes' }] },
  ]);
});

test('on Android a wishlist goes to Messenger through the host, also when the mark cannot be saved', async () => {
  const phone = await openSheet({ phone: 'android', app: 'tarvo', account: 'other' });
  // Set once the sheet is open; the three shares below must go out although saving the mark fails.
  phone.backend.fault(PREFS, 'offline');
  const shareTo = vi.fn();
  phone.host.modules.ForumBridge.shareTo = shareTo;
  for (const title of ['Send in SMS', 'Send in Messenger', 'More Options...']) await phone.press(title);
  const link = 'https://wishlist.nivo.example/ines-102?page_source=self-share';
  const message = `Check out my Ilo Wishlist, a list of my favorite self care products!\n${link}`;
  // Only the SMS opens a URL here, in the "?body=" form. Messenger and "More Options..." go
  // through `shareTo`, with the plain message.
  expect(phone.host.opened).toEqual([`sms:?body=${encodeURIComponent(message)}`]);
  expect(shareTo.mock.calls).toEqual([
    ['fbmessenger', '', message, link],
    ['more', '', message, link],
  ]);
});

test('opens the community composers and stays open', async () => {
  const phone = await openSheet();
  const calls = recordNavigation(phone.host);
  await phone.press('Nivo Gift Exchange');
  await phone.press('Bumps of Spring');
  const topic = { id: phone.backend.community.topicNamed('Gift exchange').id };
  // Keeps the route and its parameters from each recorded call. The new topic has the fixed source
  // "share", while the reply has the source that the sheet was opened with.
  expect(calls.map((call) => call.slice(1, 3))).toEqual([
    ['/community/topic/create', { group: {}, forRegistryGroup: true, pageSource: 'share', shareRegistry: true }],
    [
      '/community/reply/create',
      { topic, shareRegistry: true, forwardToTopic: true, pageSource: 'br_guest_view_share' },
    ],
  ]);
  expect(shareEvents(phone)[0]?.type).toBe('Share to Community in:Nivo Gift Exchange');
  // `getByText` throws if the header is gone, so this line checks that the sheet is still open.
  phone.top().getByText('Share with Friends & Family');
});

test('leaves the due-date group out when its look-up fails, and copies once for two taps', async () => {
  const phone = await openSheet({}, ({ backend }) =>
    backend.fault('GET /baby_registry/gifting/due_date_topic_info', 'offline'),
  );
  // The one left is the gift exchange, which needs no request.
  expect(phone.top().getAllByText(/Share to Community in:/)).toHaveLength(1);
  // The element is kept because its label reads "Copied!" after the first tap and could not be
  // found by "COPY" again.
  const button = phone.top().getByText('COPY');
  await phone.press('COPY');
  act(() => button.click());
  expect(phone.host.clipboard).toBe(SHARED);
  expect(shareEvents(phone).map(({ type }) => type)).toEqual(['copy']);
});

test('the row of icons offers only the apps that the phone has', async () => {
  const phone = await openCell(async () => {
    const { Linking } = await import('react-native');
    // Covers both ways to drop an app: a check that fails for WhatsApp and a plain "no" for
    // Messenger.
    Linking.canOpenURL = async (url) => {
      if (url.startsWith('whatsapp')) throw new Error('Not allowed to ask');
      return !url.startsWith('fb-messenger');
    };
    const { ShareRegistryPanel } = await import('./ShareRegistryPanel.tsx');
    return <ShareRegistryPanel link="https://registry.nivo.example/maya" />;
  });
  await phone.top().findByText('More');
  const buttons = phone.top().getAllByRole('button');
  expect(buttons.map(({ textContent }) => textContent)).toEqual(['EDIT', 'COPY', 'SMS', 'Mail', 'More']);
});
