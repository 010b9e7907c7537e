import { mkdir, rm, symlink, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { exportApp } from '../../export-app';

const PROJECT = 'build/long-list';

const files = {
  'package.json': JSON.stringify({ name: 'long-list', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({
    expo: { name: 'long-list', slug: 'long-list', platforms: ['web'], web: { bundler: 'metro', output: 'single' } },
  }),
  'tsconfig.json': JSON.stringify({ compilerOptions: { paths: { '#/*': ['../../packages/*'] } } }),
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = ['packages', 'tools', 'node_modules'].map((name) => require('path').resolve('../..', name));
module.exports = config;
`,
  'index.js': "import '../../tools/bench/long-list/page';\n",
};

/** The list is a project of its own, bundled as for members, so that the app carries none of it. Gives its folder. */
export async function buildPage(): Promise<string> {
  await rm(PROJECT, { recursive: true, force: true });
  await mkdir(PROJECT, { recursive: true });
  await symlink(resolve('node_modules'), join(PROJECT, 'node_modules'));
  for (const [name, text] of Object.entries(files)) await writeFile(join(PROJECT, name), text);
  const folder = join(PROJECT, 'web');
  await exportApp({ platforms: ['web'], folder: resolve(folder), project: PROJECT });
  return folder;
}
