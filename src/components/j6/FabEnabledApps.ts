import { Platform } from 'react-native';
import { AppInfo } from '#native-modules/AppInfo.ts';

/** The apps whose Android edition has a floating button for the create actions. */
export const FabEnabledApps: readonly string[] = ['tarvo', 'osma', 'brinet', 'pelk'];

export const hasFloatingActionButton = (): boolean =>
  Platform.OS === 'android' && FabEnabledApps.includes(AppInfo.getCodeName());
