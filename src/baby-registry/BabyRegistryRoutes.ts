/*
 * Maps the `/baby-registry` paths to their pages and turns link parameters into page props. Most
 * routes are wrapped in `inContainer`; those for sign-up, gift buying, the web view and browsing
 * brands, stores and categories are not. Small helpers build the routes that share a page, and the
 * table at the end collects everything for the router. Links mostly spell parameters with
 * underscores while pages take camel case, so the renaming happens in the `props` functions.
 */
import { BRPageNames } from '#app/BRPageNames.ts';
import { jsonFlag } from '#app/linkParams.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteParams, RouteRecord } from '#app/routes.ts';
import { decodeIfEncoded } from '#utils/url.ts';
import { inContainer } from './inContainer.tsx';
import { CarSeatQuizePage } from './pages/CarSeatQuizePage/CarSeatQuizePage.tsx';
import { DiscoverPage } from './pages/discover/DiscoverPage.tsx';
import { BrGiftConfirmPage } from './pages/gifts/BrGiftConfirmPage.tsx';
import { BrGiftReceivedPage } from './pages/gifts/BrGiftReceivedPage.tsx';
import { GuestViewPageClass } from './pages/guest/GuestViewPageClass.tsx';
import { BRHomePageClass } from './pages/home/BRHomePageClass.tsx';
import { BRLandingPageClass } from './pages/intro/BRLandingPageClass.tsx';
import { OnboardingPageClass } from './pages/intro/OnboardingPageClass.tsx';
import { BrQuickAddPage } from './pages/intro/quick-add/BrQuickAddPage.tsx';
import { BrEditCagetoriesPage } from './pages/items/BrEditCagetoriesPage.tsx';
import { EditRegistryItemPage } from './pages/items/EditRegistryItemPage.tsx';
import { TpbrIntroPageClass } from './pages/partner-store/TpbrIntroPageClass.tsx';
import { BRSetupAppearancePageClass } from './pages/setup/BRSetupAppearancePageClass.tsx';
import { BrSetupPasscodePage } from './pages/setup/BrSetupPasscodePage.tsx';
import { RegistrySetupPageClass } from './pages/setup/RegistrySetupPageClass.tsx';
import { SetupBabyShowerPageClass } from './pages/setup/SetupBabyShowerPageClass.tsx';
import { ShippingInfoPageClass } from './pages/setup/ShippingInfoPageClass.tsx';
import { BrImportRegistryPage } from './pages/setup/transfer/BrImportRegistryPage.tsx';
import { VerifyEmailPageClass } from './pages/setup/VerifyEmailPageClass.tsx';
import { BrBrandPage } from './pages/shop/BrBrandPage.tsx';
import { BrBrandPopularPage } from './pages/shop/BrBrandPopularPage.tsx';
import { BrowseHistoryPage } from './pages/shop/BrowseHistoryPage.tsx';
import { BrStorePage } from './pages/shop/BrStorePage.tsx';
import { CategoryPage } from './pages/shop/CategoryPage.tsx';
import { CategoryPopularPage } from './pages/shop/CategoryPopularPage.tsx';
import { BrSearchPage } from './pages/shop/search/BrSearchPage.tsx';
import { BrCommonWebPage } from './pages/web/BrCommonWebPage.tsx';
import { BuyGiftPageClass } from './pages/web/BuyGiftPageClass.tsx';

/** An onboarding step gets every link parameter unchanged, including `next_url`. */
const stepProps = (params: RouteParams) => ({ ...params, pageSource: params.page_source });

/**
 * Both landing paths open the same page with the same props and differ in path and page name, so
 * the page cannot tell them apart by its props.
 */
const landingRoute = (path: string, pageName: string) =>
  inContainer(pageRoute({ path, pageName, page: () => BRLandingPageClass, props: stepProps }));
/** A home route without a `tab` of its own uses the link's. */
const homeRoute = (path: string, tab?: string) =>
  inContainer(
    pageRoute({
      path,
      pageName: BRPageNames.BrHomePage,
      // The page is given as a function, here and in the other routes, so the imported binding is
      // read when the function is called and not while this module loads. That matters if the
      // modules import each other in a cycle.
      page: () => BRHomePageClass,
      // A fixed tab beats the link: `/baby-registry/shop?tab=new` opens `shop`, while
      // `/baby-registry/home?tab=new` opens `new`. With neither, `tab` is undefined and the choice
      // is left to the page. A missing page source becomes an empty text.
      props: (params) => ({ tab: tab ?? params.tab, pageSource: params.page_source ?? '' }),
      launchOnly: ['newBrItems'],
    }),
    { hideCloseButton: true },
  );

