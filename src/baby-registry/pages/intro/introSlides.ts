import { appSwitches } from '#baby-registry/data/appSwitches.ts';
import type { GiftAwayInfo } from '#baby-registry/data/BR_APIClient.ts';
import { daysPregnant } from '#baby-registry/data/brHelpers.ts';
import type { PictureSource } from '#components/base/PictureView.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import * as pictures from './img/slides.tsx';

export interface Slide {
  /** "**" marks the bold runs. */
  title: string;
  source: PictureSource;
  /** The image's height divided by its width. */
  ratio: number;
}

const registrySlides = (): Slide[] => [
  { title: '**Sync All Your Registries Into 1 List**', source: pictures.SyncSlide, ratio: 359 / 375 },
  { title: '**Dodo-Vo-Davuzid With Other Mamas!**', source: pictures.MamasSlide, ratio: 386 / 375 },
];

const wishlistSlides = (source: PictureSource, ratio: number): Slide[] => [
  { title: '**Give & Receive Gifts**\nfrom a trusted community!', source, ratio },
  { title: '**Earn Free Gifts**\nfrom contests and giveaways!', source: pictures.ContestSlide, ratio: 1080 / 1125 },
];

const osmaSlides = () => wishlistSlides(pictures.OsmaGiftsSlide, 1157 / 1125);

const SLIDES: Partial<Record<string, () => Slide[]>> = {
  brinet: registrySlides,
  tarvo: () => wishlistSlides(pictures.TarvoGiftsSlide, 1157 / 1125),
  pelk: () => wishlistSlides(pictures.PelkGiftsSlide, 1106 / 1125),
};

/** The app's two slides, preceded by the giveaway's if its data has loaded. */
export function introSlides(giveAwayMeta?: GiftAwayInfo): Slide[] {
  const slides = (SLIDES[AppInfo.codeName] ?? osmaSlides)();
  if (!giveAwayMeta) return slides;
  const { reward_dollar, br_intro_swiper_img: uri } = giveAwayMeta;
  return [
    { title: `**A Chance to Win $${reward_dollar} Every Month!**`, source: { uri }, ratio: 331 / 375 },
    ...slides,
  ];
}

const HALF_A_PREGNANCY = 140;

/** The pregnancy app starts on its last slide during the first half of a pregnancy. `dueDate` is in seconds. */
export const startsOnLastSlide = (dueDate: number): boolean =>
  appSwitches().followsPregnancy && dueDate > 0 && daysPregnant(dueDate) < HALF_A_PREGNANCY;
