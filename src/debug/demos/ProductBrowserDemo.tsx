/*
 * Opens `ProductLinkBrowser` on a sample product address; choosing a product does nothing here,
 * and closing leaves the page.
 */
import { storeSites } from '#app/settings.ts';
import { ProductLinkBrowser } from '#community/components/goods/ProductLinkBrowser.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

export function ProductBrowserDemo() {
  return (
    <ProductLinkBrowser
      initAddress={`${storeSites.amazon}/cloudberry-rocking-chair`}
      type="product"
      onChoosedProduct={() => {}}
      onPressClose={NativeNavigator.popOrDismiss}
    />
  );
}
