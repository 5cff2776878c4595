import { useState } from 'react';

export const apiStates = {
  LOADING: 'LOADING',
  SUCCESS: 'SUCCESS',
  ERROR: 'ERROR',
  NOT_REQUESTED: 'NOT_REQUESTED',
} as const;

export type ApiState = (typeof apiStates)[keyof typeof apiStates];

interface Options<Args, Result> {
  args?: Args;
  initStatus?: ApiState;
  initLoading?: boolean;
  initResult?: Result;
}

interface State<Result> {
  status: ApiState;
  loading: boolean;
  /** The last result, kept after a later failure. */
  result: Result | null;
  /** The last error, kept after a later success. */
  error: unknown;
}

/** Tracks a request's state. If several runs overlap, the last to settle wins. */
export function useAsync<Result, Args extends unknown[] = []>(
  fn: (...args: Args) => Promise<Result>,
  options: Options<Args, Result> = {},
) {
  const { args = [] as unknown as Args, initStatus, initLoading, initResult } = options;
  const [state, setState] = useState<State<Result>>({
    status: initStatus || apiStates.NOT_REQUESTED,
    loading: Boolean(initLoading),
    result: initResult || null,
    error: null,
  });
  const change = (part: Partial<State<Result>>) => setState((old) => ({ ...old, ...part }));

  /** Never rejects. */
  const execute = async (): Promise<void> => {
    change({ status: apiStates.LOADING, loading: true });
    try {
      const result = await fn(...args);
      change({ status: apiStates.SUCCESS, loading: false, result });
    } catch (error) {
      change({ status: apiStates.ERROR, loading: false, error });
    }
  };
  return { ...state, execute };
}
