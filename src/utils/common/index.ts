/** The index for outside callers. Our own code imports from the file that defines a name. */
export * as CommonUtils from './CommonUtils.ts';
export { Countdown } from './Countdown.ts';
export * as RegUtil from './RegUtil.ts';
export { SingleClickUtil } from './SingleClickUtil.ts';
export * as StorageUtil from './StorageUtil.ts';
export * as StringUtil from './StringUtil.ts';
export * as URLUtil from './URLUtil.ts';
