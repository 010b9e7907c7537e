import { findForbiddenImports } from './find-forbidden-imports';

const check = (file: string, specifier: string) => findForbiddenImports(file, `import { a } from '${specifier}';`);

test.each([
  ['packages/chat/src/a.ts', '#/app/src/store/store'],
  ['packages/zelkui/src/a.ts', '#/common-components/src/b'],
  ['packages/platform/src/a.ts', '#/utils/src/b'],
  ['packages/wire/src/a.ts', '#/platform/src/device'],
  ['packages/wire/src/a.ts', 'react'],
  ['packages/utils/src/a.ts', '../../app/src/store/store'],
  ['packages/utils/src/a.ts', '#/utils/../app/src/store/store'],
  ['packages/app/src/a.ts', '../../utils/src/b'],
  ['packages/app/src/a.ts', '../../../node_modules/pubnub'],
  ['packages/app/src/a.ts', '../../../local-backend/src/people/tokens'],
  ['packages/app/src/a.ts', '#/brand-new/src/b'],
  ['packages/brand-new/src/a.ts', 'react'],
  ['packages/app/src/a.ts', 'left-pad'],
  ['packages/app/src/a.ts', 'react-native-webview'],
  ['packages/app/src/a.ts', 'node:fs'],
  ['packages/chat/src/a.ts', 'expo-camera'],
  ['packages/chat/src/a.ts', '@datadog/mobile-react-native'],
  ['packages/platform/src/a.ts', '@some-vendor/react-native-sdk'],
  ['packages/chat/src/a.ts', '#/testing/src/b'],
  ['packages/chat/src/a.ts', '#/platform/src/device/fake'],
  ['packages/chat/src/a.ts', './test/b'],
  ['packages/chat/src/a.test.ts', '#/app/src/store/store'],
  ['local-backend/src/a.ts', '#/app/src/store/store'],
  ['local-backend/src/a.ts', '../../packages/app/src/store/store'],
  ['local-backend/src/a.ts', '#/utils/src/dates/parse-date'],
  ['local-backend/src/interviews/a.ts', '../clinician/b'],
])('%s may not import %s', (file, specifier) => {
  expect(check(file, specifier)).toHaveLength(1);
});

test.each([
  ['packages/app/src/a/b.ts', '../utils/c'],
  ['packages/app/src/a.ts', '#/chat/src/b'],
  ['packages/chat/src/a.ts', '#/payments/src/b'],
  ['packages/chat/src/a.ts', 'dayjs/plugin/utc'],
  ['packages/platform/src/a.ts', 'expo-camera'],
  ['packages/chat/src/a.test.tsx', '#/testing/src/b'],
  ['packages/testing/src/a.ts', '../../../local-backend/src/b'],
  ['local-backend/src/a.ts', '#/utils/src/field-cipher/field-cipher'],
  ['local-backend/src/clinician/a.ts', '../interviews/b'],
])('%s may import %s', (file, specifier) => {
  expect(check(file, specifier)).toEqual([]);
});

test.each([
  ["import type {\n  A,\n  B,\n} from 'pubnub';", 1],
  ["import 'pubnub';", 1],
  ["export { a } from 'pubnub';", 1],
  ["const load = () => import(\n  'pubnub'\n);", 1],
  ['const a = require("pubnub");', 1],
  ["/**\n * As in `import('pubnub')`.\n */", 0],
  ["export const text = `A letter from 'pubnub'`;", 0],
])('in %j it finds %i', (source, count) => {
  expect(findForbiddenImports('packages/chat/src/a.ts', source)).toHaveLength(count);
});
