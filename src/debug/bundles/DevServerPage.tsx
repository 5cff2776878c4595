/*
 * Shows the host's development server in a text field and writes it back on Save. The edited text
 * lives in the load's own data, so the field and `save` share one value.
 */
import { Loaded } from '#common/Loaded.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { callHost } from '#debug/callHost.ts';
import { DebugField } from '#debug/DebugField.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

/** Sets the machine from which the host loads its bundle in development. */
export function DevServerPage() {
  // If the host cannot answer, `callHost` shows the error and gives undefined, which becomes an
  // empty field that can still be filled in.
  const ip = useLoad(async () => (await callHost(AppInfo.getDevServerHost)) || '');
  // Until the value has loaded there is nothing to save, and a press does nothing.
  const save = () => {
    if (ip.status === 'loaded') callHost(() => AppInfo.setDevServerHost(ip.data));
  };
  return (
    <TitledPage title="Dev Server" rightBtnIconOrText="Save" onPressRightBtn={save}>
      <Loaded load={ip}>
        {(text) => (
          <DebugField placeholder="RN Dev Host" value={text} onChangeText={(typed) => ip.update(() => typed.trim())} />
        )}
      </Loaded>
    </TitledPage>
  );
}
