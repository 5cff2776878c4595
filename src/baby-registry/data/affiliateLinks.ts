import { Platform } from 'react-native';
import { getUserAffilicateToken } from '#api/discover.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { PageStack } from '#app/PageStack.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { type UrlParams, updateQueries } from '#utils/url.ts';
import { NivoAffiliateTrackingActionType } from './brConstants.ts';

/** A store's offer of a product, from either back end. */
export interface StoreOffer {
  trackable_affiliate_link?: string;
  goods_item_uuid?: string;
  uuid?: string;
  goods_uuid?: string;
  channel_type?: number;
}

export const offerUuidOf = (offer: StoreOffer) => offer.goods_item_uuid || offer.uuid;

/** Affiliate tokens by user id. */
const tokens = new Map<string, string>();

async function affiliateToken(): Promise<string | undefined> {
  const user = await AppInfo.getCurrentUser();
  if (!user.id) return undefined;
  const id = String(user.id);
  if (!tokens.get(id)) tokens.set(id, await getUserAffilicateToken());
  return tokens.get(id);
}

/** The tracked address of an offer. */
export async function getAffilicateLink(
  offer: StoreOffer,
  pageSource: string,
  actionType = NivoAffiliateTrackingActionType.BR_APP_COMMON,
  extra: UrlParams = {},
): Promise<string> {
  const token = await affiliateToken();
  return updateQueries(offer.trackable_affiliate_link ?? '', {
    ...extra,
    page_source: pageSource,
    goods_item_uuid: offerUuidOf(offer),
    code_name: AppInfo.getCodeName(),
    platform: Platform.OS,
    action_type: actionType,
    ...(token && { token }),
  });
}

/** Opens an offer in its store. */
export async function openStoreLink(
  page: PageContextValue,
  offer: StoreOffer,
  pageSource: string,
  open: (link: string) => unknown = followLinkOutside,
): Promise<void> {
  try {
    const link = await getAffilicateLink(offer, pageSource);
    if (!PageStack.isClosed(page)) open(link);
  } catch {
    // If the link cannot be built nothing happens, and the next tap tries again.
  }
}
