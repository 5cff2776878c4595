/*
 * Draws one quiz question: an optional hint, the title, the options as cards and, once an option
 * is chosen, a "Next" button. It holds no state of its own. The chosen values are read from the
 * question's stored answer, a press goes out through `onChoose`, and the new answer comes back as
 * a changed `question`. Moving on is left to the parent.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Res } from '#baby-registry/data/Res.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { GridView } from '#components/GridView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LightText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { chosenValues, type Question } from './answers.ts';
import { RImage } from './RImage.tsx';

interface Props {
  question: Question;
  hintText?: string;
  hintTextStyle?: 'light' | 'regular';
  /**
   * Gets the value of the pressed option, also when that option is already chosen; the parent
   * decides whether this toggles it.
   */
  onChoose(value: string): void;
  onContinue(): void;
}

export function PreferenceQuestionView({ question, hintText, hintTextStyle, onChoose, onContinue }: Props) {
  const { content, options = [], layout_type, question_type } = question;
  // A list for both question types: a `multi_options` answer "bottle,pump" gives two values, while
  // any other answer stays whole, commas included.
  const chosen = chosenValues(question);
  const color = Res.ColorOnboardingTheme ?? J6Colors.nivoGreen;
  // Two options in a grid without pictures get taller cards and larger labels. Just the first
  // option's icon is looked at, so it stands for both.
  const hasTallCards = layout_type === 'grid' && options.length === 2 && !options[0]?.icon;
  const Hint = hintTextStyle === 'light' ? LightText : Text;

  const renderOption = ({ value, display_text, icon }: Question['options'][number]) => {
    // Drives the checked state for screen readers as well as the card and label colours, so the
    // two cannot disagree.
    const isChosen = chosen.includes(value);
    return (
      <Touchable
        accessibilityRole={question_type === 'multi_options' ? 'checkbox' : 'radio'}
        accessibilityLabel={display_text || value}
        aria-checked={isChosen}
        activeOpacity={0.8}
        style={[styles.card, hasTallCards && styles.tallCard, isChosen && { backgroundColor: color }]}
        onPress={() => onChoose(value)}
      >
        {icon ? <RImage source={{ uri: icon }} width={105} /> : null}
        {display_text ? (
          <SemiboldText style={[styles.label, hasTallCards && styles.tallLabel, isChosen && styles.chosenLabel]}>
            {display_text}
          </SemiboldText>
        ) : null}
      </Touchable>
    );
  };

  // "Next" depends on a chosen value that is still among the options. A stored answer that matches
  // none of them marks no card and shows no button. The button sits outside the scroll view, so it
  // stays in place while a long list scrolls.
  return (
    <>
      <ScrollView contentContainerStyle={styles.column}>
        {hintText ? <Hint style={styles.hint}>{hintText}</Hint> : null}
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {content}
        </SemiboldText>
        <GridView
          data={options}
          rowCount={layout_type === 'row' ? 1 : 2}
          rowSpace={16}
          centerShortRow
          renderItem={renderOption}
        />
      </ScrollView>
      {options.some(({ value }) => chosen.includes(value)) && (
        <ButtonV2
          text="Next"
          upperCase={false}
          color={color}
          endIcon="arrow-right"
          iconStyle={styles.nextIcon}
          style={styles.next}
          textStyle={styles.nextText}
          onPress={onContinue}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  column: { paddingTop: 90, paddingHorizontal: 24 },
  hint: { fontSize: 16, textAlign: 'center', color: J6Colors.darkText },
  title: { marginBottom: 36, fontSize: 24, lineHeight: 30, textAlign: 'center' },
  card: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 8,
    minHeight: 48,
    marginBottom: 16,
    padding: 12,
    borderRadius: 12,
    backgroundColor: 'white',
    boxShadow: '0 2px 10px rgba(69, 64, 112, 0.12)',
  },
  tallCard: { minHeight: 176 },
  label: { fontSize: 16, lineHeight: 20, textAlign: 'center', color: 'black' },
  tallLabel: { fontSize: 24, lineHeight: 30 },
  chosenLabel: { color: 'white' },
  next: { height: 54, marginHorizontal: 16, marginBottom: 40, borderRadius: 8 },
  nextText: { fontSize: 18, letterSpacing: 0 },
  nextIcon: { width: 18, height: 18 },
});
