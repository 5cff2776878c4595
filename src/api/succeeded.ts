import { Toast } from '#native-modules/Toast.ts';
import { isSignUpRequired } from '#utils/ApiErrors.ts';
import { captureException } from '#utils/captureException.ts';
import { isRefused } from './client.ts';
import type { Outcome } from './records.ts';

export const VOTE_FAILED = 'Failed to vote, please try again later.';

/** What the toast says: in place of missing words of the service, or `always`. */
type Failure = string | { always: string };

/**
 * Whether the service did what the user asked for. If it did not, a toast says so; without a text, nothing is said. Who
 * has to sign up first sees the host's sign-up instead.
 */
export async function succeeded(request: Promise<Outcome>, failure?: Failure): Promise<boolean> {
  let outcome: Outcome | undefined;
  try {
    outcome = await request;
    if (!isRefused(outcome)) return true;
  } catch (error) {
    if (isSignUpRequired(error)) return false;
    captureException(error);
  }
  if (failure) Toast.showErrorMessage(typeof failure === 'string' ? outcome?.msg || failure : failure.always);
  return false;
}
