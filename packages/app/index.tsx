// Modules run when they are first needed. These come first, in this order: the splash screen, which would else go before
// there is anything to see; services, the pages that are opened through them, and the state, which asks them.
import '#/platform/src/splash-screen';
import './src/registrations/registrations';
import './src/web-flows/web-flows';
import './src/store/store';

import { AppRegistry, LogBox, Platform } from 'react-native';
import { DrelmApp } from './src/app/drelm-app';
import { GestureRoot } from './src/app/gesture-root';
import { withKitGallery } from './src/development/with-kit-gallery';
import { RootRouter } from './src/routers/root-router';

LogBox.ignoreLogs(['Got a component with the name']);

const rootRouter = new RootRouter();
rootRouter.activate();

const Root = withKitGallery(() => (
  <GestureRoot>
    <DrelmApp delegate={rootRouter.getInteractor()} />
  </GestureRoot>
));

AppRegistry.registerComponent('DrelmApp', () => Root);
// Expo's native projects start a component of this name.
AppRegistry.registerComponent('main', () => Root);
if (Platform.OS === 'web') AppRegistry.runApplication('DrelmApp', { rootTag: document.getElementById('root') });
