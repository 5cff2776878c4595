import { StyleSheet, View, type ViewProps } from 'react-native';
import { J6Colors } from './j6/J6Colors.ts';

type Props = Pick<ViewProps, 'style' | 'children'>;

/** The band between two blocks of a page. */
export function SectionSeparator({ style, children }: Props) {
  return <View style={[styles.band, style]}>{children}</View>;
}

/** For a section list's separator slot: renders the band between two sections only. */
export function SectionSeparatorForSectionList(props: Props & { leadingItem?: unknown; trailingSection?: unknown }) {
  return props.leadingItem != null && props.trailingSection ? <SectionSeparator {...props} /> : null;
}

const styles = StyleSheet.create({
  band: {
    paddingVertical: 4,
    backgroundColor: '#f9fafa',
    borderColor: J6Colors.border,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
