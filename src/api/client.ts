import { Platform } from 'react-native';
import { packageManifest } from '#app/packageManifest.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import {
  AccountChangedError,
  FetchError,
  HttpError,
  isApiError,
  RefusedError,
  ServerError,
  signUpError,
} from '#utils/ApiErrors.ts';
import { GENERAL_ERROR } from '#utils/errorText.ts';
import { genRequestId } from '#utils/ids.ts';
import { waitXSecond } from '#utils/promises.ts';
import type { UrlParams } from '#utils/url.ts';
import { followChanges } from './changes.ts';
import { autoMergeUsersData } from './mergeUsers.ts';
import type { ApiEnvelope, Outcome } from './records.ts';
import { appendImages, type PickedImages, type UploadImages } from './uploadImages.ts';
import { isServiceURL, makeURL } from './urls.ts';
import { withoutNulls } from './withoutNulls.ts';

/** The `rc` of a response that requires the user to sign up first. */
export const RC_REQUIRE_SIGN_UP = 7000;
/** The `rc` for a registry alias that the service does not know. */
export const RC_BR_INVALID_ALIAS = 9006;

const PERSONAL_HEADERS = ['Authorization', 'Device-Id', 'Session-Id', 'AppsFlyer-Uid'];

/** Delays the requests that follow failures. Nothing is retried. */
const errorBackoff = {
  errorCount: 0,
  MaxDelaySecond: 3,
  get delaySecond(): number {
    return Math.min(0.3 * errorBackoff.errorCount, errorBackoff.MaxDelaySecond);
  },
  onError(): void {
    errorBackoff.errorCount += 1;
  },
  onSuccess(): void {
    errorBackoff.errorCount = 0;
  },
};

/** Builds a request's headers. Only our own hosts get those that identify the user. */
export async function genHeaders(url = makeURL('/')): Promise<Record<string, string>> {
  const userToken = await AppInfo.getUserToken();
  const sessionId = await AppInfo.getSessionId();
  const headers: Record<string, string> = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    Authorization: userToken,
    'Bundle-Id': AppInfo.getBundleId(),
    'App-Version': AppInfo.getAppVersion(),
    'RN-Version': packageManifest.version,
    'Build-Number': AppInfo.getBuildNumber(),
    'Device-Model': encodeURIComponent(AppInfo.getDeviceModel()),
    'Device-Id': AppInfo.getDeviceId(),
    Language: AppInfo.getLanguage(),
    Locale: AppInfo.getLocale(),
    'Time-Zone': AppInfo.getTimeZone(),
    Platform: Platform.OS,
    'Platform-Version': String(Platform.Version),
    'Session-Id': sessionId,
    'Request-Id': genRequestId(),
    'AppsFlyer-Uid': AppInfo.getAppsFlyerUid(),
  };
  if (!isServiceURL(url)) for (const name of PERSONAL_HEADERS) delete headers[name];
  return headers;
}

/** Whether the back end responded but refused the action. */
export const isRefused = (data: Outcome | null | undefined): boolean => Boolean(data?.rc);

/** Opens the host's sign-up, and returns the error for the request to throw. */
export function signUpRequired(message = 'Signup required!'): Error {
  ForumBridge.showSignup();
  const error = signUpError(message);
  console.warn(error);
  return error;
}

/** The error of a request that got no usable response. */
export const noResponseError = () => new FetchError(GENERAL_ERROR);

