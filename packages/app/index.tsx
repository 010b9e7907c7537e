import '#/platform/src/runtime';

import { AppRegistry } from 'react-native';
import { Root } from './src/app/root';

AppRegistry.registerComponent('DrelmApp', () => Root);
// Expo's native projects start a component of this name.
AppRegistry.registerComponent('main', () => Root);
