const COMMENT = /^\s*(?:\/\/|\/?\*).*/gm;
const PATH = /`([\w-]+\/src\/[\w./-]*\w)`/g;

/** Files and folders that a comment or a page of the docs names and that have moved since. */
export function findLostPaths(file: string, text: string, exists: (path: string) => boolean): string[] {
  const prose = file.endsWith('.md') ? text : (text.match(COMMENT)?.join('\n') ?? '');
  return [...prose.matchAll(PATH)]
    .map(([, path = '']) => path)
    .filter((path) => !exists(path) && !exists(`packages/${path}`))
    .map((path) => `${file}: it names '${path}', which isn't there.`);
}
