/*
 * Holds the current search, its result and the keyword history. Setting a new keyword starts the
 * load and stores the keyword, and the stored list that comes back becomes the displayed history.
 * Products created elsewhere can be merged into the loaded result without another request.
 */
import { useEffect, useState } from 'react';
import { useAppDispatch } from '#app/store.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import type { Goods, GoodsItem } from '#baby-registry/data/records.ts';
import { type GoodsWithItems, searchGoods } from '#baby-registry/data/registryThunks.ts';
import { addRows } from '#components/list/usePagedLoad.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

const FOCUS_AFTER_MS = 3000;

/**
 * Entries without a uuid are dropped first, because the uuid identifies a row. A missing list
 * gives an empty one.
 */
export const distinctGoods = (list: GoodsWithItems[] = []): readonly GoodsWithItems[] =>
  addRows(
    [],
    list.filter(({ uuid }) => uuid),
    ({ uuid }) => uuid,
  );

/** A page's search and the history of keywords. `result` is always that of `keyword`. */
export function useRegistrySearch() {
  const dispatch = useAppDispatch();
  // The initializer function creates the object once, not on each render.
  const [prefs] = useState(() => new NativeStoragePrefs());
  const [keyword, setKeyword] = useState('');
  const [history, setHistory] = useState<string[]>([]);
  // No request is sent while the keyword is empty; the result is then an empty list.
  const found = useLoad(async () => distinctGoods(keyword ? await dispatch(searchGoods(keyword)) : undefined), keyword);

  const loadHistory = () => void prefs.getSearchHistory().then(setHistory);
  useOnMount(loadHistory);
  // History is read again after an account switch, replacing the list shown before it.
  useOnAccountSwitch(loadHistory);

  // Logs a search only after its result has been loaded for 3000 ms. A new keyword or leaving the
  // page after 2000 ms clears the timer, and nothing is logged.
  useEffect(() => {
    if (!keyword || found.status !== 'loaded') return;
    const log = () => BrAppInfo.log(LoggingData.FOCUS_NIVO_REGISTRY_SEARCH, { text: keyword });
    const timer = setTimeout(log, FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [keyword, found.status]);

  return {
    keyword,
    history,
    result: found.data ?? [],
    status: found.status,
    retry: found.retry,
    // Repeating the current keyword retries a failed search, but leaves a loaded or loading one
    // alone and does not store the keyword again.
    search(next: string): void {
      if (next !== keyword) {
        setKeyword(next);
        prefs.addKeywordToHistory(next).then(setHistory, () => {});
      } else if (found.status === 'failed') found.retry();
    },
    // The list on screen empties at once, without waiting for the storage write.
    clearHistory(): void {
      setHistory([]);
      prefs.setSearchHistory([]).catch(() => {});
    },
    // A new product goes to the top of the result. One whose uuid is already listed goes through
    // `distinctGoods` instead, so that no uuid is added in front a second time.
    addGoodsToResult(goods: Goods, goods_items: GoodsItem[]): void {
      const added = { ...goods, goods_items };
      found.update((list) =>
        list.some(({ uuid }) => uuid === goods.uuid) ? distinctGoods([...list, added]) : [added, ...list],
      );
    },
  };
}
