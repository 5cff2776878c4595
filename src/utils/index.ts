/** The index for outside callers. Our own code imports from the file that defines a name. */
export { AgeFilter } from './AgeFilter.ts';
export { FetchError, HttpError, ServerError } from './ApiErrors.ts';
export * as ElementUtils from './ElementUtils.ts';
export { ComposerConstants, ElementType } from './ElementUtils.ts';
export { PermissionAndroidUtil } from './PermissionAndroidUtil.ts';
export { PromptUtil } from './PromptUtil.ts';
export * as ReplyUtil from './ReplyUtil.ts';
export { SingleClickUtil } from './SingleClickUtil.ts';
export { StickerUtils } from './StickerUtils.ts';
export * as TopicUtils from './TopicUtils.ts';
export * as UserUtil from './UserUtil.ts';
export * as Utils from './Utils.ts';
