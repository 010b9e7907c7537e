import '#/testing/src/app';

import { fakeFiles } from '#/platform/src/files/fake';
import { forgetUnfinished } from '../unfinished';
import { forgetOldPhotoDrafts, keepPhotoDraft, readPhotoDraft } from './photo-drafts';

const kept = () => Promise.all(['selfie/one', 'selfie/two'].map((id) => readPhotoDraft(id)));

test('a photo is there again until it is taken away, or its owner has logged out', async () => {
  keepPhotoDraft('selfie/one', { base64: 'b25l' });
  keepPhotoDraft('selfie/two', { base64: 'dHdv' });
  expect(await kept()).toEqual([{ base64: 'b25l' }, { base64: 'dHdv' }]);
  keepPhotoDraft('selfie/one', undefined);
  expect(await kept()).toEqual([undefined, { base64: 'dHdv' }]);
  await forgetUnfinished();
  expect(await kept()).toEqual([undefined, undefined]);
});

test('it can’t be read on the disk, no backup has it, and it goes when nobody comes back for it', async () => {
  keepPhotoDraft('selfie/one', { base64: 'b25l' });
  await forgetOldPhotoDrafts();
  expect(await kept()).toContainEqual({ base64: 'b25l' });
  const files = [...fakeFiles.contents].filter(([path]) => path.includes('photo-drafts'));
  expect(files.every(([path, content]) => path.startsWith('file:///cache') && !content.includes('b25l'))).toBe(true);
  await forgetOldPhotoDrafts(Date.now() + 4 * 24 * 60 * 60 * 1000);
  expect(await kept()).toEqual([undefined, undefined]);
});
