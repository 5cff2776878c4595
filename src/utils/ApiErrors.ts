/** The server responded with a status outside 200 to 299. */
export class HttpError extends Error {
  override name = 'HttpError';
  response?: Response;
}

/** The server responded, but its envelope reports a failure. */
export class ServerError extends Error {
  override name = 'ServerError';
  response?: Response;
  /** The parsed body, where the client keeps it. */
  json?: unknown;
  /** The service's own explanation. `message` may hold the request's address. */
  serviceMessage?: string;
}

/** The envelope reports success, but the data of a load holds an `rc` other than 0. */
export class RefusedError extends ServerError {
  constructor(readonly data: { rc?: number; msg?: string }) {
    super(`Refused with rc ${data.rc}`);
    this.serviceMessage = data.msg;
  }
}

/** No response arrived. Its message is written for users. */
export class FetchError extends Error {
  override name = 'FetchError';
}

const SIGN_UP_REQUIRED = 'SignUpRequired';

/** The error for a guest who attempts a members-only request. It does not count as an API error. */
export const signUpError = (message: string): Error => Object.assign(new Error(message), { name: SIGN_UP_REQUIRED });

export const isSignUpRequired = (error: unknown): boolean => (error as Error | undefined)?.name === SIGN_UP_REQUIRED;

/** The user who sent the request is no longer signed in. */
export class AccountChangedError extends FetchError {
  override name = 'AccountChangedError';
}

export const isAccountChanged = (error: unknown): boolean =>
  (error as Error | undefined)?.name === 'AccountChangedError';

/** Whether no toast tells of an error: the host has opened its sign-up, or another user has signed in. */
export const isSilent = (error: unknown): boolean => isSignUpRequired(error) || isAccountChanged(error);

const API_ERRORS = [HttpError, ServerError, FetchError];
const API_ERROR_NAMES = ['HttpError', 'ServerError', 'FetchError', 'AccountChangedError'];

/** Whether a service client failed in one of the expected ways. */
export const isApiError = (error: Error): boolean =>
  API_ERRORS.some((type) => error instanceof type) || API_ERROR_NAMES.includes(error.name);
