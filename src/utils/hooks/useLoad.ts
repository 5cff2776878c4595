import { useCallback, useEffect, useRef, useState } from 'react';
import { captureException } from '#utils/captureException.ts';
import { useLatest } from './useLatest.ts';
import { useOnAccountSwitch } from './useOnAccountSwitch.ts';

type LoadState<Data> =
  | { status: 'loading'; data?: undefined }
  | { status: 'failed'; data?: undefined; error: unknown }
  | { status: 'loaded'; data: Data };

export type Load<Data> = LoadState<Data> & {
  /** Starts over at "loading". */
  retry(): Promise<void>;
  /** Reloads while the data stays on screen; a failure keeps it too. */
  refresh(): Promise<void>;
  /** Changes the data, if it has loaded. */
  update(change: (data: Data) => Data): void;
};

const LOADING = { status: 'loading' } as const;

/**
 * Loads one record, on mount and whenever `key` changes. Only the latest request counts. `load` throws to fail, which
 * the clients do for a refused request too.
 */
export function useLoad<Data>(load: () => Promise<Data>, key?: string | number): Load<Data> {
  const latest = useLatest({ load, key });
  const lastRequest = useRef(0);
  const [result, setResult] = useState<{ key: typeof key; state: LoadState<Data> }>({ key, state: LOADING });

  const refresh = useCallback(async () => {
    const { load, key } = latest.current;
    const request = ++lastRequest.current;
    try {
      const data = await load();
      if (request === lastRequest.current) setResult({ key, state: { status: 'loaded', data } });
    } catch (error) {
      captureException(error);
      if (request !== lastRequest.current) return;
      setResult((old) =>
        old.key === key && old.state.status === 'loaded' ? old : { key, state: { status: 'failed', error } },
      );
    }
  }, [latest]);

  const retry = useCallback(() => {
    setResult({ key: latest.current.key, state: LOADING });
    return refresh();
  }, [latest, refresh]);

  const update = useCallback((change: (data: Data) => Data) => {
    setResult((old) =>
      old.state.status === 'loaded' ? { ...old, state: { status: 'loaded', data: change(old.state.data) } } : old,
    );
  }, []);

  useEffect(() => {
    setResult((old) => (old.key === key ? old : { key, state: LOADING }));
    refresh();
  }, [key, refresh]);
  useOnAccountSwitch(refresh);

  return { ...(result.key === key ? result.state : LOADING), retry, refresh, update };
}
