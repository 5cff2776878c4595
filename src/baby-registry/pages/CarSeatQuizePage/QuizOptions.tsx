/*
 * Draws a question's options as a radio group, either as full-width rows or as a grid of two
 * columns. It holds no selection of its own: the chosen card follows from the answer prop, and a
 * press reports the option's value through onPick. The compact form changes sizes and font weight
 * but not behaviour.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Id } from '#api/records.ts';
import type { CarSeatQuestion } from '#baby-registry/data/carSeatRecords.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { optionValue, QUIZ_PURPLE } from './quiz.ts';

interface Props {
  question: CarSeatQuestion;
  answer?: Id;
  /** Renders the smaller cards of the editing screen. */
  compact?: boolean;
  onPick(value: Id): void;
}

export function QuizOptions({ question: { layout_type, options = [] }, answer, compact, onPick }: Props) {
  // The 80 covers side paddings of 32 each and a gap of 16 between two tiles. A window of 390
  // gives tiles 155 wide and, outside the compact form, 155 * 100 / 87, about 178 high.
  const width = (useWindowDimensions().width - 80) / 2;
  const isGrid = layout_type === 'grid';
  const tile = { width, height: compact ? 56 : (width * 100) / 87, borderRadius: compact ? 8 : 16 };
  const Label = compact ? Text : SemiboldText;
  return (
    <View accessibilityRole="radiogroup" style={[styles.options, isGrid && styles.grid]}>
      {options.map((option) => {
        const value = optionValue(option);
        // Compared as strings, because a saved id may be "2" where the option holds 2. Testing for
        // undefined lets an answer of 0 count as chosen.
        const isChosen = answer !== undefined && String(answer) === String(value);
        return (
          <Touchable
            key={value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={[styles.card, isGrid ? tile : styles.row, isChosen && styles.chosenCard]}
            onPress={() => onPick(value)}
          >
            <Label
              style={[
                styles.label,
                isGrid && styles.centred,
                isGrid && !compact && styles.large,
                isChosen && styles.chosen,
              ]}
            >
              {option.option}
            </Label>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Cards carry a white border of 3 even when not chosen, so choosing one changes the colour without
 * shifting the layout. In the grid, columnGap cancels the horizontal part of the gap, leaving the
 * space between tiles to justifyContent, while rows stay 16 apart.
 */
const styles = StyleSheet.create({
  options: { gap: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 0 },
  card: {
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 3,
    borderColor: 'white',
    backgroundColor: 'white',
  },
  row: { paddingVertical: 16, borderRadius: 8 },
  chosenCard: { borderColor: QUIZ_PURPLE },
  label: { fontSize: 16 },
  centred: { textAlign: 'center' },
  large: { fontSize: 24 },
  chosen: { color: QUIZ_PURPLE },
});
