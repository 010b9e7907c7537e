// Modules run when they are first needed. These come first, in this order: the splash screen, which would else go before
// there is anything to see; services, the fonts of the edition that they know, the pages that are opened through them, and
// the state, which asks them.
import '#/platform/src/splash-screen';
import '../registrations/registrations';
import './early-fonts';
import '../web-flows/web-flows';
import '../store/store';

import { LogBox } from 'react-native';
import type { PushNotification } from '#/platform/src/push-notifications/types';
import { withKitGallery } from '../development/with-kit-gallery';
import { RootRouter } from '../routers/root-router';
import { DrelmApp } from './drelm-app';
import { GestureRoot } from './gesture-root';

LogBox.ignoreLogs(['Got a component with the name']);

const rootRouter = new RootRouter();
rootRouter.activate();

export const hearSilentPush = (push: PushNotification) => rootRouter.getInteractor().hearSilentPush(push);

/** The whole app. Loading this module starts it. */
export const Root = withKitGallery(() => (
  <GestureRoot>
    <DrelmApp delegate={rootRouter.getInteractor()} />
  </GestureRoot>
));
