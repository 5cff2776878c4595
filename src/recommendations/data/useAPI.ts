import { type ApiState, apiStates } from '#utils/hooks/useAsync.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

const STATUS = { loading: apiStates.LOADING, loaded: apiStates.SUCCESS, failed: apiStates.ERROR };

/** Calls `operation` whenever its arguments change and pass the guard. A result always belongs to the current ones. */
export function useAPI<Args extends (string | number)[], Result>(
  operation: (...args: Args) => Promise<Result>,
  args: [...Args],
  guard: (args: Args) => boolean = () => true,
) {
  const isAccepted = guard(args);
  const load = useLoad(async () => (isAccepted ? operation(...args) : undefined), JSON.stringify(args));
  const status: ApiState = isAccepted ? STATUS[load.status] : apiStates.NOT_REQUESTED;
  const error = load.status === 'failed' ? load.error : undefined;
  return { status, loading: status === apiStates.LOADING, result: load.data, error, retry: load.retry };
}
