import { useEffect, useState } from 'react';
import { UpdateZelk } from '#/common-components/src/maintenance/update-zelk';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Emitter } from '#/utils/src/events/events';
import { noteFirstScreen } from './first-screen';
import type { Loader } from './loader';
import { APP_IS_DISABLED, DETECT_REQUIRED_UPDATE_EVENT, PROGRESS_EVENT, STARTED_EVENT } from './loader-events';
import { LoaderView } from './loader-view';
import { navigateToIsraelZelkAppSunsetPopup } from './navigate-to-israel-zelk-app-sunset-popup';

/** Shows how far a loader is, and what stops it. It leads nowhere by itself. */
function LoaderProgress({ loader }: { loader?: Loader }) {
  const [progress, setProgress] = useState(0);
  const [isUpdateRequired, setUpdateRequired] = useState(false);

  useEffect(() => {
    const listeners = {
      [STARTED_EVENT]: () => {
        setUpdateRequired(false);
        setProgress(0);
      },
      [PROGRESS_EVENT]: (made: number) => setProgress(made),
      [DETECT_REQUIRED_UPDATE_EVENT]: () => setUpdateRequired(true),
      [APP_IS_DISABLED]: navigateToIsraelZelkAppSunsetPopup,
    };
    for (const [name, listener] of Object.entries(listeners)) Emitter.addListener(name, listener);
    // The loader may have been faster than this screen.
    setProgress(loader?.progress ?? 0);
    setUpdateRequired(!!loader?.upgradeRequired);
    if (loader?.appIsDisabled) navigateToIsraelZelkAppSunsetPopup();
    return () => {
      for (const [name, listener] of Object.entries(listeners)) Emitter.removeListener(name, listener);
    };
  }, [loader]);

  useEffect(() => () => void noteFirstScreen(), []);

  return isUpdateRequired ? <UpdateZelk /> : <LoaderView progress={progress} />;
}

export const LoaderScreen = mapNavigationToProps([Routes.Loader, Routes.Syncer], ['loader'])(LoaderProgress);
