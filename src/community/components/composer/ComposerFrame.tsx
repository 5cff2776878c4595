import type { ReactNode } from 'react';
import { ActivityIndicator, Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AndroidSoftInputMode } from '#components/j6/AndroidSoftInputMode.ts';
import { Text } from '#components/j6/Text.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { QXKeyboardAvoidingView } from './QXKeyboardAvoidingView.tsx';

interface SecondStep {
  /** Covers everything under the title bar while it is shown, and stays mounted while it is not. */
  content: ReactNode;
  isShown: boolean;
  onBack: () => void;
}

interface Props {
  /** Renders the title bar. `goBack` follows the same rule as Android's back key. */
  renderBar: (goBack: () => void) => ReactNode;
  /** The scrolling fields. */
  children: ReactNode;
  /** Stays visible under the fields. */
  tools?: ReactNode;
  secondStep?: SecondStep;
  /** Layers over the whole page: sheets, dialogs, a mask. */
  overlay?: ReactNode;
  /** While set, back has no effect. */
  saving?: boolean;
  /** While saving, an overlay with this text covers the page. */
  savingText?: string;
  /** When it returns true, back offers "Discard changes" instead of closing the page. */
  hasChanges?: () => boolean;
  onDiscard?: () => void;
  /** Called when the user presses back to close the page, whatever she then chooses in the sheet. */
  onClosePressed?: () => void;
}

/** The frame of every composer: its layout above the keyboard, the saving overlay and the handling of back. */
export function ComposerFrame(props: Props) {
  const { renderBar, children, tools, secondStep, overlay, saving, savingText } = props;
  const latest = useLatest(props);
  const isMounted = useIsMounted();

  const discard = () => {
    if (!isMounted()) return;
    latest.current.onDiscard?.();
    NativeNavigator.popOrDismiss();
  };
  const goBack = () => {
    const { saving, secondStep, hasChanges, onClosePressed } = latest.current;
    if (saving) return;
    if (secondStep?.isShown) return secondStep.onBack();
    if (hasChanges?.()) NativeNavigator.popDialog([{ title: 'Discard changes', action: discard }]);
    else NativeNavigator.popOrDismiss();
    onClosePressed?.();
  };
  useBackButton(() => {
    goBack();
    return true;
  });
  useOnMount(() => AppInfo.setAndroidInputSoftMode(AndroidSoftInputMode.SOFT_INPUT_ADJUST_RESIZE));

  return (
    <View style={styles.page}>
      {/* This view must not be flattened, or Android would raise the elevated title bar above the saving overlay. */}
      <View collapsable={false} style={styles.fill}>
        <QXKeyboardAvoidingView>
          {renderBar(goBack)}
          <View style={styles.body}>
            <View style={styles.fill} aria-hidden={secondStep?.isShown}>
              <ScrollView
                keyboardShouldPersistTaps="handled"
                keyboardDismissMode={Platform.OS === 'ios' ? 'interactive' : 'on-drag'}
              >
                {children}
              </ScrollView>
              {tools}
            </View>
            {secondStep && <StepLayer {...secondStep} />}
          </View>
        </QXKeyboardAvoidingView>
      </View>
      {overlay}
      {saving && savingText ? (
        <View aria-modal aria-live="polite" style={[StyleSheet.absoluteFill, styles.veil]}>
          <ActivityIndicator color="white" />
          <Text style={styles.veilText}>{savingText}</Text>
        </View>
      ) : null}
    </View>
  );
}

function StepLayer({ content, isShown }: SecondStep) {
  const { width } = useWindowDimensions();
  const position = { transform: [{ translateX: isShown ? 0 : width }] };
  return (
    <View aria-hidden={!isShown} style={[StyleSheet.absoluteFill, styles.page, position]}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  body: { flex: 1, overflow: 'hidden' },
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000bb' },
  veilText: { marginTop: 8, lineHeight: 24, color: 'white', textAlign: 'center' },
});
