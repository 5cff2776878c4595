// biome-ignore lint/correctness/useReactNativePlatformComponents: only Android gets as far as its use
import { PermissionsAndroid, Platform } from 'react-native';

const ASKED_SINCE = 23;
/** From here on the system always refuses the permission for all files. */
const OWN_PERMISSION_FOR_IMAGES_SINCE = 33;

export const PermissionAndroidUtil = {
  /** Asks for the user's pictures where the system wants that; a plain refusal calls nothing. */
  async requestPermission(onGranted?: () => void, onNeverAskAgain?: () => void): Promise<void> {
    if (Platform.OS !== 'android' || Platform.Version < ASKED_SINCE) {
      onGranted?.();
      return;
    }
    const { PERMISSIONS, RESULTS } = PermissionsAndroid;
    const permission =
      Platform.Version < OWN_PERMISSION_FOR_IMAGES_SINCE
        ? PERMISSIONS.READ_EXTERNAL_STORAGE
        : PERMISSIONS.READ_MEDIA_IMAGES;
    const answer = await PermissionsAndroid.request(permission, {
      title: 'Permission Required',
      message: 'Storage access permission is needed to access pictures on your phone.',
      buttonPositive: 'OK',
    }).catch(() => null);
    if (answer === RESULTS.GRANTED) onGranted?.();
    if (answer === RESULTS.NEVER_ASK_AGAIN) onNeverAskAgain?.();
  },
};
