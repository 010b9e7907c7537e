import { writeFileSync } from 'node:fs';
import { createSeed } from './content/create-seed';

const FOLDER = 'packages/app/src/utils/contentful';

const { records, ...seed } = createSeed();
writeFileSync(`${FOLDER}/seed.json`, JSON.stringify(seed));
// One record a line, so that a change of content shows as such.
const lines = records.map((record) => JSON.stringify(record));
writeFileSync(`${FOLDER}/assets/seed-records.json`, `[\n${lines.join(',\n')}\n]\n`);
