import { useState } from 'react';

export const apiStates = {
  LOADING: 'LOADING',
  SUCCESS: 'SUCCESS',
  ERROR: 'ERROR',
  NOT_REQUESTED: 'NOT_REQUESTED',
} as const;

type ApiState = (typeof apiStates)[keyof typeof apiStates];

interface Options<Args, Result> {
  args?: Args;
  initStatus?: ApiState;
  initLoading?: boolean;
  initResult?: Result;
}

interface State<Result> {
  status: ApiState;
  loading: boolean;
  /** Survives a later failure. */
  result: Result | null;
  /** Survives a later success. */
  error: unknown;
}

/** A request and what has become of it; of several runs, the one that ends last decides. */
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
