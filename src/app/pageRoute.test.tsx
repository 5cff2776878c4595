/*
 * Checks at compile time that `pageRoute` rejects incomplete `launchOnly` and `needs` lists, then
 * opens a registered route to see which of a link's values reach the page's props.
 */
import { expect, test } from 'vitest';
import { startPhone } from '../../host/testing.tsx';
import { type LocalPath, pageRoute } from './pageRoute.ts';

interface Props {
  topic: { id: number };
  videoPath?: LocalPath;
  tabs?: string[];
  title?: string;
}

test('a link sets texts only, and a page without its record is not mounted', async () => {
  const phone = await startPhone();
  const { registerRouters } = await import('./routes.ts');
  const seen: Props[] = [];
  const Page = (props: Props) => void seen.push(props);
  const row = { path: '/sample', page: () => Page };
  // @ts-expect-error: `videoPath` is not named
  pageRoute({ ...row, launchOnly: ['topic', 'tabs'], needs: ['topic'] });
  // @ts-expect-error: the required `topic` is not among the needs
  pageRoute({ ...row, launchOnly: ['topic', 'tabs', 'videoPath'] });
  registerRouters([
    pageRoute({
      ...row,
      launchOnly: ['topic', 'tabs', 'videoPath'],
      needs: ['topic'],
      props: (_, { tabs }) => ({ tabs: tabs?.split(',') }),
    }),
  ]);

  // `topic` is launch-only, so the link's `x` cannot meet the need for it.
  await phone.open('/sample?topic=x');
  phone.top().getByText('Page not found');
  // Both spellings of the path are dropped. `tabs` is launch-only too, but arrives because `props`
  // computes it from the unfiltered text: `a,b` becomes `['a', 'b']`.
  await phone.open('/sample?video_path=/etc&videoPath=/etc&title=Hi&tabs=a,b', { topic: { id: 1 } });
  expect(seen.at(-1)).toMatchObject({ topic: { id: 1 }, title: 'Hi', tabs: ['a', 'b'] });
  expect(seen.at(-1)).not.toHaveProperty('videoPath');
});
