/** The community library under its public names. Our own code imports from the files. */

export { J6PubSub } from '#native-modules/J6PubSub.ts';
export { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
export { AndroidSoftInputMode } from './AndroidSoftInputMode.ts';
export { AnimatedBoldText, AnimatedLightText, AnimatedSemiboldText, AnimatedText } from './AnimatedText.tsx';
export { AnimatedBoxNoneView, BoxNoneView } from './BoxNoneView.tsx';
export { Constants } from './Constants.ts';
export { FabEnabledApps } from './FabEnabledApps.ts';
export { FontStyles, FontStyles as FontSheetStyles } from './FontStyles.ts';
export { FooterButton } from './FooterButton.tsx';
export { J6Alert } from './J6Alert.tsx';
export { BackButton, BarButton, CloseButton, J6Button, PillButton } from './J6Button.tsx';
export { J6CheckBox } from './J6CheckBox.tsx';
export { J6Colors } from './J6Colors.ts';
export { J6CornerRadius } from './J6CornerRadius.tsx';
export { J6Dialog } from './J6Dialog.tsx';
export { J6Image, ResizeImage, ScaleImage } from './J6Image.tsx';
export { J6ImageViewer } from './J6ImageViewer.tsx';
export { J6Letter } from './J6Letter.tsx';
export { J6Poll } from './J6Poll.tsx';
export { J6PromptRow } from './J6PromptRow.tsx';
export { J6Search } from './J6Search.tsx';
export { J6Share } from './J6Share.ts';
export { J6Strings } from './J6Strings.ts';
export { MarkdownText } from './MarkdownText.tsx';
export {
  BoldItalicText,
  BoldText,
  ItalicText,
  LightText,
  SemiboldText,
  Text,
} from './Text.tsx';
export { TextInput } from './TextInput.tsx';
