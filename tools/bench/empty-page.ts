/*
 * Writes a minimal web app into a fixed folder, exports it and gives the path of the result,
 * relative to the working directory. The project has to be complete, with its link to the
 * installed modules, before the export runs over it.
 */
import { mkdir, rm, symlink, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { exportApp } from '../export-app';

const PROJECT = 'build/empty-page';

/** The yardstick: the same runtime and bundler, with one empty view to draw. Gives the folder of its browser bundle. */
export async function buildEmptyPage(): Promise<string> {
  // A second run would otherwise stop at the symlink, which cannot be made where one already
  // stands. The force option lets the first run pass when there is no folder yet.
  await rm(PROJECT, { recursive: true, force: true });
  await mkdir(PROJECT, { recursive: true });
  // The target is made absolute because a relative one would be looked up from the folder that
  // holds the link.
  await symlink(resolve('node_modules'), join(PROJECT, 'node_modules'));
  await writeFile(
    join(PROJECT, 'package.json'),
    JSON.stringify({ name: 'empty-page', version: '1.0.0', main: 'index.js' }),
  );
  await writeFile(
    join(PROJECT, 'app.json'),
    JSON.stringify({
      expo: { name: 'empty', slug: 'empty', platforms: ['web'], web: { bundler: 'metro', output: 'single' } },
    }),
  );
  await writeFile(
    join(PROJECT, 'index.js'),
    `import { AppRegistry, View } from 'react-native';
import { createElement } from 'react';
AppRegistry.registerComponent('empty', () => () => createElement(View, { testID: 'first-screen' }));
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });
`,
  );
  const folder = join(PROJECT, 'web');
  await exportApp({ platforms: ['web'], folder: resolve(folder), project: PROJECT });
  return folder;
}
