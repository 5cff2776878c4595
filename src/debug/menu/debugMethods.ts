/*
 * Defines the developer actions as a table from title to function. Small factories build the
 * common kinds, such as opening a URL, showing a modal or showing a sample popup, and named
 * functions hold the actions with several steps. An action gets its context as one argument when
 * it runs, so the table can be built at import time without a page or a store. Returning a promise
 * lets the caller notice a failure. Titles must be unique, because a repeated key would replace
 * the earlier entry.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import Clipboard from '@react-native-clipboard/clipboard';
import dayjs from 'dayjs';
// biome-ignore lint/correctness/useReactNativePlatformComponents: one file serves both phones
import { PermissionsAndroid, Platform } from 'react-native';
import { unlessRefused } from '#api/client.ts';
import { fetchOfferList, getOfferDetail, luckySpin } from '#api/DorxAPIClient.ts';
import { fetchProfileGiftingFeed, getUsersByIds } from '#api/people.ts';
import { updateUserInterestProdRecommTags } from '#api/recommendations.ts';
import type { Id } from '#api/records.ts';
import { getRepliesByIds } from '#api/topics.ts';
import type { GlobalPopup, PageContextValue } from '#app/contexts.ts';
import { showOnboarding, updateUserLastClickWeeklyReportTime } from '#app/slices/coupons.ts';
import type { AppDispatch } from '#app/store.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import {
  updateShareBrPromoCount,
  updateShareBrPromoHas,
  updateShareBrPromoTs,
} from '#baby-registry/data/shareBrPromo.ts';
import type { J6PopupData } from '#common/J6Popup.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import {
  GIFT_AWAY_DIALOG,
  GIFT_FORWARD_RECEIVE_DIALOG,
  SHARE_BR_PROMO_DIALOG,
} from '#components/modal/ModalRegister.tsx';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { callHost } from '#debug/callHost.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { hostModule, type LaunchProps } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { getUserPersistStore, PersistKeys } from '#utils/persistStore.ts';
import { iloPopup, nivoPopup } from './samplePopups.ts';

/**
 * The context that the page puts together for each press. An action destructures just the parts it
 * needs, and many ignore it altogether.
 */
interface Tools {
  /**
   * Identifies the page on which modals are shown; its pageName also serves as the page source.
   */
  page: PageContextValue;
  dispatch: AppDispatch;
  /**
   * Absent while the store has no current user, so an action that uses it has to supply a
   * fallback, as the copy action does with empty text.
   */
  userId?: Id;
  /**
   * Null while the popup is not mounted; the sample popups then do nothing, thanks to optional
   * chaining.
   */
  popup: GlobalPopup | null;
}

/**
 * The result is unknown because its value is not used. An action should still return its promise,
 * since a rejection in a promise that is not returned cannot be caught by the caller.
 */
export type DebugMethod = (tools: Tools) => unknown;

/**
 * Used both for the gifting feed request and within the paths of the following and groups pages,
 * so changing it affects all three.
 */
const TEST_USER = '104';
/**
 * Goes into the br_uuid query parameter of the buy gift page.
 */
const TEST_REGISTRY = 'br-of-102';
/**
 * Becomes the last path segment of the address page's URL.
 */
const TEST_ACCESS_REQUEST = 'access-request-1';
/**
 * Passed as the second argument when the gift received page is opened.
 */
const TEST_PURCHASE_ITEM = 'purchase-1';
const DONE = 'operate successfully';
/**
 * Used only in the Android branches below; on other systems the native developer module does the
 * work.
 */
const ANDROID_LOCATION = 'android.permission.ACCESS_FINE_LOCATION';

/**
 * Takes the URL now and navigates later: the call in the table only creates the function that a
 * press will run. The same holds for push and present.
 */
const open = (url: string) => () => NativeNavigator.openURL(url);
const push = (url: string) => () => NativeNavigator.pushURL(url);
/**
 * Launch props are optional and travel beside the URL, for values that are not part of its query,
 * such as the boolean allowMultipleSelect.
 */
