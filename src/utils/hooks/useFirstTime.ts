import { useState } from 'react';

/** Returns a function that returns true only the first time that it gets a key while the component is mounted. */
export function useFirstTime(): (key: string) => boolean {
  const [isFirstTime] = useState(() => {
    const known = new Set<string>();
    return (key: string) => !known.has(key) && Boolean(known.add(key));
  });
  return isFirstTime;
}
