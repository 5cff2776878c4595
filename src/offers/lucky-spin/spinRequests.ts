import dayjs from 'dayjs';
import { unlessRefused } from '#api/client.ts';
import { fetchLuckySpinConfig, luckySpin } from '#api/DorxAPIClient.ts';
import { getCouponsSuccess, updateNextSpinTime, updateRemainingChances } from '#app/slices/coupons.ts';
import { reduxStore } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { RefusedError } from '#utils/ApiErrors.ts';
import { listOf } from '#utils/collections.ts';
import { type Reward, rewardOf } from './builtInCoupons.ts';

const DRAW_REFUSED = 1;

/** Stores the user's chances, and returns the marquee's messages. */
export async function fetchConfig(): Promise<string[]> {
  const isSameAccount = watchAccount();
  const { remaining_chances, next_spin_time, broadcast_messages } = await fetchLuckySpinConfig();
  if (isSameAccount()) {
    if (remaining_chances !== undefined) reduxStore.dispatch(updateRemainingChances(remaining_chances));
    if (next_spin_time !== undefined) reduxStore.dispatch(updateNextSpinTime(next_spin_time));
  }
  return listOf(broadcast_messages).filter((message) => message && typeof message === 'string');
}

/** Requests a draw from the service, and stores the user's new coupon list. */
export async function fetchReward(): Promise<Reward> {
  const isSameAccount = watchAccount();
  const { error_code, error_message, my_coupons, reward } = unlessRefused(await luckySpin());
  if (error_code === DRAW_REFUSED) throw new RefusedError({ rc: error_code, msg: error_message });
  if (my_coupons && isSameAccount()) reduxStore.dispatch(getCouponsSuccess(my_coupons));
  if (!reward) throw new RefusedError({ rc: error_code });
  return rewardOf(reward);
}

/** Counts a spin locally. The next time the page opens, the service's values replace the local ones. */
export function spendChance(): void {
  const left = reduxStore.getState().coupons.remainingChances - 1;
  reduxStore.dispatch(updateRemainingChances(left));
  if (left <= 0) reduxStore.dispatch(updateNextSpinTime(dayjs().add(1, 'day').startOf('day').unix()));
}
