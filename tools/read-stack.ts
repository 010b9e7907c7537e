import { existsSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';

const [folder = 'build/release-maps'] = process.argv.slice(2);
const maps = new Map<string, SourceMap | undefined>();

/** `tsx tools/read-stack.ts [folder of maps] < stack`: names the lines that were written in place of the browser's. */
const stack = readFileSync(0, 'utf8');
console.log(
  stack.replace(/[^\s(@]*\/([^/\s]+\.js):(\d+):(\d+)/g, (place, script, line, column) => {
    const origin = openMap(script)?.findOrigin(Number(line), Number(column));
    return origin && 'fileName' in origin ? `${origin.fileName}:${origin.lineNumber}:${origin.columnNumber}` : place;
  }),
);

function openMap(script: string): SourceMap | undefined {
  const file = join(folder, `${script}.map`);
  if (!maps.has(script))
    maps.set(script, existsSync(file) ? new SourceMap(JSON.parse(readFileSync(file, 'utf8'))) : undefined);
  return maps.get(script);
}
