import { readdirSync, readFileSync } from 'node:fs';
import { isDeepStrictEqual } from 'node:util';
import seed from '#/app/src/utils/contentful/seed.json';
import { seedRecords } from '../../local-backend/src/services/content/seed-records';
import { createSeed } from './create-seed';
import { findNeededTexts } from './find-needed-texts';

test('every key that is read without a default is in local-backend/src/services/content/texts', () => {
  const files = readdirSync('packages', { recursive: true, encoding: 'utf8' })
    .map((file) => `packages/${file.replaceAll('\\', '/')}`)
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|\.d\.ts$|\/test(ing)?\//.test(file));
  const needed = findNeededTexts(Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')])));
  const content = new Set(seedRecords.map(({ sys, fields }) => `${sys.contentType?.sys.id} ${fields.key?.['en-US']}`));
  expect(needed.length).toBeGreaterThan(0);
  expect(needed.filter(({ type, key }) => !content.has(`${type} ${key}`))).toEqual([]);
});

test('the texts that the app brings along are those of the content', () => {
  if (!isDeepStrictEqual(JSON.parse(JSON.stringify(createSeed())), JSON.parse(JSON.stringify(seed)))) {
    throw new Error('The bundled seed is stale: run `npm run update-seed`.');
  }
});

test.each([
  ["content.getString('a'); content.getString('b', 'Text'); content?.getString('c', '')", ['a', 'c']],
  ["content.getLongString(isNew ? 'a' : 'b', undefined, { name })", ['a', 'b']],
  [`const PAGE = 'a'; content.getString(\`\${PAGE}.b\`); content.getString(\`\${unknown}.c\`)`, ['a.b']],
  ["const KEYS = { one: 'a', two: 'b' } as const; content.getString(KEYS[kind])", ['a', 'b']],
  ["const text = (key: string) => content.getString(key) ?? ''; text('a')", ['a']],
])('%s needs %j', (source, keys) => {
  expect(findNeededTexts({ 'screen.ts': source }).map(({ key }) => key)).toEqual(keys);
});
