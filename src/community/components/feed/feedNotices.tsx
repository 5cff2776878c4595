/*
 * Holds the notices that a feed shows in place of topics or on top of them. They keep no state,
 * and the list decides when each appears and what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { StartDiscussion } from './img/start_discussion.tsx';

export const FeedError = ({ onRetry }: { onRetry(): void }) => (
  <View style={styles.notice}>
    <Icon name="refresh" size={64} color={J6Colors.nivoPurple40} />
    <Text style={styles.text}>Take a stretch break while the Internet is hiccuping.</Text>
    <Text style={styles.text}>Done?</Text>
    <PillButton text="Try again!" highlighted onPress={onRetry} />
  </View>
);

/**
 * Someone who cannot create topics here gets 'No result' alone, without the picture and the
 * invitation.
 */
export const EmptyFeed = ({ canCreate }: { canCreate: boolean }) => (
  <View style={styles.notice}>
    {canCreate && <StartDiscussion />}
    {canCreate && <SemiboldText style={styles.title}>Start a discussion!</SemiboldText>}
    <Text style={styles.text}>{canCreate ? 'Post a topic, a poll or a photo now!' : 'No result'}</Text>
  </View>
);

/**
 * Its style positions it absolutely, so it floats over the list without pushing rows down. It
 * needs a parent that spans the feed and has to come after the list to be drawn above it.
 */
export const NewTopicsPill = ({ onPress }: { onPress(): void }) => (
  <PillButton text="Tap to see new topics" highlighted style={styles.pill} onPress={onPress} />
);

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 10, padding: 32 },
  title: { fontSize: 18 },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 22, color: J6Colors.lightText },
  pill: {
    position: 'absolute',
    top: 10,
    alignSelf: 'center',
    borderRadius: 16,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.25)',
  },
});
