import { BRPageNames } from '#app/BRPageNames.ts';
import { jsonFlag } from '#app/linkParams.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { decodeIfEncoded } from '#utils/url.ts';
import { inContainer } from './inContainer.tsx';
import { GuestViewPageClass } from './pages/guest/GuestViewPageClass.tsx';
import { BrImportRegistryPage } from './pages/setup/transfer/BrImportRegistryPage.tsx';
import { BrCommonWebPage } from './pages/web/BrCommonWebPage.tsx';
import { BuyGiftPageClass } from './pages/web/BuyGiftPageClass.tsx';

const transferRoute = (path: string, pageName: string) =>
  inContainer(
    pageRoute({
      path,
      pageName,
      page: () => BrImportRegistryPage,
      props: ({ from_on_boarding }) => ({ from_on_boarding: jsonFlag(from_on_boarding) }),
    }),
  );

export const BabyRegistryRoutes: RouteRecord[] = [
  inContainer(
    pageRoute({
      path: '/baby-registry/guest-view',
      pageName: BRPageNames.BrGuestViewPage,
      page: () => GuestViewPageClass,
    }),
  ),
  transferRoute('/baby-registry/import-registry', BRPageNames.BrImportRegistryPage),
  transferRoute('/baby-registry/transfer-items', BRPageNames.BrTransferItemsPage),
  // The container would create a registry for the giver.
  pageRoute({
    path: '/baby-registry/buy-gift',
    pageName: BRPageNames.BrBuyGiftPage,
    page: () => BuyGiftPageClass,
    props: ({ br_uuid, topic_id, reply_id }) => ({ brUuid: br_uuid, topicId: topic_id, replyId: reply_id }),
  }),
  pageRoute({
    path: '/baby-registry/web-view',
    pageName: BRPageNames.BrCommonWebPage,
    page: () => BrCommonWebPage,
    props: ({ target_url }) => ({ targetUrl: target_url && decodeIfEncoded(target_url) }),
  }),
];
