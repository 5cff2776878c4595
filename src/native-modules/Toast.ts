// biome-ignore lint/correctness/useReactNativePlatformComponents: one file serves both phones
import { Platform, ToastAndroid } from 'react-native';
import { hostModule, type StatusBarNotificationModule } from './host.ts';

const DEFAULT_DURATION = 3000;
/** Android's "short" duration; its toast knows only "short" and "long". */
const SHORT_DURATION = 2000;

const show =
  (method: keyof StatusBarNotificationModule) =>
  (text: string, duration = DEFAULT_DURATION): void => {
    if (Platform.OS === 'android') {
      ToastAndroid.show(text, duration > SHORT_DURATION ? ToastAndroid.LONG : ToastAndroid.SHORT);
    } else {
      hostModule('StatusBarNotification')?.[method](text, duration);
    }
  };

/** The system's short messages: in the status bar on iOS, the platform's toast on Android. Durations are in ms. */
export const Toast = {
  showMessage: show('showMessage'),
  showSuccessMessage: show('showSuccessMessage'),
  showErrorMessage: show('showErrorMessage'),
  showWarningMessage: show('showWarningMessage'),
};
