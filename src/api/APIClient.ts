/** The client of the community back end. */
export { genRequestId } from '../utils/ids';
export * from './articles';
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
} from './client';
export * from './discover';
export * from './goods';
export * from './groups';
export * from './inbox';
export * from './mergeUsers';
export * from './people';
export * from './posting';
export * from './recommendations';
export * from './search';
export * from './stickers';
export * from './topics';
export { autoCropImage, cropImage, getImageSize } from './uploadImages';
export { getBaseURLForApp, makeURL, makeWebURL } from './urls';
