import { useContext } from 'react';
import { PageContext } from '#app/contexts.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { openStoreLink } from '#baby-registry/data/affiliateLinks.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { CARD_PAGE_SOURCE, type GetButtonHandler } from '#recommendations/cards/feedCard.ts';

interface Options {
  /** The end of the page source in the store's link. */
  linkSource: string;
  logsDate: boolean;
  /** Whether the event is logged with the product even when it has no offer. */
  logsUnsold: boolean;
}

/** The GET handler of a feed card. It opens the product's only store; with several stores it only logs the press. */
export function useGetButton({ linkSource, logsDate, logsUnsold }: Options): GetButtonHandler {
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  return (goods, card_type, date) => {
    const offer = goods.goods_items?.length === 1 ? goods.goods_items[0] : undefined;
    LoggingEvent.BTN_CLCK_PRODUCT_RECOM_ADD_TO_CART({
      page_source: CARD_PAGE_SOURCE,
      type: offer?.channel_type ?? '',
      entity_uuid: offer?.goods_item_uuid,
      tgt_uuid: (offer ?? (logsUnsold ? goods : goods.goods_items?.[0]))?.goods_uuid,
      card_type,
      date: logsDate ? date : undefined,
    });
    if (offer) openStoreLink(page, offer, UnilogInfoManager.genPageSource(component, linkSource));
  };
}
