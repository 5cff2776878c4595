/** For other features' convenience; our own code imports from the files. */
export { AgeFilter } from './AgeFilter';
export { FetchError, HttpError, ServerError } from './ApiErrors';
export * as ElementUtils from './ElementUtils';
export { ComposerConstants, ElementType } from './ElementUtils';
export { PermissionAndroidUtil } from './PermissionAndroidUtil';
export { PromptUtil } from './PromptUtil';
export * as ReplyUtil from './ReplyUtil';
export { SingleClickUtil } from './SingleClickUtil';
export { StickerUtils } from './StickerUtils';
export * as TopicUtils from './TopicUtils';
export * as UserUtil from './UserUtil';
export * as Utils from './Utils';
