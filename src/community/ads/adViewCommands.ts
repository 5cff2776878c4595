import { codegenNativeCommands, findNodeHandle, Platform, type View } from 'react-native';

type HostView = View | null;

interface AdCommands {
  loadRequest(view: View): void;
  loadBanner(view: View): void;
  didClickMenu(view: View, ...buttonTag: (number | null)[]): void;
}

/** React Native’s build asks for this name. */
export const Commands = codegenNativeCommands<AdCommands>({
  supportedCommands: ['loadRequest', 'loadBanner', 'didClickMenu'],
});

/** Asks for the host's menu for the view's ad. Android places it at the pressed button. */
export function openAdMenu(view: HostView, button: HostView): void {
  if (view && button) Commands.didClickMenu(view, ...(Platform.OS === 'android' ? [findNodeHandle(button)] : []));
}
