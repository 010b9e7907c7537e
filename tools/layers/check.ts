import { readdirSync, readFileSync } from 'node:fs';
import { findForbiddenImports } from './find-forbidden-imports';
import { findUnbundledVariants } from './find-unbundled-variants';

const files = ['packages', 'local-backend', 'configuration']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.[cm]?[jt]sx?$/.test(file));
const forbidden = files.flatMap((file) => findForbiddenImports(file, readFileSync(file, 'utf8')));
const unbundled = findUnbundledVariants(files);

if (forbidden.length) {
  console.error(forbidden.join('\n'));
  console.error('\nImports point down: fetch what stands higher from the container. See tools/layers/layers.ts.');
}
if (unbundled.length) console.error(unbundled.join('\n'));
if (forbidden.length || unbundled.length) process.exitCode = 1;
