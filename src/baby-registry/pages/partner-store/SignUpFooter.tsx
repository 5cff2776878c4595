/*
 * Draws a panel pinned to the bottom of the screen with one card for each store tab. A press on a
 * card hands the tab's sign-up URL, the tab itself and the page source to `doRegistry`, which the
 * store pages use for their buttons too. The panel keeps no state: its vertical position comes
 * from the caller's animated value, and the optional jump button only calls back.
 */
import { Animated, Image, StyleSheet, View } from 'react-native';
import type { TpbrTab } from '#api/partnerStoreRecords.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { doRegistry } from './doRegistry.ts';

interface Props {
  tabs: TpbrTab[];
  pageSource: string;
  /**
   * Added to the panel's resting position as `translateY`: 0 shows it in place, and a positive
   * value pushes it down towards the screen edge.
   */
  shift: Animated.Value;
  /**
   * Without a label there is no jump button, and `onJump` is not called.
   */
  jumpLabel?: string;
  onJump(): void;
}

/** The panel that floats over the tabs, with a sign-up card for every store. */
export function SignUpFooter({ tabs, pageSource, shift, jumpLabel, onJump }: Props) {
  // The bottom padding adds 12 to the safe area, so the cards stay above it while the white
  // background still reaches the screen edge. `channel_type` serves as the key and so must differ
  // between tabs.
  return (
    <Animated.View
      style={[styles.panel, { paddingBottom: iosSafeBottomPadding() + 12, transform: [{ translateY: shift }] }]}
    >
      {jumpLabel ? (
        <VariantButton text={jumpLabel} fontStyle="semibold" fontSize={16} style={styles.jump} onPress={onJump} />
      ) : null}
      <MarkdownText markdown={`Sign up for all ${tabs.length} registries for **FREE**`} textStyle={styles.line} />
      <View style={styles.cards}>
        {tabs.map((tab) => (
          <Touchable
            key={tab.channel_type}
            accessibilityRole="button"
            activeOpacity={0.8}
            style={[styles.card, { backgroundColor: tab.sign_up_cards?.card_color ?? J6Colors.nivoPurple }]}
            onPress={() =>
              doRegistry(LoggingEvent.BUTTON_CLICK_FLOATING_SIGNUP_BABY_REGISTRY, tab.sign_up_url, { tab, pageSource })
            }
          >
            <Image
              source={{ uri: tab.sign_up_cards?.img }}
              resizeMode="contain"
              tintColor="white"
              style={styles.image}
            />
            <MarkdownText markdown={tab.sign_up_cards?.tag} numberOfLines={2} textStyle={styles.tag} />
          </Touchable>
        ))}
      </View>
    </Animated.View>
  );
}

/**
 * The cards share the row equally but stop at 115 each, so with few stores `space-evenly` spreads
 * the spare width around them. The image is tinted white and the tag is white too, so a card
 * colour has to be dark enough for both.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: J6Colors.border,
    backgroundColor: 'white',
    boxShadow: '0 -2px 6px rgba(0, 0, 0, 0.08)',
  },
  jump: { height: 48, borderRadius: 0 },
  line: { fontSize: 16, lineHeight: 40, textAlign: 'center' },
  cards: { flexDirection: 'row', justifyContent: 'space-evenly', columnGap: 8, paddingHorizontal: 8 },
  card: {
    flex: 1,
    maxWidth: 115,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 6,
    padding: 8,
    borderRadius: 8,
  },
  image: { width: 90, height: 40 },
  tag: { fontSize: 13, textAlign: 'center', color: 'white' },
});
