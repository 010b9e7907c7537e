import type { Browser } from 'playwright-core';
import { createBuildConfiguration } from '../../configuration/create-build-configuration';
import { serveApp } from '../../e2e/harness/app-server';
import { launchBrowser } from '../../e2e/harness/launch-browser';
import { startBackend } from '../../e2e/harness/local-backend';
import { buildEmptyPage } from './empty-page';

/** The app and the empty page, served side by side for one browser. All of it ends with the process. */
export interface Yard {
  browser: Browser;
  app: string;
  backend: string;
  emptyPage: string;
}

export async function openYard(appFolder: string): Promise<Yard> {
  const backend = await startBackend();
  process.once('exit', backend.stop);
  const configuration = createBuildConfiguration({
    edition: 'zelk',
    environment: 'local',
    backend: backend.address,
    variables: {},
  });
  const app = await serveApp(appFolder, configuration);
  const empty = await serveApp(await buildEmptyPage(), {});
  const browser = await launchBrowser();
  return { browser, app: app.address, backend: backend.address, emptyPage: empty.address };
}
