/*
 * Checks three unrelated small cells, each opened in a test phone of its own: the offer row, the
 * image tile of a profile and the interest.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openCell, recordNavigation } from '../../../host/testing.tsx';

test('an offer counts its upvotes and presents its page', async () => {
  const phone = await openCell(async () => {
    const { J6OfferCell } = await import('./J6OfferCell.tsx');
    return (
      <>
        {[0, 1, 2].map((claims) => (
          <J6OfferCell key={claims} offer={{ id: claims, claims }} />
        ))}
      </>
    );
  });
  const opened = recordNavigation(phone.host);
  // Only the count 1 takes the singular; 0 and 2 both read "upvotes".
  expect(phone.screen.container.textContent).toBe('0 upvotesView1 upvoteView2 upvotesView');
  await phone.press('2 upvotes');
  expect(opened.map(([, url]) => url)).toEqual(['/offers/2/detail']);
});

test('an image tile has a one-line title and a badge for several photos, and publishes its upvote', async () => {
  const topic = { id: 5001, title: 'Two\nlines', content_img_thumbnail_256: { a: '/a.jpg', b: '/b.jpg' } };
  const phone = await openCell(async () => {
    const { ProfileImageFeedCell } = await import('./ProfileImageFeedCell.tsx');
    return <ProfileImageFeedCell topic={topic} index={0} width={180} />;
  });
  // The line break in the title is gone, and the trailing 0 is the upvote count before the press.
  expect(phone.screen.container.textContent).toBe('Twolines0');
  phone.top().getByLabelText('Several photos');
  fireEvent.click(phone.top().getByLabelText('Upvote'));
  // The update is the last but one event published, so it is read from the end with -2.
  expect(phone.host.published.at(-2)?.data).toEqual({ id: 5001, update: { liked: true, count_likes: 1 } });
});

test('an interest is checked only when it is selectable too', async () => {
  const onPress = vi.fn();
  const phone = await openCell(async () => {
    const { InterestCell } = await import('./InterestCell.tsx');
    return (
      <>
        <InterestCell interest={{ id: 1, name: 'Sleep' }} selected onPress={onPress} />
        <InterestCell interest={{ id: 2, name: 'Food' }} selected selectable />
      </>
    );
  });
  // getByRole throws if several elements match, so this also proves that "Sleep", selected but not
  // selectable, is not a checked checkbox.
  expect(phone.top().getByRole('checkbox', { checked: true }).textContent).toBe('Food');
  await phone.press('Sleep');
  // The callback gets the press event first and the interest second.
  expect(onPress.mock.calls).toEqual([[expect.anything(), { id: 1, name: 'Sleep' }]]);
});
