import { useEffect, useState } from 'react';

/** Re-renders the component whenever the source changes. */
export function useChanges(source: { watch(watcher: () => void): () => void } | undefined): void {
  const [, setCount] = useState(0);
  useEffect(() => source?.watch(() => setCount((count) => count + 1)), [source]);
}
