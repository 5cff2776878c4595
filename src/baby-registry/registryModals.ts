/*
 * Registers the registry's dialogs and bottom sheets in one table, from which a modal's settings
 * and content can be looked up by name. Each entry pairs a name with a kind, its container or
 * sheet options and a function that renders the component. The dialogs use a bare container, while
 * the sheets differ in mask, scrolling and dragging.
 */
import { Platform } from 'react-native';
import {
  bareContainer,
  CAR_SEAT_DIALOG_ON_LEAVE_RESULT,
  CAR_SEAT_ENTRY_DIALOG,
  GIFT_AWAY_DIALOG,
  GIFT_FORWARD_RECEIVE_DIALOG,
  GIFT_FORWARD_TIMELINE_SHEET,
  INFO_SHEET,
  type ModalTable,
  PRODUCT_GET_BOTTOM_SHEET,
  renderModal,
  SHARE_BR_PROMO_DIALOG,
  SHARE_REGISTRY_BOTTOM_SHEET,
  TP_BR_SHEET,
} from '#components/modal/ModalRegister.tsx';
import { CarSeatEntryDialog } from './components/CarSeatEntryDialog.tsx';
import { GiftAwayDialog } from './components/GiftAwayDialog.tsx';
import { GiftForwardReceiveDialog } from './components/GiftForwardReceiveDialog.tsx';
import { GiftForwardTimelineSheet } from './components/GiftForwardTimelineSheet.tsx';
import { ProductGetBottomSheet } from './components/ProductGetBottomSheet.tsx';
import { ShareBrPromoDialog } from './components/ShareBrPromoDialog.tsx';
import { ShareRegistryBottomSheet } from './components/share/ShareRegistryBottomSheet.tsx';
import { InfoSheet } from './components/tasks/InfoSheet.tsx';
import { TPBRSheet } from './components/tasks/TPBRSheet.tsx';
import { CarSeatLeaveResultDialog } from './pages/CarSeatQuizePage/CarSeatLeaveResultDialog.tsx';

/**
 * Black at 60% opacity, shared by the three sheets that set their own mask.
 */
const DARK_MASK = 'rgba(0,0,0,0.6)';

/**
 * Each entry repeats its key as `modalName`, and the two must stay equal, so change both when
 * renaming or copying an entry. The components are handed over inside arrow functions, so an
 * imported component is read when that function is called. Options left out here fall to whatever
 * the modal code does by default, so a missing `touchDismiss` is not the same as false.
 */
export const registryModals: ModalTable = {
  [CAR_SEAT_DIALOG_ON_LEAVE_RESULT]: {
    modalName: CAR_SEAT_DIALOG_ON_LEAVE_RESULT,
    type: 'dialog',
    containerStyle: [bareContainer, { flexShrink: 1, marginVertical: 24 }],
    render: renderModal(() => CarSeatLeaveResultDialog),
  },
  [CAR_SEAT_ENTRY_DIALOG]: {
    modalName: CAR_SEAT_ENTRY_DIALOG,
    type: 'dialog',
    containerStyle: bareContainer,
    render: renderModal(() => CarSeatEntryDialog),
  },
  [SHARE_BR_PROMO_DIALOG]: {
    modalName: SHARE_BR_PROMO_DIALOG,
    type: 'dialog',
    containerStyle: bareContainer,
    render: renderModal(() => ShareBrPromoDialog),
  },
  [GIFT_AWAY_DIALOG]: {
    modalName: GIFT_AWAY_DIALOG,
    type: 'dialog',
    containerStyle: bareContainer,
    render: renderModal(() => GiftAwayDialog),
  },
  [GIFT_FORWARD_RECEIVE_DIALOG]: {
    modalName: GIFT_FORWARD_RECEIVE_DIALOG,
    type: 'dialog',
    containerStyle: bareContainer,
    touchDismiss: false,
    render: renderModal(() => GiftForwardReceiveDialog),
  },
  [PRODUCT_GET_BOTTOM_SHEET]: {
    modalName: PRODUCT_GET_BOTTOM_SHEET,
    type: 'bottom_sheet',
    disableBottomSheetScrollView: true,
    enableBottomSheetDrag: true,
    render: renderModal(() => ProductGetBottomSheet),
  },
  [SHARE_REGISTRY_BOTTOM_SHEET]: {
    modalName: SHARE_REGISTRY_BOTTOM_SHEET,
    type: 'bottom_sheet',
    disableBottomSheetScrollView: true,
    // A getter, so the platform is read when the option is used and not while the table is built:
    // true on iOS, false on Android. Copying the entry with a spread would fix the value at that
    // moment.
    get enableBottomSheetDrag() {
      return Platform.OS === 'ios';
    },
    render: renderModal(() => ShareRegistryBottomSheet),
  },
  [INFO_SHEET]: {
    modalName: INFO_SHEET,
    type: 'bottom_sheet',
    maskColor: DARK_MASK,
    render: renderModal(() => InfoSheet),
  },
  [TP_BR_SHEET]: {
    modalName: TP_BR_SHEET,
    type: 'bottom_sheet',
    maskColor: DARK_MASK,
    disableBottomSheetScrollView: true,
    enableBottomSheetDrag: true,
    render: renderModal(() => TPBRSheet),
  },
  [GIFT_FORWARD_TIMELINE_SHEET]: {
    modalName: GIFT_FORWARD_TIMELINE_SHEET,
    type: 'bottom_sheet',
    maskColor: DARK_MASK,
    containerStyle: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: '#F7F7F7' },
    render: renderModal(() => GiftForwardTimelineSheet),
  },
};
