import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { GroupRecord } from '#api/records.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import type { Draft } from './useDraft.ts';

/** A second tap within this time belongs to a double tap. */
const SAME_TAP_MS = 500;

/**
 * The step in which the user chooses a group. A draft reopens at this step, unless the composer opened with a group.
 * The title bar's button has another meaning in each step, but the same place: `pressBar` drops the second tap of the
 * double tap that changed the step.
 */
export function useGroupStep(draft: Draft<{ step: number }>, hasGroup: boolean, selectedGroup?: GroupRecord) {
  const [isSkipped, setSkipped] = useState(hasGroup);
  const isShown = draft.fields.step === 1 && !isSkipped;
  const lastPress = useRef({ isShown, time: 0 });
  // A slow phone handles the second tap only once it has rendered the new step. The group row and the back button
  // change the step too, but no second tap on this button follows them.
  useEffect(() => {
    const { isShown: wasShown, time } = lastPress.current;
    lastPress.current.time = time && wasShown !== isShown ? Date.now() : 0;
  }, [isShown]);
  // A user who has chosen a group has seen the step, so her next press is meant for its button.
  useEffect(() => {
    if (selectedGroup) lastPress.current.time = 0;
  }, [selectedGroup]);
  const close = () => draft.change({ step: 0 });
  return {
    isShown,
    open() {
      Keyboard.dismiss();
      setSkipped(false);
      draft.change({ step: 1 });
    },
    close,
    pressBar(action: () => void) {
      const { isShown: wasShown, time } = lastPress.current;
      if (wasShown !== isShown && Date.now() - time <= SAME_TAP_MS) return;
      lastPress.current = { isShown, time: Date.now() };
      action();
    },
    onBack() {
      close();
      LoggingEvent.BTN_CLK_FORUM_CREATE_BACK();
    },
  };
}
