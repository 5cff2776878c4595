/*
 * Getters ask the platform at each access, so the sizes stay current after a rotation or resize.
 */
import { Dimensions, Platform } from 'react-native';

export const platformInfo = {
  get ScreenWidth(): number {
    return Dimensions.get('window').width;
  },
  get ScreenHeight(): number {
    return Dimensions.get('window').height;
  },
  get isAndroid(): boolean {
    return Platform.OS === 'android';
  },
  get isIos(): boolean {
    return Platform.OS === 'ios';
  },
};
