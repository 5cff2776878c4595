import {
  genHeaders,
  noResponseError,
  RC_BR_INVALID_ALIAS,
  RC_REQUIRE_SIGN_UP,
  requestURL,
  signUpRequired,
} from '#api/client.ts';
import { appendImages, type UploadImages } from '#api/uploadImages.ts';
import { withoutNulls } from '#api/withoutNulls.ts';
import { reduxStore } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { ServerError } from '#utils/ApiErrors.ts';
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
};

type MakeBody = (headers: Record<string, string>) => Promise<RequestInit['body']>;

/** Sends without back-off or retry. Logs omit the query, which may hold an address or a token. */
async function exchange<Body extends BrApiResponse>(
  method: string,
  path: string,
  query: UrlParams,
  makeBody?: MakeBody,
): Promise<Body> {
  const isSameAccount = watchAccount();
  const url = requestURL(path, query);
  const headers = await genHeaders(url);
  const body = await makeBody?.(headers);
  const fail = (reason: unknown) => {
    console.warn(`${method} ${path}: ${reason}`);
    return noResponseError();
  };
  const response = await fetch(url, { method, headers, body }).catch((error: Error) => {
    throw fail(error.message);
  });
  if (!response.ok) throw fail(response.status);

  const { entities, ...rest }: Body = await response.json();
  if (!isSameAccount()) throw noResponseError();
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
  // The records are in the store before the caller gets the response.
  if (entities && Object.keys(entities).length > 0) reduxStore.dispatch(batchAddEntities(entities));
  return json;
}

export const get = <Body extends BrApiResponse>(path: string, query: UrlParams = {}) =>
  exchange<Body>('GET', path, query);

/** Images go as a multipart form, with the params as its "json_data"; anything else as JSON. */
export const doFetch = <Body extends BrApiResponse>(
  method: string,
  path: string,
  params: object = {},
  query: UrlParams = {},
  images: UploadImages = [],
  forceMultipart = false,
) =>
  exchange<Body>(method, path, query, async (headers) => {
    if (!forceMultipart && images.length === 0) return JSON.stringify(params);
    headers['Content-Type'] = 'multipart/form-data';
    const form = new FormData();
    await appendImages(form, images);
    form.append('json_data', JSON.stringify(params));
    return form;
  });

export const post = <Body extends BrApiResponse>(path: string, params: object) => doFetch<Body>('POST', path, params);