const present = (url: string, props?: LaunchProps) => () => NativeNavigator.safePresentURL(url, props);
/**
 * The params are spread after pageSource, so a pageSource among them would win. For the share
 * promotion the modal receives the page's name as pageSource together with reason 'xx'.
 */
const modal =
  (id: string, params?: object): DebugMethod =>
  ({ page }) =>
    Modal.showModal(page, id, { pageSource: page.pageName, ...params });
/** Each press uses a new id, so that the popup is never skipped as already seen. */
const samplePopup =
  (data: J6PopupData): DebugMethod =>
  ({ popup }) =>
    popup?.show({ ...data, id: `debug-popup${Math.random()}` });

/**
 * Makes two requests in sequence, because the second needs the user ids from the first. The
 * fetched users are dropped; the action serves to exercise the calls. A null answer becomes an
 * empty list, and getUsersByIds is then still called, with no ids.
 */
async function loadGifters() {
  const gifters = (await BR_APIClient.getGifterCountInfos()) ?? [];
  await getUsersByIds(gifters.map(({ user_id }) => user_id));
}

/**
 * Works like loadGifters, but a feed item may lack a reply. Returning [] from flatMap drops such
 * an item, so reply ids 7, null and 9 become [7, 9].
 */
async function loadGiftingReplies() {
  const items = (await fetchProfileGiftingFeed(TEST_USER)) ?? [];
  await getRepliesByIds(items.flatMap(({ reply_id }) => reply_id || []));
}

/**
 * Resets the same three fields as the single rows of the promotion's debug page, with three
 * separate dispatches. They run synchronously, one after the other, and no toast is shown.
 */
function resetSharePromo({ dispatch }: Tools) {
  dispatch(updateShareBrPromoCount({ countAddBrItemAction: 0 }));
  dispatch(updateShareBrPromoHas({ hasSharedBrStory: false }));
  dispatch(updateShareBrPromoTs({ lastShownTs: 0 }));
}

/**
 * The order matters: the server is asked first, and the store and the toast follow only if neither
 * the request nor unlessRefused throws. A failure therefore leaves the local flag as it was and
 * rejects the returned promise, which the page reports.
 */
async function resetOnboarding({ dispatch }: Tools) {
  unlessRefused(await updateUserInterestProdRecommTags([]));
  dispatch(showOnboarding(false));
  Toast.showSuccessMessage(DONE);
}

/**
 * Goes back to the start of the current week and then one more week, as a timestamp in
 * milliseconds. With weeks that start on Sunday, a press on a Wednesday gives midnight of the
 * Sunday ten days earlier: three days to this week's start plus seven.
 */
function resetWeeklyReport({ dispatch }: Tools) {
  dispatch(updateUserLastClickWeeklyReportTime(dayjs().startOf('week').subtract(1, 'week').valueOf()));
  Toast.showSuccessMessage(DONE);
}

/**
 * On Android this gives a promise of a boolean. Elsewhere both the module and its method are
 * optional, so the call yields undefined when either is absent. The answer is not displayed on the
 * page.
 */
const checkLocation = () =>
  Platform.OS === 'android'
    ? PermissionsAndroid.check(ANDROID_LOCATION)
    : hostModule('DeveloperTools')?.checkLocationPermission?.();

/**
 * Unlike the check, this may bring up the system's permission dialog. On Android a refusal
 * resolves with a status and does not reject, so it is not reported as an error.
 */
const requestLocation = () =>
  Platform.OS === 'android'
    ? PermissionsAndroid.request(ANDROID_LOCATION)
    : hostModule('DeveloperTools')?.requestLocationPermission?.();

