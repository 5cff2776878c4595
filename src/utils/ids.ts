import type { Id } from '#api/records.ts';

/** 16 random hexadecimal digits; not a standard UUID. */
export function genUUID(): string {
  return Array.from({ length: 16 }, () => Math.floor(Math.random() * 16).toString(16)).join('');
}

/** A random UUID of version 4. */
export function uuidV4(): string {
  const digits = genUUID() + genUUID();
  const variant = '89ab'[Math.floor(Math.random() * 4)];
  return digits.replace(/^(.{8})(.{4}).(.{3}).(.{3})/, `$1-$2-4$3-${variant}$4-`);
}

export function genRequestId(): string {
  return `${genUUID()}-${Date.now()}`;
}

/** Ids come as numbers or strings: 12 and "12" are the same id. */
export function isSameId(a: Id | null | undefined, b: Id | null | undefined): boolean {
  return a != null && b != null && String(a) === String(b);
}

export const includesId = (ids: readonly Id[], id: Id | undefined): boolean => ids.some((other) => isSameId(other, id));

/** A record's key in a list. */
export const keyOfRecord = ({ id }: { id: Id }): string => String(id);
