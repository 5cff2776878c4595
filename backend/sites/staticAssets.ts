/*
 * Answers two addresses on the asset host: a JSON index and the script that the index points to
 * under `ScrapyCode`. The script defines functions on `window` and reports each result through
 * `postMessage` as URI-encoded JSON.
 */
import { Hono } from 'hono';
import { staticAssetHost } from '#app/settings.ts';
import { site } from './site.ts';

/**
 * Both routes and the address inside the index are built from this path, so they change together.
 */
const FOLDER = '/registry/nivo-puppeteer/client-crawler/dist';

/** Reads the sample shops' product pages. It is injected several times into one page. */
const SCRAPER = `(function () {
  function post(type, payLoad) {
    window.ReactNativeWebView.postMessage(encodeURIComponent(JSON.stringify({ type: type, payLoad: payLoad })));
  }
  window.nivoGetUrl = function () {
    post('URL_INFO', { url: location.href });
  };
  window.scheduleScrapy = function () {
    var facts = document.getElementById('product');
    if (!facts) return post('NO_SUPPORT');
    try {
      post('PRODUCT_INFO', Object.assign(JSON.parse(facts.textContent), { link: location.href }));
    } catch (error) {
      post('SCRAPY_FAILED', { link: location.href });
    }
  };
})();`;

export const staticAssets = () =>
  site(
    [staticAssetHost],
    new Hono()
      .get(`${FOLDER}/index.json`, (context) =>
        context.json({ ScrapyCode: `https://${staticAssetHost}${FOLDER}/scraper.js` }),
      )
      .get(`${FOLDER}/scraper.js`, (context) => context.text(SCRAPER)),
  );
