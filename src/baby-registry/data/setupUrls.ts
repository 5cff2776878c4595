/** The pages that the steps of both setup checklists open. */
export const SETUP_URLS = {
  email: '/baby-registry/setup/email',
  appearance: '/baby-registry/setup/appearance',
  shipping: '/baby-registry/setup/shipping',
  preferences: '/baby-registry/onboarding?page_source=preference_update',
  showerDate: '/baby-registry/setup/shower-date',
  transfer: '/baby-registry/import-registry?page_source=setup%20page',
};
