import { useState } from 'react';

/** Returns a function that returns true only the first time that it gets a key while the component is mounted. */
export function useFirstTime(): (key: string) => boolean {
  const [known] = useState(() => new Set<string>());
  return (key) => !known.has(key) && Boolean(known.add(key));
}
