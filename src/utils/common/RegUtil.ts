/** Whether the text contains something like an email address; callers trim it first. */
export const validateEmail = (text: string): boolean => /\S@\S+\.\S/.test(text);

/** Whether the password meets each rule, in display order. */
export function validatePassword(text: string): Record<string, boolean> {
  return {
    '8 chars or longer': text.trim().length >= 8,
    Uppercase: /[A-Z]/.test(text),
    Lowercase: /[a-z]/.test(text),
    Numeric: /[0-9]/.test(text),
    'Special chars (eg. !@#&)': /[^A-Za-z0-9\s]/.test(text),
  };
}

// No part of the pattern can match in two ways, so that matching takes linear time.
const SCHEME = '(?:https?://)?';
const NAME = '(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\\.)+[a-z]{2,}';
const IPV4 = '(?:[0-9]{1,3}\\.){3}[0-9]{1,3}';
const PATH = '(?:/[a-z0-9%_.~+=-]*)*';
const QUERY = '(?:\\?[a-z0-9;&%_.~+=-]*)?';
const FRAGMENT = '(?:#[a-z0-9_-]*)?';
const HTTP_LINK = new RegExp(`^${SCHEME}(?:${NAME}|${IPV4})(?::[0-9]+)?${PATH}${QUERY}${FRAGMENT}$`, 'i');

export const validateHttpLink = (text?: string | null): boolean => Boolean(text) && HTTP_LINK.test(text ?? '');
