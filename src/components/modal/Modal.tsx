import { StyleSheet, type ViewStyle } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { checkPageContext, publishForPage } from '#components/overlay/PageLists.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { uniqueId } from '#utils/uniqueId.ts';
import { AlertContent, type AlertTexts, alertStyle } from './AlertContent.tsx';
import { ModalRegister } from './ModalRegister.tsx';
import { type ModalConfig, type ModalEntry, type ModalProps, ModalStack, type ModalType } from './ModalStack.ts';

const defaultStyles: Record<ModalType, ViewStyle> = {
  dialog: { backgroundColor: 'white', borderRadius: 14, width: '90%', overflow: 'hidden' },
  bottom_sheet: {
    backgroundColor: 'white',
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    width: '100%',
    overflow: 'hidden',
  },
  full_page: { backgroundColor: 'white', width: '100%' },
};

function show(type: ModalType, page: PageContextValue, config: ModalConfig, modalId?: string): string {
  Modal.checkContext(page);
  const entryId = uniqueId();
  const entry: ModalEntry = {
    ...config,
    type,
    // Merged into one object, so that an undefined value removes the default; in a style array it would not.
    containerStyle: { ...defaultStyles[type], ...StyleSheet.flatten(config.containerStyle) },
    touchDismiss: config.touchDismiss ?? true,
    modalId: modalId || entryId,
    entryId,
  };
  Modal.pushModal(page, entry);
  publishForPage(J6PubSubEvents.SHOW_MODAL, page);
  return entry.modalId;
}

/**
 * Shows and closes the modals of a page. The first argument is anything that identifies the page: its context value,
 * its props, or a modal's own. On iOS the page renders the change a moment later.
 */
export const Modal = {
  /** Shows a registered modal. One with the same id on this page is replaced. */
  showModal(page: PageContextValue, id: string, params?: object, options?: Partial<ModalConfig>): void {
    const registered = Object.hasOwn(ModalRegister, id) && ModalRegister[id];
    if (!registered) throw new Error(`modal id = ${id} not registered`);
    const config = { ...registered, params, ...options };
    if (Object.hasOwn(defaultStyles, config.type)) show(config.type, page, config, id);
  },
  showDialog: (page: PageContextValue, config: ModalConfig, modalId?: string): string =>
    show('dialog', page, config, modalId),
  showBottomSheet: (page: PageContextValue, config: ModalConfig, modalId?: string): string =>
    show('bottom_sheet', page, config, modalId),
  showFullPage: (page: PageContextValue, config: ModalConfig, modalId?: string): string =>
    show('full_page', page, config, modalId),
  showAlertDialog(
    page: PageContextValue,
    texts: AlertTexts,
    options: Partial<ModalConfig> = {},
    modalId?: string,
  ): void {
    const config: ModalConfig = {
      ...options,
      modalName: 'alert-dialog',
      containerStyle: [alertStyle(), options.containerStyle],
      render: (modal) => <AlertContent {...texts} close={() => Modal.close(modal)} />,
    };
    show('dialog', page, config, modalId);
  },

  /** Closes the top modal. */
  popup(page: PageContextValue): void {
    Modal.checkContext(page);
    Modal.popModal(page);
    publishForPage(J6PubSubEvents.POPUP_MODAL, page);
  },
  /**
   * Closes this modal and no other, and returns whether it was still open. Buttons use it too: on iOS a closed modal
   * still receives presses until the host has sent the event back.
   */
  close(modal: ModalProps): boolean {
    const isThisModal = ({ entryId }: ModalEntry) => entryId === modal.entryId;
    const top = ModalStack.of(modal)?.at(-1);
    if (top && isThisModal(top)) {
      Modal.popup(modal);
      return true;
    }
    const entry = ModalStack.take(modal, isThisModal);
    if (!entry) return false;
    entry.onPopup?.(entry.modalId);
    publishForPage(J6PubSubEvents.SHOW_MODAL, modal);
    return true;
  },

  haveModal: (page: PageContextValue): boolean => Boolean(ModalStack.of(page)?.length),
  /** The page's modals, or undefined if it never had any. */
  getPageModals: (page: PageContextValue): ModalEntry[] | undefined => ModalStack.of(page),

  pushModal(page: PageContextValue, entry: ModalEntry): void {
    ModalStack.take(page, ({ modalId }) => modalId === entry.modalId);
    ModalStack.add(page, entry);
  },
  popModal(page: PageContextValue): void {
    const entry = ModalStack.of(page)?.pop();
    entry?.onPopup?.(entry.modalId);
  },
  checkContext: (page: PageContextValue | null | undefined): void => checkPageContext(page, 'show modal'),
};
