/*
 * Runs the setup pages on a simulated phone against a test backend, and checks what is shown,
 * which requests go out and which events are logged. Each case starts with openSetup, which plants
 * stored answers, opens the checklist and, given a path, lays that page over it. Saving counts as
 * done when the checklist is the only container left. Faults set on an endpoint make a single step
 * of a save fail.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { describe, expect, test, vi } from 'vitest';
import { registryOf } from '../../../../backend/data/people.ts';
import { answerTo, type RegistryTables, setPref } from '../../../../backend/data/registry.ts';
import { bodiesTo, type Phone, queriesTo, startPhone, typeInto } from '../../../../host/testing.tsx';

/**
 * Method and path as the backend records them; the same strings select requests and set faults.
 */
const PREFS = 'PUT /baby_registry/prefs';
const SHIPPING = 'PUT /baby_registry/shipping_info';
const REGISTRY = 'PUT /baby_registry';
const MAIL = 'GET /baby_registry/send_verify_email';
const br_uuid = registryOf(101);
/**
 * The fields that logged events carry besides their own. The version is matched by type, so the
 * tests do not depend on its value.
 */
const common = { br_uuid, rn_version: expect.any(String) };
/**
 * The shape of one sent pref. Where a pref carries further fields, the test wraps this in
 * objectContaining.
 */
const pref = (question_id: string, answer: string) => ({ br_uuid, question_id, type: 'single_input', answer });

