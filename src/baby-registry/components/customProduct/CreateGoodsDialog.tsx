/*
 * Puts the product form into a native window that its owner opens and closes through a ref. The
 * form's close request, the system's and a created product all lead to the same hide. On success
 * the owner's callback runs first, then the window goes, and the add page opens after a delay. The
 * pageSource prop is used for the impression event, while the add page gets a fixed source.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Modal } from 'react-native';
import { BRPageNames } from '#app/BRPageNames.ts';
import { ContainerTopContext } from '#app/contexts.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ToastContainer } from '#components/toast/ToastContainer.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { CreateGoodsForm, type CreateGoodsFormProps } from './CreateGoodsForm.tsx';
import { type CreatedGoods, openAddItemPage } from './useCreateGoods.ts';

/** Long enough for the dialog's window to close. */
const OPEN_AFTER_MS = 360;

export interface CreateGoodsDialogHandle {
  show(): void;
  hide(): void;
}

/**
 * shouldShow controls the sheet inside the window and is separate from the visible state, so both
 * must be true for the form to appear.
 */
interface Props extends Pick<CreateGoodsFormProps, 'autoFocus' | 'shouldShow' | 'showChannels' | 'onPressChannel'> {
  ref?: Ref<CreateGoodsDialogHandle>;
  pageSource?: string;
  onGoodsCreated?: (created: CreatedGoods) => void;
}

/** `CreateGoodsForm` in its own window. After a product is created, the page that adds it to the registry opens. */
export function CreateGoodsDialog({ ref, pageSource, onGoodsCreated, ...form }: Props) {
  const component = useAnalyticsComponent();
  const timers = useTimers();
  const [visible, setVisible] = useState(false);
  const hide = () => setVisible(false);

  // No dependency list is given, so the handle is rebuilt on each render and show logs the current
  // pageSource.
  useImperativeHandle(ref, () => ({
    show() {
      setVisible(true);
      AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_ADD_CUSTOM_LINK, { page_source: pageSource });
    },
    hide,
  }));

  const addCreated = (created: CreatedGoods) => {
    onGoodsCreated?.(created);
    hide();
    timers.after(OPEN_AFTER_MS, () => openAddItemPage(BRPageNames.BrTabDiscoverPage, created));
  };

  // Rendering nothing unmounts the form, so typed values and errors are gone when the dialog is
  // shown again.
  if (!visible) return null;
  return (
    <Modal transparent animationType="none" supportedOrientations={['portrait']} onRequestClose={hide}>
      <ContainerTopContext value={0}>
        <CreateGoodsForm {...form} onSelfDismissOrReqClose={hide} onGoodsCreated={addCreated} />
      </ContainerTopContext>
      {/* The page's own toasts would appear below this window. */}
      <ToastContainer top={iosStatusBarHeight()} />
    </Modal>
  );
}
