import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { SemiboldText } from '#components/j6/Text.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';

interface Props extends Pick<ViewProps, 'children' | 'onLayout'> {
  title: string;
  /** Rendered at the right of the title. */
  action?: ReactNode;
}

/** A titled block of the page, with the band after it. */
export function Section({ title, action, children, onLayout }: Props) {
  return (
    <View onLayout={onLayout}>
      <View style={styles.titleRow}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {title}
        </SemiboldText>
        {action}
      </View>
      {children}
      <SectionSeparator />
    </View>
  );
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 16 },
  title: { flex: 1, fontSize: 16 },
});
