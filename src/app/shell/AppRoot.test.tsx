/*
 * Opens pages on a simulated phone to check what a page container adds around them: an error view,
 * callbacks from other pages, a lifecycle that leaves the page alone, a popup and toasts. Tests
 * with routes of their own start the phone, then import the route table and register, and only
 * then open a page. Pages stack up as containers, and the assertions look mostly at the top one.
 */
import { act } from '@testing-library/react';
import { useContext } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { startPhone } from '../../../host/testing.tsx';

test('a page that throws is replaced by the error view, which closes the container', async () => {
  // React logs a caught render error through `console.error`, which would clutter the test output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const phone = await startPhone();
  const { registerRouters } = await import('#app/routes.ts');
  const Broken = () => {
    throw new Error('broken');
  };
  registerRouters([
    { path: '/fine', render: () => <Text>Fine</Text> },
    { path: '/broken', render: () => <Broken /> },
  ]);
  // Gives the error view's button a page to return to.
  await phone.open('/fine');
  await phone.open('/broken');
  phone.top().getByText('Render this page failed.');
  await phone.press('Go Back');
  phone.top().getByText('Fine');
});

test.each(['ios', 'android'] as const)(
  'a callback passes from page to page, and survives re-renders on %s',
  async (system) => {
    const phone = await startPhone({ phone: system });
    const { registerRouters } = await import('#app/routes.ts');
    const { NativeNavigator } = await import('#native-modules/NativeNavigator.ts');
    const done = vi.fn();
    const Page = ({
      onDone,
      topicId,
      pageSource,
    }: {
      onDone?(text: string): void;
      topicId?: string;
      pageSource?: string;
    }) => <Text onPress={() => onDone?.(`${topicId} ${pageSource}`)}>Done</Text>;
    registerRouters([{ path: '/first/:topic_id', render: () => <Page /> }]);
    await phone.open('/first/1');
    // The link's values compete with better sources: the path's 12 wins over `topic_id=9`, and the
    // launch function wins over `onDone=x`. `page_source` reaches the page as `pageSource`.
    NativeNavigator.showURL('/first/12?page_source=link&onDone=x&topic_id=9&children=y', { onDone: done });
    await phone.press('Done');
    // `containers[1]` belongs to the second page. The event changes that container's lifecycle
    // state, after which the same callback must still work, hence two equal calls.
    phone.host.publish('rn_page_lifecycle', { rootTag: phone.host.containers[1]?.rootTag, state: 'background' });
    await phone.press('Done');
    expect(done.mock.calls).toEqual([['12 link'], ['12 link']]);
  },
);

test('a page is not rendered again when another one covers it', async () => {
  const phone = await startPhone();
  const { registerRouters } = await import('#app/routes.ts');
  const rendered = vi.fn();
  const Page = () => {
    rendered();
    return <Text>Page</Text>;
  };
  registerRouters([{ path: '/page', render: () => <Page /> }]);
  await phone.open('/page');
  // Forgets the first page's own renders, so that the one call expected below is the second
  // page's. A re-render of the covered page would make it two.
  rendered.mockClear();
  await phone.open('/page');
  expect(rendered).toHaveBeenCalledOnce();
});

test('behind a page that opens in the same moment, a home keeps its popup until the user sees it', async () => {
  const phone = await startPhone({ phone: 'android' });
  // Both pages open within one `act`, so the topic already lies over the home before the test goes
  // on.
  await act(async () => {
    phone.host.open('/community');
    phone.host.open('/community/topic/5003', {}, 'pushed');
  });
  const popup = 'Twelve groups are open today.';
  await phone.screen.findByText(popup);
  await phone.pressBack();
  expect(phone.host.containers).toHaveLength(1);
  phone.top().getByText(popup);
  // The first press closed the topic and left one container; this one has to dismiss the popup.
  await phone.pressBack();
  expect(phone.screen.queryByText(popup)).toBeNull();
});

test('pages reach the popup and the toasts of their container; a toast outlives its page', async () => {
  const phone = await startPhone();
  const [{ GlobalContext }, { registerRouters }, { Toast }, { NativeNavigator }] = await Promise.all([
    import('#app/contexts.ts'),
    import('#app/routes.ts'),
    import('#components/toast/index.ts'),
    import('#native-modules/NativeNavigator.ts'),
  ]);
  function Page() {
    const { globalVars } = useContext(GlobalContext);
    const save = () => {
      // The page is popped before the toast is requested, so the toast has to show over the page
      // beneath.
      NativeNavigator.popOrDismiss();
      Toast.success('Saved!');
    };
    return (
      <>
        <Text onPress={() => globalVars.popup?.show({ title: 'News', ctaButton: true, ctaTitle: 'Read' })}>Show</Text>
        <Text onPress={save}>Save</Text>
      </>
    );
  }
  registerRouters([{ path: '/page', render: () => <Page /> }]);
  await phone.open('/page');
  await phone.open('/page');

  await phone.press('Show');
  await phone.press('Read');
  expect(phone.screen.queryByText('News')).toBeNull();

  await phone.press('Save');
  expect(phone.host.containers).toHaveLength(1);
  phone.top().getByText('Saved!');
});
