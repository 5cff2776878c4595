import { staticAssetHost } from '#app/settings.ts';
import { originOf } from '#utils/url.ts';

interface ScraperIndex {
  /** The script's address. */
  ScrapyCode?: string;
}

const ORIGIN = `https://${staticAssetHost}`;
const INDEX_URL = `${ORIGIN}/registry/nivo-puppeteer/client-crawler/dist/index.json`;
const TIME_LIMIT_MS = 8000;

let script = '';

/** The script runs inside stores' pages, so it must come from our own host, also after a redirect. */
async function fetchOwnText(url: string | undefined): Promise<string> {
  if (!url || originOf(url) !== ORIGIN) throw new Error('The address is not on the static host');
  const response = await fetch(url);
  if (!response.ok) throw new Error(`Status ${response.status}`);
  if (originOf(response.url || url) !== ORIGIN) throw new Error('The request was redirected to another host');
  return response.text();
}

async function fetchScript(): Promise<string> {
  const index: ScraperIndex = JSON.parse(await fetchOwnText(INDEX_URL));
  script = await fetchOwnText(index.ScrapyCode);
  return script;
}

/** The script that reads products from web pages, if it has been loaded during this run. */
export const cachedScraperScript = (): string | undefined => script || undefined;

/** Resolves to an empty string when the script cannot be loaded. A failure is not cached. */
export function loadScraperScript(): Promise<string> {
  return new Promise((resolve) => {
    const fail = (reason: unknown) => {
      console.warn(`The scraper was not loaded: ${reason}`);
      resolve('');
    };
    const timer = setTimeout(fail, TIME_LIMIT_MS, 'Timed out');
    fetchScript()
      .then(resolve, fail)
      .finally(() => clearTimeout(timer));
  });
}
