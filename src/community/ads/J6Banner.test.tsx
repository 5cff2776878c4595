/*
 * Opens the banner as a cell on a simulated phone and follows it from mounting to pressing. It
 * compares the logged events, the callbacks and the opened links with the three sliders.
 */
import { expect, test, vi } from 'vitest';
import { openCell, recordNavigation } from '../../../host/testing.tsx';

const sliders = [
  { text: 'Tea **at six**', buttonText: 'Come', link: 'https://tea.example/six', url: '/tea.jpg' },
  { text: 'No link', buttonText: 'Unseen' },
  { text: 'Unsafe', link: 'javascript:alert(1)' },
];

test('logs each slide once, opens only safe links, and adds the ad once it has arrived', async () => {
  const onClickBanner = vi.fn();
  const phone = await openCell(async () => {
    const { J6Banner } = await import('./J6Banner.tsx');
    return (
      <J6Banner
        sliders={sliders}
        logCtx={{ tabName: 'hot' }}
        adConfig={{ ad_unit_id: '/0000/nivo/banner' }}
        onClickBanner={onClickBanner}
      />
    );
  });
  const opened = recordNavigation(phone.host);
  // The fourth page is the ad, so finding this label means that the ad has arrived.
  await phone.top().findByLabelText('Page 1 of 4');
  expect(phone.top().queryByText('Unseen')).toBeNull();
  expect(phone.eventsNamed('page_impression_forum_rotating_banner').map(({ link }) => link)).toEqual(
    sliders.map(({ link }) => link),
  );

  for (const text of ['at six', 'No link', 'Unsafe']) await phone.press(text);
  // The callback runs for all three presses, even though only one of them opens a link.
  expect(onClickBanner.mock.calls.flat()).toEqual(sliders);
  expect(opened.map(([, url]) => url)).toEqual(['https://tea.example/six']);
  expect(phone.eventsNamed('button_click_forum_rotating_banner')).toEqual([
    { page_source: 'hot', url: '/tea.jpg', link: 'https://tea.example/six', rn_version: expect.any(String) },
  ]);
});
