/** The community's component library under its public names, for other code bases. Our own code imports from the files. */

// biome-ignore lint/style/noRestrictedImports: nothing of ours imports this index, so the shell stays on top
export { J6Navigator } from '#app/shell/J6Navigator.tsx';
export { J6Popup } from '#common/J6Popup.tsx';
export { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
export { J6Banner, NormalSlider } from '#community/ads/J6Banner.tsx';
export { TopicLikeAction } from '#community/cells/LikeCountAction.tsx';
export { AdCard } from '#community/content/AdCard.tsx';
export { AdCardComment } from '#community/content/AdCardComment.tsx';
export { DefineList } from '#community/content/DefineList.tsx';
export { J6RichView } from '#community/content/J6RichView.tsx';
export { PollResult } from '#community/content/PollResult.tsx';
export { AnimatedUpvote } from '#components/AnimatedUpvote.tsx';
export { DatePicker } from '#components/calendar/DatePicker.tsx';
export { SectionSeparator, SectionSeparatorForSectionList } from '#components/SectionSeparator.tsx';
export { ConsumersAdvocateForm } from '#offers/components/ConsumersAdvocateForm.tsx';
export { NavigationBar } from './bars/NavigationBar.tsx';
export { J6RichEditor } from './composer/editor/J6RichEditor.tsx';
export { J6TextView } from './J6TextView.tsx';
export { NativeLinkHighlight, NativeLinkNativeFeedback, NativeLinkOpacity } from './NativeLinks.tsx';
export { PhotoPickerImageItem } from './PhotoPickerImageItem.tsx';
export { PresentView } from './PresentView.tsx';
export { ProfileImage } from './ProfileImage.tsx';
export { ProfileHeader } from './people/ProfileHeader.tsx';
export { UserInfoBar } from './people/UserInfoBar.tsx';
export { RatingStar } from './RatingStar.tsx';
export { StickerKeyboard } from './stickers/StickerKeyboard.tsx';
export { StickerLoadingMask, StickerView } from './stickers/StickerView.tsx';
export { UpvoteButton } from './UpvoteButton.tsx';
export { Video } from './video/Video.tsx';
