/*
 * Renders the start button, with its wording and badge chosen by the intro's A/B test. Design A
 * puts a speech bubble over the button's upper edge, and the other design puts a coloured strip
 * behind the button. Both badges need a reward, and only then does the container reserve room
 * above the button.
 */
import { StyleSheet, View } from 'react-native';
import { introPageABTest } from '#baby-registry/data/brHelpers.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { SpeechBubble } from './img/speech_bubble.tsx';

/**
 * Shared by the container's top padding, the strip's line height and the bubble's offset, so these
 * move together.
 */
const BADGE_ROOM = 24;

interface Props {
  /** The giveaway's monthly prize in dollars. Without it there is no badge. */
  reward?: number;
  onPress: () => void;
}

/** The intro's start button with its giveaway badge, in the app's design. */
export function StartButton({ reward, onPress }: Props) {
  // The badges' places in the tree matter: the strip comes before the button and is painted under
  // it, while the bubble comes after and is painted over it. The bubble ignores touches, so a
  // press on it still reaches the button.
  const isDesignA = introPageABTest();
  const { BabyRegistry } = RegistryStr;
  return (
    <View style={[styles.action, { marginBottom: iosSafeBottomPadding(20) }, Boolean(reward) && styles.withBadge]}>
      {reward && !isDesignA ? (
        <View style={styles.strip}>
          <SemiboldText style={styles.stripText}>{`CHANCE TO WIN $${reward}`}</SemiboldText>
        </View>
      ) : null}
      <VariantButton
        text={isDesignA ? `Start Nivo ${BabyRegistry} Today` : `Start Your Nivo ${BabyRegistry}!`}
        fontStyle="semibold"
        fontSize={16}
        style={styles.button}
        onPress={onPress}
      />
      {reward && isDesignA ? (
        <View pointerEvents="none" style={styles.bubble}>
          <SpeechBubble style={StyleSheet.absoluteFill} />
          <BoldText
            allowFontScaling={false}
            numberOfLines={1}
            style={styles.bubbleText}
          >{`Chance to Win $${reward}`}</BoldText>
        </View>
      ) : null}
    </View>
  );
}

/**
 * With a badge the button spans 24 to 80. The strip spans 0 to 70, so it shows above the button
 * and behind its upper corners. The bubble spans 4 to 35 and overlaps the button by 11.
 */
const styles = StyleSheet.create({
  action: { marginHorizontal: 16 },
  withBadge: { paddingTop: BADGE_ROOM },
  button: { height: 56 },
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 70,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#FFEDAF',
  },
  /** White on pale yellow is legible only with the shadow. */
  stripText: {
    fontSize: 14,
    lineHeight: BADGE_ROOM,
    textAlign: 'center',
    color: 'white',
    textShadowColor: J6Colors.darkBrown,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  bubble: { position: 'absolute', top: BADGE_ROOM - 20, left: 16, width: 171, height: 31 },
  bubbleText: { fontSize: 15, lineHeight: 26, textAlign: 'center', color: 'white' },
});
