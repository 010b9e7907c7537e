/*
 * Follows a picture from its address to what a view can show, by way of a download, the device's
 * files or the pictures built into the app.
 */
import { fakeFiles } from '#/platform/src/files/fake';
import { configuration } from '#/utils/src/configuration/configuration';
import { bundleAsset, existsBundleAsset } from './bundle-assets';
import { getFile, getImageURI } from './content-files';

const address = 'https://images.invalid/folder/logo.svg?w=20';

beforeEach(() => fakeFiles.reset());

test('a picture is fetched once and then shown from the device', async () => {
  fakeFiles.downloads.set(address, { text: '<svg/>' });
  // Both calls start before the file exists, so they share one running download and both get a
  // data URI.
  const both = await Promise.all([getImageURI(address), getImageURI(address)]);
  expect(both).toEqual(Array(2).fill(`data:image/svg+xml;base64,${btoa('<svg/>')}`));
  // With no download left to serve, the next answers can come only from the kept file.
  fakeFiles.downloads.clear();
  expect(await getImageURI(address)).toMatch(/^file:.*images\.invalid\/folder\/logo\.svg$/);
  expect(await getFile(address)).toBe('<svg/>');
  expect(await getImageURI('')).toBeUndefined();
});

test.each(['content.invalid', 'http://localhost:4000/content'])(
  'a picture that came with the app needs no download from %s',
  async (host) => {
    configuration.set('ZELK_CONTENTFUL_HOST', host);
    const picture = `${host.startsWith('http') ? '' : 'https://'}${host}/pictures/cough.svg`;
    expect(await getFile(picture)).toMatch(/^<svg .*<\/svg>$/s);
    expect(await getImageURI(picture)).toBe(`data:image/svg+xml;base64,${await bundleAsset(picture, 'base64')}`);
    // The path matches a built-in picture, but the address lies outside the configured host.
    expect(await existsBundleAsset('https://images.invalid/pictures/cough.svg')).toBe(false);
  },
);

test('an error page is never kept in place of a file', async () => {
  fakeFiles.downloads.set(address, { status: 503, text: 'Try later' });
  await expect(getFile(address)).rejects.toThrow('503');
  // This succeeds only because the refused download left no file under the final path.
  fakeFiles.downloads.set(address, { text: '<svg/>' });
  expect(await getFile(address)).toBe('<svg/>');
});
