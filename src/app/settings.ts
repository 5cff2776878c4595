/** The addresses of our services and sites. */

/** The public web site; the host maps some of its pages to native screens. */
export const webSiteBase = 'https://www.nivo.example';

export const supportEmail = 'support@nivo.example';

/** The guest sites: a registry's page, and a wishlist's. */
export const registryLinkHost = 'registry.nivo.example';
export const wishlistLinkHost = 'wishlist.nivo.example';

/** Serves the images that pages load by path. */
export const imageHost = 'https://images.nivo.example';

/** Shown for a registry item without an image of its own. */
export const defaultProductImage = `${imageHost}/registry/default_product.png`;

/** Shown for a user without a cover, and for a group without an image. */
export const defaultProfileCover = `${imageHost}/assets/rn/community/profile-cover.png`;
export const defaultGroupBackground = `${imageHost}/assets/rn/community/group-background.png`;

/** Serves the script that reads products from stores' pages. It is loaded from no other host. */
export const staticAssetHost = 'static.nivo.example';

/** The search engine in which users look for unknown products, and for their registries at stores. */
export const searchEngineSite = 'https://www.google.example';
export const storeSites = {
  amazon: 'https://www.amazon.example',
  walmart: 'https://www.walmart.example',
  target: 'https://www.target.example',
  buybuybaby: 'https://www.bbbaby.example',
};

export const carSeatEntryImage = `${imageHost}/registry/car_seat_entry.png`;

/** The addresses that the partners' lead forms link to. */
export const privacyPage = `${webSiteBase}/privacy`;
export const aeroflowLinks = {
  terms: 'https://www.aeroflow.example/terms',
  privacy: 'https://www.aeroflow.example/privacy',
};
export const similacLinks = {
  terms: 'https://www.similac.example/rewards/terms',
  privacy: 'https://www.abbott.example/privacy',
  shopName: 'similac.example',
  rewardsEmail: 'rewards@similac.example',
};

/** Receives crash reports from builds that have its key. */
export const crashReportServer = 'https://crashes.nivo.example';

/** Hosts whose URLs `NativeNavigator` may open itself. They are matched exactly. */
export const handledHostnames = [
  'nivo.example',
  'www.nivo.example',
  'osma.nivo.example',
  'staging-osma.nivo.example',
  'staging1-osma.nivo.example',
  'staging2-osma.nivo.example',
  registryLinkHost,
];

/** The product category whose page opens the car-seat quiz. */
export const carSeatCategoryUuid = '5c1e7a90d3b24f68a47e0b9c2d816f35';

/** Hosts whose links `PageNav.openUrl` keeps inside the app. */
export const appLinkHostnames = [
  registryLinkHost,
  'www.babyregistry.example',
  'nivo.example',
  'nivo.nivo.example',
  'ilo.nivo.example',
  'cavelin.nivo.example',
  'tollan.nivo.example',
];

/** The parent domain of every staging host. */
export const makerDomain = 'nivo.example';

/** Our services by code name: in production, and on a developer's machine. */
export const services: Partial<Record<string, { productionURL: string; developmentPort: number }>> = {
  osma: { productionURL: 'https://osma.nivo.example', developmentPort: 5010 },
  brinet: { productionURL: 'https://brinet.nivo.example', developmentPort: 15010 },
  tarvo: { productionURL: 'https://tarvo.nivo.example', developmentPort: 25010 },
  forum: { productionURL: 'https://forum.nivo.example', developmentPort: 35010 },
  dorx: { productionURL: 'https://dorx.nivo.example', developmentPort: 6010 },
  pelk: { productionURL: 'https://pelk.nivo.example', developmentPort: 16010 },
  zun: { productionURL: 'https://zun.nivo.example', developmentPort: 45010 },
};

/** The `target` of a link in a post that opens inside the app. */
export const inAppLinkTarget = 'nivo-app';

/** Images from this host in partners' posts are tracking pixels. */
export const trackingPixelHost = 'pixel.nivo.example';

/** The Android application id of the family's pregnancy app. */
export const pregnancyAppId = 'example.nivo.cavelin';

/** Our Amazon associate tag, which credits us with the sign-ups that our links bring. */
export const storeAssociateTag = 'nivoapps-20';

/** The topic that "Join discussion" of the car-seat quiz opens. */
export const carSeatDiscussionTopicId = '5900';
