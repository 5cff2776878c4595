import { Toast } from '../native-modules/Toast';
import { isRefused } from './client';
import type { Outcome } from './records';

const NO_ANSWER: Outcome = { rc: -1 };

/**
 * Whether the service did what the user asked for. If it did not, a toast says so: in the service's words, or else with
 * this text. Without a text, nothing is said.
 */
export async function succeeded(request: Promise<Outcome>, failure?: string): Promise<boolean> {
  const outcome = await request.catch(() => NO_ANSWER);
  if (!isRefused(outcome)) return true;
  if (failure) Toast.showErrorMessage(outcome.msg || failure);
  return false;
}
