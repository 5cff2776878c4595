export * from './apps';
export * from './captureException';
export * from './collections';
export * from './colors';
export * from './dates';
export { decodeHtmlTags, stripHtmlTags } from './html';
export * from './ids';
export * from './logger';
export * from './numbers';
export * from './prices';
export * from './productPolls';
export * from './promises';
export * from './screen';
export * from './text';
export {
  appendRouteUrlParams,
  matchParams,
  queryParamsFromString,
  queryStringFromParams,
  urlComponentsFromUrl,
  urlFromUrlComponents,
} from './url';
