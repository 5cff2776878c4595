// biome-ignore lint/correctness/useReactNativePlatformComponents: it is used only on Android
import { PermissionsAndroid, Platform } from 'react-native';

const RUNTIME_PERMISSIONS_SINCE = 23;
/** From this API level on, Android always refuses the general storage permission. */
const OWN_PERMISSION_FOR_IMAGES_SINCE = 33;

export const PermissionAndroidUtil = {
  /** Requests access to the user's images where Android requires it; a plain denial calls neither callback. */
  async requestPermission(onGranted?: () => void, onNeverAskAgain?: () => void): Promise<void> {
    if (Platform.OS !== 'android' || Platform.Version < RUNTIME_PERMISSIONS_SINCE) {
      onGranted?.();
      return;
    }
    const { PERMISSIONS, RESULTS } = PermissionsAndroid;
    const permission =
      Platform.Version < OWN_PERMISSION_FOR_IMAGES_SINCE
        ? PERMISSIONS.READ_EXTERNAL_STORAGE
        : PERMISSIONS.READ_MEDIA_IMAGES;
    const result = await PermissionsAndroid.request(permission, {
      title: 'Permission Required',
      message: 'Storage access permission is needed to access pictures on your phone.',
      buttonPositive: 'OK',
    }).catch(() => null);
    if (result === RESULTS.GRANTED) onGranted?.();
    if (result === RESULTS.NEVER_ASK_AGAIN) onNeverAskAgain?.();
  },
};