/** The developer actions by title, in the order of the page. */
export const debugMethods: Record<string, DebugMethod> = {
  '-> Dark Mode Demo': open('/debug/dark-mode'),
  '-> Article detail': present('/community/topic/72057594040475953?page_source=j6-global-search-page__article-cell'),
  '-> Article category page': () => PageNav.openArticleChapterDetailPage(1006, 'debugpage'),
  '-> Navigation Bar Examples': present('/debug/navigation-bar'),
  '-> ProfileImageV2 examples': present('/debug/profile-image'),
  '-> TopNavV2 example': present('/debug/top-nav-v2'),
  '-> QXTabs example': present('/debug/qxtabs'),
  '-> Open Notification Settings': () => AppInfo.openNotificationSettingsPage(),
  '-> Show Sidebar': () => callHost(() => AppInfo.showSidebar('debug')),
  '-> Debug Chatv2 page': present('/debug/chat-v2'),
  '-> Notification page': () => PageNav.notificationPage(),
  '-> Gift forward topic': present('/community/topic/72057594040555522'),
  '-> GIFT_FORWARD_DIALOG': modal(GIFT_FORWARD_RECEIVE_DIALOG),
  '-> GIFT_AWAY_DIALOG': modal(GIFT_AWAY_DIALOG),
  '-> SHARE_BR_PROMO_DIALOG': modal(SHARE_BR_PROMO_DIALOG, { reason: 'xx' }),
  '-> tmp call top gift forward api': () => BR_APIClient.getGiftingTopicCard(),
  '-> tmp call gifter api': loadGifters,
  '-> tmp call profile gifting api': loadGiftingReplies,
  '-> BR: New intro page': () => PageNav.openLandingPage(''),
  '-> Debug SVG drawing': present('/debug/debug-art'),
  '-> BR: Car Seat': push('/baby-registry/car-seat-quize?page_source=debug'),
  '-> BR: Car Seat - clear UPS#ActionTaken': ({ userId = '' }) =>
    getUserPersistStore(userId).setItem(PersistKeys.CAR_SEAT_GET_OR_ADDTOBR_TAKEN, 0),
  '-> BR: Import registry page': ({ page }) => PageNav.importRegistry({ pageSource: page.pageName }),
  '-> BR: Transfer Items Page': present('/baby-registry/transfer-items?auto_popup_action_sheet=true'),
  'debug-drag-and-drop': push('/debug/debug-drag-and-drop'),
  '-- debug swiperv2 --': push('/debug/debug-swiperv2'),
  '-- Reset share BR promo last show time --': ({ dispatch }) => dispatch(updateShareBrPromoTs({ lastShownTs: 0 })),
  '-- Reset share BR promo all state --': resetSharePromo,
  'Copy user id': ({ userId }) => Clipboard.setString(String(userId ?? '')),
  'Fetch gift giver rank': () => BR_APIClient.fetchTopicGiftingInfo('2580112'),
  '-> Modal Demo Page': open('/debug/modal-demo'),
  '-> Tooltip Demo Page': open('/debug/tooltip-demo'),
  '-> Categories Page': present('/baby-registry/category-popular'),
  '-> Brand Page': present('/baby-registry/brand/72057594037928023'),
  '-> Buy gift page': push(`/baby-registry/buy-gift?br_uuid=${TEST_REGISTRY}`),
  '-> /community/image_picker': push('/community/image_picker'),
  '->AeroflowPromotionPage': push('/aeroflow/promotion'),
  '-> Recommendation Home Page': present('/offers'),
  '-> BR: Debug Scrapy Product': present('/debug/product-accessary-browser'),
  '-> BR: Home page': present('/baby-registry'),
  '-> BR: Address Auth page': present(`/baby-registry/access-request/${TEST_ACCESS_REQUEST}`),
  '-> BR: Landing page': () => PageNav.openLandingPage(''),
  '-> BR: Landing page 2': present('/baby-registry/landing2'),
  '-> BR: Setup page': present('/baby-registry/setup'),
  '-> BR: Onboarding page': present('/baby-registry/onboarding?show_landing_page=true'),
  '-> BR: Quick add page': present('/baby-registry/quick-add'),
  '-> BR: Sample registry page First Baby Essentials': present(
    '/baby-registry/sample-registry?sample_type=first_baby_essentials',
  ),
  '-> BR: Edit categories page': present('/baby-registry/edit-categories'),
  '-> BR: Edit registry item page': present('/baby-registry/edit-registry-item'),
  '-> BR: Search page': present('/baby-registry/search?keyword=infantddddd'),
  '-> BR: Gift received page': () => PageNav.openGiftReceived('', TEST_PURCHASE_ITEM),
  'nivo toast': () => NivoToast.success('Post topic successful!'),
  'Reset Recommendation Onboarding': resetOnboarding,
  'Recommendation Onboarding': present('/daily_essential/onboarding'),
  'Add a Recommendation': present('/daily_essential/product_question/1/add_answer'),
  'goods detail page': () => PageNav.openProductDetail('KiTQk5uyxeG5FvnDQHRkku'),
  create_recommendation: present(
    '/daily_essential/create_recommendation?goods_uuid=0bb554a9-254e-4ef3-b015-20e06ad72fde',
  ),
  'Onen Dev Menu': () => hostModule('DeveloperTools')?.showDevMenu?.(),
  Onboarding: present('/community/onboarding', { allowMultipleSelect: true, includeSupport: 0 }),
  'Update userLastClickWeeklyReportTime to last week start at': resetWeeklyReport,
  '==>SignRegistryPage': push('/baby-registry/sign-up'),
  '==>Scroll To Topic Reply': push('/community/topic/72057594044006864'),
  '==> Ambassador Page': present('/ambassador/ig-ambassador-step1'),
  '==> BlockedUsers Page': present('/community/blocked_users'),
  '==> GroupByInterest Page': present('/community/interest/3'),
  '==> GroupInvite Page': present('/community/group/103/invite'),
  '==> Group Page': present('/community/group/72057594037928023'),
  '==> MyGroups Page': present('/community/my_groups'),
  '==> RecommendedGroups Page': present('/community/hot_groups'),
  '==> Replies Page': present('/community/comment/72057594038011796'),
  '==> Following Page': present(`/community/user/${TEST_USER}/following`),
  '==> UserGroups Page': present(`/community/user/${TEST_USER}/groups`),
  '==> GroupSelector Page': present('/community/group_selector'),
  'Recommendation Weekly Report': present('/daily_essential/weekly-report?report_type=brinet&date=2020-04-19'),
  'Lucky Spin': () => luckySpin(),
  'Fetch Offer List': () => fetchOfferList(),
  'Get Offer With ID 2': () => getOfferDetail(2),
  'Offer List': present('/offers/list'),
  'Offer Detail with ID 2': present('/offers/2/detail'),
  'Offer Detail(Productions) with ID 100001': present('/offers/100001/detail'),
  'Offer Lucky Spin': present('/offers/lucky_spin'),
  'Daily Essential': present('/daily_essential'),
  'Daily Essential: add answer flow': present('/daily_essential/add_answer'),
  'Check Permissions': checkLocation,
  'Request Location Permission': requestLocation,
  'Show Ilo Popup Dialog': samplePopup(iloPopup),
  'Show Nivo Popup Dialog': samplePopup(nivoPopup),
  'Trigger Unhandled Rejection': () => {},
  'Trigger Exception': () => {
    // Thrown while the method itself runs, before the caller has a result to wrap in a promise, so
    // the rejection handler does not see it. The timestamp gives separate presses different
    // messages, which makes them easy to tell apart in a report.
    throw new Error(`Error Exception${Date.now()}`);
  },
  'Clear AsyncStorage': () => AsyncStorage.clear(),
  'video preview': present('/community/video_preview', { videoPath: '-----', image: 'cover' }),
  'Tag Selector': present('/community/topic_tag_selector'),
  'Connect Social Media': present('/community/connect_social_media'),
  'Bactch Import Social Media': present('/community/batch_import_media'),
};
