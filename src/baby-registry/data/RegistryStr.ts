import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { appSwitches } from './appSwitches.ts';

const word = (registry: string, wishlist: string) => (AppInfo.isWishlist ? wishlist : registry);

/** The wording for the user's registry or wishlist. Read it while rendering. */
export const RegistryStr = {
  get REGISTRY(): string {
    return word('REGISTRY', 'WISHLIST');
  },
  get Registry(): string {
    return word('Registry', 'Wishlist');
  },
  get registry(): string {
    return word('registry', 'wishlist');
  },
  get BabyRegistry(): string {
    return word('Baby Registry', 'Wishlist');
  },
  get baby_registry(): string {
    return word('baby registry', 'wishlist');
  },
  get ideasTooltip(): string {
    return appSwitches().addressesMothers
      ? `Start adding items to your ${RegistryStr.registry} by checking out ideas from other mamas!`
      : `No idea how to get started? Check out fun feeds from ${RegistryStr.Registry} Ideas!`;
  },
  get registrySiteHost(): string {
    return word(registryLinkHost, wishlistLinkHost);
  },
};
