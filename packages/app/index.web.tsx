import '#/platform/src/runtime';

import { type ComponentType, useEffect, useState } from 'react';
import { AppRegistry } from 'react-native';
import { alerts } from '#/platform/src/alerts';
import { appCode } from '#/platform/src/app-code';
import { keepDrawnRows } from '#/platform/src/long-lists/keep-drawn-rows';
import { SplashCover } from '#/platform/src/splash-screen/splash-cover';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { keepPhoneWidth } from './src/app/keep-phone-width';
import { measureTogether } from './src/app/measure-together';
import { pressByKey } from './src/app/press-by-key';
import { printWhole } from './src/app/print-whole';
import { WaitingLoader } from './src/loader/waiting-loader';

// A phone has the app's code at hand, a browser has to fetch it. So this entry holds no more than the loader's picture,
// which needs to know the edition, and shows it until the app is there.
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev(), { lifetime: 'singleton' });

function Page() {
  // Not by `lazy`: React lets three tenths of a second pass before it takes such a thing in.
  const [Root, setRoot] = useState<ComponentType>();
  // The app's code takes a while to run, which must not hold back the loader's picture.
  useEffect(() => {
    const release = appCode.onGone(() => {
      release.remove();
      if (appCode.reloadOnce()) return;
      // The host is in the middle of a release. No texts are there yet.
      alerts.alert('There is a new version', 'Please try again in a minute.', [
        { text: 'Reload', onPress: appCode.reload },
      ]);
    });
    void untilFetched(() => import('./src/app/root')).then((app) => {
      release.remove();
      setRoot(() => app.Root);
    });
  }, []);
  return (
    <>
      {Root && <Root />}
      <SplashCover>
        <WaitingLoader />
      </SplashCover>
    </>
  );
}

const rootTag = document.getElementById('root');
if (rootTag) keepPhoneWidth(rootTag);
pressByKey(document);
measureTogether();
keepDrawnRows();
printWhole();

AppRegistry.registerComponent('DrelmApp', () => Page);
AppRegistry.runApplication('DrelmApp', { rootTag });
