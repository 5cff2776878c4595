/*
 * Draws the top of the result screen: a purple picture with the title, the edit button, the lead
 * text and the back button over it. The picture is positioned absolutely, so the title and the
 * lead alone decide the header's height. Child order matters, as later children are painted over
 * earlier ones: the backdrop has to stay first and the back button last.
 */
import { StyleSheet, View } from 'react-native';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { getPencilSources, IconFillStyles, IconSizes } from '#components/system-icons/systemIcons.tsx';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { ResultBackdrop } from './img/quizPictures.tsx';
import { QUIZ_PURPLE } from './quiz.ts';
import { BackChevron } from './quizParts.tsx';

interface Props {
  margin: number;
  onBack(): void;
  onEdit(): void;
}

/** The result's title. Its backdrop reaches further down, behind the first card. */
export function ResultHeader({ margin, onBack, onEdit }: Props) {
  // The back button sits 25 below this inset and the title row 70 below it. With an inset of 44
  // they start at 69 and 114, so a change to one offset has to keep clear of the other.
  const statusBarInset = useStatusBarInset();
  return (
    <View style={{ paddingTop: 70 + statusBarInset }}>
      <View style={styles.backdrop}>
        <ResultBackdrop />
      </View>
      <View style={[styles.titleRow, { marginLeft: margin }]}>
        <BoldText accessibilityRole="header" style={styles.title}>
          {'Based on your\nanswers,'}
        </BoldText>
        <VariantButton
          text="Edit Answers"
          type="outlined"
          color={QUIZ_PURPLE}
          fontStyle="semibold"
          fontSize={16}
          startIcon={getPencilSources(IconSizes.P20, IconFillStyles.Filled)}
          iconStyle={{ tintColor: QUIZ_PURPLE }}
          style={styles.edit}
          onPress={onEdit}
        />
      </View>
      <Text style={[styles.lead, { marginHorizontal: margin }]}>
        we have come up with the following recommendations to get you started:
      </Text>
      <BackChevron style={styles.back} onPress={onBack} />
    </View>
  );
}

/**
 * The title row has a left margin only, so the edit button touches the right screen edge; that is
 * why just its left corners are rounded.
 */
const styles = StyleSheet.create({
  backdrop: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  back: { left: 0, padding: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, fontSize: 28, lineHeight: 32, color: 'white' },
  edit: {
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderWidth: 0,
    borderRadius: 0,
    borderTopLeftRadius: 14,
    borderBottomLeftRadius: 14,
  },
  lead: { marginTop: 12, marginBottom: 24, fontSize: 18, lineHeight: 23, color: 'white' },
});
