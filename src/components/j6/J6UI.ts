/** The community library for features. Inside the library and in shared parts, import from the files. */

export { J6PubSub } from '../../native-modules/J6PubSub';
export { J6PubSubEvents } from '../../native-modules/J6PubSubEvents';
export { AndroidSoftInputMode } from './AndroidSoftInputMode';
export { AnimatedBoldText, AnimatedLightText, AnimatedSemiboldText, AnimatedText } from './AnimatedText';
export { AnimatedBoxNoneView, BoxNoneView } from './BoxNoneView';
export { Constants } from './Constants';
export { FabEnabledApps } from './FabEnabledApps';
export { FontStyles, FontStyles as FontSheetStyles } from './FontStyles';
export { FooterButton } from './FooterButton';
export { J6Alert } from './J6Alert';
export { BackButton, BarButton, CloseButton, J6Button, PillButton } from './J6Button';
export { J6CheckBox } from './J6CheckBox';
export { J6Colors } from './J6Colors';
export { J6CornerRadius } from './J6CornerRadius';
export { J6Dialog } from './J6Dialog';
export { J6Image, ResizeImage, ScaleImage } from './J6Image';
export { J6ImageViewer } from './J6ImageViewer';
export { J6Letter } from './J6Letter';
export { J6Poll } from './J6Poll';
export { J6PromptRow } from './J6PromptRow';
export { J6Search } from './J6Search';
export { J6Share } from './J6Share';
export { J6Strings } from './J6Strings';
export { MarkdownText } from './MarkdownText';
export {
  BoldItalicText,
  BoldText,
  ItalicText,
  LightText,
  SemiboldText,
  Text,
} from './Text';
export { TextInput } from './TextInput';
