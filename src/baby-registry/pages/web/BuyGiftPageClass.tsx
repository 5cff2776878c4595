/*
 * Loads a registry's card, checks that the owner has given shipping information, and shows the
 * registry's guest page in a web view. Messages from that page come back through `onMessage`: one
 * swaps the view to a store's address, the other announces the finished gift and closes the page.
 * The address shown is derived on each render from the loaded card and the store address, and a
 * change of it remounts the web view. If shipping information is missing, the owner is reminded
 * and a dialog leads the guest out.
 */
import { useContext, useState } from 'react';
import { get } from '#api/client.ts';
import type { Id } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { reduxStore } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient, type BrCardInfo } from '#baby-registry/data/BR_APIClient.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Loaded } from '#common/Loaded.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import type { PageMessage } from '#components/web/parsePageMessage.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { Toast } from '#native-modules/Toast.ts';
import { FetchError } from '#utils/ApiErrors.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { isWebAddress, originOf, updateQueries } from '#utils/url.ts';
import { MissingShippingDialog } from './MissingShippingDialog.tsx';
import { QXWebView } from './QXWebView.tsx';
import { WebNotice } from './WebNotice.tsx';

interface Props {
  brUuid?: string;
  /** The topic and the comment from which the purchase started. */
  topicId?: Id;
  /**
   * If this is not empty, it replaces the topic in the web address. The published event carries
   * both.
   */
  replyId?: Id;
  /**
   * Undefined becomes 'community-gift', while an empty text is kept.
   */
  pageSource?: string;
}

const MISSING_SHIPPING = 'dialog-missing-shipping-info';

/**
 * Wraps the callback request in a promise, so that the load can await it. A failure is toasted and
 * also rejects, which makes the whole load fail; an unknown registry resolves with undefined
 * instead.
 */
const loadCard = (id: string) =>
  new Promise<BrCardInfo | undefined>((onSuccess, reject) => {
    const onError = (reason: unknown) => {
      Toast.showErrorMessage(String(reason));
      reject(new FetchError(String(reason)));
    };
    BR_APIClient.batchRequestRegistry({ id, onSuccess, onError });
  });

/**
 * Gives undefined for a missing card or a link that is no web address, and the notice is then
 * shown. With topic 1 and reply 2 only `reply_id=2` is added; with topic 1 and an empty reply,
 * `topic_id=1`.
 */
function guestAddressOf(card: BrCardInfo | undefined, { topicId, replyId, pageSource }: Props): string | undefined {
  if (!isWebAddress(card?.guest_link)) return undefined;
  return updateQueries(card.guest_link, {
    page_source: pageSource ?? 'community-gift',
    code_name: AppInfo.getCodeName(),
    ...(replyId ? { reply_id: replyId } : { topic_id: topicId || undefined }),
  });
}

/** The store's address behind a link of our back end. A link to any other host is not requested. */
async function loadAffiliateLink(link: unknown): Promise<string | undefined> {
  if (typeof link !== 'string' || !link) return undefined;
  // Only a link containing '://' has an origin to compare. A path such as
  // '/forum/goods/affiliate_link?…' goes straight to the request.
  if (link.includes('://') && originOf(link) !== originOf(ForumBridge.getBaseURL())) return undefined;
  // A failed request counts as no address, so the guest stays on the page she is on.
  const data = await get<{ nivo_affiliate_link?: string }>(link).catch(() => undefined);
  return isWebAddress(data?.nivo_affiliate_link) ? data.nivo_affiliate_link : undefined;
}

/** Shows a guest the web page of somebody's registry, on which the purchase happens. */
export function BuyGiftPageClass(props: Props) {
  const { brUuid = '', topicId, replyId } = props;
  const page = useContext(PageContext);
  const analytics = useAnalyticsComponent();
  const isMounted = useIsMounted();
  const closePage = useClosePage();
  const [storeAddress, setStoreAddress] = useState<string>();
  const isFirstVisit = useFirstTime();

  // A touch outside does not dismiss the dialog, and its button closes the whole page, not just
  // the dialog.
  const remindOwner = ({ owner_name }: BrCardInfo) => {
    const guestName = reduxStore.getState().currentUser?.first_name ?? '';
    BR_APIClient.sendReminderOwnerFillShippingInfoNotification(guestName, brUuid);
    const render = () => <MissingShippingDialog ownerName={owner_name} onPressOk={closePage} />;
    Modal.showDialog(page, { modalName: MISSING_SHIPPING, touchDismiss: false, render }, MISSING_SHIPPING);
  };
  // The card must come first: without one there is nobody to remind, and the reminder needs the
  // owner's name. The page may be closed during the two requests, hence the check before a dialog
  // is opened. A failed shipping check fails the load even though the card has arrived.
  const registry = useLoad(async () => {
    const card = await loadCard(brUuid);
    if (!card) return undefined;
    const { result } = await BR_APIClient.checkBrShippingInfoExistsAndPreferShare(brUuid);
    if (!result && isMounted()) remindOwner(card);
    return card;
  });

  const [openLink] = useAction(async (link: unknown) => {
    const address = await loadAffiliateLink(link);
    if (address) setStoreAddress(address);
  });
  // Opening a link is reserved for our own pages. The event's ids come from the props, not from
  // the message.
  const onMessage = ({ type, payload }: PageMessage, isFromOwnPage: boolean) => {
    if (type === 'open-link' && isFromOwnPage) openLink(payload);
    if (type === 'added-gift-message') {
      J6PubSub.publish(J6PubSubEvents.GIFT_EXCHANGE_REPLY_CREATED, { topicId, replyId });
      closePage();
    }
  };
  // Going back to an address already seen logs nothing.
  const logImpression = (url: string) => {
    if (isFirstVisit(url)) AppInfo.logV2(analytics, LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_PURCHASE, { url });
  };

  const address = storeAddress ?? guestAddressOf(registry.data, props);
  // A card that gets here has no usable guest link; no card means that the registry is unknown.
  const missingRegistryNotice = (card?: BrCardInfo) => (
    <WebNotice text={`This ${RegistryStr.registry} ${card ? 'has no guest page yet' : 'could not be found'}.`} />
  );
  // The web view reads its address only once, so the address is also its key. It is remounted when
  // the card arrives and again when a store opens, which drops the earlier page's history.
  return (
    <QXWebView
      key={address}
      initAddress={address}
      guestLink={registry.data?.guest_link}
      notice={<Loaded load={registry}>{missingRegistryNotice}</Loaded>}
      onPressClose={closePage}
      onMessage={onMessage}
      onAddressChanged={logImpression}
    />
  );
}
