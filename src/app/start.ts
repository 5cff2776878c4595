import { AppRegistry } from 'react-native';
import { J6PubSub } from '../native-modules/J6PubSub';
import { AppRoot } from './AppRoot';
import { buildStore } from './ConfigureStore';

/** Everything that happens once, when the host has loaded the script. The order is what pages rely on. */
export function start(): void {
  J6PubSub.connect();
  buildStore();
  AppRegistry.registerComponent('main', () => AppRoot);
}
