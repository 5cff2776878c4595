import type { TopicRecord } from './records.ts';

/** The page that invites the user to open registries at partner stores. In its texts "**" marks bold runs. */
export interface TpbrMetadata {
  title?: string;
  banner?: SizedImage;
  tabs?: TpbrTab[];
  default_selected_channel_type?: number;
}

interface SizedImage {
  url?: string;
  width?: number;
  height?: number;
}

export interface TpbrTab {
  channel_type: number;
  channel_title?: string;
  logo?: SizedImage;
  sign_up_url?: string;
  sign_up_cards?: { card_color?: string; img?: string; tag?: string };
  /** The label of the footer's button that jumps past the products. */
  goto_btn_name?: string;
  reviews?: { title?: string; items?: { img?: string; content?: string }[] };
  videoTopic?: TopicRecord;
  product_box?: { title?: string; describe?: string; products?: TpbrProduct[]; button?: SignUpButton };
  procedure?: {
    title?: string;
    steps?: { icon?: string; name?: string; content?: string; button?: SignUpButton }[];
    tip?: string;
  };
  comments?: { title?: string; quote?: { content?: string; subscript?: string }[] };
}

interface SignUpButton {
  text?: string;
  color?: string;
  url?: string;
}

/** One brand's panel among a store's welcome goods. */
export interface TpbrProduct {
  background_color?: string;
  text_color?: string;
  logo?: SizedImage;
  bubble?: { top: number; right: number; r: number; color: string };
  goods?: {
    /** 0 puts the image on the left, any other value on the right. */
    layout?: number;
    img?: string;
    badge?: { url?: string; size?: number };
    name?: string;
    info?: string;
  }[];
}
