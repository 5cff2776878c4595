/*
 * Maps icon names to shapes and draws them through one component. The names are spread over three
 * tables: outlined glyphs, filled glyphs and custom pictures. The tables are merged for lookup,
 * and the type and the list of names are derived from the merge. `Icon` calls the entry of its
 * name to get the shape: a function is rendered as a component, while glyph data becomes a single
 * stroked path, filled as well if the name is in the filled table. Adding an icon therefore takes
 * an import and one entry.
 */
import type { LucideIconData } from 'lucide-react-native';
import { __iconData as ArrowBigUp } from 'lucide-react-native/icons/arrow-big-up';
import { __iconData as ArrowLeft } from 'lucide-react-native/icons/arrow-left';
import { __iconData as ArrowRight } from 'lucide-react-native/icons/arrow-right';
import { __iconData as ArrowUp } from 'lucide-react-native/icons/arrow-up';
import { __iconData as Bell } from 'lucide-react-native/icons/bell';
import { __iconData as BookOpen } from 'lucide-react-native/icons/book-open';
import { __iconData as Bookmark } from 'lucide-react-native/icons/bookmark';
import { __iconData as Bug } from 'lucide-react-native/icons/bug';
import { __iconData as Calendar } from 'lucide-react-native/icons/calendar';
import { __iconData as Camera } from 'lucide-react-native/icons/camera';
import { __iconData as ChartBarBig } from 'lucide-react-native/icons/chart-bar-big';
import { __iconData as Check } from 'lucide-react-native/icons/check';
import { __iconData as ChevronDown } from 'lucide-react-native/icons/chevron-down';
import { __iconData as ChevronLeft } from 'lucide-react-native/icons/chevron-left';
import { __iconData as ChevronRight } from 'lucide-react-native/icons/chevron-right';
import { __iconData as ChevronUp } from 'lucide-react-native/icons/chevron-up';
import { __iconData as ChevronsDownUp } from 'lucide-react-native/icons/chevrons-down-up';
import { __iconData as ChevronsUpDown } from 'lucide-react-native/icons/chevrons-up-down';
import { __iconData as CircleCheck } from 'lucide-react-native/icons/circle-check';
import { __iconData as CircleDollarSign } from 'lucide-react-native/icons/circle-dollar-sign';
import { __iconData as CircleAlert } from 'lucide-react-native/icons/circle-exclamation-point';
import { __iconData as CircleMinus } from 'lucide-react-native/icons/circle-minus';
import { __iconData as CirclePlus } from 'lucide-react-native/icons/circle-plus';
import { __iconData as CircleX } from 'lucide-react-native/icons/circle-x';
import { __iconData as Compass } from 'lucide-react-native/icons/compass';
import { __iconData as Ellipsis } from 'lucide-react-native/icons/ellipsis';
import { __iconData as Eye } from 'lucide-react-native/icons/eye';
import { __iconData as EyeOff } from 'lucide-react-native/icons/eye-off';
import { __iconData as Smile } from 'lucide-react-native/icons/face-slightly-smiling';
import { __iconData as FileText } from 'lucide-react-native/icons/file-text';
import { __iconData as Flame } from 'lucide-react-native/icons/flame';
import { __iconData as Gift } from 'lucide-react-native/icons/gift';
import { __iconData as Hash } from 'lucide-react-native/icons/hash';
import { __iconData as Heart } from 'lucide-react-native/icons/heart';
import { __iconData as Image } from 'lucide-react-native/icons/image';
import { __iconData as Images } from 'lucide-react-native/icons/images';
import { __iconData as Info } from 'lucide-react-native/icons/info';
import { __iconData as Link } from 'lucide-react-native/icons/link';
import { __iconData as List } from 'lucide-react-native/icons/list';
import { __iconData as ListFilter } from 'lucide-react-native/icons/list-filter';
import { __iconData as Lock } from 'lucide-react-native/icons/lock';
import { __iconData as MapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as Menu } from 'lucide-react-native/icons/menu';
import { __iconData as MessageCircle } from 'lucide-react-native/icons/message-circle';
import { __iconData as Minus } from 'lucide-react-native/icons/minus';
import { __iconData as Pencil } from 'lucide-react-native/icons/pencil';
import { __iconData as Pin } from 'lucide-react-native/icons/pin';
import { __iconData as Play } from 'lucide-react-native/icons/play';
import { __iconData as Plus } from 'lucide-react-native/icons/plus';
import { __iconData as Pointer } from 'lucide-react-native/icons/pointer';
import { __iconData as RefreshCw } from 'lucide-react-native/icons/refresh-cw';
import { __iconData as History } from 'lucide-react-native/icons/rotate-ccw-clock';
import { __iconData as Search } from 'lucide-react-native/icons/search';
import { __iconData as Share } from 'lucide-react-native/icons/share-2';
import { __iconData as ShoppingBag } from 'lucide-react-native/icons/shopping-bag';
import { __iconData as ShoppingCart } from 'lucide-react-native/icons/shopping-cart';
import { __iconData as SlidersHorizontal } from 'lucide-react-native/icons/sliders-horizontal';
import { __iconData as SquarePen } from 'lucide-react-native/icons/square-pen';
import { __iconData as Star } from 'lucide-react-native/icons/star';
import { __iconData as Tag } from 'lucide-react-native/icons/tag';
import { __iconData as ThumbsDown } from 'lucide-react-native/icons/thumbs-down';
import { __iconData as ThumbsUp } from 'lucide-react-native/icons/thumbs-up';
import { __iconData as TicketPercent } from 'lucide-react-native/icons/ticket-percent';
import { __iconData as Trash2 } from 'lucide-react-native/icons/trash';
import { __iconData as Tv } from 'lucide-react-native/icons/tv';
import { __iconData as Upload } from 'lucide-react-native/icons/upload';
import { __iconData as UserRoundSearch } from 'lucide-react-native/icons/user-round-search';
import { __iconData as UsersRound } from 'lucide-react-native/icons/users-round';
import { __iconData as VenetianMask } from 'lucide-react-native/icons/venetian-mask';
import { __iconData as Video } from 'lucide-react-native/icons/video';
import { __iconData as Volume2 } from 'lucide-react-native/icons/volume-2';
import { __iconData as VolumeX } from 'lucide-react-native/icons/volume-x';
import { __iconData as X } from 'lucide-react-native/icons/x';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { IconCheckbox, IconCheckboxChecked } from '#img/icon_checkbox.tsx';
import { IconGif } from '#img/icon_gif.tsx';
import { IconGift2 } from '#img/icon_gift2.tsx';
import { IconRoundCheckbox, IconRoundCheckboxChecked } from '#img/icon_round_checkbox.tsx';
import type { Picture } from '#img/picture.tsx';
import { staticImage } from './base/staticImage.ts';
import { iconPath } from './iconPath.ts';
import { J6Colors } from './j6/J6Colors.ts';

