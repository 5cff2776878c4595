import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';

type Props = ComponentProps<typeof NavigationBarVSimple> & Pick<ComponentProps<typeof View>, 'children' | 'style'>;

/** A white page under the simple title bar, which gets the other props. */
export function TitledPage({ children, style, ...bar }: Props) {
  return (
    <View style={[styles.page, style]}>
      <NavigationBarVSimple {...bar} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
