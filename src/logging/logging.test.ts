/*
 * Runs both families of generated loggers against a native module reduced to one mock `log`, so
 * the assertions read names and params as they leave for the host. Legacy loggers take params
 * alone, while unified ones first take a component whose page context completes them. Both end in
 * the same clean-up, which drops null params and adds the app version. The table sizes are fixed
 * numbers, so adding or removing an event means changing them here too.
 */
import { NativeModules } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import type { UnilogContext } from '#app/UnilogInfoManager.ts';
import { LoggingData, LoggingEvent } from './index.ts';
import { Unilog } from './Unilog.ts';
import { UnilogEvents } from './UnilogEvents.ts';

const log = vi.fn();
/**
 * `pageSource` arrives as `page_source` and `pageName` as `page_type`. No tab is set, so
 * `tab_name` must be absent from what is sent.
 */
const own: UnilogContext = { id: '1', pageSource: 'home', pageName: 'inbox' };

beforeEach(() => {
  log.mockClear();
  // A new module object per test holds nothing but `log`, so a logger that called another host
  // member would fail here.
  NativeModules.AppInfo = { log };
});

/** A table's keys, including the shared rows. */
const keysOf = (table: object) => [...Object.keys(table), ...Object.keys(Object.getPrototypeOf(table))];

test('the tables hold every event, each name as the back end counts it', () => {
  // `Object.keys` skips inherited rows, which is why `keysOf` adds those of the prototype. A key
  // present in both places would count twice.
  expect(keysOf(LoggingData)).toHaveLength(3289);
  expect(keysOf(UnilogEvents)).toHaveLength(3357);
  // These samples have names that cannot be derived from their keys, such as one with a trailing
  // space and one with a doubled prefix. They must stay exactly as written.
  expect(LoggingData).toMatchObject({
    AB_TEST_USE_CLIENT: 'AB_Test_generate_at_client',
    BTN_CLK_PAGES_HOME_FEATURED_REVIEW: 'button_click_pages_home_featured_review ',
    PAGE_IMP_ONBOARDING_MALE_1: 'page_impression_onboarding male step 1',
    PAGE_IMP_HOME_BABY_REGISTRY_GIFT_BOX: 'page_impression_page_impression_home_baby_registry_gift_box',
    BTN_CLK_BABY_LOG_SYMPTOM_SAVE: 'button_click_baby_log_symptom_save',
    BTN_CLK_MONETIZATION_CARD_HOT: 'button_click_monetization_card_hot',
  });
  // The same key has a different text in each table, so this row cannot move to the shared ones.
  expect(UnilogEvents.BTN_CLK_BABY_LOG_SYMPTOM_SAVE).toBe('button_click_baby_log_sympton_save');
});

test('every legacy key but 156 has a logger, which sends the record of its caller', () => {
  const loggers = keysOf(LoggingData).filter((key) => LoggingEvent[key as keyof typeof LoggingEvent]);
  expect(loggers).toHaveLength(3289 - 156);
  // @ts-expect-error: the event of this key has no logger
  expect(LoggingEvent.BREAST_PUMP_INFO_INPUT).toBeUndefined();

  const { BTN_CLK_OSMA_EXPORT_PDF_CLOSE: logger } = LoggingEvent;
  // The empty text survives and the null is deleted. The second call passes nothing and gets a new
  // object, so no param carries over from the first.
  const params = { text: '', gone: null };
  logger(params);
  logger();
  expect(log.mock.calls).toEqual([
    ['button_click_export_PDF_close', { text: '', rn_version: '4.61.4' }],
    ['button_click_export_PDF_close', { rn_version: '4.61.4' }],
  ]);
  expect(log.mock.calls[0]?.[1]).toBe(params);
});

// A capital starts a new word and a number standing alone keeps its underscore:
// `logBtnClkPregnancy_101Article` leads back to `BTN_CLK_PREGNANCY_101_ARTICLE`, while `Step1`
// stays one word, `STEP1`.
test('each unified key has a logger, named by the key', () => {
  const page = { parent: null, own };
  const worked = {
    logPageImpBirthinfoPage_1: 'page_impression_birth_info_page_1',
    logPageImpNewPregnancyStep1: 'page_impression_new_pregnancy_step_1',
    logBtnClkPregnancy_101Article: UnilogEvents.BTN_CLK_PREGNANCY_101_ARTICLE,
    logBtnClkLogPatternsTab_12Cycles: UnilogEvents.BTN_CLK_LOG_PATTERNS_TAB_12_CYCLES,
    logPageImpressionBabyRegisrtyGiveawayTopic: 'page_impression_baby_regisrty_giveaway_topic',
    logPageImpOnBoarding: 'page_impression_onboarding',
  } satisfies Partial<Record<keyof typeof Unilog, string>>;
  for (const [member, name] of Object.entries(worked)) {
    Unilog[member as keyof typeof worked](page);
    expect(log).toHaveBeenLastCalledWith(name, expect.anything());
  }

  const { logButtonClickSidebarMenu: logger } = Unilog;
  // The empty `page_source` counts as not given and becomes "home". `open_source` ends as an empty
  // text, which the clean-up keeps because it removes only null and undefined.
  const params = { page_source: '', button_text: 'menu-btn' };
  logger(page, params);
  expect(log.mock.lastCall).toEqual([
    'button_click_sidebar_menu',
    {
      page_source: 'home',
      page_type: 'inbox',
      open_source: '',
      button_text: 'menu-btn',
      rn_version: '4.61.4',
    },
  ]);
  expect(log.mock.lastCall?.[1]).toBe(params);
});
