import 'fake-indexeddb/auto';
import { fakeFiles, files as ofTests } from './fake';
import { files as ofBrowser } from './index';

const photo = Buffer.from([0, 255, 128, 10, 13]).toString('base64');

// What tests run on must behave like what people run on.
describe.each([
  ['browser', ofBrowser],
  ['tests', ofTests],
])('files in the %s', (_, files) => {
  const folder = `${files.documentsFolder}/content`;

  test('keep texts and bytes as they are', async () => {
    await files.writeText(`${folder}/names.json`, '{"name":"שלום 👋"}');
    await files.writeBase64(`${folder}/photo.jpg`, photo);
    expect(await files.readText(`${folder}/names.json`)).toBe('{"name":"שלום 👋"}');
    expect(await files.readBase64(`${folder}/photo.jpg`)).toBe(photo);
    await expect(files.readText(`${folder}/absent`)).rejects.toThrow();
  });

  test('move over an older file', async () => {
    await files.writeText(`${folder}/new`, 'new');
    await files.writeText(`${folder}/old`, 'old');
    await files.move(`${folder}/new`, `${folder}/old`);
    expect(await files.readText(`${folder}/old`)).toBe('new');
    expect(await files.exists(`${folder}/new`)).toBe(false);
  });

  test('go with their folder, and no others', async () => {
    await files.makeFolder(`${folder}/empty`);
    await files.writeText(`${folder}/a/b/c`, 'c');
    await files.writeText(`${folder}-2/a`, 'a');
    expect(await files.exists(`${folder}/empty`)).toBe(true);
    expect(await files.exists(`${folder}/a`)).toBe(true);
    await files.remove(folder);
    await files.remove(folder);
    expect(await files.exists(`${folder}/a/b/c`)).toBe(false);
    expect(await files.exists(`${folder}-2/a`)).toBe(true);
  });

  test('hold what was downloaded, whatever the status', async () => {
    fakeFiles.downloads.set('data:text/plain,gone', { text: 'gone', mimeType: 'text/plain' });
    const result = await files.download('data:text/plain,gone', `${files.cacheFolder}/answer`);
    expect(result).toEqual({ status: 200, mimeType: 'text/plain' });
    expect(await files.readText(`${files.cacheFolder}/answer`)).toBe('gone');
  });
});

test('a download that nothing answers fails, so that whoever waits for it can ask again', async () => {
  jest.useFakeTimers();
  const unanswered = (_: unknown, request?: RequestInit) =>
    new Promise<Response>((_, reject) => {
      request?.signal?.addEventListener('abort', () => reject(new Error('given up')));
    });
  const fetching = jest.spyOn(globalThis, 'fetch').mockImplementation(unanswered);
  const download = ofBrowser.download('https://documents.example/result.pdf', `${ofBrowser.cacheFolder}/result.pdf`);
  jest.runAllTimers();
  await expect(download).rejects.toThrow('given up');
  fetching.mockRestore();
  jest.useRealTimers();
});
