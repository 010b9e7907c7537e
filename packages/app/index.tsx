// These three come first, in this order: services, the pages that are opened through them, and the state, which asks them.
import './src/registrations/registrations';
import './src/web-flows/web-flows';
import './src/store/store';

import { AppRegistry, LogBox, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { DrelmApp } from './src/app/drelm-app';
import { withKitGallery } from './src/development/with-kit-gallery';
import { RootRouter } from './src/routers/root-router';

LogBox.ignoreLogs(['Got a component with the name']);

const rootRouter = new RootRouter();
rootRouter.activate();

const Root = withKitGallery(() => (
  <GestureHandlerRootView style={styles.root}>
    <DrelmApp delegate={rootRouter.getInteractor()} />
  </GestureHandlerRootView>
));

const styles = StyleSheet.create({ root: { flex: 1 } });

AppRegistry.registerComponent('DrelmApp', () => Root);
// Expo's native projects start a component of this name.
AppRegistry.registerComponent('main', () => Root);
if (Platform.OS === 'web') AppRegistry.runApplication('DrelmApp', { rootTag: document.getElementById('root') });
