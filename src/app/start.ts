import { AppRegistry } from 'react-native';
import { debugRoutes } from '../debug/debugRoutes';
import { J6PubSub } from '../native-modules/J6PubSub';
import { AppRoot } from './AppRoot';
import { buildStore } from './ConfigureStore';
import { registerRouters } from './routes';

/** Everything that happens once, when the host has loaded the script. The order is what pages rely on. */
export function start(): void {
  J6PubSub.connect();
  buildStore();
  registerRouters(debugRoutes);
  AppRegistry.registerComponent('main', () => AppRoot);
}
