import { useContext } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { startPhone } from '../../host/testing';

test('pages reach the popup and the toasts of their container; a toast outlives its page', async () => {
  const phone = await startPhone();
  const [{ GlobalContext }, { registerRouters }, { Toast }, { NativeNavigator }] = await Promise.all([
    import('./contexts'),
    import('./routes'),
    import('../components/toast'),
    import('../native-modules/NativeNavigator'),
  ]);
  function Page() {
    const { globalVars } = useContext(GlobalContext);
    const save = () => {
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
