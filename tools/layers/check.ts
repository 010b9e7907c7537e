import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { findCircles } from './find-circles';
import { findForbiddenImports, findImportedFolders } from './find-forbidden-imports';
import { findLostPaths } from './find-lost-paths';
import { findMisnamedLoggers } from './find-misnamed-loggers';
import { findUnbundledVariants } from './find-unbundled-variants';
import { FEATURES } from './layers';

const files = ['packages', 'local-backend', 'configuration']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`))
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => /\.[cm]?[jt]sx?$/.test(file));
const sources = files.map((file) => [file, readFileSync(file, 'utf8')] as const);
const forbidden = sources.flatMap(([file, source]) => findForbiddenImports(file, source));
const circles = findCircles(new Map(FEATURES.map((feature) => [feature, importedFeatures(feature)])));
const misnamed = sources.flatMap(([file, source]) => findMisnamedLoggers(file, source));
const pages = readdirSync('docs').filter((page) => page.endsWith('.md'));
const texts = pages.map((page) => [`docs/${page}`, readFileSync(`docs/${page}`, 'utf8')] as const);
const lost = [...sources, ...texts].flatMap(([file, text]) => findLostPaths(file, text, isThere));
const unbundled = findUnbundledVariants(files);

if (forbidden.length) {
  console.error(forbidden.join('\n'));
  console.error('\nImports point down: fetch what stands higher from the container. See tools/layers/layers.ts.');
}
for (const circle of circles) {
  console.error(`${circle.join(' → ')}: features may not import each other in a circle. Move down what both need.`);
}
for (const complaint of [...misnamed, ...lost, ...unbundled]) console.error(complaint);
if ([forbidden, circles, misnamed, lost, unbundled].some(({ length }) => length)) process.exitCode = 1;

function importedFeatures(feature: string): Set<string> {
  const own = sources.filter(([file]) => file.startsWith(`${feature}/`));
  const folders = own.flatMap(([file, source]) => findImportedFolders(file, source));
  return new Set(folders.filter((folder) => folder !== feature && FEATURES.includes(folder)));
}

/** A module is named without its ending. */
function isThere(path: string): boolean {
  return ['', '.ts', '.tsx'].some((ending) => existsSync(path + ending));
}
