import { photoLibrary } from './index';

const picked = { assets: [{ uri: 'file:///cache/ImagePicker/1.heic', width: 4000, height: 3000 }] };
let mockAnswer: Promise<typeof picked>;
let mockLost: typeof picked | null = null;
const removed: string[] = [];
beforeEach(() => {
  mockAnswer = Promise.resolve(picked);
  removed.length = 0;
});
jest.mock('../files', () => ({
  files: {
    remove: async (path: string) => {
      removed.push(path);
      throw new Error('busy');
    },
  },
}));
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: () => mockAnswer,
  getPendingResultAsync: async () => mockLost,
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

test.each([
  ['chat-1', ['lost.jpg', '1.heic']],
  ['chat-2', ['1.heic', '1.heic']],
])(
  'a photo that was picked while the system ended the app goes to the chat that had asked, once: %s',
  async (askedBy, photos) => {
    mockAnswer = new Promise(() => {});
    void photoLibrary.pick({ longestSide: 2000, askedBy: 'chat-1' });
    await new Promise(setImmediate);

    mockLost = { assets: [{ uri: 'file:///cache/ImagePicker/lost.jpg', width: 400, height: 300 }] };
    mockAnswer = Promise.resolve(picked);
    for (const _time of photos) await photoLibrary.pick({ longestSide: 2000, askedBy });
    const copies = removed.filter((path) => path.includes('ImagePicker'));
    expect(copies.map((path) => path.split('/').at(-1))).toEqual(photos);
  },
);
