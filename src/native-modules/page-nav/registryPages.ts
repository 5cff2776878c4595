/*
 * Builds the routes of the baby registry screens and opens them through NativeNavigator. Short
 * identifiers and the page source mostly travel in the URL, where the pageUrl tag escapes them,
 * while whole objects such as a store or a category travel as props. Some screens get the page
 * source as a prop instead, so check the function concerned before moving it. The navigator method
 * also differs by screen: showURL, openURL, pushURL or safePresentURL.
 */
import type { Id } from '#api/records.ts';
import type { GuestViewPageClass } from '#baby-registry/pages/guest/GuestViewPageClass.tsx';
import type { BRHomePageClass } from '#baby-registry/pages/home/BRHomePageClass.tsx';
import type { BrEditCagetoriesPage } from '#baby-registry/pages/items/BrEditCagetoriesPage.tsx';
import type { BRSetupAppearancePageClass } from '#baby-registry/pages/setup/BRSetupAppearancePageClass.tsx';
import type { BrCommonWebPage } from '#baby-registry/pages/web/BrCommonWebPage.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { appendRouteUrlParams, type UrlParams } from '#utils/url.ts';
import type { PropsOf } from './PropsOf.ts';
import { pageUrl } from './pageUrl.ts';

export const registryPages = {
  // pageUrl replaces an undefined pageSource with an empty string, so the page_source key stays in
  // the URL either way.
  openEditBrItem: (itemUuid: string, pageSource?: string) =>
    NativeNavigator.showURL(
      pageUrl`/baby-registry/edit-registry-item?br_item_uuid=${itemUuid}&page_source=${pageSource}`,
    ),
  // The uuids go into the URL, and the objects they may belong to go along as props. An empty or
  // null goodsItemUuid is turned into undefined before it reaches appendRouteUrlParams, unlike
  // goodsUuid, whose key is written even when the value is missing.
  openAddBrItem: (
    pageSource?: string,
    source?: unknown,
    goodsUuid?: string,
    goodsItemUuid?: string | null,
    goods?: object | null,
    goodsItems?: object[],
  ) =>
    NativeNavigator.showURL(
      appendRouteUrlParams(
        pageUrl`/baby-registry/add-registry-item?page_source=${pageSource}&goods_uuid=${goodsUuid}`,
        { goods_item_uuid: goodsItemUuid || undefined },
      ),
      { goods, goodsItems, source },
    ),
  openRegistrySetup: (pageSource?: string) =>
    NativeNavigator.showURL(pageUrl`/baby-registry/setup?page_source=${pageSource}`),
  // As with the goods item above, a null or empty purchase uuid becomes undefined, so no empty
  // string is handed on as the item to highlight.
  openGiftReceived: (pageSource?: string, purchaseItemUuid?: string | null) =>
    NativeNavigator.showURL(
      appendRouteUrlParams(pageUrl`/baby-registry/gift-received?page_source=${pageSource}`, {
        highlightPurchaseItemUuid: purchaseItemUuid || undefined,
      }),
    ),
  // The two keys are spelled in different styles, page_source and purchaseUuid; they are plain
  // text inside the template, so the type checker won't notice a change to either.
  openGiftConfirm: (purchaseUuid: string, pageSource?: string) =>
    NativeNavigator.showURL(
      pageUrl`/baby-registry/gift-confirm?page_source=${pageSource}&purchaseUuid=${purchaseUuid}`,
    ),
  openLandingPage: (pageSource?: string) =>
    NativeNavigator.safePresentURL(pageUrl`/baby-registry/landing?page_source=${pageSource}`),
  openQuickAdd: (pageSource?: string) =>
    NativeNavigator.safePresentURL(pageUrl`/baby-registry/quick-add?page_source=${pageSource}`),
  openDiscoverPage: (pageSource?: string) =>
    NativeNavigator.openURL(pageUrl`/baby-registry/discover?page_source=${pageSource}`),
  // The store is an object of unknown shape, so it can't be part of the URL; pageSource
  // accompanies it as a prop.
  openStorePage: (store: unknown, pageSource?: string) =>
    NativeNavigator.showURL('/baby-registry/store', { store, pageSource }),
  openCategoryPage: (category: unknown, pageSource?: string) =>
    NativeNavigator.showURL('/baby-registry/category', { category, pageSource }),
  // Only the brand's uuid is in the path; sourceBrand and pageSource are props and may be
  // undefined.
  openBrandPage: (brandUuid: string, pageSource?: string, sourceBrand?: unknown) =>
    NativeNavigator.showURL(pageUrl`/baby-registry/brand/${brandUuid}`, { sourceBrand, pageSource }),
  openBrowseHistoryPage: (pageSource?: string) =>
    NativeNavigator.showURL('/baby-registry/browse-history', { pageSource }),
  openBrandAllPage: (pageSource?: string) => NativeNavigator.showURL('/baby-registry/brand-popular', { pageSource }),
  openCategoryAllPage: (pageSource?: string) =>
    NativeNavigator.showURL('/baby-registry/category-popular', { pageSource }),
  openRegistryEditCategory: (props?: PropsOf<typeof BrEditCagetoriesPage>) =>
    NativeNavigator.openURL('/baby-registry/edit-categories', props),
  openMyRegistry: (props?: PropsOf<typeof BRHomePageClass>) =>
    NativeNavigator.showURL('/baby-registry/my-registry', props),
  openGuestView: (props?: PropsOf<typeof GuestViewPageClass>) =>
    NativeNavigator.openURL('/baby-registry/guest-view', props),
  // The query is passed twice, once in the URL and once as props, so the same values are available
  // in both places.
  openRegistrySearch: (query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/baby-registry/search', query), query),
  importRegistry: (query?: UrlParams) =>
    NativeNavigator.safePresentURL(appendRouteUrlParams('/baby-registry/import-registry', query)),
  openWebView: (props?: PropsOf<typeof BrCommonWebPage>) => NativeNavigator.openURL('/baby-registry/web-view', props),
  openSetupAppearance: (props?: PropsOf<typeof BRSetupAppearancePageClass>) =>
    NativeNavigator.safePresentURL('/baby-registry/setup/appearance', props),
  openRegistrySignUp: (query?: UrlParams) =>
    NativeNavigator.pushURL(appendRouteUrlParams('/baby-registry/sign-up', query)),
  // The default makes the prop a string even when the caller leaves out the page source.
  carSeatQuizePage: (pageSource = '') =>
    NativeNavigator.safePresentURL('/baby-registry/car-seat-quize', { pageSource }),
  // All four keys are written on every call. For a gift with only br_uuid, the topic_id, reply_id
  // and page_source values are each replaced by an empty string.
  buyGift: (gift: { br_uuid: string; topic_id?: Id; reply_id?: Id; page_source?: string }) =>
    NativeNavigator.openURL(
      pageUrl`/baby-registry/buy-gift?br_uuid=${gift.br_uuid}&topic_id=${gift.topic_id}&reply_id=${gift.reply_id}&page_source=${gift.page_source}`,
    ),
};
