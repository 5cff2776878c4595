/** Set by the bundler when a release is built. */
declare const __COMMIT_HASH__: string | undefined;
declare const __BUILD_AT__: number | undefined;

export const packageManifest = {
  version: '4.61.4',
  /** The name under which crashes are reported. */
  release: 'rn-osma-android@4.61.4-20220829094502',
  /** Empty in a development build. */
  commit_hash: typeof __COMMIT_HASH__ === 'string' ? __COMMIT_HASH__ : '',
  /** Seconds since 1970. */
  build_at: typeof __BUILD_AT__ === 'number' ? __BUILD_AT__ : 0,
} as const;
