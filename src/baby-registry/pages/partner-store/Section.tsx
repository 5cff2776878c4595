/*
 * Lays out one block of a store page: an optional divider and heading, then the children with a
 * gap of 16 between them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

interface Props extends Pick<ViewProps, 'onLayout'> {
  /**
   * An empty title counts as none, so no blank heading takes up a gap.
   */
  title?: string;
  /**
   * For the block at the top of a page: it drops the grey band and puts 16 of padding in its
   * place.
   */
  hideDivider?: boolean;
  children: ReactNode;
}

export function Section({ title, hideDivider, onLayout, children }: Props) {
  return (
    <View style={[styles.section, hideDivider && styles.first]} onLayout={onLayout}>
      {!hideDivider && <View style={styles.divider} />}
      {title ? (
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {title}
        </SemiboldText>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { rowGap: 16, paddingBottom: 16 },
  first: { paddingTop: 16 },
  divider: {
    height: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
    backgroundColor: J6Colors.grayBg,
  },
  title: { marginHorizontal: 16, fontSize: 18 },
});
