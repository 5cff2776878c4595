/** What the other features use of the registry. */
export { BabyRegistryConfirmPopup } from './components/BabyRegistryConfirmPopup';
export { buyProduct } from './components/buyProduct';
export { PlatformPurchaseSelectCard } from './components/PlatformPurchaseSelectCard';
export { BR_APIClient, type BrCardInfo } from './data/BR_APIClient';
export { canShowShareBrPromoDialog, getBrItemFromGoodsUuid } from './data/brSelectors';
export { createBrItem } from './data/itemThunks';
export { fetchUserCreatedBabyRegistryStatusIfNeed } from './data/partnerStoreStatus';
export { RegistryStr } from './data/RegistryStr';
export type { BRPurchase, BRPurchaseOrder } from './data/records';
export { BR_ITEM_TYPE_GOODS } from './data/registryConstants';
export { sendGift } from './data/sendGift';
