import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { basename, join } from 'node:path';

const [folder, maps] = ['build/release', 'build/release-maps'];
/** Keys of texts, which stand in the scripts as they were written. */
const KEY = /["']([a-z_]{3,}\.[a-z_]+\.[a-z_.]{3,})["']/g;

/** `tsx tools/check-source-maps.ts`: whether the maps of the browsers' release lead from each script to what was written. */
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
assert.deepEqual(
  files.filter((file) => file.endsWith('.map')),
  [],
  'These maps would be served',
);
const scripts = files.filter((file) => file.endsWith('.js'));
const found = scripts.map((script) => checkKeys(readFileSync(join(folder, script), 'utf8'), basename(script)));
const count = found.reduce((sum, keys) => sum + keys, 0);
assert.ok(count > 1000, `Only ${count} texts were found`);
console.log(`ok   the maps of ${scripts.length} scripts lead to ${count} texts`);

function checkKeys(code: string, script: string): number {
  const written = JSON.parse(readFileSync(join(maps, `${script}.map`), 'utf8'));
  const map = new SourceMap(written);
  const sources = new Map<string, string[]>(
    written.sources.map((source: string, index: number) => [source, written.sourcesContent[index]?.split('\n') ?? []]),
  );
  let checked = 0;
  for (const [index, line] of code.split('\n').entries()) {
    for (const { 1: key = '', index: column } of line.matchAll(KEY)) {
      const origin = map.findOrigin(index + 1, column + 1);
      const place = 'fileName' in origin ? `${origin.fileName}:${origin.lineNumber}` : 'nothing';
      // Libraries' data has no map.
      if (!place.startsWith('/packages/') || !('fileName' in origin)) continue;
      const original = sources.get(origin.fileName)?.[origin.lineNumber - 1];
      assert.ok(original?.includes(key), `${script}:${index + 1}:${column + 1}, "${key}", leads to ${place}`);
      checked += 1;
    }
  }
  return checked;
}
