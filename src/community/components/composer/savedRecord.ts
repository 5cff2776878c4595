import type { Outcome } from '#api/records.ts';
import { Toast } from '#native-modules/Toast.ts';
import { isAccountChanged, isSignUpRequired } from '#utils/ApiErrors.ts';
import { captureException } from '#utils/captureException.ts';

/**
 * Resolves to the record under `field` of a composer's response. If it is missing, a toast shows the service's reason
 * or else `refused`. A failed request shows `failed`, also for a guest: her text was not saved either.
 */
export async function savedRecord<Data extends object, Field extends keyof Data>(
  request: Promise<Data>,
  field: Field,
  failed: string,
  refused = failed,
): Promise<Data[Field] | undefined> {
  try {
    const data: (Data & Outcome) | undefined = await request;
    if (data?.[field] && !(Number(data.rc) > 0)) return data[field];
    Toast.showErrorMessage(data?.msg || refused);
  } catch (error) {
    if (isAccountChanged(error)) return undefined;
    if (!isSignUpRequired(error)) captureException(error);
    Toast.showErrorMessage(failed);
  }
  return undefined;
}
