/** For other features' convenience; our own code imports from the files. */
export * as CommonUtils from './CommonUtils';
export { Countdown } from './Countdown';
export * as RegUtil from './RegUtil';
export { SingleClickUtil } from './SingleClickUtil';
export * as StorageUtil from './StorageUtil';
export * as StringUtil from './StringUtil';
export * as URLUtil from './URLUtil';
