export * from './apps.ts';
export * from './captureException.ts';
export * from './collections.ts';
export * from './colors.ts';
export * from './dates.ts';
export { decodeHtmlTags, stripHtmlTags } from './html.ts';
export * from './ids.ts';
export * from './logger.ts';
export * from './numbers.ts';
export * from './prices.ts';
export * from './productPolls.ts';
export * from './promises.ts';
export * from './screen.ts';
export * from './text.ts';
export {
  appendRouteUrlParams,
  matchParams,
  queryParamsFromString,
  queryStringFromParams,
  urlComponentsFromUrl,
  urlFromUrlComponents,
} from './url.ts';
