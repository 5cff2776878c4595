import ArrowBigUp from 'lucide-react-native/icons/arrow-big-up';
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Bookmark from 'lucide-react-native/icons/bookmark';
import Camera from 'lucide-react-native/icons/camera';
import ChartBarBig from 'lucide-react-native/icons/chart-bar-big';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import CircleDollarSign from 'lucide-react-native/icons/circle-dollar-sign';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import CircleX from 'lucide-react-native/icons/circle-x';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import FileText from 'lucide-react-native/icons/file-text';
import Gift from 'lucide-react-native/icons/gift';
import History from 'lucide-react-native/icons/history';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Pencil from 'lucide-react-native/icons/pencil';
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Search from 'lucide-react-native/icons/search';
import Share from 'lucide-react-native/icons/share-2';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Smile from 'lucide-react-native/icons/smile';
import SquarePen from 'lucide-react-native/icons/square-pen';
import Star from 'lucide-react-native/icons/star';
import ThumbsDown from 'lucide-react-native/icons/thumbs-down';
import Trash2 from 'lucide-react-native/icons/trash-2';
import Tv from 'lucide-react-native/icons/tv';
import UsersRound from 'lucide-react-native/icons/users-round';
import Video from 'lucide-react-native/icons/video';
import Volume2 from 'lucide-react-native/icons/volume-2';
import VolumeX from 'lucide-react-native/icons/volume-x';
import X from 'lucide-react-native/icons/x';
import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { IconCheckbox, IconCheckboxChecked } from '../img/icon_checkbox';
import { IconGift2 } from '../img/icon_gift2';
import { J6Colors } from './j6/J6Colors';

type Shape = ComponentType<{
  width?: number;
  height?: number;
  color?: string;
  fill?: string;
  style?: StyleProp<ViewStyle>;
}>;

// Functions, because the bundler loads an import where it is first read: a page pays only for its own icons.
const outlined = {
  'add-circle': () => CirclePlus,
  'add-photo': () => Camera,
  'add-poll': () => ChartBarBig,
  'add-topic': () => SquarePen,
  'add-video': () => Video,
  'arrow-left': () => ArrowLeft,
  'arrow-right': () => ArrowRight,
  'arrow-up': () => ArrowUp,
  back: () => ChevronLeft,
  'back-android': () => ArrowLeft,
  bookmark: () => Bookmark,
  cart: () => ShoppingCart,
  check: () => Check,
  'chevron-down': () => ChevronDown,
  'chevron-left': () => ChevronLeft,
  'chevron-right': () => ChevronRight,
  'chevron-up': () => ChevronUp,
  close: () => X,
  'close-circle': () => CircleX,
  comment: () => MessageCircle,
  delete: () => Trash2,
  gift: () => Gift,
  like: () => ArrowBigUp,
  money: () => CircleDollarSign,
  more: () => Ellipsis,
  mute: () => VolumeX,
  pencil: () => Pencil,
  people: () => UsersRound,
  post: () => FileText,
  recent: () => History,
  refresh: () => RefreshCw,
  search: () => Search,
  share: () => Share,
  smile: () => Smile,
  star: () => Star,
  thumbsdown: () => ThumbsDown,
  tv: () => Tv,
  unmute: () => Volume2,
} satisfies Record<string, () => Shape>;

const filled = {
  bookmarked: () => Bookmark,
  liked: () => ArrowBigUp,
  'pencil-filled': () => Pencil,
  'star-filled': () => Star,
  thumbdowned: () => ThumbsDown,
} satisfies Record<string, () => Shape>;

/** Drawn here, with colours of their own. */
const drawn = {
  checkbox: () => IconCheckbox,
  'checkbox-checked': () => IconCheckboxChecked,
  gift2: () => IconGift2,
} satisfies Record<string, () => Shape>;

const icons = { ...outlined, ...filled, ...drawn };

export type IconName = keyof typeof icons;
export const iconNames = Object.keys(icons) as IconName[];

interface IconProps {
  name: IconName;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function Icon({ name, size = 24, style, ...props }: IconProps) {
  const color = props.color ?? (name in drawn ? undefined : J6Colors.darkText);
  const Drawn: Shape = icons[name]();
  return <Drawn width={size} height={size} color={color} fill={name in filled ? color : 'none'} style={style} />;
}
