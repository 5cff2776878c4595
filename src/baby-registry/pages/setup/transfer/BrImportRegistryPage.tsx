/*
 * Lets the user pick a store, find her registry in an in-app browser and hand its link to the
 * registry service. A tap on a store sets `importLink`, which mounts the browser, and the browser
 * calls back with the chosen link. That link is posted while a veil covers the page, and after the
 * user confirms the alert the browser is sent back and the page closes. The URL rules must load
 * first, because the store list is not shown without them.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Alert, Modal, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { getBrUuid } from '#baby-registry/data/brSelectors.ts';
import { newPref } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { updateBrPrefs } from '#baby-registry/data/registryThunks.ts';
import { Loaded } from '#common/Loaded.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { ProductLinkBrowser, type ProductLinkBrowserHandle } from '#community/components/goods/ProductLinkBrowser.tsx';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { PasteLinkDialog } from './PasteLinkDialog.tsx';
import { type StoreChannel, StoreChannels } from './StoreChannels.tsx';

interface Props {
  from_on_boarding?: boolean;
  pageSource?: string;
}

/**
 * A reply without a result or without rules counts as an empty list, so the stores still appear. A
 * failed request rejects and is left to `useLoad`.
 */
const loadValidUrlRules = async () => (await BR_APIClient.getValidBrLinkRules()).result?.rules ?? [];

/**
 * Resolves when "Ok" is pressed, not when the alert appears. The caller awaits it, so the veil
 * stays up until then.
 */
const showTransferStarted = () =>
  new Promise<void>((resolve) => {
    const message = 'Your transfer will be completed shortly. Please come back and check in a moment.';
    Alert.alert('', message, [{ text: 'Ok', onPress: () => resolve() }]);
  });

/** The owner finds her registry on a store's site, and the registry service copies its items. */
export function BrImportRegistryPage(props: Props) {
  // The boundary has to sit outside `Transfer`, since an error boundary catches only what its
  // children throw while rendering.
  return (
    <PageErrorBoundary>
      <Transfer {...props} />
    </PageErrorBoundary>
  );
}

function Transfer({ from_on_boarding, pageSource }: Props) {
  // `||` makes an empty string fall back to `homepage` too, which `??` would not.
  const page_source = pageSource || 'homepage';
  const dispatch = useAppDispatch();
  const brId = useAppSelector(getBrUuid);
  const browser = useRef<ProductLinkBrowserHandle>(null);
  const [importLink, setImportLink] = useState<string>();
  const [isPasting, setPasting] = useState(false);
  const isMounted = useIsMounted();
  const timers = useTimers();
  const closePage = useClosePage();
  useOnMount(() => {
    LoggingEvent.PAGE_IMPRESSION_NIVO_REGISTRY_IMPORT_ITEMS({ page_source });
    if (!from_on_boarding) return;
    // Both prefs go out in a single update. A failure is swallowed below, so it neither blocks the
    // transfer nor surfaces as an unhandled rejection.
    const prefs = [PrefQuestionId.ID_HAVE_3RD_BR, PrefQuestionId.ID_ONBOARDED].map((id) => newPref(brId, id));
    dispatch(updateBrPrefs(prefs)).catch(() => {});
  });
  const urlRules = useLoad(loadValidUrlRules);

  const handleOnPressChannel = ({ link, unilog_code }: StoreChannel) => {
    if (unilog_code === 'paste-link') setPasting(true);
    else setImportLink(link);
    // Logged on the tap, so the event also counts users who never finish a transfer.
    LoggingEvent.BUTTON_CLICK_NIVO_REGISTRY_IMPORT_ITEMS({
      page_source,
      type: 'transfer item',
      target_type: unilog_code,
    });
  };
  const handleAddedLink = (link: string) => {
    browser.current?.onReload(link);
    setImportLink(link);
  };
  // If the service refuses the link, the await throws and the steps below are skipped. The browser
  // then stays open on the registry, and the user can press the button again.
  const [handleRegistryLink, transferring] = useAction(async ({ link }: { link: string }) => {
    await BR_APIClient.asynctransferBrLink(brId, link);
    // The user may have left during the request, and the alert would then appear over some other
    // page.
    if (!isMounted()) return;
    await showTransferStarted();
    browser.current?.onBackPressed();
    timers.after(300, closePage);
  });

  // `Loaded` holds back the store list until the rules are there, so `urlRules.data` is set by the
  // time a tap opens the browser. Closing the browser clears `importLink`, which unmounts it. The
  // veil's empty `onRequestClose` keeps Android's back button from dismissing it during a
  // transfer.
  return (
    <TitledPage>
      <Loaded
        load={urlRules}
        loading={<ActivityIndicator accessibilityLabel="Loading" size="large" style={styles.spinner} />}
      >
        {() => <StoreChannels onPress={handleOnPressChannel} />}
      </Loaded>
      {importLink ? (
        <ProductLinkBrowser
          ref={browser}
          type="transfer-items"
          initAddress={importLink}
          title="Find Your Registry"
          validUrlRules={urlRules.data}
          onChoosedProduct={handleRegistryLink}
          onPressClose={() => setImportLink(undefined)}
        />
      ) : null}
      {isPasting && <PasteLinkDialog onAddLink={handleAddedLink} onHide={() => setPasting(false)} />}
      <Modal transparent visible={transferring} onRequestClose={() => {}}>
        <View style={styles.veil}>
          <ActivityIndicator size="large" color="white" />
          <SemiboldText style={styles.veilText}>Transferring Items...</SemiboldText>
        </View>
      </Modal>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  spinner: { flex: 1 },
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, backgroundColor: 'rgba(0,0,0,0.4)' },
  veilText: { fontSize: 16, color: 'white' },
});
