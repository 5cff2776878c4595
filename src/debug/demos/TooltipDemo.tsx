/*
 * Shows tooltips anchored to two boxes on one page. Mounting opens one on the lower box and, 100
 * ms later, another on the upper box; pressing either box opens a tooltip on the upper one again.
 * Anchors are passed as functions, so a ref is read when the tooltip asks for it and not while the
 * page renders.
 */
import { useContext, useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { Tooltip } from '#components/tooltip/Tooltip.ts';
import { Text } from '#nivo-ui/Text.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

const MESSAGE = "I'm trying to undo all changes since my last commit.";

export function TooltipDemo() {
  const page = useContext(PageContext);
  const upper = useRef<View>(null);
  const lower = useRef<View>(null);
  const timers = useTimers();

  useOnMount(() => {
    Tooltip.show(page, MESSAGE, () => lower.current, { key: 'tooltip-2', pointerShape: 'arrow', action: 'got id' });
    // The dismissal names the page but no tooltip key. The action and the anchor press of the
    // second tooltip share it.
    const dismiss = () => Tooltip.dismiss(page);
    timers.after(100, () => {
      Tooltip.show(page, 'aaaaaAAAAA', () => upper.current, {
        key: 'tooltip-1',
        action: 'got id',
        onPressAction: dismiss,
        onPressAnchorView: dismiss,
      });
    });
  });

  // Reuses the key 'tooltip-1' with the longer message and without an action or press handlers.
  // Both boxes call this, so pressing the lower box also points at the upper one.
  const showAgain = () => Tooltip.show(page, MESSAGE, () => upper.current, { key: 'tooltip-1' });
  return (
    <TitledPage title="tooltip">
      <Pressable ref={upper} style={[styles.box, styles.upper]} onPress={showAgain}>
        <Text>AAAAA</Text>
      </Pressable>
      <Pressable ref={lower} style={[styles.box, styles.lower]} onPress={showAgain}>
        <Text>BBBB</Text>
      </Pressable>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', width: 100 },
  upper: { top: 100, left: 100 },
  lower: { bottom: 150, left: 200 },
});
