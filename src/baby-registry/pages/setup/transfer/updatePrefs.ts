import { reduxStore } from '#app/store.ts';
import { savePref } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';

/** Marks the registry as imported. The transfer page does not call this: the service does so once it has the items. */
export function updatePrefs(): void {
  J6PubSub.publish(J6PubSubEvents.BABY_REGISTRY_ACTIVATED, {});
  reduxStore.dispatch(savePref(PrefQuestionId.ID_PRODUCTS_IMPORTED)).catch(() => {});
}
