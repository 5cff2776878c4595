/*
 * Draws the end of a paged list from its loading state: a spinner, a retry button, a closing text
 * or blank space. The checks run in order, and the first that fits decides.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import type { LoadingState } from './usePagedLoad.ts';

interface Props {
  loadingState: LoadingState;
  /** Whether the list already shows a spinner at its top. */
  refreshing?: boolean;
  noResult?: boolean;
  onRetry?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function LoadingMoreFooter({ loadingState, refreshing, noResult, onRetry, style }: Props): ReactNode {
  // During a refresh this falls through to the text or the blank space, so the footer adds no
  // second spinner.
  if (loadingState === 'loading' && !refreshing) {
    return <ActivityIndicator accessibilityLabel="Loading" color={J6Colors.darkText} style={[styles.sign, style]} />;
  }
  if (loadingState === 'failed') {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Try again"
        onPress={onRetry}
        style={[styles.sign, style]}
      >
        <Icon name="refresh" />
      </Pressable>
    );
  }
  // `loaded-all` wins over `noResult`, so an empty list reads `No result` only while its state is
  // something else.
  const text = loadingState === 'loaded-all' ? 'No more data' : noResult && 'No result';
  return text ? <Text style={[styles.text, style]}>{text}</Text> : <View style={[styles.space, style]} />;
}

const styles = StyleSheet.create({
  sign: { alignItems: 'center', padding: 16, paddingBottom: 40 },
  text: { paddingVertical: 25, paddingBottom: 68, fontSize: 16, color: J6Colors.lightText, textAlign: 'center' },
  space: { height: 68 },
});
