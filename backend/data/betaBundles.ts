/*
 * Turns four fixed rows into beta bundle records whose publishing times count back from the moment
 * of the call, so the samples keep the same ages.
 */
import type { BetaBundleRecord } from '#api/DorxAPIClient.ts';
import { now } from './tools.ts';

/**
 * In seconds, like the times that now() is combined with: 50 hours ago is now() - 180000.
 */
const HOUR = 3600;

const SEEDS = [
  ['4f1c9a27be03', 'registry', 50, 'Gifts can be sorted by date.', 'Noor', 'https://bundles.nivo.example'],
  ['b82e55d0a1c4', 'community', 30, 'Faster first page of the feeds.', 'Elin', 'https://bundles.nivo.example'],
  ['09ad7c3e6f12', 'registry', 3, 'A download that fails.', 'Noor', 'https://bundles.nivo.example/broken'],
  ['e7730b94c5d8', 'community', 70, 'Published without https.', 'Odile', 'http://bundles.nivo.example'],
] as const;

export const betaBundles = (): BetaBundleRecord[] =>
  SEEDS.map(([commit_hash, feature_tag, hoursAgo, change_log, submitter, folder]) => ({
    commit_hash,
    feature_tag,
    change_log,
    submitter,
    publish_at: now() - hoursAgo * HOUR,
    bundle_url: `${folder}/${commit_hash}`,
    md5: `md5-${commit_hash}`,
  }));
