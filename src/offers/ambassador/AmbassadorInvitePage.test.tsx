/*
 * Runs the ambassador flow from the opened page to the shared certificate against a simulated host
 * and backend. It covers the full path, hosts that cannot save, failed checks and a blank handle.
 * Besides the screen, the tests read the backend queries, host messages and logged events that
 * `phone` has recorded.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openPage, paramsOf, queriesTo, recordNavigation, typeInto } from '../../../host/testing.tsx';

const CHECK = 'GET /forum/user/ig_campaign_verify_username';
const CERTIFICATE = 'https://pictures.nivo.example/sticker/juno.svg';

/**
 * Returns null when the field is absent, where a `get` query would throw.
 */
const field = () => screen.queryByLabelText<HTMLInputElement>('Instagram handle');
/**
 * The page's button and the dialog's carry the same text; the dialog comes later in the tree, so
 * its button is the last match.
 */
const pressVerify = () => fireEvent.click(screen.getAllByText('Verify Now').at(-1) as HTMLElement);

async function openDialog(handle: string, query = '') {
  const phone = await openPage(`/ambassador/ig-ambassador-step1${query}`);
  await phone.press('Verify Now');
  typeInto(await screen.findByLabelText('Instagram handle'), handle);
  return phone;
}

test('a handle is checked once; the certificate is saved and shared at each press, and only the button closes', async () => {
  // The spaces around the handle must be gone from the query checked below.
  const phone = await openDialog(' juno ', '?page_source=push');
  const [saveImage, shareTo] = [vi.fn(), vi.fn()];
  Object.assign(phone.host.modules.ForumBridge, { saveImage, shareTo });
  pressVerify();
  // Pressed again while the first check is running; only one query may result.
  pressVerify();
  await screen.findByText('LAST STEP');
  await phone.press('Share to Instagram');
  await phone.press('Share to Instagram');
  // An array given to `toMatchObject` must match in length as well, so this also proves there was
  // a single check.
  expect(queriesTo(phone, CHECK)).toMatchObject([{ user_name: 'juno' }]);
  expect(saveImage.mock.calls).toEqual([[CERTIFICATE], [CERTIFICATE]]);
  expect(shareTo.mock.calls).toEqual(Array(2).fill(['instagram', CERTIFICATE, 'nivo-ambassador', '']));
  expect(phone.host.messages).toEqual(['Save successful!', 'Save successful!']);
  expect(paramsOf(phone, 'page_impression_ambassador_intro_page')).toEqual([{ page_source: 'push' }]);
  expect(
    ['verify_now', 'verify_ig_account', 'add_to_ig'].map((name) =>
      paramsOf(phone, `button_click_ambassador_intro_${name}`),
    ),
  ).toEqual([[{ page_source: 'push' }], [{}], [{}, {}]]);

  // Recording starts here, so only navigation after the sharing counts.
  const navigation = recordNavigation(phone.host);
  await phone.pressBack();
  await phone.press(/^It takes up to 24 hours/);
  expect(navigation).toEqual([]);
  await phone.press('Take me Back');
  expect(navigation).toEqual([['popOrDismiss']]);
});

const failingSave = () => {
  throw new Error('No access');
};

// The first host has no save method and the second has one that throws. Neither may block the
// sharing.
test.each([undefined, failingSave])(
  'a host whose save is %o reports no success, and still shares',
  async (saveImage) => {
    const phone = await openDialog('juno');
    phone.host.modules.ForumBridge.saveImage = saveImage;
    pressVerify();
    await screen.findByText('LAST STEP');
    await phone.press('Share to Instagram');
    expect([phone.host.messages, phone.host.opened]).toEqual([[], [`Share to instagram: ${CERTIFICATE}`]]);
  },
);

test.each([{ status: 500 }, 'empty'] as const)('a check that ends in %o keeps the dialog open', async (fault) => {
  const phone = await openDialog('juno');
  phone.backend.fault(CHECK, fault);
  pressVerify();
  // The check is still running, so this press on the backdrop must not close the dialog.
  fireEvent.click(screen.getByTestId('backdrop'));
  await vi.waitFor(() => expect(phone.host.messages).toEqual(['Connection error, please try again later.']));
  expect(field()?.value).toBe('juno');
  expect(screen.queryByText('LAST STEP')).toBeNull();
});

test('a blank handle cannot be sent', async () => {
  const phone = await openDialog('  ');
  // The button is disabled for a blank handle, so not even the click is logged.
  pressVerify();
  expect(paramsOf(phone, 'button_click_ambassador_intro_verify_ig_account')).toEqual([]);
  expect(paramsOf(phone, 'page_impression_ambassador_intro_page')).toEqual([{ page_source: '' }]);
});
