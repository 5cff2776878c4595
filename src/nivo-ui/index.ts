export { withMediaQuery } from './layout/withMediaQuery.tsx';
export * from './nivoUiComponents.ts';
export { preventTouchThrough } from './preventTouchThrough.tsx';
