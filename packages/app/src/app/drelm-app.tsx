import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { DrelmThemeProvider } from '#/theme/src/drelm-theme-provider';
import { configuration } from '#/utils/src/configuration/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';
import { runInitialisers } from '../initialisers/run-initialisers';
import type { RootInteractor } from '../routers/root/root-interactor';
import { store } from '../store/store';
import { App } from './app';
import { readRemoteInfraNamespace } from './remote-infra-namespace';

const log = createLogger('app/src/app/drelm-app');

/** The root component. It draws nothing before the services can be used. */
export function DrelmApp({ delegate }: { delegate: RootInteractor }) {
  const [isInitialized, setInitialized] = useState(false);

  useEffect(() => {
    void initialise().then(() => setInitialized(true));
  }, []);

  if (!isInitialized) return null;
  return (
    <DrelmThemeProvider>
      <Provider store={store}>
        <App delegate={delegate} />
      </Provider>
    </DrelmThemeProvider>
  );
}

async function initialise(): Promise<void> {
  if (configuration.isTrue('ZELK_ALLOW_REMOTE_INFRA_OVERRIDE')) await applyRemoteInfraNamespace();
  runInitialisers();
}

/** Comes before the services' clients, which read their addresses once. */
async function applyRemoteInfraNamespace(): Promise<void> {
  try {
    const namespace = await readRemoteInfraNamespace();
    if (namespace) configuration.setRemoteInfraNamespace(namespace);
  } catch (error) {
    log.error('The infrastructure namespace can not be read', error);
  }
}
