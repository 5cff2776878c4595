import AsyncStorage from '@react-native-async-storage/async-storage';
import { SEARCH_HISTORY_KEY } from '#scenes/searchHistoryKey.ts';
import { parseJson } from '#utils/parseJson.ts';

const MAX_KEYWORDS = 10;

let lastTask: Promise<unknown> = Promise.resolve();

/** Runs storage tasks one after another, so that each starts from the list that the previous one wrote. */
function enqueue(task: () => Promise<string[]>): Promise<string[]> {
  const result = lastTask.then(task);
  lastTask = result.catch(() => {});
  return result;
}

/** A damaged value reads as an empty history. */
async function read(): Promise<string[]> {
  const list = parseJson(await AsyncStorage.getItem(SEARCH_HISTORY_KEY));
  return Array.isArray(list) ? list.filter((keyword) => typeof keyword === 'string') : [];
}

async function write(history: string[]): Promise<string[]> {
  await AsyncStorage.setItem(SEARCH_HISTORY_KEY, JSON.stringify(history));
  return history;
}

export const loadSearchHistory = () => enqueue(read);

export const addSearchHistory = (keyword: string) =>
  enqueue(async () => write([...new Set([keyword, ...(await read())])].slice(0, MAX_KEYWORDS)));

export const clearSearchHistory = () => enqueue(() => write([]));
