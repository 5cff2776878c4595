/*
 * Decides what happens when the user goes back from the introduction: close at once, or first ask
 * for a reason. The returned handler checks the time spent and a stored mark, then opens a dialog
 * with shuffled reasons. A listed reason is submitted directly, while "Other" leads to a second
 * dialog with a text field. Both end in the same submit step, which stores the mark, logs the
 * answer and closes the page.
 */
import { useContext, useRef } from 'react';
import { PageContext } from '#app/contexts.ts';
import { useAppSelector } from '#app/store.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { ALERT_DIALOG } from '#components/modal/ModalRegister.tsx';
import type { EventParams } from '#logging/EventParams.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { getUserPersistStore, PersistKeys } from '#utils/persistStore.ts';

const ASK_AFTER_MS = 10_000;
const SECOND_DIALOG_MS = 300;
const MARK = PersistKeys.CAR_SEAT_LEAVE_REASON_SUBMIT_MS;

const REASONS = [
  'I already have one, but may want to upgrade.',
  'I need to buy a car seat\nbut not right now.',
  'Just curious about the feature.',
];

/**
 * Takes a random text out of a shrinking copy, once per original text. With draws of 0.5 each, A,
 * B, C gives index 1 (B), then index 1 of A, C (C), then A. The loop runs over the original
 * because the copy loses an element each time.
 */
function shuffled(texts: string[]): string[] {
  const left = [...texts];
  return texts.flatMap(() => left.splice(Math.floor(Math.random() * left.length), 1));
}

/**
 * Returns the introduction's back handler. A user who stayed a while is asked why she leaves, until she has answered
 * once.
 */
export function useLeaveReason(enterTime: number, log: (event: string, params: EventParams) => void): () => void {
  const page = useContext(PageContext);
  const userId = useAppSelector((state) => state.currentUser?.id);
  const closePage = useClosePage();
  const isMounted = useIsMounted();
  const timers = useTimers();
  const isLeaving = useRef(false);
  const store = getUserPersistStore(userId ?? '');

  async function submit(btn_text: string, reason: string, order_id: number) {
    // The mark is written before the page closes, and a failed write is ignored so that it cannot
    // keep the user here.
    await store.setItem(MARK, Date.now()).catch(() => {});
    log('button_click_car_seat_leave_resaon', { btn_text, reason, order_id, page: 'intro' });
    closePage();
  }

  function askForText() {
    log('page_impression_car_seat_leave_resaon_popup_input', { page: 'intro' });
    Modal.showModal(page, ALERT_DIALOG, {
      desc: 'We are doing our very best in helping all moms to find the right car seat. We would be so grateful if you could provide us with feedback so we can better help all moms out there. Thank you so much for your time!',
      haveInput: true,
      placeholder: '(Required)',
      allowInputEmpty: false,
      actions: [{ text: 'Submit', onPress: (input: string) => submit('Submit', input, 0) }],
    });
  }

  function popupLeaveReasonDialog() {
    log('page_impression_car_seat_leave_resaon_popup', { page: 'intro' });
    Modal.showModal(page, ALERT_DIALOG, {
      title: 'Sorry to see you leave so quickly!',
      desc: 'To help us improve this feature for all mothers that are shopping for a car seat, could you let us know how we can improve?',
      actions: [
        ...shuffled(REASONS).map((text, index) => ({ text, onPress: () => submit(text, text, index) })),
        { text: 'Other', onPress: () => timers.after(SECOND_DIALOG_MS, askForText) },
      ],
    });
  }

  async function shouldPopupLeaveReasonDialog(): Promise<boolean> {
    // The store is read only after ten seconds or more have passed. Any saved time counts, however
    // old.
    return Date.now() - enterTime >= ASK_AFTER_MS && !(await store.getItem(MARK));
  }

  return async () => {
    // Every path through the dialogs closes the page, so this flag is never reset.
    if (isLeaving.current) return;
    // Set before the first await, so a second press during the storage read does nothing.
    isLeaving.current = true;
    // If the mark cannot be read, the page closes without a question.
    const shouldAsk = await shouldPopupLeaveReasonDialog().catch(() => false);
    if (!shouldAsk) closePage();
    else if (isMounted()) popupLeaveReasonDialog();
  };
}
