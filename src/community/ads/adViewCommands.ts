import { codegenNativeCommands, findNodeHandle, Platform, type View } from 'react-native';

type HostView = View | null;

interface AdCommands {
  loadRequest(view: View): void;
  loadBanner(view: View): void;
  didClickMenu(view: View, ...buttonTag: (number | null)[]): void;
}

/** React Native's codegen requires this name. */
export const Commands = codegenNativeCommands<AdCommands>({
  supportedCommands: ['loadRequest', 'loadBanner', 'didClickMenu'],
});

/** Opens the host's menu for the view's ad. Android anchors it at the pressed button. */
export function openAdMenu(view: HostView, button: HostView): void {
  if (view && button) Commands.didClickMenu(view, ...(Platform.OS === 'android' ? [findNodeHandle(button)] : []));
}
