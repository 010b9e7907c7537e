import '#/platform/src/runtime';

import { lazy, Suspense } from 'react';
import { AppRegistry } from 'react-native';
import { SplashCover } from '#/platform/src/splash-screen/splash-cover';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { keepPhoneWidth } from './src/app/keep-phone-width';
import { pressBySpace } from './src/app/press-by-space';
import { WaitingLoader } from './src/loader/waiting-loader';

// A phone has the app's code at hand, a browser has to fetch it. So this entry holds no more than the loader's picture,
// which needs to know the edition, and shows it until the app is there.
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev(), { lifetime: 'singleton' });

/** What the app shares with its screens is in a script of its own, which may follow this one in the page. */
const pageScripts = new Promise((resolve) => document.addEventListener('DOMContentLoaded', resolve));

const Root = lazy(async () => {
  await pageScripts;
  return { default: (await untilFetched(() => import('./src/app/root'))).Root };
});

function Page() {
  return (
    <>
      <Suspense>
        <Root />
      </Suspense>
      <SplashCover>
        <WaitingLoader />
      </SplashCover>
    </>
  );
}

const rootTag = document.getElementById('root');
if (rootTag) keepPhoneWidth(rootTag);
pressBySpace(document);

AppRegistry.registerComponent('DrelmApp', () => Page);
AppRegistry.runApplication('DrelmApp', { rootTag });
