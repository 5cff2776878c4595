import { reduxStore } from '#app/store.ts';
import { savePref } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';

/** Marks the registry as imported. The transfer page does not call this: the service does so once it has the items. */
export function updatePrefs(): void {
  J6PubSub.publish('baby_registry_has_been_activated', {});
  reduxStore.dispatch(savePref(PrefQuestionId.ID_PRODUCTS_IMPORTED)).catch(() => {});
}
