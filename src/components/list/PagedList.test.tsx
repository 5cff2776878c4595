/*
 * Drives the list with fake timers and with fetchers whose pages each test sets, then reads the
 * rendered rows, the footer and the requested offsets. `openList` mounts the list and hands back
 * its imperative handle and a way to change props. Since a successful page takes at least two
 * seconds, tests advance 2100 ms to see one arrive.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { advanceInSteps, runOnPhone } from '../../../host/testing.tsx';
import { PagedList, type PagedListHandle, type PagedListProps } from './PagedList.tsx';

interface Row {
  id: number;
  name: string;
}
type Page = { items: Row[]; next_offset: number };

beforeEach(() => {
  vi.useFakeTimers();
  runOnPhone();
});

/**
 * Ids are positions and restart at 0 with each call, so they are unique within one page only.
 */
const rowsOf = (...names: string[]): Row[] => names.map((name, id) => ({ id, name }));
const many = (count: number) => rowsOf(...Array.from({ length: count }, (_, at) => `row ${at}`));
const rendered = vi.fn();
const shown = () => screen.queryAllByTestId('row').map(({ textContent }) => textContent);
const retryButton = () => screen.getByRole('button', { name: 'Try again' });

function openList(dataFetcher: PagedListProps<Row>['dataFetcher'], props: Partial<PagedListProps<Row>> = {}) {
  rendered.mockClear();
  const ref = createRef<PagedListHandle<Row>>();
  // `props` is only the default: what `ui` passes replaces those extra props and is not merged
  // with them.
  const list = (more: Partial<PagedListProps<Row>> = props) => (
    <PagedList<Row>
      ref={ref}
      initialNumToRender={200}
      dataFetcher={dataFetcher}
      renderItem={({ item }) => {
        rendered(item.name);
        return <Text testID="row">{item.name}</Text>;
      }}
      {...more}
    />
  );
  const { rerender } = render(list());
  return {
    list: () => ref.current as PagedListHandle<Row>,
    ui: (more: Partial<PagedListProps<Row>>) => rerender(list(more)),
  };
}

test('a page shows after two seconds at the earliest, and the footer says when all is loaded', async () => {
  const fetcher = vi.fn(async () => ({ items: many(60), next_offset: -1 }));
  const { list } = openList(fetcher);
  await advanceInSteps(1900);
  expect(shown()).toEqual([]);
  screen.getByLabelText('Loading');
  await advanceInSteps(200);
  expect(shown()).toHaveLength(60);
  expect(screen.queryByText('No more data')).toBeNull();
  // The negative offset has already ended the list, so this call changes the footer and requests
  // nothing.
  await act(() => list().loadData());
  screen.getByText('No more data');
  expect(fetcher.mock.calls).toEqual([[0]]);
});

test('pages follow each other until they fill the screen', async () => {
  // Offset 0 yields two rows, too few to fill the screen, so offset 2 is requested without a
  // scroll; its 60 rows stop the chain.
  const fetcher = vi.fn(async (offset: number) => ({ items: many(offset ? 60 : 2), next_offset: offset + 2 }));
  openList(fetcher);
  await advanceInSteps(10_000);
  expect(fetcher.mock.calls).toEqual([[0], [2]]);
});

test('a failure shows at once, and its button requests the same page again', async () => {
  const answers: (() => Promise<Page>)[] = [
    async () => ({ items: many(60), next_offset: 60 }),
    () => Promise.reject(new Error('offline')),
    async () => ({ items: rowsOf('last'), next_offset: -1 }),
  ];
  const fetcher = vi.fn((_offset: number) => (answers.shift() as () => Promise<Page>)());
  const { list } = openList(fetcher);
  await advanceInSteps(2100);
  // The rejection ends the list's `Promise.all` without the two-second wait, so no time has to
  // pass before the button shows.
  await act(() => list().loadData());
  expect(shown()).toHaveLength(60);
  fireEvent.click(retryButton());
  await advanceInSteps(2100);
  expect(shown().at(-1)).toBe('last');
  expect(fetcher.mock.calls).toEqual([[0], [60], [60]]);
});

