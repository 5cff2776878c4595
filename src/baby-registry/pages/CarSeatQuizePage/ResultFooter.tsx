/*
 * Renders what comes below the recommended seats: a button for the seats still hidden, a list of
 * safety tips, and a panel that invites the user to a discussion. It keeps no state, so the parent
 * counts the hidden seats and reacts to both buttons through callbacks. The caller's margin insets
 * the tips only; the panel runs from edge to edge with its own padding.
 */
import { Image, StyleSheet, View } from 'react-native';
import { imageHost } from '#app/settings.ts';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { ArrowSources, ChevronSources, IconSizes } from '#components/system-icons/systemIcons.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { QUIZ_PURPLE } from './quiz.ts';
import { pointingRight } from './quizParts.tsx';

/**
 * Each text is also the React key of its row, so two tips must not be identical.
 */
const TIPS = [
  'When installing your car seat be sure to follow your car’s owner’s manual and seat instructions. Don’t guess.',
  'Be sure to keep track of your child’s growth (height and weight). As they grow, you can determine seat size and when it might be time to move up to the next level.',
  'Your baby car seat should be rear-facing until at least 2 years old, or until they have exceeded the rear-facing height or weight limits.',
  'If your car seat was damaged in any way or you have been in a serious car accident, you should replace it immediately.',
  'All car seats have an expiration date. Please check with the manufacturers so you know what it is.',
];

/**
 * File names inside the car_seat_result_page folder of the image host. They double as React keys,
 * so they have to differ.
 */
const CONCIERGES = ['customer-service-1_v2.png', 'customer-service-2.png', 'customer-service-3.png'];

interface Props {
  margin: number;
  /** The number of seats that are not shown yet. */
  hiddenCount: number;
  onMore(): void;
  onJoin(): void;
}

export function ResultFooter({ margin, hiddenCount, onMore, onJoin }: Props) {
  // Both buttons share this style although their icons differ: the rotation turns the chevron and
  // the arrow alike, and the tint gives them the quiz colour.
  const iconStyle = [pointingRight, { tintColor: QUIZ_PURPLE }];
  // The count is compared with 0 instead of being used as the condition itself, because a bare 0
  // would be rendered as text outside a Text element, which React Native rejects.
  return (
    <>
      {hiddenCount > 0 && (
        <VariantButton
          text={`See ${hiddenCount} More Options`}
          type="outlined"
          color={QUIZ_PURPLE}
          fontStyle="semibold"
          fontSize={16}
          endIcon={ChevronSources[IconSizes.P20]}
          iconStyle={iconStyle}
          style={styles.more}
          onPress={onMore}
        />
      )}
      <View style={[styles.tips, { marginHorizontal: margin }]}>
        <BoldText style={styles.heading}>Here are some additional tips that may be helpful--</BoldText>
        {TIPS.map((tip) => (
          <View key={tip} style={styles.tip}>
            <View style={styles.bullet} />
            <Text style={styles.tipText}>{tip}</Text>
          </View>
        ))}
      </View>
      <View style={[styles.concierge, { paddingBottom: iosSafeBottomPadding(50) }]}>
        <BoldText style={[styles.heading, styles.centred]}>
          Don’t see what you are looking for? Our concierge is here to help!
        </BoldText>
        <View style={styles.faces}>
          {CONCIERGES.map((name) => (
            <Image key={name} source={{ uri: `${imageHost}/car_seat_result_page/${name}` }} style={styles.face} />
          ))}
        </View>
        <VariantButton
          text="Join discussion"
          color="white"
          fontStyle="semibold"
          fontSize={18}
          textStyle={styles.purple}
          endIcon={ArrowSources[IconSizes.P24]}
          iconStyle={iconStyle}
          onPress={onJoin}
        />
      </View>
    </>
  );
}

/**
 * The bullet is 3 high beside text with a line height of 24, so a top margin of 11, about (24 - 3)
 * / 2, centres it on the first line even when the tip wraps.
 */
const styles = StyleSheet.create({
  more: { margin: 16, backgroundColor: 'transparent' },
  tips: { gap: 12, marginVertical: 24 },
  heading: { fontSize: 20, lineHeight: 24 },
  centred: { textAlign: 'center' },
  tip: { flexDirection: 'row', gap: 10 },
  bullet: { width: 3, height: 3, marginTop: 11, borderRadius: 1.5, backgroundColor: 'black' },
  tipText: { flex: 1, fontSize: 16, lineHeight: 24 },
  concierge: { gap: 24, padding: 32, backgroundColor: '#F7F7F7' },
  faces: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  face: { width: 70, height: 70 },
  purple: { color: QUIZ_PURPLE },
});
