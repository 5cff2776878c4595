/** The client of the community back end. */
export { genRequestId } from '#utils/ids.ts';
export * from './articles.ts';
export {
  checkResponse,
  del,
  doFetch,
  genHeaders,
  get,
  isRefused,
  post,
  put,
  RC_BR_INVALID_ALIAS,
  RC_REQUIRE_SIGN_UP,
} from './client.ts';
export * from './discover.ts';
export * from './goods.ts';
export * from './groups.ts';
export * from './inbox.ts';
export * from './mergeUsers.ts';
export * from './people.ts';
export * from './posting.ts';
export * from './recommendations.ts';
export * from './search.ts';
export * from './stickers.ts';
export * from './topics.ts';
export { autoCropImage, cropImage, getImageSize } from './uploadImages.ts';
export { getBaseURLForApp, makeURL, makeWebURL } from './urls.ts';
export * from './weeklyReport.ts';
