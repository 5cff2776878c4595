import { useRef, useState } from 'react';
import { logScrapyFailedUrl } from '#api/goods.ts';
import type { PageMessage } from '#components/web/parsePageMessage.ts';
import { useWebPage } from '#components/web/useWebPage.ts';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { isComplete, isScraperMessage, type ScrapedProductInfo, type ScrapedUrlInfo } from './scraperMessages.ts';
import { cachedScraperScript, loadScraperScript } from './scraperScript.ts';

interface Findings {
  product?: ScrapedProductInfo;
  address?: ScrapedUrlInfo;
}

const TRIGGERS: Record<keyof Findings, string> = {
  product: 'window.scheduleScrapy && window.scheduleScrapy(); true;',
  address: 'window.nivoGetUrl && window.nivoGetUrl(); true;',
};
const CHECK_INTERVAL_MS = 500;
const WAIT_LIMIT_MS = 10_000;
const REPORT_DELAY_MS = 2300;
const REPORT_MAX_DELAY_MS = 18_000;

/** A web page into which the scraper is injected, and what the scraper finds there. */
export function useScrapedPage(initAddress: string, usesScraper: boolean) {
  // The script is undefined while it loads, and empty when the browser does without one.
  const [script, setScript] = useState(() => (usesScraper ? cachedScraperScript() : ''));
  useOnMount(() => {
    if (script === undefined) loadScraperScript().then(setScript);
  });

  const isFirstReport = useFirstTime();
  const reportFailedUrl = (url: string | null | undefined) => {
    if (!url || !isFirstReport(url)) return;
    logScrapyFailedUrl(url).catch(() => {});
  };
  const reportSoon = useDebouncedCallback(reportFailedUrl, REPORT_DELAY_MS, REPORT_MAX_DELAY_MS);

  const findings = useRef<Findings>({});
  const onMessage = (message: PageMessage, origin: string | undefined) => {
    if (!origin || origin !== web.currentOrigin() || !isScraperMessage(message)) return;
    const { type, payLoad } = message;
    if (type === 'URL_INFO') findings.current.address = payLoad;
    else if (type === 'SCRAPY_FAILED') reportSoon(payLoad.link);
    else {
      findings.current.product = payLoad;
      if (payLoad.link && !isComplete(payLoad)) reportSoon(payLoad.link);
    }
  };
  const injectScraper = () => {
    if (script) web.inject(script);
  };
  const web = useWebPage({
    initAddress,
    onMessage: usesScraper ? onMessage : undefined,
    onLoadStart() {
      findings.current.product = undefined;
      injectScraper();
    },
    onLoadEnd: injectScraper,
  });

  const timers = useTimers();
  const isWaiting = useRef(false);
  const stopWaiting = () => {
    isWaiting.current = false;
    timers.clear();
  };
  /** Runs the scraper again and waits for its message. Does nothing while an earlier call is waiting. */
  function read<Kind extends keyof Findings>(kind: Kind, onFound: (found: NonNullable<Findings[Kind]>) => void): void {
    if (isWaiting.current) return;
    isWaiting.current = true;
    findings.current[kind] = undefined;
    injectScraper();
    if (script) web.inject(TRIGGERS[kind]);
    const check = () => {
      const found = findings.current[kind];
      if (found) {
        stopWaiting();
        onFound(found);
      } else {
        timers.after(CHECK_INTERVAL_MS, check);
      }
    };
    timers.after(CHECK_INTERVAL_MS, check);
    timers.after(WAIT_LIMIT_MS, stopWaiting);
  }

  return { web, isReady: script !== undefined, read, stopWaiting, reportFailedUrl };
}
