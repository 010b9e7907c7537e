import '#/testing/src/app';

import { forgetDrafts } from './drafts';
import { keepPhotoDraft, readPhotoDraft } from './photo-drafts';

test('a photo is there again until it is taken away, or its owner has logged out', async () => {
  const kept = () => Promise.all(['selfie/one', 'selfie/two'].map((id) => readPhotoDraft(id)));
  keepPhotoDraft('selfie/one', { base64: 'b25l' });
  keepPhotoDraft('selfie/two', { base64: 'dHdv' });
  expect(await kept()).toEqual([{ base64: 'b25l' }, { base64: 'dHdv' }]);
  keepPhotoDraft('selfie/one', undefined);
  expect(await kept()).toEqual([undefined, { base64: 'dHdv' }]);
  await forgetDrafts();
  expect(await kept()).toEqual([undefined, undefined]);
});
