/*
 * Supplies colours, a card title and pictures according to the name of the running app. Two shared
 * groups of entries are spread into the themes of the apps, which add their own. The exported
 * proxy looks up the app name and then the entry at each read, so it holds no values itself:
 * spreading it or listing its keys yields nothing.
 */
import { AddProductsCard, DiscoverIdeasCard, IdeasCard, SearchCard } from '#baby-registry/img/actionCards.tsx';
import { CavelinCover, IloCover, NivoCover, TollanCover } from '#baby-registry/img/homeCovers.tsx';
import { LeafBackground, StarBackground } from '#baby-registry/img/onboardingBackgrounds.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import type { SizedPicture } from '#img/picture.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';

/**
 * A theme may lack entries, which then read as undefined: `tollan` sets no `ImgOnboardingBg`,
 * `nivo` and `ilo` no `ColorOnboardingBg`.
 */
interface Theme {
  ColorTheme: string;
  ColorSearchCardBg: string;
  ColorIdeasCardBg: string;
  ColorGiftExchangeCardBg: string;
  StrIdeasCardTitle: string;
  ImgSearchCard: SizedPicture;
  ImgIdeasCard: SizedPicture;
  ImgBRHomeCover: SizedPicture;
  ImgOnboardingBg: SizedPicture;
  ColorOnboardingBg: string;
  ColorOnboardingTheme: string;
}

/**
 * Shared by `cavelin` and `tollan`. The onboarding colour is set here, so `tollan` keeps green
 * there although its `ColorTheme` is orange.
 */
const forMoms = {
  ColorSearchCardBg: '#FF6B6B',
  ColorIdeasCardBg: '#8b80f8',
  ColorGiftExchangeCardBg: '#00CF7F',
  StrIdeasCardTitle: '**Discover ideas** and recommendations from other moms',
  ImgSearchCard: AddProductsCard,
  ImgIdeasCard: DiscoverIdeasCard,
  ColorOnboardingTheme: J6Colors.nivoGreen,
};

/**
 * Shared by `nivo` and `ilo`, including the onboarding background, which the other group leaves to
 * each app.
 */
const forLadies = {
  ColorSearchCardBg: '#FF7CBB',
  ColorIdeasCardBg: '#3DC5FF',
  ColorGiftExchangeCardBg: '#B1A4FE',
  StrIdeasCardTitle: '**Discover ideas** and recommendations from other ladies',
  ImgSearchCard: SearchCard,
  ImgIdeasCard: IdeasCard,
  ImgOnboardingBg: StarBackground,
  ColorOnboardingTheme: J6Colors.nivoPurple,
};

/**
 * Keys must equal `AppInfo.appName`. The shared group comes first in each theme, so an entry
 * written after it wins.
 */
const THEMES: Partial<Record<string, Partial<Theme>>> = {
  cavelin: {
    ...forMoms,
    ColorTheme: J6Colors.nivoGreen,
    ImgBRHomeCover: CavelinCover,
    ImgOnboardingBg: LeafBackground,
    ColorOnboardingBg: '#e4f6e0',
  },
  tollan: { ...forMoms, ColorTheme: J6Colors.nivoOrange, ImgBRHomeCover: TollanCover, ColorOnboardingBg: '#FFF9E2' },
  nivo: { ...forLadies, ColorTheme: J6Colors.nivoPurple, ImgBRHomeCover: NivoCover },
  ilo: { ...forLadies, ColorTheme: J6Colors.iloPink, ImgBRHomeCover: IloCover },
};

/** The registry's colours and artwork in the running app. Read it while rendering; an unknown app has no entries. */
export const Res: Readonly<Partial<Theme>> = new Proxy(
  {},
  { get: (_, entry) => THEMES[AppInfo.appName ?? '']?.[entry as keyof Theme] },
);
