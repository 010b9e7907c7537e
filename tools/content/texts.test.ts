import { readdirSync, readFileSync } from 'node:fs';
import { isDeepStrictEqual } from 'node:util';
import pictures from '#/app/src/utils/contentful/assets/pictures.json';
import records from '#/app/src/utils/contentful/assets/seed-records.json';
import seed from '#/app/src/utils/contentful/seed.json';
import { seedRecords } from '../../local-backend/src/services/content/seed-records';
import { createSeed } from './create-seed';
import { findDefaults } from './find-defaults';
import { findNamedKeys } from './find-named-keys';
import { textKeysFile, writeTextKeys } from './text-keys';

const TEXTS = 'local-backend/src/services/content/texts';

test(`every key in ${TEXTS} is read, or named in what the backend sends`, () => {
  const backend = Object.entries(readSources('local-backend/src')).filter(([file]) => !file.startsWith(TEXTS));
  const isNamed = findNamedKeys({ ...readSources('packages'), ...Object.fromEntries(backend) });
  const keys = seedRecords
    .filter(({ sys }) => /appStrings$/i.test(sys.contentType?.sys.id ?? ''))
    .map(({ fields }) => String(fields.key?.['en-US']));
  expect(keys.filter((key) => !isNamed(key))).toEqual([]);
});

/** The texts whose content differs from the default in the code, by the reason for it. */
const OTHERWISE_WORDED: Record<string, string[]> = {
  'the default has a slip of the pen': [
    'blood.pressure.submit.success',
    'call.lobby.subtitle',
    'irr.card.assessment_result.doctors_recommend',
    'profile.manage.empty.state.description.mrn',
    'scheduler.v2.additional.info.required.reviewing.info',
    'time.to.join.scheduled.visit.banner',
  ],
  'the default would be untrue here': [
    'pharmacy.picker.finder.search',
    'scheduler.screen.header.cancel.visit.button.text',
    'scheduler.v2.appointment.confirmed.info',
  ],
  'the default has a name that no member knows': [
    'payments.subscription_manage.subscription_description',
    'shipping.address.modal_body',
  ],
  'the default tells nothing': ['captured.selfie.image'],
  'a value belongs into it': [
    'care.plan.tests.orvane.instructions',
    'profile.manage.empty.state.ages',
    'scheduler.v2.slot.picker.next_availability.text',
  ],
  'it has several defaults': [
    'common.cancel',
    'common.okay',
    'payments.insurance_review.change_image',
    'visit.intake.contact_support',
  ],
};

test('the content has the wording of the defaults in the code, but for a few texts', () => {
  const texts = new Map(
    seedRecords
      .filter(({ sys }) => /^(longA|a)ppStrings$/.test(sys.contentType?.sys.id ?? ''))
      .map(({ fields }) => [String(fields.key?.['en-US']), String(fields.value?.['en-US'])]),
  );
  const plain = (text = '') => text.replaceAll('’', "'").replaceAll(/ +/g, ' ').replace(/\.$/, '');
  const others = Object.entries(readSources('packages'))
    .flatMap(([file, source]) => findDefaults(file, source))
    .filter(([key, text]) => texts.has(key) && !texts.has(text) && plain(texts.get(key)) !== plain(text))
    .map(([key]) => key);
  expect([...new Set(others)].sort()).toEqual(Object.values(OTHERWISE_WORDED).flat().sort());
});

test('every text is there in Spanish too, but for names, codes and addresses', () => {
  const names =
    /^(radnet|quest|labcorp|wdx|pravel(-nerith)?|orvane( cresh| clinic laboratories)?|wendril|exact sciences( laboratories)?|redurivore|hubero|covid-19)$/i;
  const others = /^(\W*|\+\d+|[a-z.]+:\S.*|[KMB]|MA|mmHg|Invite#24)$/;
  const english = seedRecords
    .filter(({ sys }) => /appStrings$/i.test(sys.contentType?.sys.id ?? ''))
    .filter(({ fields }) => fields.value?.['en-US'] && !fields.value['es-US'])
    .map(({ fields }) => String(fields.value?.['en-US']).replaceAll(/{{.*?}}/g, ''))
    .filter((text) => !names.test(text) && !others.test(text));
  expect(english).toEqual([]);
});

test('the content that the app brings along is that of the service', () => {
  if (
    !isDeepStrictEqual(
      JSON.parse(JSON.stringify(createSeed())),
      JSON.parse(JSON.stringify({ ...seed, records, pictures })),
    )
  ) {
    throw new Error('The bundled seed is stale: run `npm run update-seed`.');
  }
});

test('the compiler knows the keys of all texts', () => {
  if (readFileSync(textKeysFile, 'utf8') !== writeTextKeys()) {
    throw new Error('The types of the keys are stale: run `npm run update-seed`.');
  }
});

test('the app brings along no address or phone number of the local backend, and all but the texts and settings that hold one', () => {
  const { texts, records: others } = createSeed();
  expect(JSON.stringify([texts, others])).not.toMatch(/\.invalid\/|localhost|127\.0\.0\.1|\+1617555/);
  const brought = new Set(others.map(({ sys }) => sys.id));
  const leftOut = seedRecords.filter(({ sys }) => !brought.has(sys.id) && !/Strings\.|^config\./.test(sys.id));
  expect(leftOut).toEqual([]);
});

test.each([
  ["read('a.b')", true],
  ["read('a.c')", false],
  [`read(\`a.\${kind}\`)`, true],
  [`read(\`c.\${kind}\`)`, false],
  [`read(\`\${kind}.b\`)`, false],
  [`read(\`\${kind}.b\`, 'a')`, true],
  ["read('a.' + kind)", true],
])('%s names the key "a.b": %s', (source, isNamed) => {
  expect(findNamedKeys({ 'screen.ts': source })('a.b')).toBe(isNamed);
});

/** By file name. */
function readSources(folder: string): Record<string, string> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => `${folder}/${file.replaceAll('\\', '/')}`)
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|\.d\.ts$|\/test(ing)?\//.test(file));
  return Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]));
}
