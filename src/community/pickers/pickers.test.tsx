/*
 * Tests the photo picker, the GIF picker and the tag selector, mostly as pages presented on a
 * simulated phone. A test first sets up what the phone's host or backend will answer, then presses
 * labels and text as a user would, and finally checks the callbacks, the messages and whether the
 * page has closed. Two cases go around the page: one renders `PhotoPicker` inside its own owner,
 * the other calls `gifPage` directly.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { describe, expect, test, vi } from 'vitest';
import type { CameraRollPage } from '#native-modules/host.ts';
import { startWriting } from '../../../host/testing/composing.ts';
import { loaded, openCell, recordNavigation, requestsTo } from '../../../host/testing.tsx';

describe('the photo picker', () => {
  const PICKER = '/community/image_picker';
  const photo = (uri: string) => ({ uri, width: 4, height: 3 });
  // Leaving out `end_cursor` also makes `has_next_page` false, so `page(uris)` is a last page.
  const page = (uris: string[], end_cursor?: string): CameraRollPage => ({
    edges: uris.map((uri) => ({ node: { image: photo(uri) } })),
    page_info: { has_next_page: Boolean(end_cursor), end_cursor },
  });

  test('pages by cursor, encodes addresses, and reports every tap', async () => {
    const phone = await startWriting({ phone: 'android' });
    // The first request gets a page with a cursor and later ones get the last page, so a needless
    // third request would show up in the calls below.
    const getPhotos = vi.fn().mockResolvedValueOnce(page(['file:///My photos/#1.jpg'], 'next'));
    phone.host.modules.PhotoLibrary = { getPhotos: getPhotos.mockResolvedValue(page(['file:///b.jpg'])) };
    const callback = vi.fn();
    await phone.present(PICKER, { maximum: 1, callback });
    await waitFor(() => expect(phone.top().getAllByLabelText('Photo')).toHaveLength(2));
    expect(getPhotos.mock.calls).toEqual([
      [{ first: 60, assetType: 'Photos' }],
      [{ first: 60, assetType: 'Photos', after: 'next' }],
    ]);
    // With a maximum of 1, the first tap selects a, the second is over the limit and leaves [a],
    // and the third removes a. The tapped photo is still reported each time as the second
    // argument.
    for (const index of [0, 1, 0]) await phone.pressLabel('Photo', index);
    // The space and the "#" must arrive encoded; a bare "#" would cut the address off as a
    // fragment.
    const [a, b] = [photo('file:///My%20photos/%231.jpg'), photo('file:///b.jpg')];
    expect(callback.mock.calls).toEqual([
      [[a], a],
      [[a], b],
      [[], a],
    ]);
    expect(phone.top().queryByLabelText('Loading')).toBeNull();
  });

  test('keeps its own selection until it is given another', async () => {
    // Does nothing until `Owner` renders and replaces it; after that it changes the prop from
    // outside the component.
    let give = (_uri: string) => {};
    const phone = await openCell(
      async ({ host }) => {
        host.modules.PhotoLibrary = { getPhotos: async () => page(['a', 'b']) };
        const { PhotoPicker } = await import('./PhotoPicker.tsx');
        function Owner() {
          const [selected, setSelected] = useState([photo('a')]);
          give = (uri) => setSelected([photo(uri)]);
          return <PhotoPicker selected={selected} />;
        }
        return <Owner />;
      },
      { phone: 'android' },
    );
    const tiles = await phone.top().findAllByLabelText('Photo');
    const ticks = () => tiles.map((tile) => tile.getAttribute('aria-selected'));
    // An empty async `act` lets pending promises and effects settle before the click.
    await act(async () => {});
    fireEvent.click(tiles[1] as Element);
    // The owner's prop is still [a], so the second tick can only come from the picker's own state.
    expect(ticks()).toEqual(['true', 'true']);
    act(() => give('b'));
    // A new prop replaces the picker's selection and isn't merged with it, so the tick on a is
    // gone.
    expect(ticks()).toEqual(['false', 'true']);
  });

  test('closes once for a single choice, before the callback', async () => {
    const phone = await startWriting({ phone: 'android' });
    // The callback may name `calls` before its declaration because it runs only on a tap, when the
    // next line has already set it.
    await phone.present(PICKER, { selectSingleItem: true, callback: () => calls.push(['callback']) });
    const calls = recordNavigation(phone.host);
    await phone.pressLabel('Photo', 0);
    // The second tap falls on a page that is already closing and must add neither a callback nor
    // another close.
    await phone.pressLabel('Photo', 1);
    expect(calls).toEqual([['popOrDismiss'], ['callback']]);
  });

  // A plain refusal reads like an empty library, while a permanent one sends the user to the
  // settings. Neither may leave the progress bar running.
  test.each([
    ['denied', 'No photo'],
    ['never_ask_again', 'Please grant storage access permission in android application setting page'],
  ])('without permission (%s) has no spinner', async (result, text) => {
    const phone = await startWriting({ phone: 'android' });
    phone.host.permissions['android.permission.READ_MEDIA_IMAGES'] = result;
    await phone.present(PICKER);
    await phone.top().findByText(text);
    expect(phone.top().queryByRole('progressbar')).toBeNull();
  });
});

describe('the GIF picker', () => {
  const SEARCH = 'GET /forum/giphy/search';
  const FIELD = 'Search for GIFs';

  async function openPicker() {
    const phone = await startWriting();
    const callback = vi.fn();
    await phone.present('/community/search_gif', { callback });
    // Enter is needed because typing alone starts no search.
    const search = (keyword: string) => {
      phone.type(FIELD, keyword);
      fireEvent.keyDown(phone.field(FIELD), { key: 'Enter' });
    };
    return { ...phone, callback, search };
  }

  test('drops a late response for an older keyword, and hands the tapped GIF over', async () => {
    const phone = await openPicker();
    // Holds the responses until `release`. Waiting for the first request makes sure that "old" was
    // really sent before "new" replaces it, so both are pending when they are released.
    const release = phone.backend.hold(SEARCH);
    phone.search('old');
    await waitFor(() => expect(requestsTo(phone, SEARCH)).toHaveLength(1));
    phone.search('new');
    await act(async () => release());
    await phone.pressLabel('GIF');
    const url = expect.stringContaining('/gif/new-0');
    // The backend's sizes arrive as numbers here, having gone through `gifItemsOf`.
    expect(phone.callback.mock.calls).toEqual([
      [{ url, downsampled: url, width: 240, height: 240, size: 1200, giphy_id: 'new-0', preview: expect.any(String) }],
    ]);
    // No page is left open, so the picker has closed itself after the choice.
    expect(phone.openUrls()).toEqual([]);
  });

  test('can repeat a failed search, says when nothing matches, and shows the categories when cleared', async () => {
    const phone = await openPicker();
    // A failure must offer "Reload", and only a search that succeeds without items may say "No
    // result!". The keyword is the same both times, so the difference comes from the response
    // alone.
    phone.backend.fault(SEARCH, { status: 500 });
    phone.search('zzz');
    await phone.top().findByText('Reload');
    phone.backend.fault(SEARCH, null);
    await phone.press('Reload');
    await phone.top().findByText('No result!');
    phone.type(FIELD, '');
    // `getByText` doesn't wait, so the categories must appear at once, without another load.
    phone.top().getByText('Hugs');
  });

  test('takes the next offset from the pagination, and no page for another offset', async () => {
    await startWriting();
    const { gifPage } = await import('./gifPage.ts');
    // The first record has no image and is dropped. The second has a width of "0", which becomes
    // null, and a height of "20", which becomes 20.
    const data = [{ id: 'a' }, { images: { fixed_height: { url: 'b', width: '0', height: '20' } } }];
    const response = { rc: 0, data: { data, pagination: { offset: 16, count: 2 } } };
    // Builds a new response for each call, because the body of a `Response` can be read only once.
    vi.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json(response));
    expect(await gifPage('hugs', 16)).toEqual({
      items: [{ url: 'b', downsampled: null, width: null, height: 20, size: null }],
      next_offset: 18,
    });
    // The response still says offset 16, so a request for 18 gets no items and the same offset to
    // ask for again.
    expect(await gifPage('hugs', 18)).toEqual({ next_offset: 18 });
  });
});

test('tags that are no list leave the tag selector empty', async () => {
  const phone = await startWriting();
  // Answers every request with an object where the tags should be a list; the page must still
  // render its empty summary.
  phone.backend.fetch = async () => Response.json({ rc: 0, data: { data: {} } });
  await phone.present('/community/topic_tag_selector');
  await loaded(phone);
  phone.top().getByText('Select tags');
});

test('the tag selector takes five tags, keeps those that it does not list, and returns them by "Done" only', async () => {
  const phone = await startWriting();
  const onTagSelectDone = vi.fn();
  // Five tags fill the limit from the start. They carry no `topics_cnt`, which shows below which
  // record was returned.
  const selected = ['mine', 'firsts', 'nursery tour', 'bump dance', 'lunch box'].map((tag) => ({ tag }));
  await phone.present('/community/topic_tag_selector', { selected, onTagSelectDone });
  await phone.press('firsts');
  // "Close" discards the tap on "firsts", so nothing is reported.
  await phone.pressLabel('Close');
  expect(onTagSelectDone).not.toHaveBeenCalled();

  // The same tags are given again and all five are ticked once more, as the earlier change lived
  // only in the closed page.
  await phone.present('/community/topic_tag_selector', { selected, onTagSelectDone });
  await phone.press('quiet morning');
  await phone.told('5 topics max! Thanks!');
  // The first press removes the given "firsts", and the second adds the listed record, which
  // therefore comes last and has a count.
  for (const text of ['firsts', 'firsts', 'Done']) await phone.press(text);
  // The empty slot skips "firsts", the second of the given tags.
  const [mine, , ...others] = selected;
  expect(onTagSelectDone.mock.calls).toEqual([[[mine, ...others, { tag: 'firsts', topics_cnt: 900 }]]]);
  expect(phone.openUrls()).toEqual([]);
});