/** The checklist, and over it the page at `path`. */
async function openSetup(path: string, answers: Record<string, string> = {}, account: 'member' | 'other' = 'member') {
  const phone = await startPhone({ account });
  // The second account's registry is a wishlist with a stored address that lacks just the phone
  // number.
  const tables = phone.backend.community.registries.get(account === 'member' ? '101' : '102') as RegistryTables;
  // Written to the tables before any page opens, so the answers arrive with the loaded data and
  // leave no request behind.
  for (const [question_id, answer] of Object.entries(answers)) setPref(tables, { question_id, answer });
  await phone.open('/baby-registry/setup?page_source=home');
  // Makes sure the checklist has rendered before another page is opened over it.
  await phone.top().findByText(/You've finished/);
  if (path) await phone.open(`/baby-registry/setup/${path}`);
  // Searches the top container alone, so the checklist underneath cannot match.
  const field = (label: string) => phone.top().findByLabelText<HTMLInputElement>(label);
  return {
    ...phone,
    tables,
    field,
    async type(texts: Record<string, string>) {
      for (const [label, value] of Object.entries(texts)) typeInto(await field(label), value);
    },
    // SetupFrame leaves the button out when saving is not possible, so its absence is what gets
    // tested.
    hasSave: () => Boolean(phone.top().queryByText('Save')),
    // Needs exactly one page above the checklist; the wait ends when that page has closed.
    async saveAndClose() {
      await phone.press('Save');
      await waitFor(() => expect(phone.host.containers).toHaveLength(1));
    },
  };
}

/**
 * One entry per request, each a list of the prefs sent together: the outer length counts saves,
 * the inner one answers.
 */
const sentPrefs = (phone: Phone) => bodiesTo(phone, PREFS).map(({ br_prefs }) => br_prefs);
const clickTypes = (phone: Phone, page: string) =>
  phone.eventsNamed(`button_click_nivo_registry_${page}`).map(({ type }) => type);

describe('checklist', () => {
  test('marks a step as soon as its page has saved', async () => {
    const page = await openSetup('');
    expect(page.top().getAllByLabelText('Required')).toHaveLength(3);
    await page.press('Verify email address');
    await page.saveAndClose();
    await page.top().findByText("You've finished 1 of 6");
    expect(page.top().getAllByLabelText('Required')).toHaveLength(2);
    // Still the single request from opening the checklist: the step was marked from the store,
    // without loading the config again.
    expect(queriesTo(page, 'GET /baby_registry/config')).toHaveLength(1);
    expect(page.eventsNamed('page_impression_nivo_registry_setup')).toEqual([{ ...common, page_source: 'home' }]);
  });

  // The other account changes both the word in the title and the number of steps.
  test('has four steps for a wishlist', async () => {
    const page = await openSetup('', {}, 'other');
    page.top().getByText('Wishlist Checklist');
    page.top().getByText("You've finished 1 of 4");
  });
});

describe('e-mail', () => {
  test('writes the registry, the mail and the mark in turn, once for a double tap', async () => {
    const page = await openSetup('email');
    // In turn: nothing at all, an ending that is too long, a letter outside ASCII, and a space.
    for (const text of ['', 'a@b.email', 'é@b.org', 'a b@c.org']) {
      await page.type({ 'Email Address': text });
      page.top().getByText('Please enter a valid email address.');
      expect(page.hasSave()).toBe(false);
    }
    await page.type({ 'Email Address': 'm+1@mail.test' });
    fireEvent.click(page.top().getByText('Save'));
    // Follows with no wait, while the first save is still running. The single update, mark and
    // click event below show that it has no effect.
    fireEvent.click(page.top().getByText('Save'));
    await page.screen.findByText(/Welcome to Nivo Baby Registry/);
    expect(page.backend.requests.map(({ endpoint }) => endpoint).slice(-3)).toEqual([REGISTRY, MAIL, PREFS]);
    expect(bodiesTo(page, REGISTRY)).toMatchObject([{ baby_registry: { uuid: br_uuid, email: 'm+1@mail.test' } }]);
    expect(sentPrefs(page)).toEqual([[pref('email_verified', 'yes')]]);
    expect(page.eventsNamed('button_click_nivo_registry_verify_email')).toEqual([{ ...common, type: 'save' }]);
  });

  test('stops at a failed step and keeps "Save", although the registry has the address by then', async () => {
    // The mark is planted, so with an unchanged address the page opens without Save, and the edit
    // has to bring it up.
    const page = await openSetup('email', { email_verified: 'yes' });
    await page.field('Email Address');
    expect(page.hasSave()).toBe(false);
    await page.type({ 'Email Address': 'new@mail.test' });
    page.backend.fault(REGISTRY, { rc: 1, message: 'Not now.' });
    await page.press('Save');
    await page.screen.findByText('Not now.');
    // The registry update failed, so the mail step was not reached.
    expect(queriesTo(page, MAIL)).toEqual([]);

    // Now the update succeeds and the mail fails. The registry then holds the typed address, and
    // it is the earlier attempt that keeps Save on the page.
    page.backend.fault(REGISTRY, null);
    page.backend.fault(MAIL, { rc: 1, message: 'No mail today.' });
    await page.press('Save');
    await page.screen.findByText('No mail today.');
    page.backend.fault(MAIL, null);
    await page.saveAndClose();
    // The mark was stored from the start, so no pref is sent even after a full save.
    expect(sentPrefs(page)).toEqual([]);
  });
});

describe('shipping', () => {
  const DECLINE = 'I prefer not to share';
  const confirmCard = async ({ screen }: Phone) => fireEvent.click(await screen.findByText('Ok, Got it'));

  test('requires six fields, then saves the pref and the address', async () => {
    const page = await openSetup('shipping');
    await page.press('Save');
    expect(page.top().getAllByText('This field is required.')).toHaveLength(6);
    await page.type({ 'Full Name': 'Maya', 'Address Line 1': '1 Elm St', City: 'Juneau' });
    // Each is one digit short: four of five, and nine of ten.
    await page.type({ 'ZIP Code': '9980', 'Phone Number': '555010123' });
    await page.press('State');
    fireEvent.click(await page.screen.findByText('Alaska'));
    expect(
      page
        .top()
        .getAllByRole('alert')
        .map(({ textContent }) => textContent),
    ).toEqual(['Please enter the correct zip code', 'Please enter the correct phone number']);
    expect(page.hasSave()).toBe(false);
    // The eleventh phone digit is dropped: the field shows (555) 010-1234, and the request carries
    // the bare digits 5550101234.
    await page.type({ 'ZIP Code': '99801', 'Phone Number': '(555) 010-12345' });
    expect((await page.field('Phone Number')).value).toBe('(555) 010-1234');
    // Both spies are set before the save, so that the order of their calls can be compared.
    const close = vi.spyOn(page.host.modules.NativeNavigator, 'popOrDismiss');
    const publish = vi.spyOn(page.host.modules.PubSubEmitter, 'publishEvent');
    await page.saveAndClose();

    expect(sentPrefs(page)).toEqual([[pref('show_shipping_info', 'yes')]]);
    const address = {
      full_name: 'Maya',
      address_line1: '1 Elm St',
      address_line2: '',
      city: 'Juneau',
      state: 'Alaska',
    };
    expect(bodiesTo(page, SHIPPING)).toEqual([
      {
        br_uuid,
        br_shipping_info: { ...address, zip: '99801', phone: '5550101234', br_uuid, user_id: expect.anything() },
      },
    ]);
    expect(clickTypes(page, 'verify_shipping')).toEqual(['save_complete']);
    // Other events are published too, so the dialog's call is found by name. Its index also gives
    // its place in the call order, which is numbered across all mocks.
    const invitation = publish.mock.calls.findIndex(([name]) => name === 'SHOW_BR_PROMO_DIALOG');
    expect(publish.mock.calls[invitation]).toEqual(['SHOW_BR_PROMO_DIALOG', { reason: 'shipping_address_filled' }]);
    // Published earlier, it would open on the home under the form.
    expect(publish.mock.invocationCallOrder[invitation]).toBeGreaterThan(close.mock.invocationCallOrder[0] as number);
  });

  test('the return key moves on to the next typed field', async () => {
    const page = await openSetup('shipping');
    // The state button between the two fields is passed over, because nothing is typed there.
    fireEvent.keyDown(await page.field('City'), { key: 'Enter' });
    expect(document.activeElement).toBe(await page.field('ZIP Code'));
  });

  test('only the card ticks the box, and that hides the required messages', async () => {
    const page = await openSetup('shipping');
    // The hidden option finds the checkbox even when it is outside the accessibility tree.
    const isTicked = () => page.screen.getByRole('checkbox', { hidden: true }).getAttribute('aria-checked');
    // Turns the required messages on, so that the confirmed card has something to take away.
    await page.press('Save');
    await page.press(DECLINE);
    expect(isTicked()).toBe('false');
    await confirmCard(page);
    expect(isTicked()).toBe('true');
    await page.press(DECLINE);
    expect(isTicked()).toBe('false');
    expect(page.top().queryByRole('alert')).toBeNull();
  });

  // The state is not among these, as it cannot be typed away; the address counts as cleared all
  // the same.
  const cleared = { 'Full Name': '', 'Address Line 1': '', City: '', 'ZIP Code': '' };
  // The last column lists the address bodies expected. An empty list means that no address is
  // sent, although the "no" is saved in each case.
  test.each([
    ['an empty new record', 'member', {}, []],
    ['a half-filled address', 'other', { City: '' }, []],
    ['a whole address', 'other', { 'Phone Number': '5550101234' }, [{ city: 'Salem', phone: '5550101234' }]],
    ['a cleared stored address', 'other', cleared, [{ full_name: '', city: '', zip: '' }]],
  ] as const)('declining with %s', async (_case, account, texts, sent) => {
    const page = await openSetup('shipping', {}, account);
    await page.type(texts);
    await page.press(DECLINE);
    await confirmCard(page);
    await page.saveAndClose();
    expect(answerTo(page.tables, 'show_shipping_info')).toBe('no');
    // toMatchObject also compares the length of arrays, so an empty list does prove that nothing
    // was sent.
    expect(bodiesTo(page, SHIPPING).map((body) => body.br_shipping_info)).toMatchObject(sent);
    expect(clickTypes(page, 'verify_shipping')).toEqual(['save_not_to_share']);
  });
});

describe('appearance', () => {
  const [TITLE, ALIAS, PROTECTION] = ['Your Registry Title', 'Your Registry URL', 'Add passcode protection'];

  test('sends all five prefs, and the mark only the first time', async () => {
    const page = await openSetup('appearance');
    // Fifty characters is the longest title allowed. In the alias the é, the apostrophe and the
    // space each become a hyphen, which gives Zo--s-list.
    await page.type({ [TITLE]: 'x'.repeat(50), [ALIAS]: "Zoé's list" });
    fireEvent.click(await page.field('Restricted from search'));
    await page.saveAndClose();
    expect(sentPrefs(page)[0]).toEqual([
      expect.objectContaining(pref('br_title', 'x'.repeat(50))),
      expect.objectContaining(pref('br_alias', 'Zo--s-list')),
      pref('br_searchable', 'yes'),
      pref('show_brlink_in_profile', 'no'),
      pref('passcode', ''),
      pref('appearance_verified', 'yes'),
    ]);

    // The second visit starts from saved values, so Save is hidden until the title is edited.
    await page.press('EDIT');
    await page.field(TITLE);
    expect(page.hasSave()).toBe(false);
    await page.type({ [TITLE]: 'Ours' });
    await page.saveAndClose();
    // Six prefs went out the first time. The mark is stored by now, which leaves five.
    expect(sentPrefs(page)[1]).toHaveLength(5);
    expect(clickTypes(page, 'verify_br_detail')).toEqual(['save', 'save']);
  });

  // The long texts are one over their limits, 50 for the title and 40 for the alias. A lone space
  // counts as no passcode.
  test.each([
    [TITLE, '', 'Please enter your registry name.'],
    [TITLE, 'x'.repeat(51), 'Whoops, registry name is too long!'],
    [ALIAS, '', 'Please enter your registry url.'],
    [ALIAS, 'x'.repeat(41), 'Whoops, URL is too long!'],
    ['Access Passcode', ' ', 'Please enter a passcode, or turn off passcode protection.'],
  ])('%s "%s" hides "Save" and says why', async (label, text, message) => {
    // The planted title and passcode keep the other fields valid. getByRole throws if it finds two
    // alerts, so this also proves that there is just one.
    const page = await openSetup('appearance', { br_title: 'Ours', passcode: '1234' });
    await page.type({ [label]: text });
    expect(page.top().getByRole('alert').textContent).toBe(message);
    expect(page.hasSave()).toBe(false);
  });

  test('a taken alias keeps the form; protection that is turned off removes the passcode', async () => {
    const page = await openSetup('appearance', { br_title: 'Ours', passcode: '1234' });
    // A stored passcode means that protection starts switched on, so this click turns it off.
    fireEvent.click(await page.field(PROTECTION));
    await page.type({ [ALIAS]: 'ines-102' });
    // The alias is refused, and the page must stay open so that another can be typed.
    await page.press('Save');
    await page.screen.findByText('This URL is taken. Please try another one.');
    await page.type({ [ALIAS]: 'maya' });
    await page.saveAndClose();
    expect(answerTo(page.tables, 'passcode')).toBe('');
  });
});

describe('shower date', () => {
  const UNSCHEDULED = "Haven't scheduled yet, ask me another time.";

  test('"No" sends one pref', async () => {
    const page = await openSetup('shower-date');
    await page.top().findByText('Yes');
    expect(page.hasSave()).toBe(false);
    await page.press("No, I don't plan to have one.");
    await page.saveAndClose();
    // No date was ever stored, so the draft has no second record to send.
    expect(sentPrefs(page)).toEqual([[pref('baby_shower', 'no')]]);
    expect(clickTypes(page, 'shower_date')).toEqual(['save_not_plan']);
  });

  test('"Yes" needs a day from today on', async () => {
    const page = await openSetup('shower-date');
    await page.press('Yes');
    expect(page.hasSave()).toBe(false);
    await page.press('MMM DD, YYYY');
    // The calendar's minimum is today, so earlier months are out of reach.
    expect((await page.field('Previous month')).getAttribute('aria-disabled')).toBe('true');
    // The calendar labels its days in long form, while the pref is stored in the short one.
    fireEvent.click(await page.field(dayjs().format('MMMM D, YYYY')));
    await page.saveAndClose();
    expect(sentPrefs(page)).toEqual([
      [pref('baby_shower', 'yes'), pref('shower_date', dayjs().format('MMM DD, YYYY'))],
    ]);
    expect(clickTypes(page, 'shower_date')).toEqual(['save_complete']);
  });

  test('opens on the stored month; "not scheduled" clears the day and is ticked the next time', async () => {
    // A stored day may lie before the calendar's minimum, and the calendar still opens on its
    // month.
    const page = await openSetup('shower-date', { baby_shower: 'yes', shower_date: 'Mar 09, 2022' });
    await page.press('Mar 09, 2022');
    page.top().getByText('March 2022');
    fireEvent.click(await page.field('Close calendar'));
    // The first press ticks the row and clears the day, the second unticks it with the day still
    // empty, which hides Save, and the third ticks it again.
    await page.press(UNSCHEDULED);
    await page.press(UNSCHEDULED);
    expect(page.hasSave()).toBe(false);
    await page.press(UNSCHEDULED);
    await page.saveAndClose();
    await page.press('Decide on my shower date');
    // The row starts ticked this time, so the date button is disabled and the press opens no
    // calendar.
    await page.press('MMM DD, YYYY');
    expect(page.top().queryByLabelText('Close calendar')).toBeNull();
    await page.saveAndClose();
    expect(clickTypes(page, 'shower_date')).toEqual(['save_not_schedule', 'save_not_schedule']);
  });
});

// Each row gives the stored passcode, the texts typed in turn and the expected toast. Typing "a"
// and then clearing it reports the passcode as disabled, although none was stored. Clearing "old"
// and typing it again reports a change, although the value ends where it began. With nothing typed
// there is no toast.
test.each([
  [undefined, [' a b'], "Your registry URL is now being protected. Don't forget to share!"],
  [undefined, ['a', ''], 'Your registry passcode is disabled.'],
  ['old', ['', 'old'], 'Your registry passcode is being changed. Make sure to re-share.'],
  [undefined, [], undefined],
])('passcode %s, typed %j: the toast goes by the last change', async (stored, texts, toast) => {
  const page = await openSetup('passcode', stored ? { passcode: stored } : {});
  for (const text of texts) await page.type({ 'Access Passcode': text });
  await page.saveAndClose();
  // The last text is stored as typed, the leading space of " a b" included.
  expect(answerTo(page.tables, 'passcode')).toBe(texts.at(-1) ?? '');
  expect(page.screen.queryByText(/^Your registry|Saved/)?.textContent).toBe(toast);
});

test('the cancel actions write their pref, and close also when that fails', async () => {
  const page = await openSetup('');
  // Imported after the phone has started, so the actions run on the store of the running app.
  const { reduxStore } = await import('#app/store.ts');
  const { cancelAppearance, cancelPasscode } = await import('./cancelActions.ts');
  let closed = 0;
  const close = () => void closed++;
  await act(() => reduxStore.dispatch(cancelAppearance(close)));
  // The first call stored "yes", so this one finds the mark and sends nothing, but it still
  // closes.
  await act(() => reduxStore.dispatch(cancelAppearance(close)));
  page.backend.fault(PREFS, { rc: 1, message: 'Not now.' });
  // The request goes out and fails; the error is swallowed and the page closes anyway.
  await act(() => reduxStore.dispatch(cancelPasscode(close, false)));
  // True says that a passcode record exists, so nothing is written over it.
  await act(() => reduxStore.dispatch(cancelPasscode(close, true)));
  expect(sentPrefs(page)).toEqual([[pref('appearance_verified', 'yes')], [pref('passcode', '')]]);
  expect(clickTypes(page, 'privacy')).toEqual(['cancel', 'cancel']);
  expect(closed).toBe(4);
});
