/*
 * Shows the invitation and leads through the flow with two pieces of state. "Verify Now" opens the
 * dialog, the dialog returns a certificate address, and that address brings up the share panel on
 * top. The invitation stays mounted beneath the panel.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { AmbassadorSharePanel } from './AmbassadorSharePanel.tsx';
import { BottomBar, WideButton } from './ambassadorParts.tsx';
import { AMBASSADOR_PINK } from './ambassadorPink.ts';
import { InstagramVerifyDialog } from './InstagramVerifyDialog.tsx';
import { Invitation } from './Invitation.tsx';
import { useLayoutFix } from './useLayoutFix.ts';

/** The ambassador flow: the invitation, the check of an Instagram handle, and a certificate to share. */
export function AmbassadorInvitePage({ pageSource }: { pageSource: string }) {
  const [isVerifying, setVerifying] = useState(false);
  // Undefined until a handle has been verified. Nothing here clears it, so the share panel stays
  // for the rest of the page's life.
  const [imgUrl, setImgUrl] = useState<string>();
  // A change of `key` remounts everything inside the view that carries it.
  const { key, onLayout } = useLayoutFix();
  useOnMount(() => LoggingEvent.PAGE_IMPRESSION_AMBASSADOR_INTRO_PAGE({ page_source: pageSource }));
  const verify = () => {
    setVerifying(true);
    LoggingEvent.BUTTON_CLICK_AMBASSADOR_INTRO_VERIFY_NOW({ page_source: pageSource });
  };
  // The dialog and the panel stand outside the keyed view, so a remount of the invitation loses
  // neither the typed handle nor the panel. Once the panel covers the invitation, `aria-hidden`
  // keeps screen readers off it.
  return (
    <>
      <View key={key} aria-hidden={Boolean(imgUrl)} style={styles.page} onLayout={onLayout}>
        <StatusBar statusBarStyle="dark-content" />
        <Invitation />
        <BottomBar>
          <Text style={styles.expiry}>
            This invite will expire within
            <SemiboldText style={styles.days}>{' 7 '}</SemiboldText>
            days.
          </Text>
          <WideButton text="Verify Now" style={styles.verify} onPress={verify} />
        </BottomBar>
      </View>
      <InstagramVerifyDialog visible={isVerifying} onClose={() => setVerifying(false)} onVerified={setImgUrl} />
      {imgUrl && <AmbassadorSharePanel imgUrl={imgUrl} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  expiry: { fontSize: 14, textAlign: 'center', color: J6Colors.darkText },
  days: { fontSize: 14, color: J6Colors.highlightRed },
  verify: { backgroundColor: AMBASSADOR_PINK },
});
