import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import { pressBackKey } from '../../../host/platform/react-native';
import { recordNavigation, runOnPhone } from '../../../host/testing';
import { buildStore, reduxStore } from '../../app/ConfigureStore';
import { Modal } from '../../components/modal/Modal';
import { ModalContainer } from '../../components/modal/ModalContainer';
import { GIFT_FORWARD_RECEIVE_DIALOG, SHARE_BR_PROMO_DIALOG } from '../../components/modal/ModalRegister';

const page = { pageId: 3, pageName: 'a-page' };
const network = vi.fn<() => Promise<Response>>();
let host = runOnPhone();

beforeEach(() => {
  localStorage.clear();
  vi.stubGlobal('fetch', network);
  host = runOnPhone({ phone: 'android', app: 'brinet' });
  buildStore();
  render(
    <Provider store={reduxStore}>
      <ModalContainer {...page} />
    </Provider>,
  );
});

const logged = () => host.events.map(({ name, params: { rn_version, open_source, ...params } }) => [name, params]);
const invite = () =>
  act(() => Modal.showModal(page, SHARE_BR_PROMO_DIALOG, { pageSource: 'topic', reason: 'add_item' }));

test('the invitation leads to a post in the group of the due date', async () => {
  const calls = recordNavigation(host);
  network.mockImplementation(async () => Response.json({ rc: 0, result: { group_id: 14, group_name: 'April' } }));
  invite();
  await screen.findByText('Would you like share your registry into April ?');
  expect(reduxStore.getState().shareBrPromo.lastShownTs).toBeGreaterThan(0);
  fireEvent.click(screen.getByText('Share my registry'));
  expect(Modal.haveModal(page)).toBe(false);
  expect(calls).toEqual([]);

  const context = { page_source: 'topic', page_type: SHARE_BR_PROMO_DIALOG, reason: 'add_item' };
  expect(logged()).toEqual([
    ['page_impression_share_promo', context],
    ['button_click_share_promo_share', { ...context, button_type: 'share-my-registry' }],
  ]);
  await waitFor(() => expect(calls).toHaveLength(1));
  expect(calls[0]?.slice(1, 3)).toEqual([
    '/community/topic/create',
    {
      group: { id: 14, name: 'April' },
      pageSource: SHARE_BR_PROMO_DIALOG,
      forRegistryGroup: false,
      shareRegistry: true,
    },
  ]);
});

test.each([
  ['without a group', { rc: 0, result: { group_id: 14, group_name: '' } }],
  ['after a refusal', { rc: 5, err_msg: 'No group' }],
])('%s, nobody is invited', async (_, answer) => {
  network.mockImplementation(async () => Response.json(answer));
  invite();
  await waitFor(() => expect(Modal.haveModal(page)).toBe(false));
  expect(reduxStore.getState().shareBrPromo.lastShownTs).toBe(0);
  expect(logged()).toEqual([]);
});

test('only "Acknowledge" closes the notice about gifts', async () => {
  act(() => Modal.showModal(page, GIFT_FORWARD_RECEIVE_DIALOG, { pageSource: 'topic', topicId: 7 }));
  await screen.findByText(/by sharing your registry/);
  act(pressBackKey);
  expect(Modal.haveModal(page)).toBe(true);
  fireEvent.click(screen.getByText('Acknowledge'));
  expect(Modal.haveModal(page)).toBe(false);
  const context = { page_source: 'topic', page_type: GIFT_FORWARD_RECEIVE_DIALOG, topic_id: 7 };
  expect(logged()).toEqual([
    ['page_impression_gift_it_forward_train', context],
    ['button_click_gift_it_forward_train', { ...context, button_text: 'Acknowledge' }],
  ]);
});
