/**
 * Maps keys to fixed page-name strings; `as const` keeps their literal types.
 */
export const NtfPageNames = {
  HomePage: 'ntf-home-page',
  NtfSettingPage: 'ntf-setting-page',
  NtfSubSettingPage: 'ntf-setting-sub-page',
} as const;
