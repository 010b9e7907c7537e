import { findUnbundledVariants } from './find-unbundled-variants';

test('a variant for one platform is found only beside a plain file of its own kind', () => {
  const files = ['a/form.ts', 'a/form.native.tsx', 'a/list.tsx', 'a/list.web.tsx', 'a/sound.ts', 'a/sound.native.ts'];
  expect(findUnbundledVariants(files)).toEqual(['a/form.native.tsx is never bundled: rename a/form.ts to .tsx']);
});
