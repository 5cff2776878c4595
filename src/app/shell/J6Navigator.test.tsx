/*
 * Checks how a URL becomes a page in a container: what an unknown URL shows, which of several
 * matching routes gives the name and the content, and whose value wins when URL, route and opener
 * set the same prop.
 */
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { openPage, startPhone } from '../../../host/testing.tsx';

test('an unknown URL shows "Page not found", and "Go Back" closes its container', async () => {
  const phone = await openPage('/community/nothing');
  await phone.open('/nowhere');
  expect(phone.host.containers).toHaveLength(2);
  await phone.press('Go Back');
  expect(phone.host.containers).toHaveLength(1);
  // The container underneath was opened with an unknown URL as well, so it shows the same prompt.
  phone.top().getByText('Page not found');
});

/** What a link must not set on a page. */
const RESERVED = '&ref=x&key=x&children=x&style=x&callback=x&onDone=x';

test('the first matching route names the page, the first that renders one shows it', async () => {
  const phone = await startPhone();
  const { registerRouters } = await import('#app/routes.ts');
  const Page = (props: Record<string, unknown>) => <Text>{JSON.stringify(props)}</Text>;
  registerRouters([
    { path: '/shop/:store_id', pageName: 'shop-page', render: () => null },
    {
      path: '/shop/:any',
      pageName: 'other-page',
      render: (_url, { tab }) => <Page sort={`from the route, ${tab}`} pageSource="from the route" />,
    },
    { path: '/shop/:any', render: () => <Text>Never</Text> },
  ]);
  // The opener beats the route, and the route beats the URL: goodsId is 2 and not 1, and sort is
  // the route's text and not "price".
  await phone.open(`/shop/7?sort=price&tab=new&page_source=link&goods_id=1${RESERVED}`, {
    pageSource: 'the opener',
    goodsId: 2,
  });
  const props = JSON.parse(phone.top().getByText(/^{/).textContent ?? '');
  expect(Object.keys(props).filter((name) => RESERVED.includes(`&${name}=`))).toEqual([]);
  expect(props).toMatchObject({
    pageName: 'shop-page',
    any: '7',
    tab: 'new',
    sort: 'from the route, new',
    pageSource: 'the opener',
    goodsId: 2,
  });
});
