/*
 * Draws one text field per poll answer and reports every change to its owner. It keeps no state:
 * `options` holds the texts and `numberOfOptions` the number of rows, so a row can exist before it
 * has a text. Typing, adding and deleting each call `onChange`, and the result shows only once the
 * owner passes new props.
 */
import { StyleSheet, View } from 'react-native';
import type { NewTopicState } from '#app/slices/newTopic.ts';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { ComposerConstants } from '#utils/ElementUtils.ts';

type Answers = Pick<NewTopicState, 'options' | 'numberOfOptions'>;

/**
 * At a minimum of 2 answers, three rows are the fewest that include an optional one, and only
 * optional rows have a button.
 */
export const MIN_ANSWER_ROWS = 3;
const { MIN_NUM_OF_OPTIONS, MAX_NUM_OF_OPTIONS, POLL_OPTION_MAX_LENGTH } = ComposerConstants;

interface Props extends Answers {
  /**
   * Gets only the changed fields, so the owner has to merge them into the rest.
   */
  onChange: (answers: Partial<Answers>) => void;
}

export function PollAnswers({ options, numberOfOptions, onChange }: Props) {
  // Fills rows without a text with undefined, which keeps positions right while typing: with
  // `['A']` and 3 rows, a C in the last row gives `['A', undefined, 'C']`.
  const rows = Array.from({ length: numberOfOptions }, (_, row) => options[row]);
  const addRow = () => onChange({ numberOfOptions: numberOfOptions + 1 });
  // Both fields change in one call. Deleting row 2 of A, B, C, D leaves A, B, D and 3 rows; a row
  // past the end of `options` only lowers the count.
  const deleteRow = (row: number) =>
    onChange({ options: options.filter((_, at) => at !== row), numberOfOptions: numberOfOptions - 1 });

  return inOrder(rows, (answer = '', row) => {
    const isOptional = row >= MIN_NUM_OF_OPTIONS;
    // At the maximum the last row gets a delete button like the other optional rows.
    const addsRow = row === numberOfOptions - 1 && numberOfOptions < MAX_NUM_OF_OPTIONS;
    return (
      <View style={styles.row}>
        <TextInput
          value={answer}
          placeholder={`Answer ${row + 1}${isOptional ? ' (optional)' : ''}`}
          placeholderTextColor="#BDBDBD"
          maxLength={POLL_OPTION_MAX_LENGTH}
          underlineColorAndroid="transparent"
          style={styles.input}
          onChangeText={(text) => onChange({ options: rows.map((old, at) => (at === row ? text : old)) })}
        />
        {isOptional && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={addsRow ? 'Add answer' : `Delete answer ${row + 1}`}
            style={styles.button}
            onPress={addsRow ? addRow : () => deleteRow(row)}
          >
            <Icon
              name={addsRow ? 'add-circle' : 'remove-circle'}
              color={addsRow ? J6Colors.nivoPurple : J6Colors.grey}
            />
          </Touchable>
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginVertical: 4,
    borderRadius: 8,
    backgroundColor: J6Colors.grayBg,
  },
  input: { flex: 1, height: 44, paddingHorizontal: 12, fontSize: 16 },
  button: { padding: 10 },
});
