import { Toast } from '#native-modules/Toast.ts';
import { isSilent } from '#utils/ApiErrors.ts';
import { captureException } from '#utils/captureException.ts';
import { isRefused } from './client.ts';
import type { Outcome } from './records.ts';

export const VOTE_FAILED = 'Failed to vote, please try again later.';

/** The toast's text: a fallback for a missing service message, or `always` to replace it. */
type Failure = string | { always: string };

/**
 * Whether the service carried out the user's action. On failure it shows a toast, if there is a text; a guest sees the
 * host's sign-up instead.
 */
export async function succeeded(request: Promise<Outcome>, failure?: Failure): Promise<boolean> {
  let outcome: Outcome | undefined;
  try {
    outcome = await request;
    if (!isRefused(outcome)) return true;
  } catch (error) {
    if (isSilent(error)) return false;
    captureException(error);
  }
  if (failure) Toast.showErrorMessage(typeof failure === 'string' ? outcome?.msg || failure : failure.always);
  return false;
}
