/*
 * Shows how far the registry's setup has come: a share panel, a count of finished steps and the
 * list of steps. On mount it logs the impression and requests the registry config. The page does
 * not use that result directly but reads its data from the store, so a step marked as completed
 * there changes the count and the list together.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { ShareRegistryPanel } from '#baby-registry/components/share/ShareRegistryPanel.tsx';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { RegistryLink } from '#baby-registry/data/brConstants.ts';
import { getSettingListData } from '#baby-registry/data/brSelectors.ts';
import { useAnswer } from '#baby-registry/data/prefs.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { fetchBrConfig } from '#baby-registry/data/registryThunks.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { SetupChecklist } from './SetupChecklist.tsx';

export function RegistrySetupPageClass({ pageSource }: { pageSource?: string }) {
  const dispatch = useAppDispatch();
  const steps = useAppSelector(getSettingListData);
  // While there is no alias, the share panel gets that empty value as its link and not a bare URL
  // prefix.
  const alias = useAnswer(PrefQuestionId.ID_BR_ALIAS);
  const title = useAnswer(PrefQuestionId.ID_BR_TITLE);
  const passcode = useAnswer(PrefQuestionId.ID_PASSCODE);
  // Counted from the same array that the list renders, so the two cannot disagree.
  const finished = steps.filter(({ completed }) => completed).length;

  // Runs once per mount, so returning from a step's page does not fetch again; the list then
  // relies on that page's save having updated the store.
  useOnMount(() => {
    BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_SETUP, { page_source: pageSource });
    // A failed fetch goes to toastFailure, and the page goes on showing what the store already
    // holds.
    dispatch(fetchBrConfig()).catch(toastFailure);
  });

  return (
    <TitledPage title={`${RegistryStr.Registry} Checklist`}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: iosSafeBottomPadding() }]}>
        <ShareRegistryPanel
          name={title}
          link={alias && RegistryLink.BR_URL_PREFIX + alias}
          passcode={passcode}
          pageSource="setup_page"
        />
        <SemiboldText style={styles.count}>{`You've finished ${finished} of ${steps.length}`}</SemiboldText>
        <ListSeparator />
        <SetupChecklist items={steps} />
      </ScrollView>
    </TitledPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 16 },
  count: { marginTop: 24, marginBottom: 16, fontSize: 18, textAlign: 'center' },
});
