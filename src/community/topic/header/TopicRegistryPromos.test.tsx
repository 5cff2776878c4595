/*
 * Tests the registry promotions against a stubbed fetch and a simulated phone. One group covers
 * the answers that draw nothing and what the owner is told about them; the other test follows
 * clicks on offers to the opened addresses and the logged events.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { eventsOf, runOnPhone } from '../../../../host/testing.tsx';
import { TopicRegistryPromos } from './TopicRegistryPromos.tsx';

/**
 * Replaces fetch for the whole module; each test sets its own answer before it renders.
 */
const network = vi.fn<() => Promise<Response>>();
vi.stubGlobal('fetch', network);
let host = runOnPhone();

// A new phone for each test keeps opened addresses and events from leaking into the next one.
beforeEach(() => {
  host = runOnPhone();
  buildStore();
});

test.each<[string, () => Promise<Response>, boolean]>([
  ['an empty list', async () => Response.json({ rc: 0, data: { promos: [], note: 'A note' } }), true],
  ['no data', async () => Response.json({ rc: 0 }), false],
  ['no response', async () => Promise.reject(new TypeError('offline')), false],
])('%s shows nothing, and the owner is notified whether there was data', async (_, answer, hasData) => {
  network.mockImplementation(answer);
  const onLoadData = vi.fn();
  const { container } = render(<TopicRegistryPromos topicId={7} onLoadData={onLoadData} />);
  // Comparing the whole list of calls also proves that the owner is told exactly once, with
  // nothing reported during loading.
  await waitFor(() => expect(onLoadData.mock.calls).toEqual([[hasData]]));
  expect(container.innerHTML).toBe('');
});

test('an offer leads to its store', async () => {
  // Type 5 gets a link that must not open: its click is logged but adds no address. Type 1 has no
  // store name, so its event lacks target_type.
  const promo = (channel_type: number) => ({
    channel_type,
    title: `Store ${channel_type}`,
    cta_link: channel_type === 5 ? 'javascript:alert(1)' : `https://store.example/${channel_type}`,
  });
  network.mockImplementation(async () => Response.json({ rc: 0, data: { promos: [promo(7), promo(1), promo(5)] } }));
  render(<TopicRegistryPromos topicId={7} />);
  fireEvent.click(await screen.findByText('Store 7'));
  fireEvent.click(screen.getByText('Store 1'));
  fireEvent.click(screen.getByText('Store 5'));
  expect(host.opened).toEqual(['https://store.example/7', 'https://store.example/1']);
  expect(eventsOf({ host })).toEqual([
    ['page_impression_forum_topic_baby_registry_promote', { topic_id: 7 }],
    ['button_click_forum_topic_baby_registry_to_create', { target_type: 'buybuybaby', topic_id: 7 }],
    ['button_click_forum_topic_baby_registry_to_create', { topic_id: 7 }],
    ['button_click_forum_topic_baby_registry_to_create', { target_type: 'target', topic_id: 7 }],
  ]);
});
