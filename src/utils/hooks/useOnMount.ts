import { type EffectCallback, useEffect } from 'react';

/** Runs the first render's effect once; what it returns runs on unmount. */
export function useOnMount(effect: EffectCallback): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: later renders' effects are ignored on purpose
  useEffect(effect, []);
}
