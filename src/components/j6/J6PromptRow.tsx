/*
 * Draws a coloured row with a text, an optional picture, an optional main button and a close
 * button. Both buttons share one helper, which hides the row and then calls the parent's callback,
 * so the parent need not remove the row itself.
 */
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from './J6Button.tsx';
import { Text } from './Text.tsx';

interface J6PromptRowProps {
  body?: string;
  /** Rendered behind the text. */
  backgroundImage?: PictureSource;
  /**
   * Styles the background picture, not the close icon. It comes after the default position and can
   * override it.
   */
  iconStyle?: StyleProp<ImageStyle>;
  /** The main button shows only with both its title and its action. */
  buttonTitle?: string;
  onMainButtonPress?: () => void;
  /**
   * Optional: the close button is there without it and still hides the row.
   */
  onCloseButtonPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A promotion that disappears permanently once one of its buttons is pressed. */
export function J6PromptRow(props: J6PromptRowProps) {
  const { body, backgroundImage, iconStyle, buttonTitle, onMainButtonPress, onCloseButtonPress, style } = props;
  // Lives as long as this mounted row. New props do not reset it, but a row that is mounted anew
  // starts visible.
  const [hidden, setHidden] = useState(false);
  // Has to stay below the hook, since React needs the same hooks to run in each render.
  if (hidden) return null;
  // Returns the handler instead of running it, so it can be called while rendering. The row is
  // hidden before the action runs, and therefore also when the action is missing or throws.
  const hideAnd = (action?: () => void) => () => {
    setHidden(true);
    action?.();
  };
  return (
    <View style={[styles.row, style]}>
      {backgroundImage && <PictureView source={backgroundImage} style={[styles.background, iconStyle]} />}
      <View style={styles.content}>
        <Text style={styles.body}>{body}</Text>
        {buttonTitle && onMainButtonPress && (
          <J6Button
            text={buttonTitle}
            onPress={hideAnd(onMainButtonPress)}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        )}
      </View>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={touchArea(20)}
        onPress={hideAnd(onCloseButtonPress)}
        style={styles.close}
      >
        <Icon name="close" size={20} color="white" />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 80,
    paddingVertical: 24,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#6771ff',
  },
  background: { position: 'absolute', top: 2, left: 5 },
  content: { alignItems: 'center' },
  body: { fontSize: 16, lineHeight: 18, textAlign: 'center', color: 'white' },
  button: { height: 30, marginTop: 12, paddingHorizontal: 30, borderRadius: 15, backgroundColor: 'white' },
  buttonText: { fontSize: 15 },
  close: { position: 'absolute', top: 12, right: 8 },
});
