import { createElement } from 'react';
import { AppRegistry, Text } from 'react-native';

AppRegistry.registerComponent('main', () => () => createElement(Text, null, 'Bare'));
