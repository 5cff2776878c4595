import { type ReactNode, useContext, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { Tooltip } from '#components/tooltip/Tooltip.ts';
import { Text } from '#nivo-ui/Text.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

const MESSAGE = "I'm trying to undo all changes since my last commit.";

export function TooltipDemo(): ReactNode {
  const page = useContext(PageContext);
  const upper = useRef<View>(null);
  const lower = useRef<View>(null);

  useOnMount(() => {
    Tooltip.show(page, MESSAGE, () => lower.current, { key: 'tooltip-2', pointerShape: 'arrow', action: 'got id' });
    const dismiss = () => Tooltip.dismiss(page);
    const timer = setTimeout(() => {
      Tooltip.show(page, 'aaaaaAAAAA', () => upper.current, {
        key: 'tooltip-1',
        action: 'got id',
        onPressAction: dismiss,
        onPressAnchorView: dismiss,
      });
    }, 100);
    return () => clearTimeout(timer);
  });

  const showAgain = () => Tooltip.show(page, MESSAGE, () => upper.current, { key: 'tooltip-1' });
  return (
    <View style={styles.page}>
      <NavigationBarVSimple title="tooltip" />
      <Pressable ref={upper} style={[styles.box, styles.upper]} onPress={showAgain}>
        <Text>AAAAA</Text>
      </Pressable>
      <Pressable ref={lower} style={[styles.box, styles.lower]} onPress={showAgain}>
        <Text>BBBB</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  box: { position: 'absolute', width: 100 },
  upper: { top: 100, left: 100 },
  lower: { bottom: 150, left: 200 },
});
