/*
 * Lists facts about the build, the user and the device, opens a typed deep link, and leads to
 * further developer pages. The facts and the links are plain objects turned into rows in the order
 * they are written, so adding an entry is enough to add a row. Pressing the highlighted value of a
 * fact copies it to the clipboard.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { packageManifest } from '#app/packageManifest.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { InputLine } from '#nivo-ui/InputLine.tsx';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { DebugRow } from './DebugRow.tsx';

/**
 * The key is both the row's title and its React key. The calls sit inside arrow functions so that
 * nothing opens until a press.
 */
const LINKS = {
  'Apply Beta Bundle >': () => NativeNavigator.showURL('/debug/beta-bundles'),
  'RN Dev Server': () => NativeNavigator.showURL('/debug/rn-dev-server'),
  'BR Tutorial debug >': () => NativeNavigator.showURL('/debug/br-tutorial'),
  '---DEBUGGERS--- >': () => PageNav.openDebugPage(),
};

/**
 * Receives the highlighted text from the pressed fact and confirms with a toast, since a clipboard
 * write has no visible effect of its own.
 */
function copy(value: string) {
  Clipboard.setString(value);
  Toast.showMessage('Copied!');
}

/** The details to quote in a problem report, and links to the other developer pages. */
export function DebugMenuPage() {
  // The link is handed to openURL exactly as typed, without trimming or checking; the input turns
  // off capitalisation and correction so that the keyboard does not alter it.
  const [deepLink, setDeepLink] = useState('');
  // The user arrives asynchronously, so the page first renders with an empty 'User Id' and fills
  // it in after the load.
  const { data: currentUser } = useLoad(() => AppInfo.getCurrentUser());
  // Built again on each render, including each keystroke in the link field. An empty commit hash
  // also falls back to 'development build' because of the || operator, while a null or undefined
  // value is later shown as empty text.
  const facts = {
    'Package Version': packageManifest.version,
    'Commit Hash': packageManifest.commit_hash || 'development build',
    'User Id': currentUser?.id,
    'Bundle Id': AppInfo.getBundleId(),
    'App Version': AppInfo.getAppVersion(),
    'Build Number': AppInfo.getBuildNumber(),
    'Device Model': AppInfo.getDeviceModel(),
    'Device Id': AppInfo.getDeviceId(),
    Locale: AppInfo.getLocale(),
    'Time Zone': AppInfo.getTimeZone(),
  };

  // With "handled", a tap on OPEN or on a row works at once while the keyboard is up; by default
  // the first tap would only close the keyboard.
  return (
    <TitledPage title="Debug">
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.header}>
          {Object.entries(facts).map(([label, value]) => (
            <HighlightText
              key={label}
              text={[`${label}: `, String(value ?? '')]}
              highlightFont="semibold"
              onPressHighlightText={copy}
            />
          ))}
          <View style={styles.link}>
            <InputLine
              placeholder="deep link url"
              autoCapitalize="none"
              autoCorrect={false}
              value={deepLink}
              onChangeText={setDeepLink}
              style={styles.field}
            />
            <ButtonV2 text="OPEN" style={styles.open} onPress={() => NativeNavigator.openURL(deepLink)} />
          </View>
        </View>
        {Object.entries(LINKS).map(([title, open]) => (
          <DebugRow key={title} title={title} onPress={open} />
        ))}
      </ScrollView>
    </TitledPage>
  );
}

/**
 * The zero minimum width and paddings of the open style let the small 60 by 30 size hold against
 * larger values from the button.
 */
const styles = StyleSheet.create({
  header: { padding: 24, gap: 6 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  field: { flex: 1 },
  open: { width: 60, height: 30, minWidth: 0, paddingHorizontal: 0, paddingVertical: 0 },
});
