export { AppInfo } from './AppInfo';
export { ForumBridge } from './ForumBridge';
export { NativeNavigator } from './NativeNavigator';
export { QXImagePickerIOS } from './QXImagePickerIOS';
export { SharedCallbackBridge } from './SharedCallbackBridge';
export { StatusBar } from './StatusBar';
export { Toast } from './Toast';
export { VideoPicker } from './VideoPicker';
