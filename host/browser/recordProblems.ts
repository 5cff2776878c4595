import { firstSourceLine } from './sourceLine.ts';

export interface Problem {
  kind: 'exception' | 'error' | 'warning';
  text: string;
  /** The first line of the pages' code in the stack trace, once it is found. */
  place?: string;
}

/** Fills in the placeholders of a console message. */
function textOf([first, ...values]: unknown[]): string {
  const text = String(first).replace(/%[a-z]/gi, () => String(values.shift() ?? ''));
  return [text, ...values].join(' ').trim();
}

/** Records the exceptions, errors and warnings of this window from now on. */
export function recordProblems() {
  const watchers = new Set<() => void>();
  const problems = {
    list: [] as Problem[],
    watch(watcher: () => void) {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
  };

  const record = (kind: Problem['kind'], values: unknown[]) => {
    const stack = (values.find((value) => value instanceof Error) ?? new Error()).stack ?? '';
    const add = (place?: string) => {
      problems.list = [...problems.list, { kind, text: textOf(values), place }];
      for (const watcher of watchers) watcher();
    };
    firstSourceLine(stack).then(add, () => add());
  };

  for (const [method, kind] of [
    ['error', 'error'],
    ['warn', 'warning'],
  ] as const) {
    const print = console[method];
    console[method] = (...values: unknown[]) => {
      print(...values);
      record(kind, values);
    };
  }
  window.addEventListener('error', ({ error, message }) => record('exception', [error ?? message]));
  window.addEventListener('unhandledrejection', ({ reason }) => record('exception', [reason]));
  return problems;
}
