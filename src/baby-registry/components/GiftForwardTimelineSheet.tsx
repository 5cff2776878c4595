import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { Loaded } from '#common/Loaded.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { ICXmark } from '#components/j6/ICXmark.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { BRGiftForwardTimelineCell } from './BRGiftForwardTimelineCell.tsx';

interface Props extends ModalProps {
  flowUuid: string;
  highlightNodeUuid?: string;
}

/** The steps of a gift that is passed on from user to user. */
export function GiftForwardTimelineSheet({ flowUuid, highlightNodeUuid, ...modal }: Props) {
  const load = useLoad(() => BR_APIClient.fetchGiftForwardFlowNodes(flowUuid), flowUuid);
  const { height } = useWindowDimensions();

  return (
    <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding(16) }]}>
      <View style={styles.header}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          Gift status history
        </SemiboldText>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Close"
          hitSlop={touchArea(32)}
          style={styles.close}
          onPress={() => Modal.close(modal)}
        >
          <ICXmark size={16} tintColor={J6Colors.darkText} />
        </Touchable>
      </View>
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

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16 },
  header: { height: 56, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, color: J6Colors.darkText },
  close: { position: 'absolute', right: 0, padding: 8 },
  box: { minHeight: 90, borderWidth: 1, borderColor: J6Colors.border, borderRadius: 8, backgroundColor: 'white' },
  failed: { height: 300 },
  steps: { padding: 16, paddingBottom: 0 },
});
