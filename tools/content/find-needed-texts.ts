import { parse } from '@babel/parser';
import {
  type CallExpression,
  isFunction,
  type Node,
  type OptionalCallExpression,
  stringLiteral,
  traverse,
} from '@babel/types';

type TextType = 'appStrings' | 'longAppStrings';

export interface NeededText {
  type: TextType;
  key: string;
  /** "file:line" */
  place: string;
}

/** A function that reads a text by its first argument. Where `file` is set, the name means it in that file only. */
interface Reader {
  name: string;
  type: TextType;
  file?: string;
  /** What it makes of the argument, which is the key itself if absent. */
  toKeys?: (argument: string) => string[];
}

interface Call {
  node: CallExpression | OptionalCallExpression;
  ancestors: Node[];
  file: string;
  constants: Map<string, Node>;
}

const READERS: Reader[] = [
  { name: 'getString', type: 'appStrings' },
  { name: 'getAppString_UNSAFE', type: 'appStrings' },
  { name: 'getLongString', type: 'longAppStrings' },
  { name: 'getLongAppString_UNSAFE', type: 'longAppStrings' },
];

/**
 * The keys that these sources, by file name, read, directly or through a function that passes its first argument on, as
 * it is or as a part of the key. A key that is only known while the app runs is left to the test harness. A default
 * doesn't replace the text, as it is English only, unless it comes from the edition's settings, such as the phone number
 * of its support.
 */
export function findNeededTexts(sources: Record<string, string>): NeededText[] {
  const calls = Object.entries(sources).flatMap(([file, source]) => findCalls(file, source));
  const readers = [...READERS];
  const needed: NeededText[] = [];
  for (const { name, type, file, toKeys = (key: string) => [key] } of readers) {
    for (const call of calls) {
      if (nameOf(call.node.callee) !== name || (file && file !== call.file)) continue;
      const [key, defaultText] = call.node.arguments;
      if (!key || isSetting(defaultText)) continue;
      const place = `${call.file}:${key.loc?.start.line}`;
      const keys = valuesOf(key, call.constants).flatMap(toKeys);
      needed.push(...keys.map((value) => ({ type, key: value, place })));
      const wrapper = findWrapper(call, key);
      if (!wrapper || readers.some((known) => known.name === wrapper.name && known.file === wrapper.file)) continue;
      readers.push({ ...wrapper, type, toKeys: (argument) => wrapper.toKeys(argument).flatMap(toKeys) });
    }
  }
  return needed;
}

function findCalls(file: string, source: string): Call[] {
  const calls: Call[] = [];
  const constants = new Map<string, Node>();
  const tree = parse(source, {
    sourceType: 'module',
    plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'],
  });
  traverse(tree, (node, path) => {
    if (node.type === 'CallExpression' || node.type === 'OptionalCallExpression') {
      calls.push({ node, ancestors: path.map((step) => step.node), file, constants });
    } else if (node.type === 'VariableDeclarator' && node.id.type === 'Identifier' && node.init) {
      if (!path.some((step) => isFunction(step.node))) constants.set(node.id.name, node.init);
    }
  });
  return calls;
}

function nameOf(node: Node | null | undefined): string | undefined {
  if (node?.type === 'MemberExpression' || node?.type === 'OptionalMemberExpression') return nameOf(node.property);
  return node?.type === 'Identifier' ? node.name : undefined;
}

function isSetting(text: Node | undefined): boolean {
  let isRead = false;
  if (!text) return isRead;
  traverse(text, (node) => {
    isRead ||= nameOf(node) === 'configuration';
  });
  return isRead;
}

/** Every text that an expression can come to, as far as the module's own constants tell. */
function valuesOf(node: Node | undefined, constants: Map<string, Node>): string[] {
  const of = (part: Node | undefined) => valuesOf(part, constants);
  switch (node?.type) {
    case 'StringLiteral':
      return [node.value];
    case 'Identifier':
      return of(constants.get(node.name));
    case 'TSAsExpression':
    case 'TSSatisfiesExpression':
      return of(node.expression);
    case 'ConditionalExpression':
      return [...of(node.consequent), ...of(node.alternate)];
    case 'LogicalExpression':
      return [...of(node.left), ...of(node.right)];
    case 'MemberExpression':
      return node.computed ? of(node.object) : [];
    case 'ObjectExpression':
      return node.properties.flatMap((property) => (property.type === 'ObjectProperty' ? of(property.value) : []));
    case 'TemplateLiteral':
      return node.quasis.reduce(
        (starts, { value, tail }, index) => {
          const fillings = tail ? [''] : of(node.expressions[index]);
          return starts.flatMap((start) => fillings.map((filling) => start + value.raw + filling));
        },
        [''],
      );
    default:
      return [];
  }
}

/** The named function around the call, if its first parameter is the key or a part of it. */
function findWrapper({ ancestors, file, constants }: Call, key: Node) {
  const parts = key.type === 'TemplateLiteral' ? key.expressions : [key];
  const variables = parts.flatMap((part) => (part.type === 'Identifier' ? part.name : []));
  const parameterOf = (node: Node | undefined) => (isFunction(node) && nameOf(node.params[0])) || '';
  const index = ancestors.findLastIndex((node) => variables.includes(parameterOf(node)));
  const [wrapper, parent] = [ancestors[index], ancestors[index - 1]];
  const declaration = wrapper?.type === 'FunctionDeclaration' ? wrapper : parent;
  if (declaration?.type !== 'FunctionDeclaration' && declaration?.type !== 'VariableDeclarator') return undefined;
  const name = nameOf(declaration.id);
  const isExported = ancestors
    .slice(Math.max(0, index - 3), index)
    .some(({ type }) => type === 'ExportNamedDeclaration');
  if (!name) return undefined;
  const toKeys = (argument: string) =>
    valuesOf(key, new Map([...constants, [parameterOf(wrapper), stringLiteral(argument)]]));
  return { name, file: isExported ? undefined : file, toKeys };
}
