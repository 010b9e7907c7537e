import { writeFileSync } from 'node:fs';
import { createSeed } from './content/create-seed';

writeFileSync('packages/app/src/utils/contentful/seed.json', JSON.stringify(createSeed()));
