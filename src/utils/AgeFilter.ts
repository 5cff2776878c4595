import AsyncStorage from '@react-native-async-storage/async-storage';
import type { UserRecord } from '#api/records.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { isRecord } from './collections.ts';
import { parseJson } from './parseJson.ts';

const ranges = [18, 25, 26];
const ageFilterKey = 'defaults_selected_age_ranges_';

const storageKey = async () => ageFilterKey + (await AppInfo.getCurrentUser()).id;

/** The stored record; an empty selection where it is missing or damaged. */
async function readStored(): Promise<{ filters: number[] }> {
  const stored = parseJson(await AsyncStorage.getItem(await storageKey()));
  return isRecord(stored) && Array.isArray(stored.filters) ? { ...stored, filters: stored.filters } : { filters: [] };
}

async function saveAgeFilters(codes: (number | string)[]): Promise<void> {
  const filters = codes
    .slice(0, ranges.length)
    .map((code) => Number.parseInt(String(code), 10))
    .filter((code) => !Number.isNaN(code));
  await AsyncStorage.setItem(await storageKey(), JSON.stringify({ ...(await readStored()), filters }));
}

async function getAgeFilter(): Promise<number[]> {
  const { filters } = await readStored();
  return filters.length ? filters : ranges;
}

/** Up to 18, 19 to 25, 26 and more. */
const rangeOf = (age: number) => ranges.find((code) => age <= code) ?? 26;

/** Leaves out the entries whose authors are not of the ages that the viewer has chosen. */
export async function filterByAge<Entry extends { author?: UserRecord } | null | undefined>(
  entries: Entry[],
): Promise<Entry[]> {
  if (!entries?.length) return entries;
  // If the storage cannot be read, the feed is shown unfiltered.
  const selection = await getAgeFilter().catch(() => ranges);
  if (selection.length === ranges.length) return entries;
  const thisYear = new Date().getFullYear();
  return entries.filter((entry) => {
    const birthday = entry?.author?.birthday;
    return entry && (!birthday || selection.includes(rangeOf(thisYear - new Date(birthday * 1000).getFullYear())));
  });
}

/** The viewer's choice of author ages, kept on the phone for each user. */
export const AgeFilter = {
  ranges,
  ageFilterKey,
  saveAgeFilters,
  getAgeFilter,
  filterTopic: filterByAge,
  filterReply: filterByAge,
};
