import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { ICXmark } from '../../components/j6/ICXmark';
import { J6Colors } from '../../components/j6/J6Colors';
import { SemiboldText } from '../../components/j6/Text';
import { Modal } from '../../components/modal/Modal';
import type { ModalProps } from '../../components/modal/ModalStack';
import { iosSafeBottomPadding } from '../../utils/screen';
import { BR_APIClient } from '../data/BR_APIClient';
import type { GiftForwardFlowNode } from '../data/records';
import { BRGiftForwardTimelineCell } from './BRGiftForwardTimelineCell';

interface Props extends ModalProps {
  flowUuid: string;
  highlightNodeUuid?: string;
}

/** The steps of a gift that is passed on from user to user. */
export function GiftForwardTimelineSheet({ flowUuid, highlightNodeUuid, ...modal }: Props) {
  const [timeline, setTimeline] = useState<GiftForwardFlowNode[]>();
  const { height } = useWindowDimensions();
  useEffect(() => {
    BR_APIClient.fetchGiftForwardFlowNodes(flowUuid).then(
      (steps = []) => setTimeline(steps),
      () => {},
    );
  }, [flowUuid]);

  return (
    <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding(16) }]}>
      <View style={styles.header}>
        <SemiboldText style={styles.title}>Gift status history</SemiboldText>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Close"
          style={styles.close}
          onPress={() => Modal.popup(modal)}
        >
          <ICXmark size={16} tintColor={J6Colors.darkText} />
        </TouchableOpacity>
      </View>
      <View style={[styles.box, { maxHeight: height * 0.75 }]}>
        {timeline ? (
          <ScrollView nestedScrollEnabled contentContainerStyle={styles.steps}>
            {timeline.map((step, index) => (
              <BRGiftForwardTimelineCell
                key={step.uuid}
                step={step}
                highlighted={step.uuid === highlightNodeUuid}
                isLast={index === timeline.length - 1}
              />
            ))}
          </ScrollView>
        ) : (
          <ActivityIndicator style={styles.spinner} />
        )}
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
  steps: { padding: 16, paddingBottom: 0 },
  spinner: { flex: 1 },
});
