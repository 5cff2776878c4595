import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';

const word = (registry: string, wishlist: string) => (AppInfo.isWishlist ? wishlist : registry);

/** What the user's registry is called; a wishlist has its own words. Read them while drawing. */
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
  get registrySiteHost(): string {
    return word(registryLinkHost, wishlistLinkHost);
  },
};
