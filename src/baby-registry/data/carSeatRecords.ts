import type { Id } from '#api/records.ts';

export interface CarSeatOption {
  option_id?: Id;
  option: string;
}

export interface CarSeatQuestion {
  question_id: Id;
  question_title?: string;
  question_desc?: string;
  /** "grid" for two columns; anything else is a list. */
  layout_type?: string;
  options?: CarSeatOption[];
}

export interface CarSeatQuestionGroup {
  title?: string;
  desc?: string;
  questions?: CarSeatQuestion[];
}

export interface CarSeatAnswer {
  question_id: Id;
  /** The option's id, or its text where it has none. */
  answer: Id;
}

/** The scores run from 0 to 100. */
export interface CarSeatRecommendation {
  goods_uuid?: string;
  prefer_total_score?: number;
  age_weight_score?: number;
  protection_score?: number;
  convenience_score?: number;
  price_weight_score?: number;
}
