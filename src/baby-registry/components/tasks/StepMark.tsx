import { StyleSheet, View } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { BoldText } from '#components/j6/Text.tsx';

export const TASK_GREEN = '#26C49E';

/** A step's number in a green disc, or a tick once the step is done. */
export function StepMark({ step, done }: { step: number; done?: boolean }) {
  return (
    <View style={styles.disc}>
      {done ? <Icon name="check" size={14} color="white" /> : <BoldText style={styles.number}>{step}</BoldText>}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: TASK_GREEN,
  },
  number: { fontSize: 13, color: 'white' },
});
