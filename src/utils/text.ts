export function capitalizeFirstLetter(text: string): string {
  return text && text.charAt(0).toUpperCase() + text.slice(1);
}

export const isAlpha = (text: string): boolean => /^[a-z]+$/i.test(text);
export const isNumeric = (text: string): boolean => /^[0-9]+$/.test(text);
export const isAlphaNumeric = (text: string): boolean => /^[a-z0-9]+$/i.test(text);

/** An empty string gives null too. */
export const ltrim = (text?: string | null): string | null => (text ? text.trimStart() : null);
export const rtrim = (text?: string | null): string | null => (text ? text.trimEnd() : null);
