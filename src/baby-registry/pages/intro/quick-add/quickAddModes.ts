/*
 * Gathers the differences between the user's own quick add and a sample registry in one object, so
 * the page and its list need few branches. `modeOf` picks the variant, and its `log` adds the page
 * source and sample type to the events. `logSuggestion` uses that same object to report a
 * suggested product.
 */
import type { AppThunk } from '#app/store.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import type { QuickAddEntry, QuickAddInfo } from '#baby-registry/data/records.ts';
import { BR_SOURCE_QUICK_ADD, BR_SOURCE_SAMPLE_PREFIX } from '#baby-registry/data/registryConstants.ts';
import { getQuickAdd, getSampleRegistry } from '#baby-registry/data/registryThunks.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';

/** What differs between quick add and a sample registry. */
export interface Mode {
  hasSkipButton: boolean;
  /**
   * Returns a thunk and starts nothing by itself; the caller has to dispatch it.
   */
  load(): AppThunk<Promise<QuickAddInfo | null | undefined>>;
  /** The `source` of the added items. */
  itemSource: string;
  /** The page source of the add, and of an item's edit page. */
  itemPageSource: string;
  /** For sponsored products without a placement of their own. */
  placement: string;
  log(event: 'page' | 'product' | 'button', params?: EventParams): void;
}

/**
 * A missing or empty `sampleType` selects quick add. With "on_the_go", the added items get the
 * source "sample_on_the_go".
 */
export function modeOf(sampleType: string | undefined, pageSource?: string): Mode {
  // Binds three event names to one log function. `params` is spread last, so a caller can override
  // the page source or target type.
  const logger =
    (events: Record<Parameters<Mode['log']>[0], string>): Mode['log'] =>
    (event, params) =>
      BrAppInfo.log(events[event], { page_source: pageSource, target_type: sampleType, ...params });
  if (sampleType) {
    return {
      hasSkipButton: false,
      load: () => getSampleRegistry(sampleType),
      itemSource: BR_SOURCE_SAMPLE_PREFIX + sampleType,
      itemPageSource: 'quick_add_sample',
      placement: 'sample_list',
      log: logger({
        page: LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_QUICK_ADD_SAMPLE,
        product: LoggingData.NIVO_REGISTRY_SAMPLE_PRODUCT_RECOMM,
        button: LoggingData.BUTTON_CLICK_NIVO_REGISTRY_QUICK_ADD_SAMPLE,
      }),
    };
  }
  return {
    hasSkipButton: true,
    load: getQuickAdd,
    itemSource: BR_SOURCE_QUICK_ADD,
    itemPageSource: 'quick_add',
    placement: 'quick_add',
    log: logger({
      page: LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_QUICK_ADD,
      product: LoggingData.NIVO_REGISTRY_QUICKADD_PRODUCT_RECOMM,
      button: LoggingData.BUTTON_CLICK_NIVO_REGISTRY_QUICK_ADD,
    }),
  };
}

/**
 * A sponsored product is also reported as an ad impression, under its own placement or else the
 * mode's, such as "sample_list". A failed report is dropped silently, because it must not disturb
 * the page or leave a rejected promise unhandled.
 */
export function logSuggestion(mode: Mode, { goods, internal_category_id }: QuickAddEntry): void {
  mode.log('product', { tgt_uuid: goods.uuid, group_name: internal_category_id });
  if (goods.sponsored)
    BR_APIClient.logAdEvent(goods.uuid, 'imp', goods.placement || mode.placement, {}).catch(() => {});
}