/**
 * Importing a registry and transferring items share one page; the page name is what sets the two
 * routes apart besides the path.
 */
const transferRoute = (path: string, pageName: string) =>
  inContainer(
    pageRoute({
      path,
      pageName,
      page: () => BrImportRegistryPage,
      // Just this one parameter is picked out of the link; others, such as `page_source`, are not
      // among the props built here.
      props: ({ from_on_boarding }) => ({ from_on_boarding: jsonFlag(from_on_boarding) }),
    }),
  );

/**
 * Where a route has a `props` function, a link parameter that the function does not return is
 * missing from its result. A new parameter therefore has to be added here as well as in the page.
 */
export const BabyRegistryRoutes: RouteRecord[] = [
  pageRoute({
    path: '/baby-registry/sign-up',
    pageName: BRPageNames.Sign3rdRegistryPage,
    page: () => TpbrIntroPageClass,
    // The two fallbacks differ: a link without parameters gives `{ pageSource: '', channelType:
    // null }`, so the page can test the channel for null but gets a text for the source.
    props: ({ page_source = '', channel_type }) => ({ pageSource: page_source, channelType: channel_type ?? null }),
  }),
  homeRoute('/baby-registry'),
  homeRoute('/baby-registry/home'),
  homeRoute('/baby-registry/my-registry', 'my-registry'),
  homeRoute('/baby-registry/registry-ideas', 'registry-ideas'),
  homeRoute('/baby-registry/shop', 'shop'),
  homeRoute('/baby-registry/new', 'new'),
  inContainer(
    pageRoute({
      path: '/baby-registry/guest-view',
      pageName: BRPageNames.BrGuestViewPage,
      page: () => GuestViewPageClass,
    }),
  ),
  landingRoute('/baby-registry/landing', BRPageNames.BrLandingPage),
  landingRoute('/baby-registry/landing2', BRPageNames.BrLandingV2Page),
  inContainer(
    pageRoute({
      path: '/baby-registry/onboarding',
      pageName: BRPageNames.BrOnboardingPage,
      page: () => OnboardingPageClass,
      // The flag must come after the spread. `stepProps` has already copied the raw
      // `show_landing_page`, and the later key wins; in the other order the page would get the
      // unparsed value.
      props: (params) => ({ ...stepProps(params), show_landing_page: jsonFlag(params.show_landing_page) }),
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/car-seat-quize',
      pageName: BRPageNames.BrCarSeatQuizPage,
      page: () => CarSeatQuizePage,
      keepsWriting: true,
    }),
  ),
  inContainer(
    pageRoute({ path: '/baby-registry/setup', pageName: BRPageNames.BrSetupPage, page: () => RegistrySetupPageClass }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/setup/email',
      pageName: BRPageNames.BrSetupEmailPage,
      // This setup step, like the one before it and the four after it, has no `props` function, so
      // no link parameter is mapped for it here.
      page: () => VerifyEmailPageClass,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/setup/shipping',
      pageName: BRPageNames.BrSetupShippingInfoPage,
      page: () => ShippingInfoPageClass,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/setup/appearance',
      pageName: BRPageNames.BrSetupAppearancePage,
      page: () => BRSetupAppearancePageClass,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/setup/shower-date',
      pageName: BRPageNames.BrSetupShowerPage,
      page: () => SetupBabyShowerPageClass,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/setup/passcode',
      pageName: BRPageNames.BrSetupPasscodePage,
      page: () => BrSetupPasscodePage,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/quick-add',
      pageName: BRPageNames.BrQuickAddPage,
      page: () => BrQuickAddPage,
      // The parameters go through under their link names, so the page has to read them with
      // underscores.
      props: (params) => params,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/sample-registry',
      pageName: BRPageNames.BrSampleRegistryPage,
      // The same page as for quick add, but with different props.
      page: () => BrQuickAddPage,
      // The page gets `sampleType` here. A `sample_type` in a quick-add link keeps its underscore,
      // so the two spellings tell the routes apart.
      props: ({ sample_type }) => ({ sampleType: sample_type }),
    }),
  ),
  transferRoute('/baby-registry/import-registry', BRPageNames.BrImportRegistryPage),
  transferRoute('/baby-registry/transfer-items', BRPageNames.BrTransferItemsPage),
  inContainer(
    pageRoute({
      path: '/baby-registry/edit-registry-item',
      pageName: BRPageNames.BrEditBrItemPage,
      page: () => EditRegistryItemPage,
      // Editing and adding share one page and differ in props: this route gives the uuid of a
      // registry item, the next one gives uuids of goods. A uuid that is absent from the link is
      // passed as undefined.
      props: ({ br_item_uuid }) => ({ brItemUuid: br_item_uuid }),
      launchOnly: ['goods', 'goodsItems'],
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/add-registry-item',
      pageName: BRPageNames.BrAddBrItemPage,
      page: () => EditRegistryItemPage,
      // `brItemUuid` is not set here, which is how the page can recognise that an item is being
      // added.
      props: ({ goods_uuid, goods_item_uuid }) => ({ goodsUuid: goods_uuid, goodsItemUuid: goods_item_uuid }),
      launchOnly: ['goods', 'goodsItems'],
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/edit-categories',
      pageName: BRPageNames.BrEditCagetoriesPage,
      page: () => BrEditCagetoriesPage,
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/search',
      pageName: BRPageNames.BrSearchPage,
      page: () => BrSearchPage,
      keepsWriting: true,
      props: ({ keyword }) => ({ keyword }),
    }),
  ),
  inContainer(
    pageRoute({ path: '/baby-registry/discover', pageName: BRPageNames.BrDiscoverPage, page: () => DiscoverPage }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/gift-received',
      pageName: BRPageNames.BrGiftReceivedPage,
      page: () => BrGiftReceivedPage,
      // The link itself uses camel case for this parameter, unlike most others in the table; a
      // spelling with underscores would not be found. The same holds for `purchaseUuid` in the
      // next route.
      props: ({ highlightPurchaseItemUuid }) => ({ highlightPurchaseItemUuid }),
    }),
  ),
  inContainer(
    pageRoute({
      path: '/baby-registry/gift-confirm',
      pageName: BRPageNames.BrGiftConfirmPage,
      page: () => BrGiftConfirmPage,
      props: ({ purchaseUuid }) => ({ purchaseUuid }),
    }),
  ),
  // This route is not wrapped in `inContainer`, which would create a registry for the giver.
  pageRoute({
    path: '/baby-registry/buy-gift',
    pageName: BRPageNames.BrBuyGiftPage,
    page: () => BuyGiftPageClass,
    // Three optional ids are renamed without fallbacks, so the page must cope with any of them
    // being undefined.
    props: ({ br_uuid, topic_id, reply_id }) => ({ brUuid: br_uuid, topicId: topic_id, replyId: reply_id }),
  }),
  pageRoute({
    path: '/baby-registry/web-view',
    pageName: BRPageNames.BrCommonWebPage,
    page: () => BrCommonWebPage,
    // The `&&` passes a missing or empty address on as it is, so `decodeIfEncoded` is called with
    // a non-empty text.
    props: ({ target_url }) => ({ targetUrl: target_url && decodeIfEncoded(target_url) }),
  }),
  pageRoute({
    path: '/baby-registry/brand-popular',
    pageName: BRPageNames.BrBrandPopularPage,
    page: () => BrBrandPopularPage,
  }),
  pageRoute({
    path: '/baby-registry/brand/:brand_uuid',
    pageName: BRPageNames.BrBrandPage,
    page: () => BrBrandPage,
    // The uuid comes from the path and not from the query: `/baby-registry/brand/abc` gives `{
    // brandUuid: 'abc' }`.
    props: ({ brand_uuid }) => ({ brandUuid: brand_uuid }),
    launchOnly: ['sourceBrand'],
  }),
  pageRoute({
    path: '/baby-registry/store',
    pageName: BRPageNames.BrStorePage,
    // Unlike the brand route, this one maps no id from the link; `store` is listed under both
    // `launchOnly` and `needs`. The category route below follows the same pattern with `category`.
    page: () => BrStorePage,
    keepsWriting: true,
    launchOnly: ['store'],
    needs: ['store'],
  }),
  pageRoute({
    path: '/baby-registry/category-popular',
    pageName: BRPageNames.BrCategoryPopularPage,
    page: () => CategoryPopularPage,
  }),
  pageRoute({
    path: '/baby-registry/category',
    pageName: BRPageNames.BrCategoryPage,
    page: () => CategoryPage,
    launchOnly: ['category'],
    needs: ['category'],
  }),
  pageRoute({
    path: '/baby-registry/browse-history',
    pageName: BRPageNames.BrBrowseHistoryPage,
    page: () => BrowseHistoryPage,
  }),
];
