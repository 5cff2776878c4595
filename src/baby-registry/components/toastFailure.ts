import { NivoToast } from '#components/toast/NivoToast.ts';
import { isSilent } from '#utils/ApiErrors.ts';
import { errorText } from '#utils/errorText.ts';

/** The registry's counterpart of `toastError`: its pages show a failure in the in-page toast. */
export function toastFailure(error: unknown): void {
  if (!isSilent(error)) NivoToast.error(errorText(error));
}
