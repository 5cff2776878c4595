import { crashReporter } from '#app/crashReporter.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { isApiError } from './ApiErrors.ts';

export interface CaptureOptions {
  /** Puts the stack of the reporting call before the error's own. */
  withCurrentStack?: boolean;
  overrideMessage?: string | null;
  /** Skips the service clients' errors, which are expected. */
  ignoreAPIError?: boolean;
  /** Skips errors of the base class itself. */
  ignoreGenericError?: boolean;
  /** Details of the failure; never include what the user typed into a form. */
  captureContext?: { extra?: Record<string, unknown> };
}

interface ReportedError extends Error {
  parent?: ReportedError | null;
  nativeStackIOS?: unknown;
  nativeStackAndroid?: unknown;
  framesToPop?: number;
}

/** The stack of the native error that lies deepest in the chain. */
function nativeStackOf(error: ReportedError): unknown {
  let stack: unknown;
  for (let at: ReportedError | null | undefined = error; at; at = at.parent) {
    stack = at.nativeStackIOS || at.nativeStackAndroid || stack;
  }
  return stack;
}

/** The one way to report an error that was caught. */
export function captureException(thrown: unknown, options: CaptureOptions = {}): void {
  if (thrown == null) return;
  const { captureContext, ...config } = options;
  const { withCurrentStack, overrideMessage, ignoreAPIError = true, ignoreGenericError } = config;
  const error = thrown as ReportedError;
  if (ignoreAPIError && isApiError(error)) return;
  if (ignoreGenericError && Object.getPrototypeOf(error) === Error.prototype) return;

  const nativeStack = nativeStackOf(error);
  if (error instanceof Error && (withCurrentStack || nativeStack || error.stack?.includes('[native code]'))) {
    error.stack = `${new Error(overrideMessage || error.message).stack}\n↳ ${error.stack}`;
    error.framesToPop = 1;
  }

  const extra = { ...captureContext?.extra };
  if (nativeStack) extra.nativeStack = nativeStack;
  if (!AppInfo.isProduction()) extra.config = config;
  crashReporter.captureException(thrown, { ...captureContext, extra });
}
