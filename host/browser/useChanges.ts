import { useEffect, useState } from 'react';

/** Draws the component again after every change of the source. */
export function useChanges(source: { watch(watcher: () => void): () => void } | undefined): void {
  const [, redraw] = useState(0);
  useEffect(() => source?.watch(() => redraw((count) => count + 1)), [source]);
}
