/*
 * Opens the guest view as the owner, checks the web page it loads, then presses "Share" twice.
 * Each press must log an event, but the answer that remembers the sharing may be saved only once.
 */
import { waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { registryOf } from '../../../../backend/data/people.ts';
import { openPage } from '../../../../host/testing.tsx';

test('the owner sees her guest page, and only her first "Share" is saved', async () => {
  const phone = await openPage('/baby-registry/guest-view?page_source=home', { app: 'brinet' });
  const { Modal } = await import('#components/modal/Modal.tsx');
  const { reduxStore } = await import('#app/store.ts');
  // The stub keeps the sheet from opening over the page, so "Share" can be pressed again, and
  // records the arguments checked at the end.
  const showModal = vi.spyOn(Modal, 'showModal').mockImplementation(() => {});
  await phone.findOnWebPage('Linden convertible cot');
  expect((await phone.webPage()).URL).toBe(
    'https://registry.nivo.example/maya-101?preview-guest-view=1&page_source=preview-guest-view',
  );

  await phone.press('Share');
  // The second press must wait until the answer is in the store; sent earlier, it could count as a
  // first share too.
  await waitFor(() => expect(JSON.stringify(reduxStore.getState())).toContain('have_click_share'));
  await phone.press('Share');
  const br_uuid = registryOf(101);
  const { requests } = phone.backend;
  // Two presses, yet a single PUT.
  expect(requests.filter(({ method }) => method === 'PUT').map(({ sent }) => JSON.parse(sent))).toEqual([
    { br_uuid, br_prefs: [{ br_uuid, question_id: 'have_click_share', type: 'single_input', answer: 'yes' }] },
  ]);
  const event = { br_uuid, page_source: 'br_guest_view_share', rn_version: expect.any(String) };
  expect(phone.eventsNamed('button_click_nivo_registry_homepage_share')).toEqual([event, event]);
  expect(showModal).toHaveBeenLastCalledWith(
    expect.objectContaining({ pageName: 'br-guest-view-page' }),
    'share-sheet-popup-page',
    undefined,
    { pageSource: 'br_guest_view_share' },
  );
  expect(requests.filter(({ path }) => path.includes('crawler'))).toEqual([]);
});
