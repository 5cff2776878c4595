/*
 * Checks how `GiftRankCards` places and names the viewer, first when she is absent from the
 * ranking and then when she is in it.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { recordNavigation, runOnPhone } from '../../../../host/testing.tsx';
import { GiftRankCards } from './GiftRankCards.tsx';

const item = (id: number, first_name: string, gift_count: number) => ({ giver: { id, first_name }, gift_count });
const others = [item(1, 'Ann', 5), item(2, 'Bea', 4)];

test('the viewer sees her own rank, and the ranking prop is not changed', async () => {
  const host = runOnPhone();
  const calls = recordNavigation(host);
  const viewer = host.account.user;
  const before = structuredClone(others);
  const { container, rerender } = render(<GiftRankCards items={others} />);
  // The viewer loads asynchronously, so her row is awaited before the text is compared.
  await screen.findByText('You');
  expect(container.textContent).toBe('TOP 3 GIFTERSANAnn5BEBea4You0');
  expect(others).toEqual(before);

  rerender(
    <GiftRankCards
      items={[...others, item(Number(viewer.id), 'Maya', 3), item(4, 'Dee', 1)]}
      giftTimeModified={Date.now() / 1000 - 7200}
    />,
  );
  // In `You34DEDee1`, 3 is the viewer's gift count and 4 is Dee's rank, the first one written as a
  // number; the ranks above it are medals without text. The 7200 seconds give "2 hours ago".
  expect(container.textContent).toBe('TOP 4 GIFTERSUpdated 2 hours agoANAnn5BEBea4YOYou34DEDee1');
  fireEvent.click(screen.getByText('Dee'));
  expect(calls.map(([, url]) => url)).toEqual(['/community/user/4?page_source=gift-rank-card']);
});
