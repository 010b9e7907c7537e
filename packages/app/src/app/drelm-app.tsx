import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { DrelmThemeProvider } from '#/theme/src/drelm-theme-provider';
import type { RootInteractor } from '../routers/root/root-interactor';
import { store } from '../store/store';
import { App } from './app';

/** The root component. It draws nothing before the services can be used. */
export function DrelmApp({ delegate }: { delegate: RootInteractor }) {
  const [isInitialized, setInitialized] = useState(false);

  useEffect(() => {
    void delegate.prepare().then(() => setInitialized(true));
  }, [delegate]);

  if (!isInitialized) return null;
  return (
    <DrelmThemeProvider>
      <Provider store={store}>
        <App delegate={delegate} />
      </Provider>
    </DrelmThemeProvider>
  );
}