// Each entry is a function, because the bundler loads an import at its first use: a page loads only its own icons.
const outlined = {
  'add-circle': () => CirclePlus,
  'add-photo': () => Camera,
  'add-poll': () => ChartBarBig,
  'add-topic': () => SquarePen,
  'add-video': () => Video,
  // Some local names differ from the glyph's module: `CircleAlert` comes from
  // `circle-exclamation-point`, `Smile` from `face-slightly-smiling` and `History` from
  // `rotate-ccw-clock`. Go by the import's path when changing a glyph.
  alert: () => CircleAlert,
  anonymous: () => VenetianMask,
  'arrow-left': () => ArrowLeft,
  'arrow-right': () => ArrowRight,
  'arrow-up': () => ArrowUp,
  // The same glyph as `chevron-left`, while `back-android` is the same as `arrow-left`. Nothing
  // here chooses between the two by platform, so the caller has to pick the name.
  back: () => ChevronLeft,
  'back-android': () => ArrowLeft,
  bell: () => Bell,
  book: () => BookOpen,
  // Shares its glyph with `bookmarked` in the filled table, so the two differ by their fill only.
  bookmark: () => Bookmark,
  browse: () => Compass,
  bug: () => Bug,
  calendar: () => Calendar,
  cart: () => ShoppingCart,
  check: () => Check,
  'check-circle': () => CircleCheck,
  'chevron-down': () => ChevronDown,
  'chevron-left': () => ChevronLeft,
  'chevron-right': () => ChevronRight,
  'chevron-up': () => ChevronUp,
  close: () => X,
  'close-circle': () => CircleX,
  comment: () => MessageCircle,
  coupon: () => TicketPercent,
  // `Trash2` is bound to the module `trash`, despite the number in the local name.
  delete: () => Trash2,
  eye: () => Eye,
  'eye-off': () => EyeOff,
  filter: () => ListFilter,
  // The chevrons point at each other here and away from each other in `unfold`, so the two names
  // form a pair.
  fold: () => ChevronsDownUp,
  // Takes the tint like any glyph, unlike `gift2` in the custom table, whose colours are fixed.
  gift: () => Gift,
  guest: () => UserRoundSearch,
  hot: () => Flame,
  hash: () => Hash,
  image: () => Image,
  images: () => Images,
  info: () => Info,
  // A block arrow pointing up, not a thumb: the raised thumb is `recommend`. The filled
  // counterpart is `liked`.
  like: () => ArrowBigUp,
  link: () => Link,
  list: () => List,
  location: () => MapPin,
  lock: () => Lock,
  menu: () => Menu,
  minus: () => Minus,
  money: () => CircleDollarSign,
  more: () => Ellipsis,
  mute: () => VolumeX,
  pencil: () => Pencil,
  people: () => UsersRound,
  pin: () => Pin,
  plus: () => Plus,
  pointer: () => Pointer,
  post: () => FileText,
  product: () => ShoppingBag,
  recent: () => History,
  recommend: () => ThumbsUp,
  refresh: () => RefreshCw,
  'remove-circle': () => CircleMinus,
  search: () => Search,
  settings: () => SlidersHorizontal,
  share: () => Share,
  smile: () => Smile,
  star: () => Star,
  tag: () => Tag,
  // Spelled with an "s", while the filled counterpart is `thumbdowned` without one, so neither
  // name can be built from the other by adding a suffix.
  thumbsdown: () => ThumbsDown,
  tv: () => Tv,
  unfold: () => ChevronsUpDown,
  unmute: () => Volume2,
  upload: () => Upload,
} satisfies Record<string, () => LucideIconData>;

