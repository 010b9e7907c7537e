import '#/platform/src/runtime';

import { AppRegistry } from 'react-native';
import { hearSilentPushes } from '#/platform/src/push-notifications/silent-pushes';
import { hearSilentPush, Root } from './src/app/root';

AppRegistry.registerComponent('DrelmApp', () => Root);
// Expo's native projects start a component of this name.
AppRegistry.registerComponent('main', () => Root);
// The system may start the app for a push alone, without the component.
hearSilentPushes((push) => hearSilentPush(push));
