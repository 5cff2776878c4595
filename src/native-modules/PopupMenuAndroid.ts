/*
 * Shows a native menu at a view and runs the action at the chosen index with its title; without a
 * view handle or the module, nothing happens.
 */
import { findNodeHandle } from 'react-native';
import { hostModule } from './host.ts';

/** Android's popup menu, anchored at a view. */
export const PopupMenuAndroid = {
  popup(anchor: unknown, titles: string[], actions: (((title: string) => void) | undefined)[]): void {
    const handle = findNodeHandle(anchor as never);
    if (!handle) return;
    hostModule('PopupMenuAndroid')?.showPopupMenu(
      handle,
      titles,
      () => {},
      (index) => {
        // Index 0 is a valid choice, so only undefined counts as dismissal.
        if (index !== undefined) actions[index]?.(titles[index] as string);
      },
    );
  },
};
