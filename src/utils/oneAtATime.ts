/** Ignores calls of an action while an earlier one is in flight. Components use `useAction`. */
export function oneAtATime<Args extends unknown[]>(
  action: (...args: Args) => unknown,
  onBusyChange?: (busy: boolean) => void,
): (...args: Args) => Promise<void> {
  let busy = false;
  return async (...args) => {
    if (busy) return;
    busy = true;
    onBusyChange?.(true);
    try {
      await action(...args);
    } finally {
      busy = false;
      onBusyChange?.(false);
    }
  };
}
