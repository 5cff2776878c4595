export { Suspense } from 'react';
export { AnimatedNumber } from './AnimatedNumber.tsx';
export { AnimatedUpvote } from './AnimatedUpvote.tsx';
export { ButtonV2 } from './ButtonV2.tsx';
export { Calendar } from './Calendar.tsx';
export { ClickableImage } from './ClickableImage.tsx';
export { ClickableText } from './ClickableText.tsx';
export { Color } from './Color.ts';
export { FontFamily } from './FontFamily.ts';
export { FontStyles } from './FontStyles.ts';
export { DateInput } from './fields/DateInput.tsx';
export { DateInput2 } from './fields/DateInput2.tsx';
export { Input, MultiLineInput, SingleLineInput } from './fields/Input.tsx';
export { InputNumberView } from './fields/InputNumberView.tsx';
export { PasswordInput } from './fields/PasswordInput.tsx';
export { QXTextInput } from './fields/QXTextInput.tsx';
export { QXValidTextInput } from './fields/QXValidTextInput.tsx';
export { HighlightText } from './HighlightText.tsx';
export { InputLine } from './InputLine.tsx';
export { J6Button, PillButton as J6PillButton } from './J6Button.tsx';
export { J6Colors } from './J6Colors.ts';
export { J6Letter } from './J6Letter.tsx';
export { Loading } from './Loading.tsx';
export { CircleView } from './layout/CircleView.tsx';
export { CollapsibleView } from './layout/CollapsibleView.tsx';
export { DotLine } from './layout/DotLine.tsx';
export { HoverableView } from './layout/HoverableView.tsx';
export { HoverView } from './layout/HoverView.tsx';
export { NumberBubble } from './layout/NumberBubble.tsx';
export { PageSlider } from './layout/PageSlider.tsx';
export { ProgressBarL } from './layout/ProgressBarL.tsx';
export { MarkdownText } from './MarkdownText.tsx';
export { BottomSheet } from './modal/BottomSheet.tsx';
export { Dialog } from './modal/Dialog.tsx';
export { ExpandableModal, ExpandableModalClass } from './modal/ExpandableModal.tsx';
export { Modal } from './modal/Modal.tsx';
export { ModalContainer } from './modal/ModalContainer.tsx';
export { openModal, registerModal } from './modal/modalRoutes.ts';
export {
  ActionButton,
  DefaultButton,
  FlatButton,
  HighlightButton,
  IconButton,
  IconRightButton,
  PillButton,
  SmallActionButton,
  SmallStrokeButton,
  StrokeButton,
} from './PillButton.tsx';
export { Row } from './Row.tsx';
export { StrikethroughText } from './StrikethroughText.tsx';
export { CheckBox } from './selects/CheckBox.tsx';
export { DropDown } from './selects/DropDown.tsx';
export { MultiSelectMenu } from './selects/MultiSelectMenu.tsx';
export { Radio } from './selects/Radio.tsx';
export { Select } from './selects/Select.tsx';
export { Select2 } from './selects/Select2.tsx';
export { SelectOptionView } from './selects/SelectOptionView.tsx';
export { BoldText, LightText, SemiboldText, Text } from './Text.tsx';
export { TextStyles } from './TextStyles.ts';
export { UpvoteButton } from './UpvoteButton.tsx';
