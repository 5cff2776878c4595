/*
 * Builds the checklist of registry setup steps from the registry's shipping records, its saved
 * answers and the quiz questions. `checkItemsOf` decides whether each step is done, and `step`
 * turns that into a `CheckItem` with its icon and link. It is a plain function of its arguments,
 * apart from `AppInfo.isWishlist`, which shortens the list.
 */
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { BrOnboardingQuestion } from '#baby-registry/data/records.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import type { BabyRegistryEntity } from '#baby-registry/data/registryEntities.ts';
import { SETUP_URLS } from '#baby-registry/data/setupUrls.ts';
import * as icons from '#baby-registry/img/checkItemIcons.tsx';
import type { Picture } from '#img/picture.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';

/**
 * Serves as the key into `CodeToMobileSource`.
 */
export enum CheckItemCode {
  ThreeMustHave = 0,
  DueDate = 1,
  Email = 2,
  Import = 3,
  Name = 4,
  OnboardingQuestion = 5,
  Privacy = 6,
  RegistryDetail = 7,
  ShippingInfo = 8,
  ShowerDate = 9,
}

/**
 * The `Record` type asks for a picture for each code, so a new code does not compile until it has
 * an icon here.
 */
export const CodeToMobileSource: Record<CheckItemCode, Picture> = {
  [CheckItemCode.ThreeMustHave]: icons.ThreeMustHaveIcon,
  [CheckItemCode.DueDate]: icons.DueDateIcon,
  [CheckItemCode.Email]: icons.EmailIcon,
  [CheckItemCode.Import]: icons.ImportIcon,
  [CheckItemCode.Name]: icons.NameIcon,
  [CheckItemCode.OnboardingQuestion]: icons.OnboardingQuestionIcon,
  [CheckItemCode.Privacy]: icons.PrivacyIcon,
  [CheckItemCode.RegistryDetail]: icons.RegistryDetailIcon,
  [CheckItemCode.ShippingInfo]: icons.ShippingInfoIcon,
  [CheckItemCode.ShowerDate]: icons.ShowerDateIcon,
};

export interface CheckItem {
  title: string;
  completed: boolean;
  mobileIconSource: Picture;
  url: string;
}

/**
 * `completed` takes a value of any type and is reduced to a boolean: `undefined` and `''` leave
 * the step open, while any other string, even `'no'`, completes it.
 */
const step = (title: string, icon: CheckItemCode, url: string, completed: unknown): CheckItem => ({
  title,
  completed: Boolean(completed),
  mobileIconSource: CodeToMobileSource[icon],
  url,
});

/** The card's setup steps. Unlike `getSettingListData`, an empty answer leaves a step open, except in the quiz. */
export function checkItemsOf(
  { shipInfos, questionIdToPref: prefs }: BabyRegistryEntity,
  questions: BrOnboardingQuestion[],
): CheckItem[] {
  // Gives `undefined` for a question without a record, which `step` reads as open.
  const answerTo = (questionId: string) => prefs[questionId]?.answer;
  // Shipping is done with one saved address or with the exact answer `'no'`. The quiz step looks
  // for a record per question and not at its answer, so `{ answer: '' }` counts, and an empty
  // question list is complete at once because `every` is true for it.
  const steps = [
    step(
      'Fill out shipping address',
      CheckItemCode.ShippingInfo,
      SETUP_URLS.shipping,
      shipInfos.length > 0 || answerTo(PrefQuestionId.ID_SHOW_SHIPPING_INFO) === 'no',
    ),
    step('Verify email address', CheckItemCode.Email, SETUP_URLS.email, answerTo(PrefQuestionId.ID_EMAIL_VERIFIED)),
    step(
      `Check ${RegistryStr.registry} details & privacy`,
      CheckItemCode.RegistryDetail,
      SETUP_URLS.appearance,
      answerTo(PrefQuestionId.ID_APPEARANCE_VERIFIED),
    ),
    step(
      'Update your shopping preferences',
      CheckItemCode.OnboardingQuestion,
      SETUP_URLS.preferences,
      questions.every(({ question_id }) => prefs[question_id]),
    ),
  ];
  // A wishlist ends here with four steps; the shower date and the transfer are added otherwise,
  // which makes six.
  if (AppInfo.isWishlist) return steps;
  return [
    ...steps,
    step(
      'Update your shower date',
      CheckItemCode.ShowerDate,
      SETUP_URLS.showerDate,
      answerTo(PrefQuestionId.ID_BABY_SHOWER),
    ),
    step(
      'Finish transferring my existing registry',
      CheckItemCode.Import,
      SETUP_URLS.transfer,
      answerTo(PrefQuestionId.ID_PRODUCTS_IMPORTED),
    ),
  ];
}
