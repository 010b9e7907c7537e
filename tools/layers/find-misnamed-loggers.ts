const LOGGER = /\bcreateLogger\('([^']*)'/g;

/** Whoever reads a log finds the file by its logger's name. */
export function findMisnamedLoggers(file: string, source: string): string[] {
  const name = file.replace(/^packages\//, '').replace(/(\.(web|native|ios|android))?\.tsx?$/, '');
  return [...source.matchAll(LOGGER)]
    .filter(([, given]) => given !== name && !file.endsWith('/create-logger.ts'))
    .map(([, given]) => `${file}: its logger is called '${given}' instead of '${name}'.`);
}
