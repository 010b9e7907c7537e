import type { Browser } from 'playwright-core';
import { createBuildConfiguration } from '../../configuration/create-build-configuration';
import { serveApp } from '../../e2e/harness/app-server';
import { launchBrowser } from '../../e2e/harness/launch-browser';
import { startBackend } from '../../e2e/harness/local-backend';
import { buildEmptyPage } from './empty-page';

/** The app and the empty page, served side by side for one browser. */
export interface Yard {
  browser: Browser;
  app: string;
  backend: string;
  emptyPage: string;
  close: () => Promise<void>;
}

export async function openYard(appFolder: string): Promise<Yard> {
  const backend = await startBackend();
  const configuration = createBuildConfiguration({
    edition: 'zelk',
    environment: 'local',
    backend: backend.address,
    variables: {},
  });
  const app = await serveApp(appFolder, configuration);
  const empty = await serveApp(await buildEmptyPage(), {});
  const browser = await launchBrowser();
  return {
    browser,
    app: app.address,
    backend: backend.address,
    emptyPage: empty.address,
    async close() {
      await browser.close();
      for (const server of [app, empty, backend]) server.stop();
    },
  };
}
