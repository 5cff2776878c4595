/** Storage for web pages only; on a phone there are neither cookies nor local storage. */
declare const document: { cookie: string };
declare const localStorage: { getItem(key: string): string | null; setItem(key: string, value: string): void };

const GOODS_SEARCH_KEYWORDS = 'GOODS_SEARCH_KEYWORDS';
const OWNER_LOG_CONTEXT = 'OWNER_LOG_CONTEXT';
/**
 * Reading treats a negative `expire` as permanent, so this can never clash with a real end time.
 */
const NEVER = -1;

type LogContexts = Record<string, unknown>;

export function getCookie(name: string): string | null {
  for (const pair of document.cookie.split(';')) {
    // A value may itself hold "=", so the rest is joined again: "token=b=c" gives "b=c". The first
    // pair with the name wins.
    const [key = '', ...value] = pair.split('=');
    if (key.trim() === name) return value.join('=');
  }
  return null;
}

/** Stores a value for the given number of calendar days, or permanently. */
export function putInfoToStorage(key: string, info: unknown, days?: number): void {
  const end = new Date();
  // `setDate` carries over month ends and keeps the local time of day.
  end.setDate(end.getDate() + (days ?? 0));
  // 0 days counts as no days here and stores the value permanently.
  localStorage.setItem(key, JSON.stringify({ expire: days ? end.getTime() : NEVER, info }));
}

export function getInfoFromStorage<Info>(key: string): Info | undefined {
  const text = localStorage.getItem(key);
  if (!text) return undefined;
  const { expire, info } = JSON.parse(text);
  // An expired entry stays in storage but reads as undefined, like a missing one. At exactly
  // `expire` it has already ended.
  return expire < 0 || expire > Date.now() ? info : undefined;
}

export const putGoodsSearchHistoryKeywords = (keywords: string[]): void =>
  putInfoToStorage(GOODS_SEARCH_KEYWORDS, keywords);
export const getGoodsSearchHistoryKeywords = (): string[] => getInfoFromStorage(GOODS_SEARCH_KEYWORDS) ?? [];

export const getOwnerLogContexts = (): LogContexts => getInfoFromStorage(OWNER_LOG_CONTEXT) ?? {};
/**
 * The merge is shallow: a name given again replaces its whole old value, and the other names stay.
 */
export const putOwnerLogContexts = (contexts: LogContexts): void =>
  putInfoToStorage(OWNER_LOG_CONTEXT, { ...getOwnerLogContexts(), ...contexts });
export const putOwnerLogContext = (name: string, value: unknown): void => putOwnerLogContexts({ [name]: value });
export const clearOwnerLogContexts = (): void => putInfoToStorage(OWNER_LOG_CONTEXT, {});
