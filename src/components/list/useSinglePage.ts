import { useState } from 'react';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/** Loads a list that has one page and no error view: a failure or no response leaves the data as it was, and a pull asks again. */
export function useSinglePage<Data>(load: () => Promise<Data>, { loadOnMount = true } = {}) {
  const [data, setData] = useState<Data>();
  const [reload, refreshing] = useAction(() =>
    load().then((loaded) => setData((old) => loaded ?? old), captureException),
  );
  useOnMount(() => {
    if (loadOnMount) reload();
  });
  /** `reload` with the host's tick. */
  function onRefresh() {
    AppInfo.tick();
    reload();
  }
  return { data, refreshing, reload, onRefresh };
}
