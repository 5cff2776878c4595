/*
 * Shows the history of a forwarded gift as a scrolling list inside a bottom sheet. The steps are
 * fetched by the flow's uuid, and `Loaded` passes them to the list once they are there. Each step
 * gets its own `RowBoundary` and cell, which is told whether it is highlighted and whether it ends
 * the list.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { Loaded } from '#common/Loaded.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { BRGiftForwardTimelineCell } from './BRGiftForwardTimelineCell.tsx';
import { SheetHeader } from './SheetHeader.tsx';

interface Props extends ModalProps {
  flowUuid: string;
  /**
   * The uuid of the step to mark. If it matches none of the steps, the list shows no highlight.
   */
  highlightNodeUuid?: string;
}

/** The steps of a gift that is passed on from user to user. */
export function GiftForwardTimelineSheet({ flowUuid, highlightNodeUuid, ...modal }: Props) {
  const load = useLoad(() => BR_APIClient.fetchGiftForwardFlowNodes(flowUuid), flowUuid);
  // The box may take three quarters of the window, so a height of 800 allows 600, and longer
  // timelines scroll inside it. The hook renders again when the window changes, which keeps the
  // limit right after a rotation.
  const { height } = useWindowDimensions();

  return (
    <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding(16) }]}>
      <SheetHeader title="Gift status history" onClose={() => Modal.close(modal)} />
      <View style={[styles.box, { maxHeight: height * 0.75 }, load.status === 'failed' && styles.failed]}>
        <Loaded load={load}>
          {(timeline = []) => (
            <ScrollView nestedScrollEnabled contentContainerStyle={styles.steps}>
              {timeline.map((step, index) => (
                <RowBoundary key={step.uuid} record={step}>
                  <BRGiftForwardTimelineCell
                    step={step}
                    highlighted={step.uuid === highlightNodeUuid}
                    isLast={index === timeline.length - 1}
                  />
                </RowBoundary>
              ))}
            </ScrollView>
          )}
        </Loaded>
      </View>
    </View>
  );
}

/**
 * `box` keeps a height of at least 90 while it has little to show, and `failed` asks for 300 after
 * an error, still subject to the limit set during rendering.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16 },
  box: { minHeight: 90, borderWidth: 1, borderColor: J6Colors.border, borderRadius: 8, backgroundColor: 'white' },
  failed: { height: 300 },
  steps: { padding: 16, paddingBottom: 0 },
});
