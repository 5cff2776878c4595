import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

export const GROUPED_BACKGROUND = '#EFEFF4';

/** A white block of a settings page, with an indented hairline between its rows. */
export const TableSection = ({ children }: { children: ReactNode }) => (
  <View style={styles.section}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={isValidElement(row) ? row.key : index}>
        {index > 0 && <View style={styles.line} />}
        {row}
      </Fragment>
    ))}
  </View>
);

export const TableHeading = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" style={[styles.small, styles.heading]}>
    {text}
  </Text>
);

export const TableNote = ({ text }: { text: string }) => <Text style={[styles.small, styles.note]}>{text}</Text>;

const styles = StyleSheet.create({
  section: {
    backgroundColor: 'white',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  line: { height: StyleSheet.hairlineWidth, marginLeft: 15, backgroundColor: J6Colors.border },
  small: { marginHorizontal: 15, fontSize: 13, lineHeight: 18, color: J6Colors.lightText },
  heading: { marginTop: 20, marginBottom: 6 },
  note: { marginVertical: 10 },
});
