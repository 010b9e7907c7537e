import { readWire } from './optional-fields';

type Kind = Map<string, { isOptional: boolean; isText: boolean }>;

const PART = /[{}]|(?<![\w'.])(\w+)(\??): (string(?=;| \|))?/g;

let kinds: Kind[] | undefined;

/** Names of the texts that a record of this kind may have, and this one lacks. None where several kinds fit. */
export function absentTexts(record: object): string[] {
  kinds ??= readWire().flatMap(readKinds);
  const fitting = kinds.filter((kind) => isOfKind(record, kind));
  const [kind] = fitting;
  if (!kind || fitting.length > 1) return [];
  return [...kind].flatMap(([name, { isOptional, isText }]) => (isOptional && isText && !(name in record) ? name : []));
}

function isOfKind(record: object, kind: Kind): boolean {
  const isKnown = Object.keys(record).every((name) => kind.has(name));
  return isKnown && [...kind].every(([name, { isOptional }]) => isOptional || name in record);
}

/** One for each pair of braces. */
function readKinds(declarations: string): Kind[] {
  const read: Kind[] = [];
  const open: Kind[] = [];
  for (const [part, name, mark, text] of declarations.matchAll(PART)) {
    if (part === '{') open.push(new Map());
    else if (part === '}') read.push(open.pop() ?? new Map());
    else if (name) open.at(-1)?.set(name, { isOptional: !!mark, isText: !!text });
  }
  return read.filter(({ size }) => size > 1);
}
