import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { searchEngineSite, storeSites } from '#app/settings.ts';
import { Spinner } from '#common/Spinner.tsx';
import { WebFrame } from '#components/web/WebFrame.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { BrowserBottomBar, BrowserTitleBar } from './browserBars.tsx';
import type { ScrapedProductInfo } from './scraperMessages.ts';
import { TransferItemsTooltip } from './TransferItemsTooltip.tsx';
import { useScrapedPage } from './useScrapedPage.ts';
import { useSlidingCover } from './useSlidingCover.ts';

export interface ProductLinkBrowserHandle {
  /** Closes the browser as its close button does. */
  onBackPressed(): boolean;
  /** Goes to the address, or reloads the page without one. */
  onReload(address?: string): void;
  /** Reports at once, but each address only once. */
  reportFailedUrl(url: string): void;
  /** Renders a view over the web page. */
  showErrorPage(view: ReactNode): void;
  hideErrorPage(): void;
  /** Renders a view over the whole browser. */
  showOverlayView(view: ReactNode): void;
  hideOverlayView(): void;
}

type Mode =
  | { type?: 'product'; onChoosedProduct(product: ScrapedProductInfo): void }
  | { type: 'transfer-items'; onChoosedProduct(page: { link: string }): void }
  | { type: 'share'; onChoosedProduct(): void };

type Props = Mode & {
  /** Read once; `onReload` goes to another address. */
  initAddress: string;
  /** Like `showProgressBar`, this has no effect in the "product" mode. */
  title?: string;
  showProgressBar?: boolean;
  /** Regular expressions. If there are any, the bottom button needs an address that matches one. */
  validUrlRules?: string[];
  onPressClose(): void;
  ref?: Ref<ProductLinkBrowserHandle>;
};

function matchesRules(address: string, rules: string[] = []): boolean {
  const matches = (rule: string) => {
    try {
      return new RegExp(rule).test(address);
    } catch {
      return false;
    }
  };
  return rules.length === 0 || rules.some(matches);
}

function addressTypeOf(address: string): string {
  if (address.startsWith(searchEngineSite)) return 'google';
  return address.startsWith(storeSites.amazon) ? 'amazon' : '';
}

/** A browser that covers its parent. Its bottom button passes the current page to the parent, and leaves it open. */
export function ProductLinkBrowser(props: Props) {
  const { initAddress, type = 'product', title, showProgressBar, validUrlRules } = props;
  const isShare = type === 'share';
  const [addressType] = useState(() => addressTypeOf(initAddress));
  const [errorPage, showErrorPage] = useState<ReactNode>();
  const [overlayView, showOverlayView] = useState<ReactNode>();
  const { web, isReady, read, stopWaiting, reportFailedUrl } = useScrapedPage(initAddress, !isShare);
  const cover = useSlidingCover({ slidesIn: !isShare, slidesOut: !isShare, onClosed: props.onPressClose });

  const onBackPressed = () => {
    web.progress.stopAnimation();
    stopWaiting();
    cover.close();
    return true;
  };
  const onReload = (address?: string) => {
    showErrorPage(undefined);
    if (address) web.open(address);
    else web.reload();
  };
  useBackButton(onBackPressed);
  useImperativeHandle(props.ref, () => ({
    onBackPressed,
    onReload,
    reportFailedUrl,
    showErrorPage,
    hideErrorPage: () => showErrorPage(undefined),
    showOverlayView,
    hideOverlayView: () => showOverlayView(undefined),
  }));

  const add = () => {
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_ADD_LINK({ type: addressType });
    if (props.type === 'share') props.onChoosedProduct();
    else if (props.type === 'transfer-items') {
      read('address', ({ url }) => matchesRules(url, validUrlRules) && props.onChoosedProduct({ link: url }));
    } else read('product', props.onChoosedProduct);
  };

  return (
    <Animated.View {...cover.coverProps} style={[cover.coverProps.style, styles.dimmed]}>
      <StatusBar statusBarStyle="dark-content" />
      <BrowserTitleBar {...{ web, type, title, showProgressBar, onReload }} onClose={onBackPressed} />
      {isReady ? (
        <>
          <View style={styles.page}>
            <WebFrame web={web} webLinksOnly />
            {type === 'transfer-items' && <TransferItemsTooltip style={styles.tooltip} />}
            {errorPage ? <View style={StyleSheet.absoluteFill}>{errorPage}</View> : null}
          </View>
          <BrowserBottomBar type={type} enabled={matchesRules(web.address ?? '', validUrlRules)} onPress={add} />
        </>
      ) : (
        <Spinner style={styles.page} />
      )}
      {overlayView ? <View style={StyleSheet.absoluteFill}>{overlayView}</View> : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  dimmed: { backgroundColor: 'rgba(0,0,0,0.4)' },
  page: { flex: 1, backgroundColor: 'white' },
  tooltip: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
