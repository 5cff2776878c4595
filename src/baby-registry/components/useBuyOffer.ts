import { useContext } from 'react';
import { PageContext } from '#app/contexts.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { offerUuidOf, openStoreLink, type StoreOffer } from '#baby-registry/data/affiliateLinks.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import type { AppInfo } from '#native-modules/AppInfo.ts';
import { useAction } from '#utils/hooks/useAction.ts';

/**
 * Returns the press handler for a row in a list of a product's offers. The store opens outside the app, unless `open`
 * is given.
 */
export function useBuyOffer(pageSource: string, logger: Pick<typeof AppInfo, 'log'>, open?: (link: string) => unknown) {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const [buy] = useAction((offer: StoreOffer) => {
    logger.log(LoggingData.BTN_CLCK_PRODUCT_RECOM_BUY_LINK_SELECT, {
      page_source: pageSource,
      type: offer.channel_type,
      entity_uuid: offerUuidOf(offer),
      tgt_uuid: offer.goods_uuid,
    });
    return openStoreLink(page, offer, UnilogInfoManager.genPageSource(component, 'buy-btn'), open);
  });
  return buy;
}
