import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { PageLists } from '#components/overlay/PageLists.ts';

export type ModalType = 'dialog' | 'bottom_sheet' | 'full_page';

/** The props that every modal gets besides its parameters. Pass them to `Modal` to close it. */
export interface ModalProps extends PageContextValue {
  modalName: string;
  modalId: string;
  /** Distinguishes this modal from a later one with the same `modalId`. */
  entryId: string;
  pageSource?: string;
}

/** A modal's configuration, from the register or a caller. Extra keys are kept on its entry. */
export interface ModalConfig {
  /** The modal's page name in analytics. */
  modalName: string;
  /** Overrides the type's default style key by key; an undefined value removes the default. */
  containerStyle?: StyleProp<ViewStyle>;
  maskColor?: string;
  /** Whether a tap on the mask and Android's back key close it; they do unless this is false. */
  touchDismiss?: boolean | null;
  disableBottomSheetScrollView?: boolean;
  /** Makes the sheet as tall as its page allows. Its content fills it and does its own scrolling. */
  fullHeight?: boolean;
  /** Shows a drag handle; a sheet without a scroll view can then be dragged away. */
  enableBottomSheetDrag?: boolean;
  render(modalProps: ModalProps, params?: object): ReactNode;
  params?: object;
  /** Defaults to the `pageSource` of the parameters. */
  pageSource?: string;
  /** Called when the modal or its page has been closed, but not when a modal with the same id replaces it. */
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
