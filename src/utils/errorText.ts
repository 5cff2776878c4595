import { Toast } from '#native-modules/Toast.ts';
import { isSilent, type ServerError } from './ApiErrors.ts';
import { captureException } from './captureException.ts';

export const GENERAL_ERROR = 'An error occurred. Please wait a few moments and try again.';

/**
 * An error's text for users: the service's own message, else the fallback. It never holds the error's name or a URL.
 */
export function errorText(error: unknown, fallback = GENERAL_ERROR): string {
  const text = (error as ServerError | null | undefined)?.serviceMessage;
  return typeof text === 'string' && text.trim() ? text : fallback;
}

/** Toasts a failed load, whose unexpected errors `useLoad` reports. */
export function toastLoadError(error: unknown): void {
  if (!isSilent(error)) Toast.showErrorMessage(errorText(error));
}

/** Toasts a failed action and reports an unexpected error. */
export function toastError(error: unknown, fallback?: string): void {
  if (isSilent(error)) return;
  captureException(error);
  Toast.showErrorMessage(errorText(error, fallback));
}
