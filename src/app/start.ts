import { AppRegistry } from 'react-native';
import { setReduxStore } from '../baby-registry/data/entitiesV2';
import { communityRoutes } from '../community/communityRoutes';
import { debugRoutes } from '../debug/debugRoutes';
import { J6PubSub } from '../native-modules/J6PubSub';
import { AppRoot } from './AppRoot';
import { buildStore, reduxStore } from './ConfigureStore';
import { crashReporter } from './crashReporter';
import { registerRouters } from './routes';

/** Everything that happens once, when the host has loaded the script. The order is what pages rely on. */
export function start(): void {
  J6PubSub.connect();
  buildStore();
  setReduxStore(reduxStore, 'entities_v2');
  crashReporter.install();
  AppRegistry.registerComponent('main', () => AppRoot);
  // The first table whose pattern matches a URL wins.
  registerRouters(communityRoutes);
  registerRouters(debugRoutes);
}
