export { areArraysEqual, isSetsEqual } from '../collections';
export { opacityColor } from '../colors';
export { stripHtmlTags } from '../html';
export { genRequestId, genUUID, isSameId } from '../ids';
export { debug } from '../logger';
export { playAnimationPromise, setStatePromise, waitXSecond } from '../promises';

export const notNil = <Value>(value: Value): value is NonNullable<Value> => value != null;
