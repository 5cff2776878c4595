import { useState } from 'react';

/** Returns a function that is true for a key once in the component's life. */
export function useFirstTime(): (key: string) => boolean {
  const [known] = useState(() => new Set<string>());
  return (key) => !known.has(key) && Boolean(known.add(key));
}
