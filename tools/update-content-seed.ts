import { createHash } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { createSeed } from './content/create-seed';
import { textKeysFile, writeTextKeys } from './content/text-keys';

const FOLDER = 'packages/app/src/utils/contentful';

const { records, pictures, ...seed } = createSeed();
writeFileSync(`${FOLDER}/seed.json`, JSON.stringify(seed));
// One record or picture a line, so that a change of content shows as such.
const lines = records.map((record) => JSON.stringify(record));
writeFileSync(`${FOLDER}/assets/seed-records.json`, `[\n${lines.join(',\n')}\n]\n`);
writeFileSync(`${FOLDER}/assets/pictures.json`, `${JSON.stringify(pictures, undefined, 1)}\n`);
writeFileSync(textKeysFile, writeTextKeys());

const hash = createHash('sha256').update(JSON.stringify([seed, records]));
writeFileSync(
  `${FOLDER}/seed-id.ts`,
  `// Written by \`npm run update-seed\`.

/**
 * Tells the content of one version of the app from that of another. A merge of two branches keeps the lines of both, which
 * is an id of its own.
 */
export const seedId = \`
${hash.digest('hex').slice(0, 16)}
\`;
`,
);
