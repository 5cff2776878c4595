/** For other features' convenience; our own code imports from the files. */
export * as CommonUtils from './CommonUtils.ts';
export { Countdown } from './Countdown.ts';
export * as RegUtil from './RegUtil.ts';
export { SingleClickUtil } from './SingleClickUtil.ts';
export * as StorageUtil from './StorageUtil.ts';
export * as StringUtil from './StringUtil.ts';
export * as URLUtil from './URLUtil.ts';
