import { posix } from 'node:path';
import { CHAT_FOLDERS, LAYERS, LIBRARIES, OWN_IMPORTS, TEST_IMPORTS, UNRESTRICTED } from './layers';

const COMMENT_LINE = /^\s*(\/\/|\*|\/\*.*\*\/$).*/gm;
const IMPORT = /(?:^(?:import|export)\b[^;'"`=]*?\bfrom|^import|\b(?:import|require)\()\s*['"`]([^'"`]+)/gm;
const TEST_CODE = /\.test(\.tsx?)?$|\/(test|testing)\/|\/fake(\.tsx?)?$/;

/** One sentence for each import of a file that the layers forbid. The file's path starts at the project's root. */
export function findForbiddenImports(file: string, source: string): string[] {
  const home = folderOf(file);
  if (UNRESTRICTED.includes(home)) return [];
  if (!LAYERS.flat().includes(home) && !OWN_IMPORTS[home]) return [`${file}: ${home} stands in no layer.`];

  return importsOf(source).flatMap((specifier) => {
    const objection = findObjection(file, specifier);
    return objection ? [`${file}: '${specifier}' ${objection}.`] : [];
  });
}

/** Where what the app ships leads; tests may go anywhere. */
export function findImportedFolders(file: string, source: string): string[] {
  if (TEST_CODE.test(file)) return [];
  return importsOf(source).map((specifier) => folderOf(resolve(file, specifier)));
}

function importsOf(source: string): string[] {
  return [...source.replace(COMMENT_LINE, '').matchAll(IMPORT)].map(([, specifier = '']) => specifier);
}

function resolve(file: string, specifier: string): string {
  if (specifier.startsWith('.')) return posix.join(posix.dirname(file), specifier);
  return posix.normalize(specifier.replace(/^#\//, 'packages/'));
}

function folderOf(path: string): string {
  return path.split('/', path.startsWith('packages/') ? 2 : 1).join('/');
}

function findObjection(file: string, specifier: string): string | undefined {
  const home = folderOf(file);
  const isTest = TEST_CODE.test(file);
  const isRelative = specifier.startsWith('.');
  const target = resolve(file, specifier);

  if (!isTest && TEST_CODE.test(target)) return 'is for tests only';
  if (!isTest && levelOf(file) > levelOf(target) && levelOf(target) !== -1) return 'stands higher';
  if (folderOf(target) === home) return undefined;
  if (isRelative && target.startsWith('packages/')) return "leads into another package, which is imported by '#/'";
  const allowed = [...allowedIn(home), ...(isTest ? TEST_IMPORTS : [])];
  return allowed.some((name) => covers(name, target)) ? undefined : `is not among what ${home} may import`;
}

const levelOf = (path: string) => CHAT_FOLDERS.findIndex((folder) => covers(folder, path));

function allowedIn(folder: string): string[] {
  const own = OWN_IMPORTS[folder] ?? [];
  const level = LAYERS.findIndex((layer) => layer.includes(folder));
  if (level === -1 || folder === 'packages/wire') return own;
  return [...LAYERS.slice(level).flat(), ...LIBRARIES, ...own];
}

function covers(name: string, target: string): boolean {
  return name.endsWith('*') ? target.startsWith(name.slice(0, -1)) : `${target}/`.startsWith(`${name}/`);
}
