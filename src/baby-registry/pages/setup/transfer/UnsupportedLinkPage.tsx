/*
 * Tells the user that the opened page was not recognised as a registry and offers to report it.
 * The report button hands the last known link to the browser's own reporting function, confirms
 * with a toast and then closes the page. The page keeps no state, and everything it acts on comes
 * in through props.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductLinkBrowserHandle } from '#community/components/goods/ProductLinkBrowser.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { NetworkErrorPicture } from '#img/network_error.tsx';

interface Props {
  /** The last link that the browser reported. */
  currentRegistryLink?: string;
  /**
   * Typed from the browser's handle, so a change to that method's signature shows up here as a
   * type error.
   */
  reportFailedUrl: ProductLinkBrowserHandle['reportFailedUrl'];
  onClose(): void;
}

/** An error page for the browser's `showErrorPage`. The transfer page toasts the service's reason instead. */
export function UnsupportedLinkPage({ currentRegistryLink, reportFailedUrl, onClose }: Props) {
  // With no link, or an empty one, there is nothing to report, so both the call and the toast are
  // skipped. `onClose` runs in either case, so the button is also a way out of the page.
  const report = () => {
    if (currentRegistryLink) {
      reportFailedUrl(currentRegistryLink);
      NivoToast.success('Problem reported.');
    }
    onClose();
  };
  return (
    <View style={styles.page}>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        Incorrect/unsupported Registry URL
      </SemiboldText>
      <NetworkErrorPicture />
      <Text style={styles.text}>
        {
          'Sorry, we are not able to locate your registry. Please make sure that your registry page is opened up. Note: Nivo currently supports transferring items from '
        }
        <SemiboldText style={styles.text}>Amazon, Target, buybuyBABY</SemiboldText>
        {' only.'}
      </Text>
      <J6Button text="Report this problem" textStyle={styles.report} onPress={report} />
    </View>
  );
}

/**
 * `page` fills its container with an opaque white background, so nothing behind the error shows
 * through.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24, backgroundColor: 'white' },
  title: { fontSize: 20, textAlign: 'center' },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center' },
  report: { fontSize: 15, textDecorationLine: 'underline' },
});