/** The URL of a request. No encoding keeps an id of "." or ".." inside its path segment, so such a request fails. */
export function requestURL(path: string, query: UrlParams): string {
  if (/^[^?#]*\/\.\.?(?:[/?#]|$)/.test(path)) throw noResponseError();
  return makeURL(path, query);
}

/** Names a request in an error's text, which may be logged: without the query, where private values are. */
const nameOf = (url: string) => `URL: ${url.replace(/\?.*/, '')}`;

/** Android itself would wait for ever for a response that was lost. An upload may be slow. */
const TIME_LIMIT_MS = 60_000;
const UPLOAD_TIME_LIMIT_MS = 600_000;

/** Sends a request; a network failure, or no response in time, becomes an error with a message for the user. */
export async function send(
  method: string,
  url: string,
  headers: Record<string, string>,
  body?: string | FormData,
): Promise<Response> {
  const isUpload = typeof body === 'object';
  const timeout = new AbortController();
  const timer = setTimeout(() => timeout.abort(), isUpload ? UPLOAD_TIME_LIMIT_MS : TIME_LIMIT_MS);
  try {
    return await fetch(url, {
      method,
      headers: isUpload ? { ...headers, 'Content-Type': 'multipart/form-data' } : headers,
      body,
      signal: timeout.signal,
    });
  } catch (error) {
    console.warn(new FetchError(`${nameOf(url)}, ERR: ${(error as Error).message}`));
    throw noResponseError();
  } finally {
    clearTimeout(timer);
  }
}

/** The payload of a successful response. */
export async function checkResponse<Data>(response: Response): Promise<Data> {
  if (!response.ok) {
    const error = new HttpError(`${nameOf(response.url)}, STATUS: ${response.status}`);
    // Logged before it gets the response, which has the whole URL.
    console.warn(error);
    error.response = response;
    throw error;
  }
  const envelope: ApiEnvelope<Data> | null = await response.json();
  if (envelope?.rc !== 0) {
    const error = new ServerError(`${nameOf(response.url)}, ERR: ${envelope?.err_msg}`);
    error.response = response;
    error.serviceMessage = envelope?.err_msg;
    throw error;
  }
  errorBackoff.onSuccess();
  const data = withoutNulls(envelope.data);
  if ((data as { rc?: number } | undefined)?.rc === RC_REQUIRE_SIGN_UP) throw signUpRequired();
  return data as Data;
}

/**
 * Waits for the back-off, sends the request and merges the response's users into the store. It fails if the account
 * changed meanwhile.
 */
async function exchange<Data>(method: string, url: string, makeBody?: () => string | Promise<FormData>): Promise<Data> {
  const isSameAccount = watchAccount();
  const withChanges = followChanges();
  const headers = await genHeaders(url);
  await waitXSecond(errorBackoff.delaySecond);
  let data: Data;
  try {
    const response = await send(method, url, headers, await makeBody?.());
    if (makeBody) errorBackoff.onSuccess();
    data = withChanges(await checkResponse<Data>(response));
    if (isSameAccount()) autoMergeUsersData(data as object);
  } catch (error) {
    // Requests with a body count every failure; the others count only API errors.
    if (makeBody || isApiError(error as Error)) errorBackoff.onError();
    throw isSameAccount() ? error : new AccountChangedError(GENERAL_ERROR);
  }
  if (!isSameAccount()) throw new AccountChangedError(GENERAL_ERROR);
  return data;
}

/** Returns a load's data, or throws a `RefusedError` if the service refused the load. */
export function unlessRefused<Data>(data: Data): Data {
  if (isRefused(data as Outcome)) throw new RefusedError(data as Outcome);
  return data;
}

/** A GET for callers that handle the inner `rc` themselves. */
export const getEvenRefused = async <Data extends Outcome>(path: string, params: UrlParams = {}): Promise<Data> =>
  exchange<Data>('GET', requestURL(path, params));

/** A GET that throws a `RefusedError` if the service refuses it. */
export const get = async <Data = unknown>(path: string, params: UrlParams = {}): Promise<Data> =>
  unlessRefused(await exchange<Data>('GET', requestURL(path, params)));

function fieldText(value: unknown): string {
  if (typeof value === 'boolean') return value ? '1' : '0';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

async function multipartBody(params: UrlParams, images: UploadImages): Promise<FormData> {
  const form = new FormData();
  await appendImages(form, images);
  for (const [name, value] of Object.entries(params)) if (value !== undefined) form.append(name, fieldText(value));
  return form;
}

/** Images go as a multipart form together with the params, anything else as JSON. */
export const doFetch = async <Data = unknown>(
  method: string,
  path: string,
  params: UrlParams = {},
  query: UrlParams = {},
  images: UploadImages = [],
  forceMultipart = false,
): Promise<Data> =>
  exchange(method, requestURL(path, query), () =>
    forceMultipart || images.length > 0 ? multipartBody(params, images) : JSON.stringify(params),
  );

type BodyRequest = [
  path: string,
  params?: UrlParams,
  query?: UrlParams,
  images?: UploadImages,
  forceMultipart?: boolean,
];

export const post = <Data = unknown>(...request: BodyRequest) => doFetch<Data>('POST', ...request);
export const put = <Data = unknown>(...request: BodyRequest) => doFetch<Data>('PUT', ...request);
export const del = <Data = unknown>(...request: BodyRequest) => doFetch<Data>('DELETE', ...request);

/** A load by POST. Like `get`, it throws a `RefusedError` if the service refuses it. */
export const load = async <Data = unknown>(...request: BodyRequest): Promise<Data> =>
  unlessRefused(await post<Data>(...request));

/** Posts the user's content. A guest is asked to sign up instead, and the call fails. */
export async function postAsMember<Data = Outcome>(
  refusal: string,
  path: string,
  fields: UrlParams,
  images: PickedImages = {},
): Promise<Data> {
  const user = await AppInfo.getCurrentUser();
  if (user?.is_guest) throw signUpRequired(refusal);
  const files = Object.values(images).map((image) => ({ image }));
  return post<Data>(path, fields, {}, files);
}
