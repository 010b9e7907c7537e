import { parse } from '@babel/parser';
import { traverseFast } from '@babel/types';

/** The default texts that a source gives with a key: `getString('common.ok', 'Ok')`, or `['common.ok', 'Ok']` in a table. */
export function findDefaults(file: string, source: string): [key: string, text: string][] {
  const found: [string, string][] = [];
  const tree = parse(source, {
    sourceType: 'module',
    plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'],
  });
  traverseFast(tree, (node) => {
    const isCall = node.type === 'CallExpression';
    const [key, text] = isCall ? node.arguments : node.type === 'ArrayExpression' ? node.elements : [];
    if (key?.type !== 'StringLiteral' || text?.type !== 'StringLiteral') return;
    // A table may also pair a key with a name, such as `payment`.
    if (isCall ? text.value : /^[^a-z]|\s/.test(text.value)) found.push([key.value, text.value]);
  });
  return found;
}
