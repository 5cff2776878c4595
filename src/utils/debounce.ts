export interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  cancel(): void;
}

/** Calls `fn` with the last arguments once calls have paused for `waitMs`, or `maxWaitMs` after the first of them. */
export function debounce<Args extends unknown[]>(
  fn: (...args: Args) => void,
  waitMs: number,
  maxWaitMs = Number.POSITIVE_INFINITY,
): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let deadline: number | undefined;

  const cancel = () => {
    clearTimeout(timer);
    deadline = undefined;
  };
  const debounced = (...args: Args) => {
    clearTimeout(timer);
    deadline ??= Date.now() + maxWaitMs;
    const run = () => {
      cancel();
      fn(...args);
    };
    timer = setTimeout(run, Math.min(waitMs, deadline - Date.now()));
  };
  return Object.assign(debounced, { cancel });
}
