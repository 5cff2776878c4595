import { StyleSheet } from 'react-native';
import { Loaded } from '#common/Loaded.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { askHost } from '#debug/askHost.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

/** Sets the machine from which the host loads its bundle in development. */
export function DevServerPage() {
  const ip = useLoad(async () => (await askHost(AppInfo.getDevServerHost)) || '');
  const save = () => {
    if (ip.status === 'loaded') askHost(() => AppInfo.setDevServerHost(ip.data));
  };
  return (
    <TitledPage title="Dev Server" rightBtnIconOrText="Save" onPressRightBtn={save}>
      <Loaded load={ip}>
        {(text) => (
          <TextInput
            placeholder="RN Dev Host"
            autoCapitalize="none"
            autoCorrect={false}
            value={text}
            onChangeText={(typed) => ip.update(() => typed.trim())}
            style={styles.field}
          />
        )}
      </Loaded>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 44,
    margin: 16,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: J6Colors.border,
  },
});
