import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import { useAppSelector } from '#app/store.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { appSwitches } from './appSwitches.ts';

const word = (registry: string, wishlist: string) => (AppInfo.isWishlist ? wishlist : registry);

/** The wording for the user's registry or wishlist. Components that may render before it is loaded use the hook. */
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

/** `RegistryStr` for a component, which renders again when the word changes. */
export function useRegistryStr(): typeof RegistryStr {
  useAppSelector(() => AppInfo.isWishlist);
  return RegistryStr;
}
