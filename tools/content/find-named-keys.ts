import { parse } from '@babel/parser';
import { type TemplateLiteral, traverseFast } from '@babel/types';

/** Judges whether these sources, by file name, name a key: in full, by its start ("popup."), or by a template. */
export function findNamedKeys(sources: Record<string, string>): (key: string) => boolean {
  const names = new Set<string>();
  const templates = new Set<string>();
  for (const [file, source] of Object.entries(sources)) {
    const tree = parse(source, {
      sourceType: 'module',
      plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'],
    });
    traverseFast(tree, (node) => {
      if (node.type === 'StringLiteral') names.add(node.value);
      if (node.type === 'TemplateLiteral') templates.add(toPattern(node));
    });
  }
  const starts = [...names].filter((name) => /^\w.*\.$/.test(name));
  const patterns = [...templates].filter(Boolean).map((template) => new RegExp(`^${template}$`));
  return (key) =>
    names.has(key) ||
    starts.some((start) => key.startsWith(start)) ||
    patterns.some((pattern) =>
      pattern
        .exec(key)
        ?.slice(1)
        .every((part) => names.has(part)),
    );
}

/**
 * Fits the keys that the template can come to; empty where it makes none. What stands before its first word is captured,
 * and must be named too: `${dialog}.title` makes "popup.title" only where "popup" is written.
 */
function toPattern({ quasis }: TemplateLiteral): string {
  const texts = quasis.map(({ value }) => value.raw);
  if (!texts.join('') || texts.some((text) => /[^\w.-]/.test(text))) return '';
  const firstWord = texts.findIndex((text) => /\w/.test(text));
  return texts
    .map((text, index) => {
      const isFree = firstWord !== -1 && index > firstWord;
      const variable = isFree ? '[\\w.-]*' : '([\\w.-]+)';
      return `${index ? variable : ''}${text.replaceAll('.', '\\.')}`;
    })
    .join('');
}
