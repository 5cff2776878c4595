/*
 * Starts the app's script: connects the host's events and navigation, builds the store, installs
 * crash reporting, registers the root component and fills the modal and route tables. The event
 * connection comes before the store, whose startup sync subscribes to host events.
 */
import { AppRegistry } from 'react-native';
import { crashReporter } from '#app/crashReporter.ts';
import { registerRouters } from '#app/routes.ts';
import { reduxStore } from '#app/store.ts';
import { BabyRegistryRoutes } from '#baby-registry/BabyRegistryRoutes.ts';
import { setReduxStore } from '#baby-registry/data/entitiesV2.ts';
import { communityRoutes } from '#community/communityRoutes.ts';
import { notificationRoutes } from '#community/notificationRoutes.ts';
import { communityDebugRoutes, debugRoutes } from '#debug/debugRoutes.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { AmbassadorRoutes } from '#offers/AmbassadorRoutes.ts';
import { offerRouters } from '#offers/offerRouters.ts';
import { AppRoot } from './AppRoot.tsx';
import { buildStore } from './ConfigureStore.ts';
import { registerAllModals } from './registerAllModals.ts';

/** Runs once, when the host has loaded the script. Pages rely on the order of these steps. */
export function start(): void {
  J6PubSub.connect();
  NativeNavigator.connect();
  buildStore();
  // The imported reduxStore is set by buildStore, so this cannot move above it. The name must
  // equal the slice's key in globalReducers.ts.
  setReduxStore(reduxStore, 'entities_v2');
  crashReporter.install(AppInfo);
  AppRegistry.registerComponent('main', () => AppRoot);
  registerAllModals();
  // The first table whose pattern matches a URL wins.
  registerRouters(communityRoutes);
  // Placed second, these routes win over the tables below them in a build that is not for
  // production.
  if (!AppInfo.isProduction()) registerRouters(communityDebugRoutes);
  registerRouters(offerRouters);
  registerRouters(AmbassadorRoutes);
  registerRouters(BabyRegistryRoutes);
  registerRouters(notificationRoutes);
  registerRouters(debugRoutes);
}
