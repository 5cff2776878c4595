/*
 * Shows a link on one line beside a button that copies it. A tap switches the button to a disabled
 * "Copied!" state, logs the click, writes the clipboard and shows a toast. One constant times both
 * the toast and the return of the button to "COPY".
 */
import Clipboard from '@react-native-clipboard/clipboard';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

const COPIED_DURATION = 3000;

interface Props {
  link: string;
  /**
   * Only changes what is shown; the clipboard gets `link`. When left out, the two are the same.
   */
  displayLink?: string;
  pageSource?: string;
}

export function CopyLinkRow({ link, displayLink = link, pageSource }: Props) {
  const [copied, setCopied] = useState(false);
  const timers = useTimers();
  const copy = () => {
    // Set first because `copied` also disables the button: a second tap within the 3000 ms neither
    // logs nor copies again. An empty `link` disables the button as well.
    setCopied(true);
    BrAppInfo.log(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_SHARE_LINK, { page_source: pageSource, type: 'copy' });
    Clipboard.setString(link);
    // Without this the button would stay disabled after the first copy.
    timers.after(COPIED_DURATION, () => setCopied(false));
    NivoToast.success('Copied!', { duration: COPIED_DURATION });
  };
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={styles.link}>
        {displayLink}
      </Text>
      <Touchable
        accessibilityRole="button"
        disabled={copied || !link}
        style={[styles.button, copied && styles.copied]}
        onPress={copy}
      >
        <SemiboldText style={styles.label}>{copied ? 'Copied!' : 'COPY'}</SemiboldText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: 44,
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  link: { flex: 1, alignSelf: 'center', paddingHorizontal: 12, fontSize: 16, color: J6Colors.lightText },
  button: { width: 60, alignItems: 'center', justifyContent: 'center', backgroundColor: '#e4f6e0' },
  copied: { backgroundColor: 'white', borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: J6Colors.border },
  label: { fontSize: 13, color: J6Colors.nivoGreen },
});
