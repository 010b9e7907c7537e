import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ALWAYS_SAID } from '#/wire/src/always-said';

const WIRE = join(__dirname, '../../../packages/wire/src');
const COMMENTS = /\/\*\*.*?\*\//gs;
const FIELD = /(?<![\w'.])(\w+)(\??): /g;

let found: ReadonlySet<string> | undefined;

/** Names of fields that no record on the wire requires. */
export function optionalFields(): ReadonlySet<string> {
  found ??= readOptionalFields();
  return found;
}

/** May be missing although there would be something to say. */
export function isSpare(field: string): boolean {
  return optionalFields().has(field) && !ALWAYS_SAID.has(field);
}

function readOptionalFields(): ReadonlySet<string> {
  const optional = new Set<string>();
  const required = new Set<string>();
  for (const declarations of readWire()) {
    for (const [, name = '', mark] of declarations.matchAll(FIELD)) (mark ? optional : required).add(name);
  }
  return new Set([...optional].filter((name) => !required.has(name)));
}

/** Each file's declarations, without its comments. */
export function readWire(): string[] {
  return readdirSync(WIRE, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(join(WIRE, file), 'utf8').replace(COMMENTS, ''));
}
