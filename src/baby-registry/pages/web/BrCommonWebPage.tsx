import { StyleSheet, View } from 'react-native';
import { sheetTop } from '#components/overlay/SlideUpSheet.tsx';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { isWebAddress } from '#utils/url.ts';
import { QXWebView } from './QXWebView.tsx';
import { WebNotice } from './WebNotice.tsx';

/** Any web page, as a sheet. */
export function BrCommonWebPage({ targetUrl }: { targetUrl?: string }) {
  const closePage = useClosePage();
  return (
    <View style={styles.backdrop}>
      <QXWebView
        initAddress={isWebAddress(targetUrl) ? targetUrl : undefined}
        notice={<WebNotice text="This link can’t be opened." />}
        top={sheetTop()}
        onPressClose={closePage}
      />
    </View>
  );
}

const styles = StyleSheet.create({ backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.4)' } });
