import { reduxStore } from '#app/store.ts';
import { ProductLinkBrowser } from '#community/components/goods/ProductLinkBrowser.tsx';
import type { ScrapedProductInfo } from '#community/components/goods/scraperMessages.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';

interface Props {
  /** The browser is hidden while this is empty. */
  address: string;
  /** Also called when a product has been picked. */
  onClose: () => void;
  onPick: (product: ScrapedProductInfo) => void;
}

export function StoreBrowser({ address, onClose, onPick }: Props) {
  const pick = (product: ScrapedProductInfo) => {
    // The browser stays open, so that a guest still has the product after she has signed up.
    if (reduxStore.getState().currentUser?.is_guest) return ForumBridge.showSignup();
    onClose();
    onPick(product);
  };
  return address ? <ProductLinkBrowser initAddress={address} onPressClose={onClose} onChoosedProduct={pick} /> : null;
}
