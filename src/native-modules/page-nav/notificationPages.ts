import type { LaunchProps } from '../host';
import { NativeNavigator } from '../NativeNavigator';

export const notificationPages = {
  notificationPage: () => NativeNavigator.safePresentURL('/notification'),
  ntfSettingPage: (props?: LaunchProps) => NativeNavigator.safePresentURL('/notification/setting', props),
  ntfSubSettingPage: (settingItem: unknown, props?: LaunchProps) =>
    NativeNavigator.safePresentURL('/notification/setting/sub', { settingItem, ...props }),
};
