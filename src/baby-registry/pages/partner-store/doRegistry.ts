/*
 * Handles a press on a store's sign-up button: it logs the press twice, through the given event
 * and through the API, then adds tracking parameters to the link and opens it.
 */
import { Platform } from 'react-native';
import { logSignUpBabyRegistryClick } from '#api/discover.ts';
import type { TpbrTab } from '#api/partnerStoreRecords.ts';
import { storeAssociateTag } from '#app/settings.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { getCodeName } from '#utils/apps.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { queryParamsFromString, updateQueries, urlComponentsFromUrl } from '#utils/url.ts';

/** A store's tab, and the source of the page that shows it. */
export interface StoreProps {
  tab: TpbrTab;
  pageSource: string;
}

/** Logs a sign-up and opens the store's link outside the app. */
export function doRegistry(
  log: (params: EventParams) => void,
  link: string | undefined,
  { tab, pageSource }: StoreProps,
): void {
  log({ page_source: pageSource, target_type: tab.channel_title });
  // Not awaited, and a rejection is swallowed, so a failed log call neither delays nor stops the
  // opening of the link.
  logSignUpBabyRegistryClick(tab.channel_type).catch(() => {});
  // The link's own brand parameter decides on the tag: only the exact value 'amazon' gets
  // storeAssociateTag.
  const { brand } = queryParamsFromString(urlComponentsFromUrl(link).query);
  const tagged = updateQueries(link ?? '', {
    code_name: getCodeName(),
    platform: Platform.OS,
    page_source: 'baby-registries-rn',
    tag: brand === 'amazon' ? storeAssociateTag : undefined,
  });
  // Subscribers hear of the sign-up only when followLinkOutside returns a truthy result.
  if (followLinkOutside(tagged))
    J6PubSub.publish(J6PubSubEvents.BABY_REGISTRY_TO_CREATE, { channelType: tab.channel_type });
}