test('the fourth empty page reads as failed, whatever came between; a retry goes on after it', async () => {
  // Offsets 0, 2, 3 and 5 are empty. The one-row pages between them don't reset the count, so
  // offset 5 is the fourth and reads as failed. The loop's seventh pass then requests nothing, and
  // the retry goes on at offset 6: 1 + 1 + 60 = 62 rows.
  const sizes = [0, 1, 0, 0, 1, 0, 60];
  const fetcher = vi.fn(async (offset: number) => ({ items: many(sizes[offset] ?? 0), next_offset: offset + 1 }));
  const { list } = openList(fetcher);
  for (const _ of sizes) {
    await act(async () => void list().loadData());
    await advanceInSteps(2100);
  }
  expect(fetcher.mock.calls.flat()).toEqual([0, 1, 2, 3, 4, 5]);
  fireEvent.click(retryButton());
  await advanceInSteps(2100);
  expect(shown()).toHaveLength(62);
});

test('a list without rows says so, and waits for its first load if it is told to', async () => {
  const fetcher = vi.fn(async () => ({ items: [], next_offset: -1 }));
  const { list } = openList(fetcher, { triggerInitLoad: false });
  await advanceInSteps(100);
  expect(fetcher).not.toHaveBeenCalled();
  await act(async () => void list().loadData());
  await advanceInSteps(2100);
  screen.getByText('No result');
  await act(() => list().loadData());
  screen.getByText('No more data');
});

test('a refresh empties the list, drops the response of an older load and gives every row a new key', async () => {
  // Each request waits here until the test answers it: 0 is the first page, 1 the load that the
  // refresh overtakes, 2 the refresh itself.
  const answers: ((page: Page) => void)[] = [];
  const fetcher = vi.fn((_offset: number) => new Promise<Page>((resolve) => void answers.push(resolve)));
  const { list } = openList(fetcher, { useRefreshKey: true });
  answers[0]?.({ items: many(60), next_offset: 60 });
  await advanceInSteps(2100);
  const before = screen.getByText('row 0');
  await act(async () => void list().loadData());
  fireEvent(screen.getByTestId('refresh-control'), new Event('refresh'));
  await advanceInSteps(100);
  expect(shown()).toEqual([]);
  expect(screen.queryByText('No result')).toBeNull();
  expect(screen.queryByLabelText('Loading')).toBeNull();

  answers[2]?.({ items: many(60), next_offset: 60 });
  await advanceInSteps(2100);
  // If this late page counted, its row would show and the next load would ask for 777 instead of
  // 60.
  answers[1]?.({ items: rowsOf('late'), next_offset: 777 });
  await advanceInSteps(100);
  expect(shown()).toHaveLength(60);
  // The refresh changed the row's key from `0-0` to `0-1`, so React mounted a new element.
  expect(screen.getByText('row 0')).not.toBe(before);
  await act(async () => void list().loadData());
  expect(fetcher.mock.calls.flat()).toEqual([0, 60, 0, 60]);
});

test('only a changed row re-renders, and all rows when extraData changes', async () => {
  const { list, ui } = openList(async () => ({ items: many(200), next_offset: 200 }), { extraData: { sort: 1 } });
  await advanceInSteps(2100);
  expect(rendered).toHaveBeenCalledTimes(200);
  const renderedAfter = async (change: () => void) => {
    rendered.mockClear();
    await act(async () => change());
    await advanceInSteps(100);
    return rendered.mock.calls.flat();
  };
  const items = list().getItems();
  // `with` copies the array but keeps the other 199 row objects, so only row 7 has a new record.
  expect(await renderedAfter(() => list().setItems(items.with(7, { id: 7, name: 'new' })))).toEqual(['new']);
  // Equal contents in a new object don't count as a change.
  expect(await renderedAfter(() => ui({ extraData: { sort: 1 } }))).toEqual([]);
  expect(await renderedAfter(() => ui({ extraData: { sort: 2 } }))).toHaveLength(200);
});
