/*
 * Maps a notification's numeric type to the icon, background and name that it is shown with. The
 * types index a table, and one that is absent from it takes the look of `UNKNOWN`.
 */
import { BannerLogo } from '#img/banner_logo.tsx';
import type { Picture } from '#img/picture.tsx';
import {
  AnnouncementsIcon,
  ArticleIcon,
  CommunityIcon,
  LogRemindersIcon,
  OvulationIcon,
  PeriodIcon,
} from './img/categoryIcons.tsx';

const CAT_UNKNOWN = -1;
const CAT_LOG_REMINDER = 0;
const CAT_PERIOD_REMINDER = 1;
const CAT_OVULATION_REMINDER = 2;
const CAT_PARTNER_ALERT = 3;
const CAT_COMMUNITY_ALERT = 4;
const CAT_NIVO_ANNOUNCE = 5;
const CAT_ARTICLE = 6;
const CAT_BABY_PROGRESSION = 7;
const CAT_CAREGIVER_REMINDER = 8;

interface NtfCategory {
  type: number;
  icon: Picture;
  bgColor: string;
  name: string;
}

/**
 * Shared by the entries without a look of their own and by the fallback for numbers outside the
 * table.
 */
const UNKNOWN = { icon: BannerLogo, bgColor: '#FAFAFF', name: 'unknown' };

const CATEGORIES: Record<number, Omit<NtfCategory, 'type'>> = {
  [CAT_LOG_REMINDER]: { icon: LogRemindersIcon, bgColor: '#FAFAFF', name: 'log-reminders' },
  [CAT_PERIOD_REMINDER]: { icon: PeriodIcon, bgColor: '#F5F5F5', name: 'period-reminders' },
  [CAT_OVULATION_REMINDER]: { icon: OvulationIcon, bgColor: '#EDF9E9', name: 'ovulation-reminders' },
  [CAT_PARTNER_ALERT]: UNKNOWN,
  [CAT_COMMUNITY_ALERT]: { icon: CommunityIcon, bgColor: '#EEFAFF', name: 'community-alert' },
  [CAT_NIVO_ANNOUNCE]: { icon: AnnouncementsIcon, bgColor: '#FAFAFF', name: 'nivo-announcements' },
  [CAT_ARTICLE]: { icon: ArticleIcon, bgColor: '#FFFAEB', name: 'nivo-articles' },
  [CAT_BABY_PROGRESSION]: UNKNOWN,
  [CAT_CAREGIVER_REMINDER]: UNKNOWN,
};

/**
 * The table's entries carry no `type`, so the spread cannot overwrite the number passed in: 42
 * finds no entry and comes back as 42 with the unknown look. An omitted type becomes -1.
 */
export const getNtfCategory = (type = CAT_UNKNOWN): NtfCategory => ({ type, ...(CATEGORIES[type] ?? UNKNOWN) });
