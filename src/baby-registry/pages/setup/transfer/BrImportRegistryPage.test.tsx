/*
 * Drives the transfer page on a simulated phone whose backend can be told to fail and whose
 * request bodies can be read back. Two helpers open the page and walk through a store's web pages
 * to the transfer button. The tests built on them follow a transfer to its end, a refusal with a
 * second try, and the arrival from onboarding. The last test renders the paste-link dialog on its
 * own with spies as callbacks.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { registryOf } from '../../../../../backend/data/people.ts';
import { bodiesTo, openCell, type Phone, startPhone, typeInto } from '../../../../../host/testing.tsx';

const TRANSFER = 'POST /baby_registry/async_transfer_br';
const RULES = 'GET /baby_registry/valid_br_link_rules';
const br_uuid = registryOf(101);

/**
 * `prepare` runs before any page opens, so a fault set there already applies when the page loads
 * its rules on mount. The first page opened stays underneath, which leaves one container once the
 * transfer page has closed.
 */
async function openTransfer(path: string, prepare?: (phone: Phone) => void) {
  const phone = await startPhone();
  prepare?.(phone);
  await phone.open('/debug/navigation-bar');
  await phone.open(`/baby-registry/${path}`);
  return phone;
}

/**
 * Expects the store list to be showing. It waits for text from the opened registry before pressing
 * the button, so that the link sent belongs to that registry and not to the store's search page.
 */
async function transferFrom(phone: Phone, store: string) {
  await phone.press(store);
  await phone.pressOnWebPage('Maya’s baby registry');
  await phone.findOnWebPage('Maya’s wishes');
  await phone.press('Transfer Items');
}

test.each([
  ['Amazon', 'amazon', 'https://www.amazon.example/baby-reg/list/Maya'],
  ['Target', 'target', 'https://www.target.example/gift-registry/gift/Maya'],
  ['buybuy BABY', 'buybuybaby', 'https://www.bbbaby.example/store/giftregistry/viewregistryguest/Maya'],
])('a registry at %s is transferred, and "Ok" closes the page', async (store, target_type, br_link) => {
  const phone = await openTransfer('import-registry');
  await transferFrom(phone, store);
  await phone.screen.findByText(/Your transfer will be completed shortly/);
  phone.screen.getByText('Transferring Items...');
  await phone.press('Ok');
  expect(phone.screen.queryByText('Transferring Items...')).toBeNull();
  // The page closes 300 ms after "Ok", so this has to wait, while the veil is expected to be gone
  // at once.
  await waitFor(() => expect(phone.host.containers).toHaveLength(1));

  expect(bodiesTo(phone, TRANSFER)).toEqual([{ br_uuid, br_link }]);
  // Without `from_on_boarding` the app writes no prefs itself, so the `products_imported` answer
  // checked below has to come from the backend.
  expect(bodiesTo(phone, 'PUT /baby_registry/prefs')).toEqual([]);
  const { br_items = {}, br_prefs = {} } = phone.backend.community.registries.get('101') ?? {};
  expect(Object.values(br_items).filter(({ source }) => source === 'transfer').length).toBeGreaterThan(0);
  expect(Object.values(br_prefs).at(-1)).toMatchObject({ question_id: 'products_imported', answer: 'yes' });
  const common = { page_source: 'homepage', rn_version: expect.any(String) };
  expect(phone.eventsNamed('page_impression_nivo_registry_import_items')).toEqual([common]);
  expect(phone.eventsNamed('button_click_nivo_registry_import_items')).toEqual([
    { ...common, type: 'transfer item', target_type },
  ]);
});

test('a refused transfer says why and can be tried again', async () => {
  const phone = await openTransfer('import-registry');
  phone.backend.fault(TRANSFER, { rc: 1, message: 'This registry is private.' });
  await transferFrom(phone, 'Target');
  await phone.screen.findByText('This registry is private.');
  await phone.press('Why?');
  phone.screen.getByText(/^Nivo can only transfer your registry if it is public/);
  // The fault stays until it is cleared with null. The browser is still open after the refusal, so
  // the same button sends the link again.
  phone.backend.fault(TRANSFER, null);
  await phone.press('Transfer Items');
  await phone.screen.findByText('Ok');
});

test('coming from the onboarding writes two prefs once, also when the rules need a second try', async () => {
  const phone = await openTransfer('transfer-items?from_on_boarding=TRUE', ({ backend }) =>
    backend.fault(RULES, 'offline'),
  );
  await phone.top().findByText('Network Error');
  phone.backend.fault(RULES, null);
  await phone.press('Reload');
  await phone.top().findByText('Amazon');
  const br_prefs = ['have_3rd_br', 'onboarded'].map((question_id) => ({
    br_uuid,
    question_id,
    type: 'single_input',
    answer: 'yes',
  }));
  // One request carries both prefs. They are written on mount and not by the load, so pressing
  // "Reload" does not send them again.
  expect(bodiesTo(phone, 'PUT /baby_registry/prefs')).toEqual([{ br_uuid, br_prefs }]);
});

test('the paste-link dialog takes web addresses only', async () => {
  const props = { onAddLink: vi.fn(), onHide: vi.fn() };
  const phone = await openCell(async () => {
    const { PasteLinkDialog } = await import('./PasteLinkDialog.tsx');
    return <PasteLinkDialog {...props} />;
  });
  const add = (value: string) => {
    typeInto(phone.screen.getByLabelText('Link'), value);
    fireEvent.click(phone.screen.getByText('Add'));
  };
  // An address without a scheme is refused and the dialog stays open. The second value shows that
  // outer spaces are dropped, while an upper-case scheme and a user name pass unchanged.
  add('www.target.example');
  await phone.screen.findByText('Please input a valid URL');
  await phone.press('OK');
  add(' HTTPS://me@www.target.example/list ');
  expect(props.onAddLink.mock.calls).toEqual([['HTTPS://me@www.target.example/list']]);
  expect(props.onHide).toHaveBeenCalledTimes(1);
});
