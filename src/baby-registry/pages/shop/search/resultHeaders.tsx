/*
 * Provides the headers placed above search results, one for a search that found products and one
 * for a search that found none. Both offer to add a product by hand through `onAddOwn`. The empty
 * case also names the keyword and lists store channels to look in.
 */
import { StyleSheet, View } from 'react-native';
import { Channels, type StoreChannel } from '#baby-registry/components/customProduct/Channels.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

/**
 * The underlined words have no press handler; the touchable around the whole line takes the tap.
 * The question is a string in braces because JSX would drop its trailing space at the line break.
 */
const AddItHere = () => (
  <Text style={styles.question}>
    {"Can't find your product? "}
    <Text style={[styles.question, styles.link]}>Add it here!</Text>
  </Text>
);

export function ResultsHeader({ onAddOwn }: { onAddOwn: () => void }) {
  return (
    <Touchable accessibilityRole="button" style={[styles.line, styles.bar]} onPress={onAddOwn}>
      <AddItHere />
    </Touchable>
  );
}

interface NoResultsProps {
  /**
   * The searched keyword, shown in quotes, which must match the empty result beneath it rather
   * than text still being typed.
   */
  keyword: string;
  onPressChannel: (channel: StoreChannel) => void;
  onAddOwn: () => void;
}

/**
 * Choosing a channel and adding by hand are separate ways out: the first passes the chosen channel
 * to the caller, the second only signals the tap.
 */
export function NoResultsHeader({ keyword, onPressChannel, onAddOwn }: NoResultsProps) {
  return (
    <View>
      <SemiboldText style={styles.notFound}>
        {`"${keyword}" can not be found.\nTry adding this product from:`}
      </SemiboldText>
      <Channels onPressChannel={onPressChannel} />
      <Touchable accessibilityRole="button" style={styles.line} onPress={onAddOwn}>
        <AddItHere />
        <Icon name="chevron-right" size={16} color={J6Colors.nivoPurple} />
      </Touchable>
    </View>
  );
}

/**
 * `minHeight` instead of a fixed height lets a line grow with enlarged text. `flexShrink` makes
 * the question wrap before it pushes the chevron out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  bar: { backgroundColor: J6Colors.grayBg },
  question: { flexShrink: 1, fontSize: 14 },
  link: { color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
  notFound: { marginHorizontal: 24, marginTop: 32, fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
