export { areArraysEqual, isSetsEqual } from '#utils/collections.ts';
export { opacityColor } from '#utils/colors.ts';
export { stripHtmlTags } from '#utils/html.ts';
export { genRequestId, genUUID, isSameId } from '#utils/ids.ts';
export { debug } from '#utils/logger.ts';
export { playAnimationPromise, setStatePromise, waitXSecond } from '#utils/promises.ts';

/**
 * The loose comparison matches both null and undefined, so 0, false and an empty text pass and
 * keep their narrowed type.
 */
export const notNil = <Value>(value: Value): value is NonNullable<Value> => value != null;
