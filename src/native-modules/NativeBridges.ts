export { AppInfo } from './AppInfo.ts';
export { ForumBridge } from './ForumBridge.ts';
export { NativeNavigator } from './NativeNavigator.ts';
export { QXImagePickerIOS } from './QXImagePickerIOS.ts';
export { SharedCallbackBridge } from './SharedCallbackBridge.ts';
export { StatusBar } from './StatusBar.tsx';
export { Toast } from './Toast.ts';
export { VideoPicker } from './VideoPicker.ts';
