/*
 * Opens a built-in modal from a component and tracks there whether it is open.
 */
import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import type { AnchorProps } from './AnchoredModal.tsx';
import { type BuiltInModalProps, type BuiltInModals, openBuiltInModal } from './builtInModals.ts';

/** Opens a built-in modal under `anchor`. Its callback is `choose`, which calls `onChosen`. */
export function useBuiltInModal<Type extends keyof BuiltInModals, Choice>(
  type: Type,
  onChosen?: (choice: Choice) => void,
) {
  const anchor = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  // The route keeps the props given at opening, so `choose` may come from an old render; the ref
  // lets it reach a newer callback.
  const latestOnChosen = useLatest(onChosen);

  const open = (props: Omit<BuiltInModalProps<Type>, keyof AnchorProps>) => {
    openBuiltInModal(type, { ...props, anchor, onClosed: () => setIsOpen(false) } as BuiltInModalProps<Type>);
    setIsOpen(true);
  };
  const choose = (choice: Choice) => {
    // Marks the modal closed at the choice, ahead of the `onClosed` that follows the animation.
    setIsOpen(false);
    latestOnChosen.current?.(choice);
  };
  return { anchor, isOpen, open, choose };
}
