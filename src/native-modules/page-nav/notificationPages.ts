import type { LaunchProps } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

export const notificationPages = {
  notificationPage: () => NativeNavigator.safePresentURL('/notification'),
  ntfSettingPage: (props?: LaunchProps) => NativeNavigator.safePresentURL('/notification/setting', props),
  ntfSubSettingPage: (settingItem: unknown, props?: LaunchProps) =>
    NativeNavigator.safePresentURL('/notification/setting/sub', { settingItem, ...props }),
};
