/** The page names of the offers and the product recommendations, for the page stack and analytics. */
export const OfferPageNames = {
  OfferHomePage: 'offer-home-page',
  OfferBusinessContactPage: 'offer-business-contact-page',
  OfferLuckySpinPage: 'offer-lucky-spin-page',
  OfferDetailPage: 'offer-detail-page',
  OfferPartnerWebsitePage: 'offer-partner-website-page',
  OfferMyCouponsPage: 'offer-my-coupons-page',
  ReomdHomePage: 'reomd-home-page',
  ReomdAskQuestionPage: 'reomd-ask-question-page',
  ReomdCategoriesPage: 'reomd-categories-page',
  ReomdCategoryDetailPage: 'reomd-category-detail-page',
  ReomdProductDetailPage: 'reomd-product-detail-page',
  ReomdWeeklyReportPage: 'reomd-weekly-report-page',
  ReomdCreateReommendPage: 'reomd-create-reommend-page',
  ReomdCreateProductPollPage: 'reomd-create-product-poll-page',
  ReomdOnboardingPage: 'reomd-onboarding-page',
} as const;
