/*
 * Renders the content of an alert, while the caller supplies `close` and so decides whether an
 * action may run. Both buttons come from one helper, which calls `close` first and goes on only if
 * that returned true.
 */
import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';

/**
 * An action without a name still gets a button, with the default label. Without a callback, its
 * press only closes the alert.
 */
interface AlertAction {
  name?: string;
  action?: () => void;
}

export interface AlertTexts {
  title?: string;
  message?: string;
  leftAction?: AlertAction;
  rightAction?: AlertAction;
}

/**
 * A function, so that the window's width is read at each call and not once on import. A window 400
 * wide gives a maximum of 280.
 */
export const alertStyle = (): ViewStyle => ({ alignItems: 'center', maxWidth: Dimensions.get('window').width * 0.7 });

/** A title, a message and up to two buttons. */
export function AlertContent({
  title,
  message,
  leftAction,
  rightAction,
  close,
}: AlertTexts & { close(): boolean }): ReactNode {
  // Without an action there is no button, and the other one then fills the row through its `flex:
  // 1`.
  const button = (action: AlertAction | undefined, name: string) =>
    action && (
      <VariantButton
        type="text"
        text={action.name || name}
        style={styles.button}
        onPress={() => {
          // Closed first: the action may open the next modal.
          if (close()) action.action?.();
        }}
      />
    );
  return (
    <View style={styles.content}>
      {title ? (
        <SemiboldText accessibilityRole="header" style={[styles.text, styles.title]}>
          {title}
        </SemiboldText>
      ) : null}
      {message ? <Text style={[styles.text, styles.message]}>{message}</Text> : null}
      <View style={styles.divider} />
      <View style={styles.buttons}>
        {button(leftAction, 'Cancel')}
        {button(rightAction, 'Ok')}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', alignItems: 'center', paddingTop: 16 },
  text: { color: J6Colors.darkText, textAlign: 'center', paddingHorizontal: 16 },
  title: { fontSize: 18, lineHeight: 24, paddingBottom: 8 },
  message: { fontSize: 16, lineHeight: 22, paddingBottom: 16 },
  divider: { width: '100%', height: 1, backgroundColor: J6Colors.border },
  buttons: { flexDirection: 'row', width: '100%', height: 40 },
  button: { flex: 1, height: '100%' },
});
