import dayjs from 'dayjs';
import type { StoreState } from '#app/store.ts';
import { appSwitches } from '#baby-registry/data/appSwitches.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { daysPregnant } from '#baby-registry/data/brHelpers.ts';
import { isOnboarded } from '#baby-registry/data/prefs.ts';
import { getUserPersistStore, PersistKeys } from '#utils/persistStore.ts';

const MAX_REFUSALS = 3;
const FIRST_WEEK = 14;
const PAUSE_DAYS = 7;

const pregnancyWeek = (dueDate: number) => Math.floor(daysPregnant(dueDate) / 7) + 1;

/**
 * If the car-seat invitation is due, resolves to the callbacks that record its outcome; otherwise to undefined. Waits
 * for the moment to show it before it looks when that was done last, because another home may show it meanwhile.
 */
export async function dueCarSeatPrompt(getState: () => StoreState, quietMoment: () => Promise<void>) {
  const userId = getState().currentUser?.id;
  const { offersCarSeatQuiz, followsPregnancy } = appSwitches();
  if (!userId || !isOnboarded(getState()) || !offersCarSeatQuiz) return undefined;
  if ((await BR_APIClient.getCarSeatQuestions()).result?.answers?.length !== 0) return undefined;
  await quietMoment();

  const store = getUserPersistStore(userId);
  const read = async (key: string) => Number(await store.getItem(key)) || 0;
  const lastShown = await read(PersistKeys.CAR_SEAT_POPUP_LAST_SHOW_MS);
  const refusals = await read(PersistKeys.CAR_SEAT_POPUP_NOT_NOW_TIMES);
  const { due_date } = getState().br;
  const isTooEarly = followsPregnancy && due_date > 0 && pregnancyWeek(due_date) < FIRST_WEEK;
  if (refusals >= MAX_REFUSALS || isTooEarly || dayjs().diff(lastShown, 'day') < PAUSE_DAYS) return undefined;

  let isAccepted = false;
  const saveRefusals = (count: number) => {
    store.setItem(PersistKeys.CAR_SEAT_POPUP_NOT_NOW_TIMES, count).catch(() => {});
  };
  return {
    markShown: () => store.setItem(PersistKeys.CAR_SEAT_POPUP_LAST_SHOW_MS, Date.now()),
    onOk() {
      isAccepted = true;
      saveRefusals(0);
    },
    onPopup() {
      if (!isAccepted) saveRefusals(refusals + 1);
    },
  };
}