/**
 * `Icon` tests `name in filled`, so being listed in this table is all that makes a glyph solid.
 * The same glyph may also stand in the outlined table under another name, as `ArrowBigUp` does for
 * `like` and `liked`.
 */
const filled = {
  bookmarked: () => Bookmark,
  'heart-filled': () => Heart,
  liked: () => ArrowBigUp,
  'pencil-filled': () => Pencil,
  // This glyph exists only in its filled form: the outlined table has no entry for it, nor for the
  // heart.
  play: () => Play,
  'star-filled': () => Star,
  thumbdowned: () => ThumbsDown,
} satisfies Record<string, () => LucideIconData>;

/** Our own icons, which have fixed colours. */
const custom = {
  // Entries of this table return components instead of glyph data. The checked and unchecked
  // states are separate names, so a caller shows a change of state by switching the name.
  checkbox: () => IconCheckbox,
  'checkbox-checked': () => IconCheckboxChecked,
  gif: () => IconGif,
  gift2: () => IconGift2,
  'round-checkbox': () => IconRoundCheckbox,
  'round-checkbox-checked': () => IconRoundCheckboxChecked,
} satisfies Record<string, () => Picture>;

/**
 * A name present in two tables would silently resolve to the later one, custom before filled
 * before outlined, so each name belongs in just one of them.
 */
const icons = { ...outlined, ...filled, ...custom };

/**
 * A misspelt name fails to compile, because the tables use `satisfies`, which keeps their literal
 * keys. Annotating them as `Record<string, …>` would widen this type to `string`.
 */
export type IconName = keyof typeof icons;
/**
 * The cast is needed because `Object.keys` is typed as `string[]`. The order is that of the
 * tables, and listing the names calls none of the entries, so it loads no shapes.
 */
export const iconNames = Object.keys(icons) as IconName[];

/**
 * Equals the side of the glyphs' view box, so at this size a stroke is 2 wide; at size 48 the
 * drawing doubles and the stroke becomes 4.
 */
export const ICON_SIZE = 24;

interface IconProps {
  name: IconName;
  size?: number;
  /**
   * Without it, a glyph gets the dark text colour, whereas a custom picture receives `undefined`.
   */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The memo compares props shallowly, so a parent that passes a new `style` object in each render
 * makes the icon render again.
 */
export const Icon = memo(
  staticImage(({ name, size = ICON_SIZE, color, style }: IconProps) => {
    // Resolved during render and for this name only; calling the entries at module level would
    // load all the shapes up front.
    const Shape = icons[name]();
    // Relies on custom pictures being plain function components and glyphs being objects. A
    // picture wrapped in `memo` would be an object too, and would wrongly fall through to the path
    // below.
    if (typeof Shape === 'function') return <Shape width={size} height={size} color={color} style={style} />;
    // For example, `liked` without a colour gets the dark text colour as stroke and fill, while
    // `like` gets it as stroke and has no fill.
    const tint = color ?? J6Colors.darkText;
    return (
      <Svg width={size} height={size} viewBox="0 0 24 24" style={style}>
        <Path
          d={iconPath(Shape)}
          fill={name in filled ? tint : 'none'}
          stroke={tint}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    );
  }),
);
