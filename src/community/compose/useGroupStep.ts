import { useState } from 'react';
import { Keyboard } from 'react-native';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import type { Draft } from './useDraft.ts';

/**
 * The step in which the user chooses a group. A draft reopens at this step, unless the composer opened with a group.
 */
export function useGroupStep(draft: Draft<{ step: number }>, hasGroup: boolean) {
  const [isSkipped, setSkipped] = useState(hasGroup);
  const close = () => draft.change({ step: 0 });
  return {
    isShown: draft.fields.step === 1 && !isSkipped,
    open() {
      Keyboard.dismiss();
      setSkipped(false);
      draft.change({ step: 1 });
    },
    close,
    onBack() {
      close();
      LoggingEvent.BTN_CLK_FORUM_CREATE_BACK();
    },
  };
}
