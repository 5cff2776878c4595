import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import { appSwitches } from './appSwitches.ts';
import { ConfirmStatus } from './registryConstants.ts';

/**
 * A registry's guest page is this prefix plus its alias. The host depends on the app, not on the registry's type, so
 * that a shared link never changes.
 */
export const RegistryLink = {
  BR_URL_PATH: '/',
  get BR_URL_DOMAIN(): string {
    return appSwitches().listWord === 'registry' ? registryLinkHost : wishlistLinkHost;
  },
  get BR_URL_PREFIX(): string {
    return `https://${RegistryLink.BR_URL_DOMAIN}${RegistryLink.BR_URL_PATH}`;
  },
};

/** The pages' names for a purchase's `confirm_status`. */
export const {
  STATE_TO_CONFIRM: STATUS_VIEWED_ITEM,
  STATE_CONFIRM_YES: STATUS_CONFIRMED_YES,
  STATE_CONFIRM_NO: STATUS_CONFIRMED_NO,
} = ConfirmStatus;

/** The `internal_id` of a registry's default category. */
export const BR_CATEGORY_INTERNAL_ID = { general: 'general' } as const;

/** The user's action on a search result. */
export const TYPE_SEARCH_HIT_ADD_ITEM = 'add';
export const TYPE_SEARCH_HIT_VIEW_ITEM = 'view';

export const BrUpdateableUnreadBadgeTimestampType = {
  LastVisitGiftReceivedPageAt: 'last_visit_gift_received_page_at',
  LastVisitNewFeedTabAt: 'last_visit_new_feed_tab_at',
} as const;
export type UnreadBadgeTimestampType =
  (typeof BrUpdateableUnreadBadgeTimestampType)[keyof typeof BrUpdateableUnreadBadgeTimestampType];

/** The `action_type` of affiliate links. */
export enum NivoAffiliateTrackingActionType {
  LINK_CLICK = 1,
  BABY_REGISTRY_LINK_CLICK = 2,
  BR_WEB = 3,
  BR_APP_COMMON = 4,
}
