import { type ReactNode, useContext } from 'react';
import { KeyboardAvoidingView, type KeyboardAvoidingViewProps, Platform, StyleSheet, View } from 'react-native';
import { PageRouteContext } from '#app/contexts.ts';
import { iosPresentTopGapHeight } from '#utils/screen.ts';

interface Props extends Pick<KeyboardAvoidingViewProps, 'behavior' | 'style' | 'children'> {
  isIosOnly?: boolean;
}

/** Keeps a page's content above the keyboard. */
export function QXKeyboardAvoidingView({ isIosOnly = true, behavior = 'padding', style, children }: Props): ReactNode {
  const { isPresented } = useContext(PageRouteContext);
  if (isIosOnly && Platform.OS === 'android') return children;
  return (
    <KeyboardAvoidingView behavior={behavior} style={[styles.fill, style]}>
      {children}
      {/* A presented page sits lower on the screen than the keyboard-avoiding view assumes. */}
      {isPresented && <View style={{ height: iosPresentTopGapHeight() }} />}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
