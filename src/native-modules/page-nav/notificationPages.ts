/*
 * Maps each notification screen to a fixed route and presents it through NativeNavigator, passing
 * the caller's optional props along unchanged.
 */
import type { NtfSettingPage } from '#community/inbox/NtfSettingPage.tsx';
import type { NtfSubSettingPage } from '#community/inbox/NtfSubSettingPage.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import type { PropsOf } from './PropsOf.ts';

export const notificationPages = {
  notificationPage: () => NativeNavigator.safePresentURL('/notification'),
  ntfSettingPage: (props?: PropsOf<typeof NtfSettingPage>) =>
    NativeNavigator.safePresentURL('/notification/setting', props),
  // The spread comes last, so a settingItem inside props would replace the first argument.
  ntfSubSettingPage: (settingItem: unknown, props?: PropsOf<typeof NtfSubSettingPage>) =>
    NativeNavigator.safePresentURL('/notification/setting/sub', { settingItem, ...props }),
};
