import { photoLibrary } from './index';

const removed: string[] = [];
jest.mock('../files', () => ({
  files: {
    remove: async (path: string) => {
      removed.push(path);
      throw new Error('busy');
    },
  },
}));
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({
    assets: [{ uri: 'file:///cache/ImagePicker/1.heic', width: 4000, height: 3000 }],
  }),
}));
jest.mock('expo-image-manipulator', () => {
  const saved = { uri: 'file:///cache/ImageManipulator/2.jpg', width: 2000, height: 1500, base64: 'cGhvdG8=' };
  const context = { resize: () => {}, renderAsync: async () => ({ saveAsync: async () => saved }) };
  return { SaveFormat: { JPEG: 'jpeg' }, ImageManipulator: { manipulate: () => context } };
});

test('a picked photo leaves no copy on the phone, and is there also when one can not be removed', async () => {
  await expect(photoLibrary.pick({ longestSide: 2000 })).resolves.toEqual({
    uri: 'data:image/jpeg;base64,cGhvdG8=',
    type: 'image/jpeg',
    base64: 'cGhvdG8=',
    width: 2000,
    height: 1500,
  });
  expect(removed).toEqual(['file:///cache/ImagePicker/1.heic', 'file:///cache/ImageManipulator/2.jpg']);
});
