/*
 * Shows a web page under a header with its title and site name, and answers the page's calls to
 * the app. Messages arrive with the origin of their sender, which is compared with our own origins
 * before a token is requested. Replies travel the other way as scripts injected into whichever
 * page is then shown, so those with a token or the device id check the origin again inside the
 * page. Without an address the view shows the notice or a spinner.
 */
import { type ReactNode, type Ref, useContext, useImperativeHandle } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { ContainerTopContext } from '#app/contexts.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { Spinner } from '#common/Spinner.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MSemiBoldText, MSize, MText } from '#components/scaling/MSize375.ts';
import type { PageMessage } from '#components/web/parsePageMessage.ts';
import { useWebPage } from '#components/web/useWebPage.ts';
import { WebBar } from '#components/web/WebBar.tsx';
import { WebFrame } from '#components/web/WebFrame.tsx';
import { isRecord } from '#utils/collections.ts';
import { toastError } from '#utils/errorText.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { siteNameOf } from '#utils/url.ts';
import {
  appInfoScript,
  appNameScript,
  type BridgeReply,
  getAppInfo,
  isOwnPage,
  onOwnPage,
  ownOriginsWith,
  replyScript,
} from './bridgeScripts.ts';

interface QXWebViewHandle {
  /**
   * Runs the script in the page now shown, with no check of its origin.
   */
  injectCode(script: string): void;
  /**
   * Sends a reply as it is, also without a check of the origin.
   */
  webViewCallback(reply: BridgeReply): void;
  injectedAppInfoCode(): string;
  /** The app info that the current web page receives. */
  readonly appInfo: ReturnType<typeof getAppInfo>;
}

interface Props {
  /** Read once: key the view on its address to show another. */
  initAddress?: string;
  /** Pages on this link's host count as our own. */
  guestLink?: string;
  showHeader?: boolean;
  /** Replaces the spinner of a view without an address. */
  notice?: ReactNode;
  /** The gap above the view. By default it only keeps clear of the status bar. */
  top?: number;
  onPressClose?(): void;
  /**
   * Called for every message, including those that this view handles itself. The flag tells
   * whether the sender's origin is one of our own.
   */
  onMessage?(message: PageMessage, isFromOwnPage: boolean): void;
  onAddressChanged?(address: string): void;
  onLoadStart?(): void;
  onLoadEnd?(): void;
  ref?: Ref<QXWebViewHandle>;
}

/** A web page with its own header, and the bridge through which the page calls the app. */
export function QXWebView(props: Props) {
  const { initAddress, showHeader = true, notice } = props;
  const containerTop = useContext(ContainerTopContext);
  const statusBarInset = useStatusBarInset();
  const { top = statusBarInset } = props;
  const ownOrigins = ownOriginsWith(props.guestLink);
  // Asks about the page shown at the time of the call, which may no longer be the one that sent a
  // message. It uses `web` from further down, so it must not be called before that is set.
  const showsOwnPage = () => isOwnPage(web.currentOrigin(), ownOrigins);
  const injectedAppInfoCode = () =>
    showsOwnPage() ? onOwnPage(ownOrigins, appInfoScript(true), appInfoScript(false)) : appInfoScript(false);

  // Without a payload the page gets no reply at all. Another site, a failed request or a page that
  // has changed in the meantime gets the refusal, which names the callback but has no `args`.
  async function handleTokenRequest({ callbackName, payload }: PageMessage, isFromOwnPage: boolean): Promise<void> {
    if (!isRecord(payload)) return;
    const refusal = replyScript({ callbackName });
    if (!isFromOwnPage) return web.inject(refusal);
    try {
      const result = await BR_APIClient.getPurchaseToken(
        payload.br_purchase_uuid as string,
        payload.total_amount as number,
      );
      // JSON leaves out undefined values, so a result without a token gives the same script as the
      // refusal.
      const reply = replyScript({ callbackName, args: result?.token });
      // The page may have navigated during the request, so the app checks again here. The script
      // then checks once more, because another page may be shown by the time it runs.
      web.inject(showsOwnPage() ? onOwnPage(ownOrigins, reply, refusal) : refusal);
    } catch (error) {
      toastError(error);
      web.inject(refusal);
    }
  }

  const web = useWebPage({
    initAddress,
    pace: { restarts: true },
    startsLoading: true,
    onAddressChanged: props.onAddressChanged,
    onMessage(message, origin) {
      const isFromOwnPage = isOwnPage(origin, ownOrigins);
      // The payload is whatever the page sent, and only a text can be rendered as the title.
      if (message.type === 'update-title' && typeof message.payload === 'string') web.setTitle(message.payload);
      if (message.type === 'getPurchaseToken') handleTokenRequest(message, isFromOwnPage);
      props.onMessage?.(message, isFromOwnPage);
    },
    onLoadStart() {
      web.inject(appNameScript());
      props.onLoadStart?.();
    },
    onLoadEnd(url) {
      // Injected again after the load, so that the finished page has the name as well.
      web.inject(appNameScript());
      // The web view's own injected script goes into every page, so it cannot be the one that holds the device id.
      if (isOwnPage(url, ownOrigins)) web.inject(onOwnPage(ownOrigins, appInfoScript(true)));
      props.onLoadEnd?.();
    },
  });

  // There is no dependency list, so the handle is renewed on each render and its functions use the
  // current origins.
  useImperativeHandle(props.ref, () => ({
    injectCode: web.inject,
    webViewCallback: (reply) => web.inject(replyScript(reply)),
    injectedAppInfoCode,
    // A getter, so each read reflects the page shown at that moment.
    get appInfo() {
      return getAppInfo(showsOwnPage());
    },
  }));

  // The frame's own script has an empty device id; the real one follows at the end of a load, for
  // our own pages only. The keyboard offset adds the container's top to the gap above this view,
  // because the body is laid out below both.
  return (
    <View style={[styles.sheet, { marginTop: top }]}>
      {showHeader && (
        <WebBar
          web={web}
          tintColor="#9197A3"
          disabledOpacity={0.3}
          style={[styles.header, headerShape()]}
          onClose={() => props.onPressClose?.()}
        >
          <MSemiBoldText accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {web.title}
          </MSemiBoldText>
          <MText numberOfLines={1} ellipsizeMode="head" style={styles.host}>
            {siteNameOf(web.shownAddress)}
          </MText>
        </WebBar>
      )}
      <KeyboardAvoidingView
        behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
        keyboardVerticalOffset={containerTop + top}
        style={styles.body}
      >
        {web.source.uri ? <WebFrame web={web} injectedJavaScript={appInfoScript(false)} /> : notice || <Spinner />}
      </KeyboardAvoidingView>
    </View>
  );
}

/**
 * A function, so the sizes are scaled on each render and not once when the module loads.
 */
const headerShape = () => ({
  paddingVertical: MSize(4),
  paddingHorizontal: MSize(4),
  borderTopLeftRadius: MSize(14),
  borderTopRightRadius: MSize(14),
});

const styles = StyleSheet.create({
  sheet: { flex: 1, overflow: 'hidden', borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  header: { backgroundColor: '#F7F7F7' },
  title: { fontSize: 14, lineHeight: 18, textAlign: 'center' },
  host: { fontSize: 12, lineHeight: 16, color: J6Colors.lightText, textAlign: 'center' },
  body: { flex: 1, backgroundColor: 'white' },
});
