import { ProductLinkBrowser } from '#community/components/goods/ProductLinkBrowser.tsx';
import type { ScrapedProductInfo } from '#community/components/goods/scraperMessages.ts';

interface Props {
  /** The browser is hidden while this is empty. */
  address: string;
  /** Also called when a product has been picked. */
  onClose: () => void;
  onPick: (product: ScrapedProductInfo) => void;
}

export function StoreBrowser({ address, onClose, onPick }: Props) {
  const pick = (product: ScrapedProductInfo) => {
    onClose();
    onPick(product);
  };
  return address ? <ProductLinkBrowser initAddress={address} onPressClose={onClose} onChoosedProduct={pick} /> : null;
}
