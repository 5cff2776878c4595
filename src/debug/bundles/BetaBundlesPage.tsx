/*
 * Lists the beta bundles by feature tag and makes the host switch to the one that is pressed.
 * `loadSections` feeds the list through `useLoad`, and a press travels from the row through
 * `useAction` and `callHost` to `apply`. That downloads the bundle only if the host does not have
 * it yet, then selects it by its commit hash. While the action runs, a mask with the download's
 * percentage lies over the list.
 */
import { SectionList, StyleSheet, View } from 'react-native';
import { type BetaBundleRecord, getBetaBundleInfos } from '#api/DorxAPIClient.ts';
import { packageManifest } from '#app/packageManifest.ts';
import { Loaded } from '#common/Loaded.tsx';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { callHost } from '#debug/callHost.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { timeFromNow } from '#utils/timeFromNow.ts';
import { useBundleDownload } from './useBundleDownload.ts';

/** One section for each feature tag, newest bundle first. */
async function loadSections() {
  // A missing response, result or list counts as no bundles, so the page then shows an empty list
  // instead of an error.
  const bundles = (await getBetaBundleInfos())?.result?.bundles ?? [];
  // A `Set` keeps insertion order, so the sections follow the first mention of each tag. `filter`
  // makes a new array, which `sort` may then reorder without touching the response. Times 10, 30
  // and 20 are sorted to 10, 20, 30 and reversed to 30, 20, 10. A bundle without a time counts as
  // 0 and comes after the dated ones.
  return [...new Set(bundles.map(({ feature_tag }) => feature_tag))].map((tag) => ({
    key: tag ?? '',
    data: bundles
      .filter(({ feature_tag }) => feature_tag === tag)
      .sort((a, b) => (a.publish_at ?? 0) - (b.publish_at ?? 0))
      .reverse(),
  }));
}

/** Lets the host run another script bundle from its next start on. */
export function BetaBundlesPage() {
  const sections = useLoad(loadSections);
  const { downloadBundle, downloadProgress } = useBundleDownload();
  const isMounted = useIsMounted();

  // What this throws, for instance because the host lacks one of the functions, is left to
  // `callHost` to show.
  async function apply(bundle: BetaBundleRecord) {
    const available = await AppInfo.getAvailableBundles();
    // The page may have closed while the host was answering, and then nothing may be downloaded or
    // applied.
    if (!isMounted()) return;
    const isDownloaded = available.some(({ commit_hash }) => commit_hash === bundle.commit_hash);
    // No second check for a closed page is needed after this wait, because `downloadBundle` does
    // not settle in that case and the lines below are never reached.
    const result = isDownloaded ? 'success' : await downloadBundle(bundle);
    if (result === 'success') {
      AppInfo.applyBetaBundleByCommitHash(bundle.commit_hash);
      NivoToast.success('Operation successful! reopen app to apply it.');
    } else {
      // Here `result` is 'download failed' or 'download timeout', which completes the sentence.
      NivoToast.error(`Operation failed! Download bundle failed, ${result}`);
    }
  }
  // `callHost` sits inside the action, so an error ends as a toast and the action still finishes,
  // which takes the mask away.
  const [handlePressApplyBundle, applying] = useAction((bundle: BetaBundleRecord) => callHost(() => apply(bundle)));
  const renderItem = useRowRenderer<BetaBundleRecord>(({ item }) => (
    <BundleRow bundle={item} onApply={handlePressApplyBundle} />
  ));

  // The mask and the percentage come after the list, so they are drawn on top of it.
  return (
    <TitledPage title="Beta Bundles">
      <View style={styles.fill}>
        <Loaded load={sections}>
          {(data) => (
            <SectionList
              sections={data}
              keyExtractor={({ md5 }) => md5}
              stickySectionHeadersEnabled={false}
              renderSectionHeader={({ section }) => <SemiboldText style={styles.tag}>{section.key}</SemiboldText>}
              renderItem={renderItem}
            />
          )}
        </Loaded>
        {applying && (
          <>
            <MaskActivityIndicator />
            <Text style={styles.progress}>{`Progress: ${downloadProgress} %`}</Text>
          </>
        )}
      </View>
    </TitledPage>
  );
}

/**
 * The whole row is the button, and the badge only labels it. The bundle that is running now shows
 * CURR and cannot be pressed.
 */
function BundleRow({ bundle, onApply }: { bundle: BetaBundleRecord; onApply(bundle: BetaBundleRecord): void }) {
  const { commit_hash, publish_at = 0, change_log = '', submitter = '' } = bundle;
  const isRunning = commit_hash === packageManifest.commit_hash;
  return (
    <Touchable accessibilityRole="button" disabled={isRunning} style={styles.row} onPress={() => onApply(bundle)}>
      <View style={styles.facts}>
        <Text>{`ID: ${commit_hash.slice(0, 8)}`}</Text>
        <Text style={styles.fill}>{`Publish at: ${timeFromNow(publish_at)}`}</Text>
        <SemiboldText style={[styles.badge, isRunning && styles.running]}>{isRunning ? 'CURR' : 'APPLY'}</SemiboldText>
      </View>
      <View style={styles.notes}>
        <Text>{change_log.trim()}</Text>
        <Text style={styles.submitter}>{`${' '.repeat(10)}--${submitter}`}</Text>
      </View>
    </Touchable>
  );
}

/**
 * The badge needs `overflow: 'hidden'` because iOS does not otherwise clip a text's background to
 * its rounded corners. `progress` starts 20 points below the middle, which leaves the centre to
 * the activity indicator.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  tag: { paddingHorizontal: 16, paddingTop: 20, fontSize: 17 },
  row: { padding: 16, gap: 8, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 4,
    overflow: 'hidden',
    color: 'white',
    backgroundColor: J6Colors.nivoPurple,
  },
  running: { backgroundColor: J6Colors.lightText },
  notes: { padding: 12, gap: 6, borderRadius: 6, backgroundColor: '#F5F5F5' },
  submitter: { textAlign: 'center', color: J6Colors.lightText },
  progress: { position: 'absolute', top: '50%', left: 0, right: 0, marginTop: 20, textAlign: 'center', color: 'white' },
});
