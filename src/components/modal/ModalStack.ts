import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { PageLists } from '#components/overlay/PageLists.ts';

export type ModalType = 'dialog' | 'bottom_sheet' | 'full_page';

/** What every renderer receives beside its parameters, and hands to `Modal` as the context to close itself. */
export interface ModalProps extends PageContextValue {
  modalName: string;
  modalId: string;
  /** Tells this very modal from a later one with the same `modalId`. */
  entryId: string;
  pageSource?: string;
}

/** A modal as the register or a caller describes it. Further keys are kept on its entry. */
export interface ModalConfig {
  /** Names the modal's own analytics page. */
  modalName: string;
  /** Replaces the kind's default look key by key; a key without a value removes the default. */
  containerStyle?: StyleProp<ViewStyle>;
  maskColor?: string;
  /** Whether a tap on the mask and Android's back key close it; they do unless this is false. */
  touchDismiss?: boolean | null;
  disableBottomSheetScrollView?: boolean;
  /** Shows a pin; a sheet without a scroll view can then be dragged away. */
  enableBottomSheetDrag?: boolean;
  // biome-ignore lint/suspicious/noExplicitAny: each renderer has its own parameters
  render(modalProps: ModalProps, params?: any): ReactNode;
  params?: object;
  /** Without it, the `pageSource` of the parameters counts. */
  pageSource?: string;
  /** Called when the modal has been closed, also by the end of its page, but not when one of the same id replaces it. */
  onPopup?(modalId: string): void;
}

export interface ModalEntry extends ModalConfig {
  type: ModalType;
  containerStyle: ViewStyle;
  touchDismiss: boolean;
  modalId: string;
  entryId: string;
}

/** The modals of each page, bottom first. */
export const ModalStack = new PageLists<ModalEntry>();
