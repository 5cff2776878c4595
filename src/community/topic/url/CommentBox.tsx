/*
 * Draws a button in the shape of an empty input at the foot of a page. It holds no text and takes
 * no typing; what a press leads to is up to the caller's onPress.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';

/** Looks like a text field, and opens the composer. */
export const CommentBox = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.bar, { paddingBottom: iosSafeBottomPadding(10) }]}>
    <Touchable accessibilityRole="button" style={styles.box} onPress={onPress}>
      <Text numberOfLines={1} style={styles.text}>
        Write something…
      </Text>
    </Touchable>
  </View>
);

/**
 * The paddingBottom set inline overrides the bottom side of the bar's padding, and the other three
 * sides stay at 10.
 */
const styles = StyleSheet.create({
  bar: { padding: 10, backgroundColor: J6Colors.lightGray },
  box: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  text: { fontSize: 16, color: J6Colors.lightText },
});
