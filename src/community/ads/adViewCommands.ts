import { findNodeHandle, Platform, UIManager } from 'react-native';

type View = Parameters<typeof findNodeHandle>[0];

/** Sends a command to one of the host's views, if it is there. */
export function sendViewCommand(view: View, command: string, args: unknown[] = []): void {
  const tag = findNodeHandle(view);
  if (tag !== null) UIManager.dispatchViewManagerCommand(tag, command, args);
}

/** Asks for the host's menu for the view's ad. Android places it at the pressed button. */
export function openAdMenu(view: View, button: View): void {
  if (button) sendViewCommand(view, 'didClickMenu', Platform.OS === 'android' ? [findNodeHandle(button)] : []);
}
