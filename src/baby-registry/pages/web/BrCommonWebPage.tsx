/*
 * Shows a web page in a sheet over a dimmed backdrop, with a close button that closes the whole
 * page. The target is passed on only if `isWebAddress` accepts it; otherwise the web view gets no
 * address, along with a notice that the link can't be opened.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainerTopContext } from '#app/contexts.ts';
import { sheetTop } from '#components/overlay/SlideUpSheet.tsx';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { isWebAddress } from '#utils/url.ts';
import { QXWebView } from './QXWebView.tsx';
import { WebNotice } from './WebNotice.tsx';

/** Any web page, as a sheet. In a container that is a sheet itself, it fills it. */
export function BrCommonWebPage({ targetUrl }: { targetUrl?: string }) {
  const closePage = useClosePage();
  // A container top above 0 means the page already sits in a sheet. The web view then starts at 0,
  // since a second offset would leave a gap above it.
  const isInSheet = useContext(ContainerTopContext) > 0;
  return (
    <View style={styles.backdrop}>
      <QXWebView
        initAddress={isWebAddress(targetUrl) ? targetUrl : undefined}
        notice={<WebNotice text="This link can’t be opened." />}
        top={isInSheet ? 0 : sheetTop()}
        onPressClose={closePage}
      />
    </View>
  );
}

const styles = StyleSheet.create({ backdrop: { flex: 1, backgroundColor: 'rgba(0,0,0,0.4)' } });
