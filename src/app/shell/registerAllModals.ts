/*
 * Adds the modal tables of all these areas to one register, in a single call that start() makes
 * before it registers the routes. Debug modals are added in every build.
 */
import { registryModals } from '#baby-registry/registryModals.ts';
import { communityModals } from '#community/communityModals.ts';
import { commonModals } from '#components/modal/commonModals.ts';
import { registerModals } from '#components/modal/ModalRegister.tsx';
import { debugModals } from '#debug/debugModals.ts';
import { offerModals } from '#offers/offerModals.ts';

export function registerAllModals(): void {
  registerModals(commonModals);
  registerModals(communityModals);
  registerModals(registryModals);
  registerModals(offerModals);
  registerModals(debugModals);
}
