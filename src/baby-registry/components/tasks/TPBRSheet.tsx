/*
 * Leads the user through two steps: create a registry at a partner store, then paste its link and
 * transfer it. A press on the create button is remembered in AsyncStorage, and that memory ticks
 * the first step, changes the colours and enables the transfer button. The sheet does not judge
 * the link: it hands the opener the link and a callback, and a refusal shows a message until the
 * text is edited.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { Id } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { PillButton } from '#nivo-ui/PillButton.tsx';
import { useKeyboardHeight } from '#utils/hooks/useKeyboardHeight.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { StepMark, TASK_GREEN } from './StepMark.tsx';

/**
 * Keyed by `tpbr_type`. A type that is not listed leaves the store's name out of the title.
 */
const STORE_NAMES: Partial<Record<string, string>> = { buybuybaby: 'buybuyBABY', amazon: 'Amazon' };

interface Task {
  task_id: Id;
  tpbr_type: string;
  icon?: string;
}

interface Props {
  task: Task;
  onPressCreate?(task: Task): void;
  onPressHow?(task: Task): void;
  /** The opener checks the link, and calls `onTransferErr` to refuse it. */
  onPressTransfer?(task: Task, link: string, onTransferErr: () => void): void;
}

/** Whether this user has ever pressed the task's create button on this phone. */
function useTaskClicked({ task_id }: Task): [clicked: boolean, markClicked: () => void] {
  // Task 7 and user 101 give "7-101", so users who share a phone do not see each other's progress.
  const key = `${task_id}-${useAppSelector((state) => state.currentUser?.id)}`;
  // Holds the key known to be clicked rather than a boolean. When the task or user changes, the
  // comparison below fails at once, so the old tick is not shown for the new key while its value
  // is still being read.
  const [clickedKey, setClickedKey] = useState<string>();
  useEffect(() => {
    // Any stored value counts, even an empty string; only `null` means that the button was never
    // pressed. A failed read leaves the step open.
    AsyncStorage.getItem(key)
      .then((value) => value !== null && setClickedKey(key))
      .catch(() => {});
  }, [key]);
  const markClicked = () => {
    // The state does not wait for the write. If storage fails, the step is still ticked now, but
    // will not be remembered when the sheet is next mounted.
    AsyncStorage.setItem(key, '1').catch(() => {});
    setClickedKey(key);
  };
  return [clickedKey === key, markClicked];
}

/** Walks the user through creating a registry at a partner store and transferring it. */
export function TPBRSheet({ task, onPressCreate, onPressHow, onPressTransfer }: Props) {
  const [taskClicked, markClicked] = useTaskClicked(task);
  // The transfer button depends on the create step and not on this value, so the opener can also
  // receive an empty string.
  const [link, setLink] = useState('');
  const [invalid, setInvalid] = useState(false);
  const keyboardHeight = useKeyboardHeight();
  // Border and connector are paler than the label while the step is open, hence two colours; both
  // turn green after the press.
  const progressColor = taskClicked ? TASK_GREEN : J6Colors.border;
  const createColor = taskClicked ? TASK_GREEN : J6Colors.darkText;
  return (
    <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding(keyboardHeight) + 16 }]}>
      <View style={styles.row}>
        <StepMark step={1} done={taskClicked} />
        <SemiboldText style={styles.title}>{`Create ${STORE_NAMES[task.tpbr_type] ?? ''} baby registry`}</SemiboldText>
      </View>
      <View style={styles.row}>
        <View style={[styles.connector, { backgroundColor: progressColor }]} />
        <Touchable
          accessibilityRole="button"
          style={[styles.pill, styles.create, { borderColor: progressColor }]}
          onPress={() => {
            // The mark records the press itself, without waiting for an outcome from the opener.
            onPressCreate?.(task);
            markClicked();
          }}
        >
          <Image source={{ uri: task.icon }} style={styles.store} />
          <SemiboldText style={[styles.label, { color: createColor }]}>
            {taskClicked ? 'Successfully Created' : 'Create now'}
          </SemiboldText>
          <Icon name="arrow-right" size={20} color={createColor} />
        </Touchable>
      </View>
      <View style={styles.row}>
        <StepMark step={2} />
        <SemiboldText style={styles.title}>Share your baby registry</SemiboldText>
        <Touchable
          accessibilityRole="button"
          hitSlop={touchArea(24)}
          style={styles.how}
          onPress={() => onPressHow?.(task)}
        >
          <Text style={styles.howText}>How?</Text>
          <Icon name="info" size={16} color={TASK_GREEN} />
        </Touchable>
      </View>
      <View style={[styles.pill, styles.field]}>
        <SemiboldText style={styles.fieldName}>Link:</SemiboldText>
        <TextInput
          placeholder="Paste your registry link here"
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          value={link}
          style={styles.label}
          onChangeText={(text) => {
            setLink(text.trim());
            // The refusal was about the previous text, so an edit clears it.
            setInvalid(false);
          }}
        />
      </View>
      {invalid && (
        <Text accessibilityRole="alert" style={styles.invalid}>
          It seems to be an invalid link. You can click 'How?' to see how to find your link.
        </Text>
      )}
      <PillButton
        mode="solid"
        color={TASK_GREEN}
        text="Transfer"
        disabled={!taskClicked}
        style={[styles.transfer, !taskClicked && styles.disabled]}
        onPress={() => onPressTransfer?.(task, link, () => setInvalid(true))}
      />
    </View>
  );
}

/**
 * The numbers depend on each other. The connector's 2 plus margins of 9 on both sides make 20, the
 * width of the step disc, which centres the line under it. The field's left margin of 30 is that
 * 20 plus the row's gap of 10. The store picture is as high as the pill, and its margin of -1
 * moves it over the border to meet the rounded end.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: 32, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  title: { flex: 1, fontSize: 20 },
  connector: { width: 2, height: 76, marginHorizontal: 9, marginVertical: 4, borderRadius: 1 },
  pill: { flexDirection: 'row', alignItems: 'center', columnGap: 10, height: 52, borderRadius: 26, borderWidth: 1 },
  create: { flex: 1, paddingRight: 16 },
  store: { width: 52, height: 52, marginLeft: -1, borderRadius: 26 },
  label: { flex: 1, fontSize: 16 },
  how: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  howText: { fontSize: 16, color: TASK_GREEN, textDecorationLine: 'underline' },
  field: { marginTop: 16, marginLeft: 30, paddingHorizontal: 16, borderColor: J6Colors.border },
  fieldName: { fontSize: 16 },
  invalid: { marginTop: 8, marginLeft: 30, fontSize: 14, color: J6Colors.iloPink },
  transfer: { marginTop: 24 },
  disabled: { opacity: 0.3 },
});
