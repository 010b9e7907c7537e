import { seedRecords } from '../../local-backend/src/services/content/seed-records';

export const textKeysFile = 'packages/services/src/contracts/text-keys.ts';

/** The content's keys as types, by which the compiler knows a mistyped one. */
export function writeTextKeys(): string {
  return `// Written by \`npm run update-seed\`.

${union('TextKey', 'appStrings')}
/** Of a text of several paragraphs. */
${union('LongTextKey', 'longAppStrings')}`;
}

function union(name: string, contentType: string): string {
  const keys = seedRecords
    .filter(({ sys }) => sys.contentType?.sys.id === contentType)
    .map(({ fields }) => `  | '${fields.key?.['en-US']}'`);
  return `export type ${name} =\n${[...new Set(keys)].sort().join('\n')};\n`;
}
