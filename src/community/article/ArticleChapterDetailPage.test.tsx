/*
 * Opens a chapter while its articles cannot be loaded, retries until they appear, then follows one
 * of them to its topic.
 */
import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { advanceInSteps, recordNavigation, startPhone } from '../../../host/testing.tsx';

test('lists the articles of a chapter, and retries a failed load', async () => {
  const phone = await startPhone();
  // Faked only once the phone has started, but before the page opens, so that the page's own
  // timers obey `advanceInSteps`.
  vi.useFakeTimers();
  phone.backend.fault('GET /forum/article/get_articles_by_chapter_id', 'offline');
  await act(async () => void phone.host.open('/community/article/chapter/1'));
  await advanceInSteps(300);
  // The second round needs the "Try again" button too, so this also proves that an empty answer
  // offers a retry.
  for (const fault of ['empty', null] as const) {
    phone.backend.fault('GET /forum/article/get_articles_by_chapter_id', fault);
    await act(async () => phone.top().getByRole('button', { name: 'Try again' }).click());
    await advanceInSteps(5000);
  }

  phone.top().getByText('Before you start');
  // Recording starts after the page has opened, so the first call is the one from the tapped
  // article.
  const calls = recordNavigation(phone.host);
  const articles = phone.top().getAllByRole('link');
  await act(async () => articles[1]?.click());
  expect(calls[0]?.slice(0, 2)).toEqual([
    'showURL',
    '/community/topic/7101?page_source=j6-article-chapter-detail-page__article-cell',
  ]);
});
