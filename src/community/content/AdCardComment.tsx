/*
 * Draws a comment in a grey bubble with a small pointer at its top edge. The row with the author
 * appears if there is a name or an avatar, and shows whichever of the two is given.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '#components/j6/Text.tsx';

/** A quoted comment in a speech bubble. */
export function AdCardComment({
  content,
  userName,
  avatarUrl,
}: {
  content: string;
  userName?: string;
  avatarUrl?: string;
}) {
  return (
    <View style={styles.bubble}>
      <View style={styles.pointer} />
      {userName || avatarUrl ? (
        <View style={styles.user}>
          {avatarUrl ? <Image source={{ uri: avatarUrl }} style={styles.avatar} /> : null}
          {userName ? <Text style={styles.name}>{userName}</Text> : null}
        </View>
      ) : null}
      <Text style={styles.content}>{content}</Text>
    </View>
  );
}

/**
 * The bubble and its pointer must share one colour to look like a single shape.
 */
const GREY = '#f2f3f5';

/**
 * The pointer is a 12 by 12 square turned by 45 degrees. A top of -6 puts its centre on the
 * bubble's edge, so one corner sticks out and the rest blends in.
 */
const styles = StyleSheet.create({
  bubble: { marginTop: 8, padding: 12, borderRadius: 8, backgroundColor: GREY },
  pointer: {
    position: 'absolute',
    top: -6,
    left: 40,
    width: 12,
    height: 12,
    backgroundColor: GREY,
    transform: [{ rotate: '45deg' }],
  },
  user: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 6 },
  avatar: { width: 18, height: 18, borderRadius: 9 },
  name: { fontSize: 12 },
  content: { fontSize: 14, lineHeight: 19 },
});
