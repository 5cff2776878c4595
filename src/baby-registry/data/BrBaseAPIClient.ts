import {
  genHeaders,
  noResponseError,
  RC_BR_INVALID_ALIAS,
  RC_REQUIRE_SIGN_UP,
  requestURL,
  send,
  signUpRequired,
} from '#api/client.ts';
import { appendImages, type UploadImages } from '#api/uploadImages.ts';
import { withoutNulls } from '#api/withoutNulls.ts';
import { reduxStore } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { AccountChangedError, ServerError } from '#utils/ApiErrors.ts';
import { GENERAL_ERROR } from '#utils/errorText.ts';
import { waitXSecond } from '#utils/promises.ts';
import type { UrlParams } from '#utils/url.ts';
import { batchAddEntities } from './entitiesV2Slice.ts';
import type { Entities } from './records.ts';

/** A response of the registry service; a few endpoints add fields beside `result`. */
export type BrApiResponse<Result = unknown, More = unknown> = More & {
  /** 0 for success. */
  rc: number;
  err_msg?: string;
  result: Result;
  entities?: Partial<Entities>;
  /** Set by `get`: the response lacks a change that the store has, and was not stored. */
  isStale?: boolean;
};

/** Sends without back-off or retry. Logs omit the query, which may hold an address or a token. */
async function exchange<Body extends BrApiResponse>(
  method: string,
  path: string,
  query: UrlParams,
  makeBody?: () => Promise<string | FormData>,
): Promise<Body> {
  const isSameAccount = watchAccount();
  const url = requestURL(path, query);
  const headers = await genHeaders(url);
  const response = await send(method, url, headers, await makeBody?.());
  if (!response.ok) {
    console.warn(`${method} ${path}: ${response.status}`);
    throw noResponseError();
  }

  const { entities, ...rest }: Body = await response.json();
  if (!isSameAccount()) throw new AccountChangedError(GENERAL_ERROR);
  // The entities keep their nulls, because they are sent back to the service unchanged.
  const json = { ...withoutNulls(rest), entities } as Body;
  const { rc, err_msg } = json;
  if (rc === RC_REQUIRE_SIGN_UP) throw signUpRequired();
  if (rc === RC_BR_INVALID_ALIAS) throw Object.assign(new Error(err_msg), { serviceMessage: err_msg });
  if (rc !== 0) {
    const error = new ServerError(err_msg || `Internal Server Error: ${rc}`);
    error.response = response;
    error.json = json;
    error.serviceMessage = err_msg;
    throw error;
  }
  return json;
}

/** Puts the response's records into the store, before the caller gets the response. */
function store<Body extends BrApiResponse>(response: Body): Body {
  const { entities } = response;
  if (entities && Object.keys(entities).length > 0) reduxStore.dispatch(batchAddEntities(entities));
  return response;
}

const MAX_TRIES = 3;
const MAX_WAIT_SECONDS = 3;

const changesUnderWay = new Set<Promise<unknown>>();
let changesAnswered = 0;

/** Marks a request as a change of the registry. A GET that it overlaps is sent again after it. */
export async function change<Body>(request: Promise<Body>): Promise<Body> {
  changesUnderWay.add(request);
  try {
    return await request;
  } finally {
    changesUnderWay.delete(request);
    changesAnswered += 1;
  }
}

/** A GET that is never repeated: for an action, or for a load of what no change concerns. */
export const getDespiteChanges = async <Body extends BrApiResponse>(path: string, query: UrlParams = {}) =>
  store(await exchange<Body>('GET', path, query));

/** Waits for the changes under way. Late ones, perhaps lost, hold up no other load. */
async function waitForChanges(): Promise<void> {
  const settled = Promise.allSettled(changesUnderWay).then(() => true);
  const inTime = await Promise.race([settled, waitXSecond(MAX_WAIT_SECONDS).then(() => false)]);
  if (!inTime) changesUnderWay.clear();
}

/**
 * A GET for a load. A response that lacks a change is dropped, and requested again up to twice. It never replaces records
 * that the store has, as `isInStore` tells; without them, the third response is stored as it is.
 */
export async function get<Body extends BrApiResponse>(
  path: string,
  query: UrlParams = {},
  isInStore = () => false,
): Promise<Body> {
  const isSameAccount = watchAccount();
  const isReload = isInStore();
  for (let tries = 1; ; tries += 1) {
    const answeredBefore = changesAnswered;
    const response = await exchange<Body>('GET', path, query);
    // A first load ends here if another one has brought the records meanwhile.
    const mayRepeat = tries < MAX_TRIES && (isReload || !isInStore());
    if (mayRepeat && changesUnderWay.size > 0) await waitForChanges();
    const isStale = changesAnswered > answeredBefore;
    if (!isSameAccount()) throw new AccountChangedError(GENERAL_ERROR);
    if (isStale && mayRepeat) continue;
    return isStale && isInStore() ? { ...response, isStale } : store(response);
  }
}

/** Images go as a multipart form, with the params as its "json_data"; anything else as JSON. */
export const doFetch = async <Body extends BrApiResponse>(
  method: string,
  path: string,
  params: object = {},
  query: UrlParams = {},
  images: UploadImages = [],
  forceMultipart = false,
) =>
  store(
    await exchange<Body>(method, path, query, async () => {
      if (!forceMultipart && images.length === 0) return JSON.stringify(params);
      const form = new FormData();
      await appendImages(form, images);
      form.append('json_data', JSON.stringify(params));
      return form;
    }),
  );

export const post = <Body extends BrApiResponse>(path: string, params: object) => doFetch<Body>('POST', path, params);
