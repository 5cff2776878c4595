import type { AppInfoModule } from '#native-modules/host.ts';
import type { StandInHost } from './StandInHost.ts';

const STEP_MS = 200;

/** The host's developer operations. A download reports its progress; it then fails if its URL contains "broken". */
export function betaBundles(host: StandInHost): Partial<AppInfoModule> {
  const onDevice: { commit_hash: string }[] = [];
  let devServerHost = '';
  return {
    getAvailableBundles: async () => [...onDevice],
    downloadBundleFromUrl(url) {
      const advance = (percent: number) => {
        if (percent <= 100) {
          host.publish('QXRNNotificationBundleDownloadProgress', { percent });
          setTimeout(() => advance(percent + 25), STEP_MS);
        } else if (url.includes('broken')) {
          host.publish('QXRNNotificationBundleFailedUpdate', 'The digest does not match.');
        } else {
          // The sample bundles are named after their commits.
          onDevice.push({ commit_hash: url.slice(url.lastIndexOf('/') + 1) });
          host.publish('QXRNNotificationBundleDidUpdate');
        }
      };
      setTimeout(() => advance(25), STEP_MS);
    },
    applyBetaBundleByCommitHash: (commitHash) => host.openOutside(`The next start runs ${commitHash}`),
    getDevServerHost: async () => devServerHost,
    setDevServerHost(address) {
      devServerHost = address;
    },
  };
}
