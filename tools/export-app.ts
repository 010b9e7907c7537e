import { spawn } from 'node:child_process';
import { mkdir, readdir, rename, rm } from 'node:fs/promises';
import { basename, join, resolve } from 'node:path';
import { expoEnvironment, writeDevelopmentPage } from './expo-environment';

export interface ExportChoice {
  platforms: Array<'web' | 'android' | 'ios'>;
  folder: string;
  isDevelopment?: boolean;
  /** As script instead of the phones' byte code, with the names that were written. */
  isReadable?: boolean;
  /** With the maps by which crash reports are read, in this folder. */
  maps?: string;
  /** This project when absent. */
  project?: string;
}

/** Bundles the app; rejects with what the bundler said. */
export async function exportApp({
  platforms,
  folder,
  isDevelopment = false,
  isReadable = false,
  maps,
  project = '.',
}: ExportChoice): Promise<void> {
  const flags = platforms.flatMap((platform) => ['--platform', platform]);
  if (isDevelopment) flags.push('--dev');
  if (isReadable) flags.push('--no-bytecode', '--no-minify');
  if (maps) flags.push('--source-maps');
  const child = spawn(resolve('node_modules/.bin/expo'), ['export', ...flags, '--output-dir', folder], {
    cwd: project,
    env: {
      ...process.env,
      ...expoEnvironment,
      ...(isDevelopment && writeDevelopmentPage()),
      CI: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
    },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const said: Buffer[] = [];
  child.stdout.on('data', (data) => said.push(data));
  child.stderr.on('data', (data) => said.push(data));
  const code = await new Promise((done) => child.once('exit', done));
  if (code !== 0) throw new Error(`The bundle for ${platforms.join(', ')} failed:\n${Buffer.concat(said)}`);
  if (maps) await moveMaps(folder, maps);
}

/** Whoever has them reads the app's code: they must not stand among what a host serves. */
async function moveMaps(from: string, to: string): Promise<void> {
  await rm(to, { recursive: true, force: true });
  await mkdir(to, { recursive: true });
  const files = await readdir(from, { recursive: true });
  for (const file of files) if (file.endsWith('.map')) await rename(join(from, file), join(to, basename(file)));
}
