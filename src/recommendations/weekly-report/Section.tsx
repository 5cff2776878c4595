/*
 * Gives a part of the report its padding and its centred headings, with the content below them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText } from '#components/j6/Text.tsx';

interface Props {
  icon?: ReactNode;
  /** Each heading is one line. */
  headings: string[];
  children: ReactNode;
}

/**
 * The accessible wrapper makes a screen reader read the icon and all the lines as one header. Each
 * heading is also its own key, so the headings of a section must differ.
 */
export const Section = ({ icon, headings, children }: Props) => (
  <View style={styles.section}>
    <View accessible accessibilityRole="header" style={styles.headings}>
      {icon}
      {headings.map((heading) => (
        <BoldText key={heading} style={styles.heading}>
          {heading}
        </BoldText>
      ))}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 16, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 28 },
  headings: { alignItems: 'center', gap: 4 },
  heading: { fontSize: 20, color: J6Colors.darkText, textAlign: 'center' },
});
